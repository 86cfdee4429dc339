import { Articles } from '@/common/Articles';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';

/** The page with frequently asked questions and their answers. */
export const HelpCenterPage = () => (
  <ZelvoScaffold
    class="bg-WhiteColor"
    appBar={<ZelvoAppBar titleString="帮助中心" />}
    body={<Articles type="1" />}
  />
);
