import { closeWhenAccepted } from '@/common/changes/closeWhenAccepted';
import { LockedFields } from '@/common/LockedFields';
import { askForPhotoAddress } from '@/common/photos/askForPhotoAddress';
import { PhotoForm } from '@/common/photos/PhotoForm';
import { PhotoUploads } from '@/common/photos/PhotoUploads';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { FormField } from '@/toolkit/FormField';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import type { TextFieldProps } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { AfterSaleRefreshEvent, AfterSaleRequest } from './AfterSaleRequest';
import { BottomButton } from './BottomButton';
import { AddPhotoTile, PhotoTile } from './photoTiles';

/** A form for the shipping details of returned goods, such as the carrier and the tracking number. */
export const AfterSaleLogisticsPage = view(() => new AfterSaleLogisticsPageState());

class AfterSaleLogisticsPageState extends ViewState<{ retId: string }> {
  private carrier = new TextController();
  private number = new TextController();
  private phone = new TextController();
  private remark = new TextController();
  private photo = '';
  private uploads = new PhotoUploads(this.lifetime);
  private form = new PhotoForm(this.uploads);

  override initState() {
    closeWhenAccepted(this, AfterSaleRefreshEvent, ({ retId }) => retId === this.props.retId);
  }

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

  private submit() {
    const { shipping_name, invoice_no, mobile_phone } = this.parcel;
    if (shipping_name && invoice_no && mobile_phone)
      this.form.submit(() => new AfterSaleRequest().information(this.props.retId, this.parcel));
    else ZelvoBaseApp.showAndDismiss('normal', '请填写完整物流信息');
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
            <LockedFields while={this.form.busy}>
              <Item label="快递公司" hint="请填写物流公司名称" controller={this.carrier} />
              <Item label="快递单号" hint="请填写物流单号" controller={this.number} />
              <Item label="收件人联系电话" hint="请输入收件人电话" controller={this.phone} keyboard="phone" />
              <div class="mx-[15px] border-b border-hairline py-3">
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
            </LockedFields>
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
    <label class="mx-[15px] block border-b border-hairline pt-3">
      <div class="text-sm">{label}</div>
      <FormField {...field} class="h-11 text-base text-TextBlackColor" />
    </label>
  );
}
