import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { Results } from '@/common/changes/Results';
import { askForPhotoAddress } from '@/common/photos/askForPhotoAddress';
import { PhotoUploads } from '@/common/photos/PhotoUploads';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { FormField } from '@/toolkit/FormField';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import type { TextFieldProps } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import type { AfterSaleApplyPageProps } from './AfterSaleApplyPage';
import { AfterSaleRequest } from './AfterSaleRequest';
import { BottomButton } from './BottomButton';
import { AddPhotoTile, PhotoTile } from './photoTiles';

interface AfterSaleLogisticsPageProps {
  retId: string;
  /** What opens the application's own page. */
  application: AfterSaleApplyPageProps;
}

/** The shopper tells how the goods were sent back. */
export const AfterSaleLogisticsPage = view(() => new AfterSaleLogisticsPageState());

class AfterSaleLogisticsPageState extends ViewState<AfterSaleLogisticsPageProps> {
  private carrier = new TextController();
  private number = new TextController();
  private phone = new TextController();
  private remark = new TextController();
  private photo = '';
  private uploads = new PhotoUploads(this.lifetime);

  private setPhoto(address: string) {
    this.setState(() => (this.photo = address));
  }

  private get parcel() {
    return {
      shipping_name: this.carrier.text,
      invoice_no: this.number.text,
      mobile_phone: this.phone.text,
      img: this.photo,
      remark: this.remark.text,
    };
  }

  private async submit() {
    const { shipping_name, invoice_no, mobile_phone } = this.parcel;
    if (!shipping_name || !invoice_no || !mobile_phone)
      return ZelvoBaseApp.showAndDismiss('normal', '请填写完整物流信息');
    if (!(await this.uploads.areSent())) return;
    const { retId, application } = this.props;
    const isSent = await new AfterSaleRequest().information(
      retId,
      this.parcel,
      new Results('查看售后详情', () => pageStack.push(<pages.AfterSaleApplyPage {...application} />)),
    );
    if (isSent) this.route.close();
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="填写物流信息" />}
        body={
          <ScrollView class="h-full">
            <div class="bg-ValueOrangeColor px-[15px] py-2.5 text-lg text-white">请填写物流信息</div>
            <Item label="快递公司" hint="请填写物流公司名称" controller={this.carrier} />
            <Item label="快递单号" hint="请填写物流单号" controller={this.number} />
            <Item label="收件人联系电话" hint="请输入收件人电话" controller={this.phone} keyboard="phone" />
            <div class="mx-[15px] border-b border-LineColor/60 py-3">
              <div class="mb-3 text-sm">快递凭证图片</div>
              {this.photo ? (
                <div class="w-fit">
                  <PhotoTile url={this.photo} onRemove={() => this.setPhoto('')} />
                </div>
              ) : (
                <AddPhotoTile
                  onTap={() => askForPhotoAddress(this.uploads, (address) => this.setPhoto(address))}
                />
              )}
            </div>
            <Item label="备注说明" hint="选填" controller={this.remark} />
          </ScrollView>
        }
        bottomBar={<BottomButton text="提交" onTap={() => this.submit()} />}
      />
    );
  }
}

interface ItemProps {
  label: string;
  hint: string;
  controller: TextController;
  keyboard?: TextFieldProps['keyboard'];
}

function Item(props: ItemProps) {
  const { label, ...field } = props;
  return (
    <label class="mx-[15px] block border-b border-LineColor/60 pt-3">
      <div class="text-sm">{label}</div>
      <FormField {...field} class="h-11 text-base text-TextBlackColor" />
    </label>
  );
}
