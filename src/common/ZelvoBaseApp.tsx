import type { ComponentChildren } from 'preact';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoGlobalTimer } from '@/core/ZelvoGlobalTimer';
import { S } from '@/texts/S';
import type { Release } from '@/toolkit/Lifetime';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { Spinner } from '@/toolkit/Spinner';
import { repeatedTaps, tapCount } from '@/toolkit/taps';
import { StatefulView, ViewState } from '@/toolkit/view';

/**
 * `loading` is the loading layer, a spinner that covers the page. The other types are toasts, which disappear by
 * themselves.
 */
export type ToastType = 'normal' | 'loading' | 'error' | 'success';

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
const fadeTime = 100;

/**
 * A reason to show the loading layer: a promise that hasn't settled yet, or a call to `showAppToast('loading')`, which
 * applies until `dismissAppToast` is called.
 */
interface Cover {
  /** The page that the loading layer covers. */
  page?: Route;
  /** True if taps go through the loading layer, so that the shopper can keep using the page. */
  letsTaps?: boolean;
  /** A message that appears below the spinner after a second. */
  text?: string;
  untilDismissed?: boolean;
  /**
   * True if the loading layer is hidden, for example because the shopper has tapped it. The layer reappears if they tap
   * a button whose action is still in progress.
   */
  isHidden?: boolean;
}

/**
 * The view that contains all pages, and shows toasts and the loading layer over them. The static functions take effect
 * 100 ms after the call, so a page can call them before it is rendered. The loading layer covers only the page that was
 * visible at the time of the call.
 */
export class ZelvoBaseApp extends StatefulView<{ children?: ComponentChildren }> {
  /** @internal */ static overlay?: ZelvoBaseAppState;

  static async showAndDismiss(type: ToastType, text = '') {
    const page = pageStack.topPage.value;
    await wait(100);
    if (type === 'loading') ZelvoBaseApp.overlay?.cover({ page, untilDismissed: true });
    else ZelvoBaseApp.overlay?.showMessage(type, text);
  }

  static showAppToast(type: ToastType, text = '') {
    return ZelvoBaseApp.showAndDismiss(type, text);
  }

  /** Hides the loading layer, or the toast if `type` isn't 'loading'. */
  static async dismissAppToast(type: ToastType = 'loading') {
    await wait(100);
    ZelvoBaseApp.overlay?.dismiss(type);
  }

  /**
   * Shows the loading layer until `work` has settled. The layer covers `page`, by default the current page. If `work`
   * takes less than 100 ms, the layer isn't shown. The layer doesn't lock the page, so use `change` for an action that
   * must happen only once.
   */
  static async whileLoading<T>(
    work: Promise<T>,
    { page = pageStack.here, ...look }: Pick<Cover, 'page' | 'letsTaps' | 'text'> = {},
  ): Promise<T> {
    const isOfDialog = page?.options.overlay;
    const cover: Cover = {
      page: isOfDialog ? pageStack.seenPlace : page,
      ...look,
      // If a page loads data while a dialog is open over that page, the loading layer must not cover the dialog.
      isHidden: !isOfDialog && pageStack.top?.options.overlay,
    };
    let isWorking = true;
    wait(100).then(() => isWorking && ZelvoBaseApp.overlay?.cover(cover));
    try {
      return await work;
    } finally {
      isWorking = false;
      wait(100).then(() => ZelvoBaseApp.overlay?.uncover(cover));
    }
  }

  /** Waits until the current toast, if there is one, has disappeared. */
  static async untilRead() {
    do await wait(200);
    while (ZelvoBaseApp.overlay?.isTelling);
  }

  /** Waits 200 ms, so that the loading layer or a closed dialog can fade out before the next page opens. */
  static pushWait() {
    return wait(200);
  }

  static getToken() {
    return GlobalParams.current?.token ?? '';
  }

  /** Returns the launch object. Its "params" are the values for the page that the app has opened. */
  static getBaseMap() {
    return GlobalParams.current?.baseMap ?? {};
  }

  createState() {
    return new ZelvoBaseAppState();
  }
}

/** The state of the toast or the loading layer. `leaving` means that it is fading out. */
interface Layer {
  phase: 'gone' | 'there' | 'leaving';
}

class ZelvoBaseAppState extends ViewState<{ children?: ComponentChildren }> {
  private toast: Layer = { phase: 'gone' };
  private loading: Layer = { phase: 'gone' };
  private text = '';
  private type: ToastType = 'normal';
  private keepMessage?: Release;
  private covers = new Set<Cover>();
  /**
   * The value of `tapCount()` when the shopper tapped the loading layer to hide it. New requests don't show the layer
   * again until the shopper taps something else or another page is shown.
   */
  private awayBy?: number;

  override initState() {
    ZelvoBaseApp.overlay = this;
    new ZelvoGlobalTimer();
    this.own(
      pageStack.topPage.listen(() => {
        this.awayBy = undefined;
        this.showLoading();
      }),
    );
    this.own(
      repeatedTaps.listen(() => {
        for (const cover of this.covers) cover.isHidden = false;
        this.showLoading();
      }),
    );
  }

  override dispose() {
    if (ZelvoBaseApp.overlay === this) ZelvoBaseApp.overlay = undefined;
    console.log('====销毁了===');
  }

  cover(cover: Cover) {
    cover.isHidden ||= this.awayBy === tapCount();
    this.covers.add(cover);
    this.showLoading();
  }

  uncover(cover: Cover) {
    this.covers.delete(cover);
    this.showLoading();
  }

  dismiss(type: ToastType) {
    if (type !== 'loading') this.fadeOut(this.toast);
    // Hide the loading layer on all pages, because the page that showed the layer might be closed by now, or another
    // page might be on top of it.
    else for (const cover of this.covers) if (cover.untilDismissed) this.uncover(cover);
  }

  /** The entries of `covers` that apply to the visible page and aren't hidden. */
  private get seenCovers() {
    return [...this.covers].filter(({ page, isHidden }) => page?.isSeen && !isHidden);
  }

  private hideCovers() {
    for (const cover of this.seenCovers) cover.isHidden = true;
    this.showLoading();
  }

  /** Shows the loading layer while the visible page is loading something, unless the shopper has hidden the layer. */
  private showLoading() {
    for (const cover of this.covers) if (cover.page?.isOpen === false) this.covers.delete(cover);
    if (this.seenCovers.length) this.setState(() => (this.loading.phase = 'there'));
    else this.fadeOut(this.loading);
  }

  showMessage(type: ToastType, text: string) {
    this.hideCovers();
    this.setState(() => {
      this.loading.phase = 'gone';
      this.toast.phase = 'there';
      this.type = type;
      // If the login has expired, the mall's message contains the name of a header, so show a readable message
      // instead.
      this.text = text.includes('x-mavrin-authorization') ? S.user_login_expired : text;
    });
    // Stop the previous toast's timer, because it would hide this toast too early.
    this.keepMessage?.();
    this.keepMessage = this.after(Math.min(500 + 200 * text.length, 3000), () => this.dismiss(type));
  }

  get isTelling() {
    return this.toast.phase === 'there';
  }

  private fadeOut(layer: Layer) {
    if (layer.phase !== 'there') return;
    this.setState(() => (layer.phase = 'leaving'));
    this.after(fadeTime, () => {
      if (layer.phase === 'leaving') this.setState(() => (layer.phase = 'gone'));
    });
  }

  build() {
    const { seenCovers } = this;
    const letsTaps = seenCovers.every((cover) => cover.letsTaps);
    const text = seenCovers.find((cover) => cover.text)?.text;
    return (
      <>
        {this.loading.phase !== 'gone' && (
          <div
            data-overlay="loading"
            class={layerClass(this.loading, letsTaps)}
            onClick={(event) => {
              event.stopPropagation();
              this.awayBy = tapCount();
              this.hideCovers();
            }}
          >
            {/* The toast appears in the same place as the spinner, so the spinner is hidden while there is a toast. */}
            {this.toast.phase === 'gone' && (
              <>
                <Spinner class="size-[25px] border-3 text-ThemeColor" />
                {text && (
                  <div class="absolute top-1/2 mx-[30px] mt-9 rounded-md bg-ToastColor px-3 py-2 text-center text-sm text-white transition-opacity delay-1000 starting:opacity-0">
                    {text}
                  </div>
                )}
              </>
            )}
          </div>
        )}
        {this.toast.phase !== 'gone' && (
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
        {/* The pages must come after the two layers, because the `under-loading:` styles depend on this order. */}
        {this.props.children}
      </>
    );
  }
}

const layerClass = (layer: Layer, letsTaps = false) =>
  `absolute inset-0 z-1 flex items-center justify-center transition-opacity duration-100 ease-linear starting:opacity-0 ${
    letsTaps || layer.phase === 'leaving' ? 'pointer-events-none' : ''
  } ${layer.phase === 'leaving' ? 'opacity-0' : ''}`;

function Mark({ path }: { path: string }) {
  return (
    <svg class="m-[15px] size-[50px]" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2">
      <title>{''}</title>
      <path d={path} stroke-linecap="round" stroke-linejoin="round" />
    </svg>
  );
}
