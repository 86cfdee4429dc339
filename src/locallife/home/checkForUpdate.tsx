import { askFor, silently } from '@/common/ask';
import { CommonDialog } from '@/common/CommonDialog';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoText } from '@/kit/ZelvoText';
import { appVersion } from '@/platform/appVersion';
import { openLink } from '@/platform/links';
import { phoneSystem } from '@/platform/phoneSystem';
import { showDialog } from '@/toolkit/showDialog';
import type { ViewState } from '@/toolkit/view';
import { AppUpdateModel } from '../models/AppUpdateModel';
import { isOlder } from './isOlder';

/** Checks whether there is a newer version of the app. If so, offers it in a dialog as soon as `page` is visible. */
export async function checkForUpdate(page: Pick<ViewState, 'whenSeen'>) {
  const [newest, installed] = await Promise.all([
    askFor(AppUpdateModel, 'app/device', {}, silently),
    appVersion().catch(() => undefined),
  ]);
  if (newest?.is_update === 1 && isOlder(installed, newest.device)) page.whenSeen(() => offer(newest));
}

function offer({ content, is_true, url = '' }: AppUpdateModel) {
  const dialog = showDialog(
    <CommonDialog
      title="发现新版本"
      childWidget={<ZelvoText maxLines={5}>{content}</ZelvoText>}
      negativeText={is_true === 0 ? '取消' : undefined}
      positiveText="确定"
      isShowTitleDivi={false}
      isShowBottomDivi={false}
      onCloseEvent={() => dialog.close()}
      onPositivePressEvent={() =>
        openLink(phoneSystem() === 'ios' ? (GlobalParams.current?.getStorePage ?? '') : url)
      }
    />,
  );
}
