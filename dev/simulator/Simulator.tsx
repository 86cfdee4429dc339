import { isObject, type JsonObject } from '@/models/json';
import { ViewState, view } from '@/toolkit/view';
import { MallControl } from '../mall/MallControl';
import { Choice, Panel, PushButton } from './controls';
import { firstLaunch, launchText, readLaunch } from './launch';
import { routes } from './routes';
import { type Answers, SimulatedHost } from './SimulatedHost';

const memoryKey = 'simulator';

/** Shows the module in a phone-sized frame, and controls for everything that the native app does. */
export const Simulator = view(() => new SimulatorState());

class SimulatorState extends ViewState {
  private text = launchText(firstLaunch);
  private answers: Answers = { login: 'signs in', address: 'first', scan: '' };
  private search = '';
  /** The number of the current start. Each start gets a new frame. */
  private start = 1;
  private endedBy?: string;
  private host!: SimulatedHost;

  override initState() {
    const memory = readLaunch(sessionStorage.getItem(memoryKey) ?? '');
    if (memory) Object.assign(this, memory);
    this.host = new SimulatedHost(this.answers, {
      log: () => this.setState(),
      end: (method) => this.setState(() => (this.endedBy = method)),
      token: (token) => this.change({ token }),
    });
  }

  override didUpdate() {
    const { text, answers } = this;
    sessionStorage.setItem(memoryKey, JSON.stringify({ text, answers }));
  }

  private change(values: JsonObject) {
    const launch = readLaunch(this.text);
    if (launch) this.setState(() => (this.text = launchText({ ...launch, ...values })));
  }

  private restart() {
    this.setState(() => {
      this.start++;
      this.endedBy = undefined;
    });
  }

  private readonly fillFrame = (frame: HTMLIFrameElement | null) => {
    if (!frame) return;
    const token = readLaunch(this.text)?.token;
    this.host.enter(frame.contentWindow as never, this.text, typeof token === 'string' ? token : '');
  };

  build() {
    return (
      <main class="mx-auto grid max-w-[1500px] grid-cols-[15rem_auto_minmax(20rem,1fr)] gap-6 p-6">
        {this.routeList()}
        {this.phone()}
        <div class="flex min-w-0 flex-col gap-4">
          {this.launchPanel()}
          {this.hostPanel()}
          {this.callLog()}
        </div>
      </main>
    );
  }

  private routeList() {
    const current = readLaunch(this.text)?.route;
    const wanted = this.search.toLowerCase();
    const found = Object.entries(routes).filter(([name, { title }]) =>
      `${name} ${title}`.toLowerCase().includes(wanted),
    );
    return (
      <nav class="sticky top-6 h-[calc(100vh-3rem)] overflow-y-auto rounded-xl bg-white p-3 shadow-sm">
        <input
          class="mb-2 w-full rounded-md border border-slate-300 px-2 py-1"
          type="search"
          placeholder="Find a page"
          value={this.search}
          onInput={(event) => this.setState(() => (this.search = event.currentTarget.value))}
        />
        {[...new Set(found.map(([, { group }]) => group))].map((group) => (
          <section key={group}>
            <h2 class="px-2 pt-3 pb-1 text-xs font-semibold text-slate-500">{group}</h2>
            {found
              .filter(([, one]) => one.group === group)
              .map(([name, { title, params = {}, note }]) => (
                <button
                  key={name}
                  type="button"
                  title={name}
                  class={`block w-full rounded-md px-2 py-1 text-left ${
                    name === current ? 'bg-slate-800 text-white' : 'hover:bg-slate-100'
                  }`}
                  onClick={() => {
                    this.change({ route: name, params });
                    this.restart();
                  }}
                >
                  {title}
                  {note && <small class="block opacity-60">{note}</small>}
                </button>
              ))}
          </section>
        ))}
      </nav>
    );
  }

  private phone() {
    return (
      <div class="flex flex-col items-center gap-3">
        <div class="relative box-content h-[844px] w-[390px] overflow-hidden rounded-[2.5rem] border-[10px] border-slate-900 bg-linear-to-b from-sky-200 to-slate-300 shadow-xl">
          {this.endedBy ? (
            <div class="flex h-full flex-col items-center justify-center gap-4 text-slate-600">
              <p>The app took over after “{this.endedBy}”.</p>
              <PushButton onPush={() => this.restart()}>Open the module again</PushButton>
            </div>
          ) : (
            <iframe
              key={this.start}
              ref={this.fillFrame}
              src="../index.html"
              title="The module"
              class="h-full w-full"
              allow="clipboard-write; geolocation; camera; autoplay; fullscreen"
            />
          )}
        </div>
        <div class="flex gap-2">
          <PushButton onPush={() => !this.endedBy && history.back()}>Back key</PushButton>
          <PushButton onPush={() => this.restart()}>Start again</PushButton>
        </div>
      </div>
    );
  }

  private launchPanel() {
    const launch = readLaunch(this.text);
    const locale = isObject(launch?.locale) ? launch.locale.languageCode : undefined;
    return (
      <Panel title="Launch object">
        <div class="flex flex-wrap gap-4">
          <Choice
            label="Look"
            options={{ normal: 'Day', night: 'Night' }}
            value={launch?.skin_mode}
            onChoose={(skin_mode) => this.changeAndStart({ skin_mode })}
          />
          <Choice
            label="Language"
            options={{ zh: '中文', en: 'English' }}
            value={locale}
            onChoose={(languageCode) =>
              this.changeAndStart({
                locale: languageCode === 'zh' ? { languageCode, countryCode: 'CN' } : { languageCode },
              })
            }
          />
          <Choice
            label="User"
            options={{ demo: 'Signed in', '': 'Signed out' }}
            value={launch?.token ? 'demo' : ''}
            onChoose={(token) => this.changeAndStart({ token })}
          />
        </div>
        <textarea
          class={`h-64 w-full rounded-md border p-2 font-mono text-xs ${launch ? 'border-slate-300' : 'border-red-500'}`}
          aria-label="Launch text"
          spellcheck={false}
          value={this.text}
          onInput={(event) => this.setState(() => (this.text = event.currentTarget.value))}
        />
        <div class="flex items-center gap-2">
          <PushButton onPush={() => this.restart()}>Start with this</PushButton>
          <PushButton onPush={() => this.setState(() => (this.text = launchText(firstLaunch)))}>
            Reset
          </PushButton>
          {!launch && <span class="text-red-600">No JSON object: the module gets it as it is.</span>}
        </div>
      </Panel>
    );
  }

  private changeAndStart(values: JsonObject) {
    this.change(values);
    this.restart();
  }

  private hostPanel() {
    const { answers, host } = this;
    const choose = (values: Partial<Answers>) => this.setState(() => Object.assign(answers, values));
    return (
      <Panel title="What the app does">
        <div class="flex flex-wrap items-end gap-4">
          <Choice
            label="Its login page"
            options={{ 'signs in': 'signs in', 'is cancelled': 'is cancelled' }}
            value={answers.login}
            onChoose={(login) => choose({ login })}
          />
          <Choice
            label="Its address list gives"
            options={{ first: 'an address', none: 'nothing' }}
            value={answers.address}
            onChoose={(address) => choose({ address })}
          />
          <label class="flex flex-col gap-1 text-xs text-slate-500">
            Its scanner reads
            <input
              class="rounded-md border border-slate-300 px-2 py-1 text-sm text-slate-800"
              placeholder="nothing"
              value={answers.scan}
              onInput={(event) => choose({ scan: event.currentTarget.value })}
            />
          </label>
        </div>
        <div class="flex flex-wrap gap-2">
          <PushButton
            onPush={async () => {
              await new MallControl(location.origin, 'default').act('payment/received');
              host.tell('FlutterPayState', { paystatus: 'yes' });
            }}
          >
            Payment done
          </PushButton>
          <PushButton onPush={() => host.tell('FlutterPayState', { paystatus: 'no' })}>
            Payment failed
          </PushButton>
          <PushButton onPush={() => host.tell('FlutterDataRefresh')}>Refresh</PushButton>
          <PushButton onPush={() => host.notify()}>Notice</PushButton>
        </div>
      </Panel>
    );
  }

  private callLog() {
    return (
      <Panel title="Calls between module and app">
        {this.host.log.length === 0 && <p class="text-slate-500">None yet.</p>}
        <ol class="max-h-96 overflow-y-auto font-mono text-xs" aria-label="Calls">
          {this.host.log.map((line) => (
            <li key={line} class="flex gap-3 border-t border-slate-100 py-1 first:border-0">
              <time class="text-slate-400">{line.time}</time>
              <div class="min-w-0 break-words">
                <b>{line.call}</b> {line.argument}
                {line.reply && <div class="text-slate-500">answered {line.reply}</div>}
              </div>
            </li>
          ))}
        </ol>
      </Panel>
    );
  }
}
