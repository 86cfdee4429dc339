import type { ComponentChildren } from 'preact';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoGlobalTimer } from '@/core/ZelvoGlobalTimer';
import { S } from '@/texts/S';
import type { Release } from '@/toolkit/Lifetime';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { vainTaps } from '@/toolkit/taps';
import { StatefulView, ViewState } from '@/toolkit/view';

/** `loading` is the spinner that covers the page; the others are messages that go by themselves. */
export type ToastType = 'normal' | 'loading' | 'error' | 'success';

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
const fadeTime = 100;

interface Cover {
  page?: Route;
  letsTaps?: boolean;
}

/** What `showAppToast` covers a page for, until `dismissAppToast`. */
const untilDismissed = Symbol();

/**
 * Lies around the whole application and shows messages and the loading layer over it. The static calls act
 * 100 ms later, in the order in which they were made, so a page may call them while it is being set up.
 * The loading layer belongs to the page that was seen when it was asked for, and covers no other.
 */
export class ZelvoBaseApp extends StatefulView<{ children?: ComponentChildren }> {
  /** @internal */ static overlay?: ZelvoBaseAppState;

  static async showAndDismiss(type: ToastType, text = '') {
    const page = pageStack.topPage.value;
    await wait(100);
    if (type === 'loading') ZelvoBaseApp.overlay?.cover(page, untilDismissed);
    else ZelvoBaseApp.overlay?.showMessage(type, text);
  }

  static showAppToast(type: ToastType, text = '') {
    return ZelvoBaseApp.showAndDismiss(type, text);
  }

  /** Without a type, the loading layer goes. */
  static async dismissAppToast(type: ToastType = 'loading') {
    await wait(100);
    ZelvoBaseApp.overlay?.dismiss(type);
  }

  /**
   * Covers the page, unless said the one that is seen now, until `work`, and what else covers it by then, has settled;
   * quick work shows nothing. No lock: an action that counts needs a guard of its own. With `letsTaps` the shopper sees
   * that something is on its way, and can go on: no tap ends at the layer.
   */
  static async whileLoading<T>(work: Promise<T>, { page: home, letsTaps }: Cover = {}): Promise<T> {
    const page = home && !home.options.overlay ? home : pageStack.topPage.value;
    let isWorking = true;
    wait(100).then(() => isWorking && ZelvoBaseApp.overlay?.cover(page, work, letsTaps));
    try {
      return await work;
    } finally {
      isWorking = false;
      wait(100).then(() => ZelvoBaseApp.overlay?.uncover(page, work));
    }
  }

  /** Between the closing of one page and what comes next. */
  static pushWait() {
    return wait(200);
  }

  static getToken() {
    return GlobalParams.current?.token ?? '';
  }

  /** The launch object; pages read their own values from its "params". */
  static getBaseMap() {
    return GlobalParams.current?.baseMap ?? {};
  }

  createState() {
    return new ZelvoBaseAppState();
  }
}

/** One of the two layers: fades in, and is taken away once it has faded out. */
class Layer {
  visible = false;
  leaving = false;

  show() {
    this.visible = true;
    this.leaving = false;
  }

  hide() {
    this.visible = false;
    this.leaving = false;
  }
}

class ZelvoBaseAppState extends ViewState<{ children?: ComponentChildren }> {
  private toast = new Layer();
  private loading = new Layer();
  private text = '';
  private keepMessage?: Release;
  private type: ToastType = 'normal';
  /** By page, what the loading layer waits for there, and whether it lets taps through meanwhile. */
  private works = new Map<Route | undefined, Map<unknown, boolean>>();
  /** What the shopper no longer waits for, until another tap asks for the same. */
  private tappedAway = new Map<unknown, () => void>();

  override initState() {
    ZelvoBaseApp.overlay = this;
    new ZelvoGlobalTimer();
    this.own(pageStack.topPage.listen(() => this.showLoading()));
    this.own(
      vainTaps.listen(() => {
        for (const coverAgain of this.tappedAway.values()) coverAgain();
      }),
    );
  }

  override dispose() {
    if (ZelvoBaseApp.overlay === this) ZelvoBaseApp.overlay = undefined;
    console.log('====销毁了===');
  }

  cover(page: Route | undefined, work: unknown, letsTaps = false) {
    if (page && !page.isOpen) return;
    this.works.set(page, (this.works.get(page) ?? new Map()).set(work, letsTaps));
    this.showLoading();
  }

  uncover(page: Route | undefined, work: unknown) {
    this.tappedAway.delete(work);
    const works = this.works.get(page);
    if (!works?.delete(work)) return;
    if (works.size) this.showLoading();
    else this.uncoverAll(page);
  }

  dismiss(type: ToastType) {
    if (type !== 'loading') this.fadeOut(this.toast);
    // Whoever asks may have been covered or left since.
    else for (const page of [...this.works.keys()]) this.uncover(page, untilDismissed);
  }

  private uncoverAll(page: Route | undefined) {
    this.works.delete(page);
    this.showLoading();
  }

  private tapAway() {
    const page = pageStack.topPage.value;
    for (const [work, letsTaps] of this.works.get(page) ?? [])
      this.tappedAway.set(work, () => this.cover(page, work, letsTaps));
    this.uncoverAll(page);
  }

  /** The loading layer as the page needs it that is seen now. */
  private showLoading() {
    const page = pageStack.topPage.value;
    for (const one of [...this.works.keys()]) if (one && !one.isOpen) this.works.delete(one);
    if (this.works.has(page)) this.setState(() => this.loading.show());
    else this.fadeOut(this.loading);
  }

  private get letsTaps() {
    return [...(this.works.get(pageStack.topPage.value)?.values() ?? [])].every(Boolean);
  }

  showMessage(type: ToastType, text: string) {
    this.setState(() => {
      this.works.delete(pageStack.topPage.value);
      this.loading.hide();
      this.toast.show();
      this.type = type;
      // The mall names the header when the login has run out.
      this.text = text.includes('x-mavrin-authorization') ? S.user_login_expired : text;
    });
    // Each message has its own time: the end of "uploading" must not take "refused" along before it is read.
    this.keepMessage?.();
    this.keepMessage = this.after(Math.min(500 + 200 * text.length, 3000), () => this.dismiss(type));
  }

  private fadeOut(layer: Layer) {
    if (!layer.visible || layer.leaving) return;
    this.setState(() => (layer.leaving = true));
    this.after(fadeTime, () => {
      if (layer.leaving) this.setState(() => layer.hide());
    });
  }

  build() {
    return (
      <>
        {this.props.children}
        {this.loading.visible && (
          <div
            data-overlay="loading"
            class={layerClass(this.loading, this.letsTaps)}
            onClick={(event) => {
              event.stopPropagation();
              this.tapAway();
            }}
          >
            {/* A message lies at the same place. */}
            {!this.toast.visible && (
              <div class="size-[25px] animate-spin rounded-full border-3 border-ThemeColor border-r-transparent" />
            )}
          </div>
        )}
        {this.toast.visible && (
          <div
            data-overlay="toast"
            role="alert"
            class={layerClass(this.toast)}
            onClick={(event) => event.stopPropagation()}
          >
            <div class="m-[30px] flex min-h-[50px] min-w-[130px] flex-col items-center justify-center rounded-md bg-ToastColor p-3 text-center text-base text-white">
              {this.type === 'error' && <Mark path="M5 5l14 14M19 5L5 19" />}
              {this.type === 'success' && <Mark path="M4 12.5l5.5 5.5L20 7" />}
              <span class="line-clamp-15">{this.text}</span>
            </div>
          </div>
        )}
      </>
    );
  }
}

const layerClass = (layer: Layer, letsTaps = false) =>
  `absolute inset-0 flex items-center justify-center transition-opacity duration-100 ease-linear starting:opacity-0 ${
    letsTaps || layer.leaving ? 'pointer-events-none' : ''
  } ${layer.leaving ? 'opacity-0' : ''}`;

function Mark({ path }: { path: string }) {
  return (
    <svg class="m-[15px] size-[50px]" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2">
      <title>{''}</title>
      <path d={path} stroke-linecap="round" stroke-linejoin="round" />
    </svg>
  );
}
