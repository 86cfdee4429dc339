import { askFor } from '@/common/ask';
import { followUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { BonusModel } from '@/models/BonusModel';
import { lenientRecord, text, truth } from '@/models/record';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';

/** The reward that a new user gets for registering. */
class UserTaskRegisterRewardModel extends lenientRecord({
  description: text,
  bonus: BonusModel,
  is_received: truth,
}) {}

/** Shows the coupon for new users and the rules of the offer. */
export const ZelvoNewGiftPage = view(() => new NewGiftPageState());

class NewGiftPageState extends ViewState {
  private reward = new Loaded(() =>
    askFor(
      UserTaskRegisterRewardModel,
      'user/task/registerReward',
      { token: ZelvoBaseApp.getToken() },
      { failure: '请求失败' },
    ),
  );

  override initState() {
    this.redrawWith(this.reward);
    followUser(this, this.reward);
    this.reward.reload();
  }

  build() {
    const reward = this.reward.value;
    const rules = [S.newcomer_red_envelope1, S.newcomer_red_envelope2, S.newcomer_red_envelope3];
    return (
      <ZelvoScaffold
        class="bg-NewGiftBackColor"
        appBar={<ZelvoAppBar titleString={S.new_member_gift} />}
        body={
          <ScrollView class="h-full">
            <div class="relative px-5 pt-[calc(100vw/2.1+20px)] pb-[calc(var(--spacing-safe-bottom)+10px)]">
              <AssetImage
                src={ZelvoThemeAssets.usePictures('icon_qorbix_new_back')}
                class="absolute inset-x-0 top-0 w-full"
              />
              <div class="relative">
                <div class="rounded-lg bg-linear-to-b from-TextWhiteColor to-NewGiftBack p-5">
                  <div class="mb-5 text-[18px] font-bold text-RedButtonColor">新人专享礼包</div>
                  <Coupon coupon={reward?.bonus} />
                </div>
                <div class="mt-5 mb-2.5 text-xl font-bold text-RedButtonColor">{S.event_description}</div>
                <div class="min-h-10 rounded-lg bg-linear-to-b from-TextWhiteColor to-NewGiftDescriptionBack p-2.5 pl-[15px] text-sm whitespace-pre-line text-NewGiftDescriptionTextColor">
                  {reward ? reward.description : rules.join('\n')}
                </div>
              </div>
            </div>
          </ScrollView>
        }
      />
    );
  }
}

/** Shows a coupon's name and its amount, truncated to whole yuan. */
function Coupon({ coupon }: { coupon?: BonusModel }) {
  const amount = coupon ? String(Math.trunc(coupon.bonus_amount)) : '00';
  const name = coupon ? coupon.bonus_name : S.available_for_orders;
  return (
    <div class="relative isolate flex h-20 items-center text-center font-bold">
      <AssetImage
        src={ZelvoThemeAssets.usePictures('icon_qorbix_new_redback')}
        fit="fill"
        class="absolute inset-0 -z-10 size-full"
      />
      <div
        class={`w-[35%] leading-normal text-NewGiftText ${amount.length > 3 ? 'text-[28px]' : 'text-[50px]'}`}
      >
        {amount}
      </div>
      {/* The coupon has a light background in both themes, so its text is always dark. */}
      <div
        class={`line-clamp-3 flex-1 px-2 leading-tight text-[#111111] ${name.length > 10 ? 'text-base' : 'text-[25px]'}`}
      >
        {name}
      </div>
    </div>
  );
}
