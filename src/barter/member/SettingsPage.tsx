import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';

/** A page that lists the account settings. Shoppers can only change them on the app's own pages. */
export const SettingsPage = () => (
  <ZelvoScaffold
    appBar={<ZelvoAppBar titleString="设置" />}
    body={
      <div class="divide-y divide-hairline bg-WhiteColor px-[15px] text-[15px] text-TextBlackColor">
        {['头像', '昵称', '地址管理', '实名认证'].map((title) => (
          <div key={title} class="py-[15px]">
            {title}
          </div>
        ))}
      </div>
    }
  />
);
