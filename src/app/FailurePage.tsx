import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { Spinner } from '@/toolkit/Spinner';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

/** These texts aren't in `S`, because the file with the module's texts might have failed to load. */
const words = {
  zh: { failure: '页面加载失败，请检查网络后重试', again: '重试' },
  en: { failure: 'This page could not be loaded. Please check your connection.', again: 'Try again' },
};

/**
 * Shown instead of a page that can't be loaded or rendered. Retries when the shopper taps the button, or when the phone
 * is online again.
 */
export const FailurePage = view(() => new FailurePageState());

class FailurePageState extends ViewState<{ again: () => Promise<void> }> {
  private isTrying = false;

  override initState() {
    const onReturn = () => void this.tryAgain();
    addEventListener('online', onReturn);
    this.own(() => removeEventListener('online', onReturn));
  }

  private async tryAgain() {
    if (this.isTrying) return;
    this.setState(() => (this.isTrying = true));
    // Show the spinner for at least 400 ms, because the button would seem to do nothing if the retry failed
    // immediately.
    await Promise.allSettled([this.props.again(), new Promise((resolve) => setTimeout(resolve, 400))]);
    this.setState(() => (this.isTrying = false));
  }

  build() {
    const language = GlobalParams.current?.getLocale?.languageCode ?? navigator.language;
    const { failure, again } = language.startsWith('zh') ? words.zh : words.en;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar />}
        body={
          <div class="flex h-full flex-col items-center justify-center gap-6 px-10 pb-20 text-center">
            <ZelvoText>{failure}</ZelvoText>
            <div class="flex h-11 w-40 items-center justify-center text-ThemeColor">
              {this.isTrying ? (
                <Spinner class="size-6" />
              ) : (
                // This isn't a `ZelvoGradientButton`, because loading the code of that component would slow down every
                // start.
                <Tappable
                  class="flex size-full items-center justify-center rounded-full bg-linear-to-r from-ThemeColorGradientStart to-ThemeColorGradientEnd text-TextWhiteColor"
                  onTap={() => this.tryAgain()}
                >
                  {again}
                </Tappable>
              )}
            </div>
          </div>
        }
      />
    );
  }
}
