import { Articles } from '@/common/Articles';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';

/** The page with information about the mall, and a link to its privacy policy. */
export const AboutPage = () => (
  <ZelvoScaffold
    class="bg-WhiteColor"
    appBar={
      <ZelvoAppBar
        titleString="关于我们"
        elevation={1}
        actionTitle="隐私协议"
        onActionTap={() => pageStack.push(<pages.ZelvoPrivacyRightsPage isOnlyView />)}
      />
    }
    body={<Articles type="2" />}
  />
);
