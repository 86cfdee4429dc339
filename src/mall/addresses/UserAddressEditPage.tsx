import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { FormRow, FormRows } from '@/common/FormRow';
import { SubmitButton } from '@/common/SubmitButton';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { StatefulView, ViewState } from '@/toolkit/view';
import { type AddressEditModel, AddressRequest } from './AddressRequest';
import { chooseRegion, regionLevels } from './RegionListSelectePage';

/** Adds an address or, with its id, changes one. Closes with true once it is saved. */
export class UserAddressEditPage extends StatefulView<{ addressId?: string }> {
  createState() {
    return new UserAddressEditPageState();
  }
}

class UserAddressEditPageState extends ViewState<UserAddressEditPage> {
  private consignee = new TextController();
  private phone = new TextController();
  private region = new TextController();
  private address = new TextController();
  private regionIds: Pick<AddressEditModel, 'province' | 'city' | 'district' | 'town'> = {};
  private canSave = false;

  override initState() {
    const fields = [this.consignee, this.phone, this.region, this.address];
    for (const field of fields) {
      this.own(
        field.listen(() =>
          this.setState(() => {
            this.canSave = fields.every(({ text }) => text !== '');
          }),
        ),
      );
    }
    const { addressId } = this.props;
    if (addressId !== undefined) this.after(200, () => this.loadDetialData(addressId));
  }

  private async loadDetialData(addressId: string) {
    const saved = await ZelvoBaseApp.whileLoading(new AddressRequest().getDetial(addressId));
    if (!saved) return;
    this.consignee.text = saved.consignee ?? '';
    this.phone.text = saved.mobile ?? '';
    this.region.text = [saved.province, saved.city, saved.district, saved.town].join('');
    this.address.text = saved.address ?? '';
    this.regionIds = {
      province: saved.province_id,
      city: saved.city_id,
      district: saved.district_id,
      town: saved.town_id,
    };
    // What is saved already may be saved again, even if it lacks something.
    this.setState(() => {
      this.canSave = true;
    });
  }

  private async changeRegion() {
    const choice = await chooseRegion();
    if (!choice) return;
    this.regionIds = regionLevels(choice);
    this.region.text = choice.name;
  }

  private save = oneAtATime(async () => {
    const { addressId } = this.props;
    const isNew = addressId === undefined;
    const isSaved = await ZelvoBaseApp.whileLoading(
      new AddressRequest().addressEditRequest(isNew ? 'add' : 'update', {
        consignee: this.consignee.text,
        mobile: this.phone.text,
        address: this.address.text,
        ...this.regionIds,
        id: addressId ?? '',
      }),
    );
    if (!isSaved) return;
    ZelvoBaseApp.showAndDismiss('normal', isNew ? '添加成功' : '修改成功');
    this.route.close(true);
  });

  build() {
    return (
      <ZelvoScaffold
        class="bg-CommonBGColor"
        resizeToAvoidBottomInset
        appBar={
          <ZelvoAppBar titleString={this.props.addressId === undefined ? '新增收货地址' : '编辑收货地址'} />
        }
        body={
          <ScrollView class="h-full">
            <div class="h-2.5" />
            <FormRows>
              <FormRow label="收货人" hint="请输入收货人姓名" controller={this.consignee} />
              <FormRow label="手机号" hint="请输入收货人联系电话" controller={this.phone} keyboard="phone" />
              <FormRow
                label="所在地区"
                hint="选择省、市、区"
                controller={this.region}
                onTap={() => this.changeRegion()}
              />
              <FormRow label="详细地址" hint="请输入详细地址" controller={this.address} />
            </FormRows>
            <div class="h-10" />
            <SubmitButton text="确定" enabled={this.canSave} onTap={this.save} />
          </ScrollView>
        }
      />
    );
  }
}
