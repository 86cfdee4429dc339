import type { ComponentChildren } from 'preact';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoGlobalTimer } from '@/core/ZelvoGlobalTimer';
import { S } from '@/texts/S';
import { StatefulView, ViewState } from '@/toolkit/view';

/** `loading` is the spinner that covers the page; the others are messages that go by themselves. */
export type ToastType = 'normal' | 'loading' | 'error' | 'success';

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
const fadeTime = 100;

/**
 * Lies around the whole application and shows messages and the loading layer over it. The static calls act
 * 100 ms later, in the order in which they were made, so a page may call them while it is being set up.
 */
export class ZelvoBaseApp extends StatefulView<{ children?: ComponentChildren }> {
  /** @internal */ static overlay?: ZelvoBaseAppState;

  static async showAndDismiss(type: ToastType, text = '') {
    await wait(100);
    ZelvoBaseApp.overlay?.showAndDismiss(type, text);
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
   * Covers the page until `work`, and what else covers it by now, has settled; quick work shows nothing. No lock:
   * an action that counts needs a guard of its own.
   */
  static async whileLoading<T>(work: Promise<T>): Promise<T> {
    let isWorking = true;
    wait(100).then(() => isWorking && ZelvoBaseApp.overlay?.cover(work));
    try {
      return await work;
    } finally {
      isWorking = false;
      wait(100).then(() => ZelvoBaseApp.overlay?.uncover(work));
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

class ZelvoBaseAppState extends ViewState<ZelvoBaseApp> {
  private toast = new Layer();
  private loading = new Layer();
  private text = '';
  private type: ToastType = 'normal';
  /** What the loading layer waits for, until it goes for another reason. */
  private works = new Set<Promise<unknown>>();

  override initState() {
    ZelvoBaseApp.overlay = this;
    new ZelvoGlobalTimer();
  }

  override dispose() {
    if (ZelvoBaseApp.overlay === this) ZelvoBaseApp.overlay = undefined;
    console.log('====销毁了===');
  }

  cover(work: Promise<unknown>) {
    this.works.add(work);
    this.showAndDismiss('loading', '');
  }

  uncover(work: Promise<unknown>) {
    if (this.works.delete(work) && !this.works.size) this.dismiss('loading');
  }

  showAndDismiss(type: ToastType, text: string) {
    this.setState(() => {
      if (type === 'loading') {
        this.loading.show();
        return;
      }
      this.loading.hide();
      this.works.clear();
      this.toast.show();
      this.type = type;
      // The mall names the header when the login has run out.
      this.text = text.includes('x-mavrin-authorization') ? S.user_login_expired : text;
    });
    if (type !== 'loading') this.after(Math.min(500 + 200 * text.length, 3000), () => this.dismiss(type));
  }

  dismiss(type: ToastType) {
    const layer = type === 'loading' ? this.loading : this.toast;
    if (type === 'loading') this.works.clear();
    if (!layer.visible || layer.leaving) return;
    this.setState(() => {
      layer.leaving = true;
    });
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
            class={layerClass(this.loading)}
            onClick={(event) => {
              event.stopPropagation();
              this.dismiss('loading');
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
              <span class="line-clamp-15 break-words">{this.text}</span>
            </div>
          </div>
        )}
      </>
    );
  }
}

const layerClass = (layer: Layer) =>
  `absolute inset-0 flex items-center justify-center transition-opacity duration-100 ease-linear starting:opacity-0 ${
    layer.leaving ? 'opacity-0' : ''
  }`;

function Mark({ path }: { path: string }) {
  return (
    <svg class="m-[15px] size-[50px]" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2">
      <title>{''}</title>
      <path d={path} stroke-linecap="round" stroke-linejoin="round" />
    </svg>
  );
}
