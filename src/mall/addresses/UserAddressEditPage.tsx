import { FormRow, FormRows } from '@/common/FormRow';
import { LoadedView } from '@/common/LoadedView';
import { SubmitButton } from '@/common/SubmitButton';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { jsonText } from '@/models/json';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { type AddressEditModel, AddressRequest } from './AddressRequest';
import { chooseRegion, regionLevels } from './RegionListSelectePage';

/** A form for adding an address or, with `addressId`, for editing an existing address. */
export const UserAddressEditPage = view(() => new UserAddressEditPageState());

class UserAddressEditPageState extends ViewState<{ addressId?: string }> {
  private consignee = new TextController();
  private phone = new TextController();
  private region = new TextController();
  private address = new TextController();
  private regionIds: Pick<AddressEditModel, 'province' | 'city' | 'district' | 'town'> = {};
  private canSave = false;
  /** The address to edit. The form is hidden until the address has loaded, because loading overwrites the fields. */
  private saved = new Loaded(() => this.loadDetialData());

  override initState() {
    const fields = [this.consignee, this.phone, this.region, this.address];
    for (const field of fields) {
      this.own(
        field.listen(() => this.setState(() => (this.canSave = fields.every(({ text }) => text !== '')))),
      );
    }
    if (!this.isNew) this.saved.reload();
  }

  private get isNew() {
    return this.props.addressId === undefined;
  }

  private async loadDetialData() {
    const saved = await new AddressRequest().getDetial(this.props.addressId!);
    if (!saved) return undefined;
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
    // The shopper can save the loaded address unchanged, even if one of its fields is empty.
    this.canSave = true;
    return saved;
  }

  private async changeRegion() {
    const choice = await chooseRegion();
    if (!choice) return;
    this.regionIds = regionLevels(choice);
    this.region.text = choice.name;
  }

  private get entered() {
    return {
      consignee: this.consignee.text,
      mobile: this.phone.text,
      address: this.address.text,
      ...this.regionIds,
      id: this.props.addressId ?? '',
    };
  }

  private async save() {
    const address = this.entered;
    if (!(await new AddressRequest().addressEditRequest(this.isNew ? 'add' : 'update', address))) return;
    ZelvoBaseApp.showAndDismiss('normal', this.isNew ? '添加成功' : '修改成功');
    // If the shopper has changed a field while the address was being saved, the form stays open so that they can save
    // again. After adding an address, the form always closes, because saving again would add a second address.
    if (this.isNew || jsonText(address) === jsonText(this.entered)) this.route.close();
  }

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={this.isNew ? '新增收货地址' : '编辑收货地址'} />}
        body={this.isNew ? this.form() : <LoadedView of={this.saved}>{() => this.form()}</LoadedView>}
      />
    );
  }

  private form() {
    return (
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
        <SubmitButton text="确定" enabled={this.canSave} onTap={() => this.save()} />
      </ScrollView>
    );
  }
}
