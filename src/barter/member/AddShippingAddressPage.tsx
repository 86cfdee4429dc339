import type { ComponentChildren } from 'preact';
import { R } from '@/kit/R';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { AddressModel } from '@/models/AddressModel';
import { AssetImage } from '@/toolkit/AssetImage';
import { ScrollView } from '@/toolkit/ScrollView';
import { Switch } from '@/toolkit/Switch';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { LogoAppBar } from '../common/LogoAppBar';
import { RoundColorBtnWidget } from '../common/RoundColorBtnWidget';
import { SplitLineWidget } from '../common/SplitLineWidget';

/**
 * The form for a delivery address. Saving doesn't work yet, and an existing address is only shown as placeholder text.
 */
export const AddShippingAddressPage = view(() => new AddShippingAddressPageState());

class AddShippingAddressPageState extends ViewState<{ address?: AddressModel }> {
  private isDefault = false;
  private consignee = new TextController();
  private mobile = new TextController();
  private detail = new TextController();

  build() {
    const { address } = this.props;
    const region = address?.regions.join(' ') ?? '选择省/市/区';
    const field = (controller: TextController, hint: string) => (
      <TextField class="h-11 text-sm text-TextBlackColor" controller={controller} hint={hint} />
    );
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<LogoAppBar />}
        body={
          <ScrollView class="h-full">
            <div class="mt-2.5 bg-WhiteColor">
              <Row label="姓名">{field(this.consignee, address?.consignee ?? '收货人姓名')}</Row>
              <SplitLineWidget />
              <Row label="电话">{field(this.mobile, address?.mobile ?? '收货人手机号')}</Row>
              <SplitLineWidget />
              <Row label="地区">
                <div class="flex items-center justify-between gap-2 text-TextHintColor">
                  <span class="min-w-0">{region}</span>
                  <AssetImage
                    src={R.assetsImagesIconQorbixIconHeaderRightArrow}
                    color="currentColor"
                    class="w-3.5"
                  />
                </div>
              </Row>
              <SplitLineWidget />
              <Row label="详细地址">
                {field(this.detail, address?.address ?? '街道门牌、楼层房间号等信息')}
              </Row>
              <SplitLineWidget />
              <div class="flex min-h-11 items-center justify-between px-[15px] text-sm text-TextBlackColor">
                设为默认收货地址
                <Switch
                  on={this.isDefault}
                  label="设为默认收货地址"
                  class="h-[22.5px] w-[45px]"
                  onChange={(isDefault) => this.setState(() => (this.isDefault = isDefault))}
                />
              </div>
            </div>
          </ScrollView>
        }
        bottomBar={<RoundColorBtnWidget text="保存" onTap={() => {}} />}
      />
    );
  }
}

const Row = ({ label, children }: { label: string; children: ComponentChildren }) => (
  <label class="grid min-h-11 grid-cols-[2fr_5fr] items-center gap-2.5 px-[15px] text-sm text-TextBlackColor">
    {label}
    {children}
  </label>
);
