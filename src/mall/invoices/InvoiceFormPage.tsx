import { FormRow, type FormRowProps, FormRows } from '@/common/FormRow';
import { LoadedView } from '@/common/LoadedView';
import { SubmitButton } from '@/common/SubmitButton';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { chooseRegion, regionLevels } from '@/mall/addresses/RegionListSelectePage';
import { jsonText } from '@/models/json';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import type { InvoiceRequestModel } from './InvoiceDetailModel';
import { InvoiceRequest } from './InvoiceRequest';

interface InvoiceFormModel {
  key: Exclude<keyof InvoiceRequestModel, 'country' | 'province' | 'city' | 'district' | 'town'>;
  title: string;
  placeHoldText: string;
  keyBoardType?: FormRowProps['keyboard'];
}

const companyRows: InvoiceFormModel[] = [
  { key: 'company_name', title: '单位名称', placeHoldText: '请输入单位名称' },
  { key: 'tax_id', title: '识别码', placeHoldText: '请输入纳税人识别码' },
  { key: 'company_address', title: '注册地址', placeHoldText: '请输入注册地址' },
  { key: 'company_telephone', title: '注册电话', placeHoldText: '请输入注册电话', keyBoardType: 'phone' },
  { key: 'bank_of_deposit', title: '开户银行', placeHoldText: '请输入开户银行' },
  { key: 'bank_account', title: '银行账号', placeHoldText: '请输入银行账号', keyBoardType: 'number' },
];
const receiverRows: InvoiceFormModel[] = [
  { key: 'consignee_name', title: '姓名', placeHoldText: '请输入收票人姓名' },
  {
    key: 'consignee_mobile_phone',
    title: '手机号',
    placeHoldText: '请输入收票人联系方式',
    keyBoardType: 'phone',
  },
];
const addressRow: InvoiceFormModel = {
  key: 'consignee_address',
  title: '详细地址',
  placeHoldText: '请填写详细地址（如楼号门牌号）',
};
const typedRows = [...companyRows, ...receiverRows, addressRow];

/** A form for adding billing details. With `invoiceId`, the form edits existing billing details instead. */
export const InvoiceFormSubmitPage = view(() => new InvoiceFormSubmitPageState());

class InvoiceFormSubmitPageState extends ViewState<{ invoiceId?: string }> {
  private texts = Object.fromEntries(typedRows.map(({ key }) => [key, new TextController()])) as Record<
    InvoiceFormModel['key'],
    TextController
  >;
  private region = new TextController();
  /** The billing details to edit. The form is hidden until they have loaded, because loading overwrites the fields. */
  private saved = new Loaded(() => this.load());
  private regionIds: Pick<InvoiceRequestModel, 'province' | 'city' | 'district' | 'town'> = { town: 0 };

  override initState() {
    this.redrawWith(...this.allTexts);
    if (this.props.invoiceId !== undefined) this.saved.reload();
  }

  private get allTexts() {
    return [...Object.values(this.texts), this.region];
  }

  private async load() {
    const header = (await new InvoiceRequest().getInvoiceDetail(this.props.invoiceId!))?.invoice;
    if (!header) return undefined;
    for (const { key } of typedRows) this.texts[key].text = header[key] ?? '';
    this.region.text = [header.province_name, header.city_name, header.district_name].join('');
    const { province, city, district, town } = header;
    this.regionIds = { province, city, district, town: Number.parseInt(town ?? '', 10) || 0 };
    return header;
  }

  private async changeRegion() {
    const choice = await chooseRegion();
    if (!choice) return;
    const { province = 0, city = 0, district = 0, town = 0 } = regionLevels(choice);
    this.regionIds = { province, city, district, town };
    this.region.text = choice.name;
  }

  private async submit() {
    const { header } = this;
    const { invoiceId } = this.props;
    const isSaved = await (invoiceId === undefined
      ? new InvoiceRequest().add(header)
      : new InvoiceRequest().update(invoiceId, header));
    if (!isSaved) return;
    ZelvoBaseApp.showAndDismiss('normal', invoiceId === undefined ? '新增成功' : '修改成功');
    // If the shopper has changed a field while the form was being saved, the form stays open so that they can save
    // again. After adding billing details, the form always closes, because saving again would add them twice.
    if (invoiceId === undefined || jsonText(header) === jsonText(this.header)) this.route.close();
  }

  private get header(): InvoiceRequestModel {
    const { texts } = this;
    return {
      company_name: texts.company_name.text,
      tax_id: texts.tax_id.text,
      company_address: texts.company_address.text,
      company_telephone: texts.company_telephone.text,
      consignee_name: texts.consignee_name.text,
      consignee_mobile_phone: texts.consignee_mobile_phone.text,
      country: 1,
      ...this.regionIds,
      consignee_address: texts.consignee_address.text,
      bank_of_deposit: texts.bank_of_deposit.text,
      bank_account: texts.bank_account.text,
    };
  }

  build() {
    const isNew = this.props.invoiceId === undefined;
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="增值发票" />}
        body={isNew ? this.form() : <LoadedView of={this.saved}>{() => this.form()}</LoadedView>}
      />
    );
  }

  private form() {
    return (
      <ScrollView class="h-full">
        <Heading text="增票资质信息" />
        <FormRows>{companyRows.map((row) => this.buildRow(row))}</FormRows>
        <Heading text="票据收件信息" />
        <FormRows>
          {receiverRows.map((row) => this.buildRow(row))}
          <FormRow
            label="所在地区"
            hint="请选择所在地区"
            controller={this.region}
            onTap={() => this.changeRegion()}
          />
          {this.buildRow(addressRow)}
        </FormRows>
        <div class="h-10" />
        <SubmitButton
          text="提交"
          enabled={this.allTexts.every(({ text }) => text !== '')}
          onTap={() => this.submit()}
        />
        <div class="h-[calc(var(--spacing-safe-bottom)+20px)]" />
      </ScrollView>
    );
  }

  private buildRow({ key, title, placeHoldText, keyBoardType }: InvoiceFormModel) {
    return (
      <FormRow
        key={key}
        label={title}
        hint={placeHoldText}
        controller={this.texts[key]}
        keyboard={keyBoardType}
      />
    );
  }
}

const Heading = ({ text }: { text: string }) => (
  <div class="flex h-10 items-end px-[15px] pb-1.5 text-[15px] text-TextHintColor">{text}</div>
);
