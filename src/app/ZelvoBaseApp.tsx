import type { ComponentChildren } from 'preact';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoGlobalTimer } from '@/core/ZelvoGlobalTimer';
import { S } from '@/texts/S';
import type { Release } from '@/toolkit/Lifetime';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { Spinner } from '@/toolkit/Spinner';
import { tapCount, vainTaps } from '@/toolkit/taps';
import { StatefulView, ViewState } from '@/toolkit/view';

/** `loading` is the spinner that covers the page; the others are messages that go by themselves. */
export type ToastType = 'normal' | 'loading' | 'error' | 'success';

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
const fadeTime = 100;

/** Why the loading layer shows: for work that is under way, or since `showAppToast`, until `dismissAppToast`. */
interface Cover {
  /** The page that it covers. */
  page?: Route;
  /** The shopper sees that something is on its way, and can go on: no tap ends at the layer. */
  letsTaps?: boolean;
  /** For who waits longer than a moment. */
  text?: string;
  untilDismissed?: boolean;
  /** The shopper has tapped it away, or read a message since. Another tap for what is under way brings it back. */
  isHidden?: boolean;
}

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
    if (type === 'loading') ZelvoBaseApp.overlay?.cover({ page, untilDismissed: true });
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
   * quick work shows nothing. No lock: an action that counts needs a guard of its own.
   */
  static async whileLoading<T>(
    work: Promise<T>,
    { page = pageStack.here, ...look }: Pick<Cover, 'page' | 'letsTaps' | 'text'> = {},
  ): Promise<T> {
    const isOfDialog = page?.options.overlay;
    const cover: Cover = {
      page: isOfDialog ? pageStack.seenPlace : page,
      ...look,
      // What a page asks for by itself stays behind a dialog over it.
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

  /** Settles when the shopper has read what has just been told, if anything. */
  static async untilRead() {
    do await wait(200);
    while (ZelvoBaseApp.overlay?.isTelling);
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
  /** The tap that took the loading layer away: what goes on without another one doesn't bring it back to this page. */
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
      vainTaps.listen(() => {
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
    // Whoever asks may have been covered or left since.
    else for (const cover of this.covers) if (cover.untilDismissed) this.uncover(cover);
  }

  /** What covers the page that is seen now. */
  private get seenCovers() {
    return [...this.covers].filter(({ page, isHidden }) => page?.isSeen && !isHidden);
  }

  private hideCovers() {
    for (const cover of this.seenCovers) cover.isHidden = true;
    this.showLoading();
  }

  /** The loading layer as the page needs it that is seen now. */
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
      // The mall names the header when the login has run out.
      this.text = text.includes('x-mavrin-authorization') ? S.user_login_expired : text;
    });
    // Each message has its own time: the end of "uploading" must not take "refused" along before it is read.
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
            {/* A message lies at the same place. */}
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
        {/* After the layers: `under-loading:` in the styles counts on it. */}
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
