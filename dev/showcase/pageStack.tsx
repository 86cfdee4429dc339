import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { eventBus } from '@/toolkit/EventBus';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { ViewState, view } from '@/toolkit/view';
import { Buttons } from '../Buttons';

class News {}

/** Pages that open each other, to any depth. */
const PageStackPiece = view(() => new PageStackPieceState());
export default PageStackPiece;

class PageStackPieceState extends ViewState<{ depth?: number }> {
  private result = 'nothing yet';
  private depth = 1;
  private heard = 0;

  override initState() {
    this.depth = this.props.depth ?? 1;
    this.listenWhenSeen(News, () => this.setState(() => this.heard++));
  }

  private async open(transition?: 'rise' | 'scale') {
    const result = await pageStack.push<string>(<PageStackPiece depth={this.depth + 1} />, { transition })
      .closed;
    this.setState(() => (this.result = result ?? 'dismissed'));
  }

  private dialog() {
    const dialog: Route = pageStack.push(<Dialog text={`dialog of ${this.depth}`} />, { overlay: true });
    return dialog;
  }

  private late(action: () => void) {
    this.after(300, action);
    this.open();
  }

  private replace = () => pageStack.replace(this.route, <PageStackPiece depth={100} />);

  build() {
    const actions = {
      open: () => this.open(),
      rise: () => this.open('rise'),
      scale: () => this.open('scale'),
      dialog: () => this.dialog(),
      close: () => this.route.close(`closed ${this.depth}`),
      'open, close late': () => this.late(() => this.route.close('late')),
      'open, replace late': () => this.late(this.replace),
      replace: this.replace,
      'replace all': () => pageStack.replaceAll(<PageStackPiece depth={200} />),
      'to first': () => pageStack.backToFirst(),
      'see-through': () => pageStack.push(<p class="p-20">the app's own screen</p>, { seeThrough: true }),
      news: () => eventBus.fire(new News()),
      work: () => ZelvoBaseApp.whileLoading(new Promise((resolve) => setTimeout(resolve, 2000))),
    };
    return (
      <div class="flex h-full flex-col bg-white text-black">
        <h1 class="p-4 text-xl">page {this.depth}</h1>
        <p class="px-4">
          result: {this.result}, heard: {this.heard}
        </p>
        <Buttons actions={actions} />
        <ul class="grow overflow-y-auto px-4" data-rows>
          {Array.from({ length: 60 }, (_, row) => (
            <li key={row} class="py-2">
              row {row}
            </li>
          ))}
        </ul>
      </div>
    );
  }
}

function Dialog({ text }: { text: string }) {
  return (
    <div data-barrier class="flex h-full items-center justify-center bg-black/50">
      <div data-panel class="rounded-lg bg-white p-6">
        {text}
      </div>
    </div>
  );
}
