import { closeWhenAccepted } from '@/common/changes/closeWhenAccepted';
import { follow } from '@/common/changes/follow';
import { RowsView } from '@/common/RowsView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { SlideMenu } from '@/kit/SlideMenu';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { Id } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { wholeList } from '@/toolkit/PagedList';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { InvoiceFormSubmitPage } from './InvoiceFormPage';
import { InvoiceRefreshEvent, InvoiceRequest, OrderInvoicedEvent } from './InvoiceRequest';
import type { MyInvoiceTemplateModel } from './MyInvoiceTemplateModel';

interface MyInvoiceListPageProps {
  /** The order to invoice. If undefined, nothing in the list can be selected. */
  orderId?: string;
}

/**
 * A page that lists the shopper's billing details for invoices. Once the shopper has requested an invoice for the
 * order `orderId`, the page closes with the result `true`.
 */
export const MyInvoiceListPage = view(() => new MyInvoiceListPageState());

class MyInvoiceListPageState extends ViewState<MyInvoiceListPageProps> {
  private headers = wholeList(() => new InvoiceRequest().getMyInvoiceList(1));
  private chosenId?: Id;

  override initState() {
    this.headers.reload();
    follow(this, InvoiceRefreshEvent, this.headers);
    const close = () => this.route.close(true);
    closeWhenAccepted(this, OrderInvoicedEvent, ({ orderId }) => orderId === this.props.orderId, close);
  }

  /** Returns the selected billing details, or undefined if they have been deleted or are no longer approved. */
  private get chosen() {
    return this.headers.items.find(({ id, review }) => id === this.chosenId && review === 'approved');
  }

  private choose({ id }: MyInvoiceTemplateModel) {
    this.setState(() => (this.chosenId = id));
  }

  private edit(header?: MyInvoiceTemplateModel) {
    pageStack.push(<InvoiceFormSubmitPage invoiceId={header && String(header.id)} />);
  }

  private async delete({ id }: MyInvoiceTemplateModel) {
    if (await new InvoiceRequest().delete(String(id))) this.headers.remove((one) => one.id === id);
  }

  private apply(orderId: string) {
    const { chosen } = this;
    if (chosen) new InvoiceRequest().applyInvoiceForOrder(orderId, String(chosen.id));
    else ZelvoBaseApp.showAndDismiss('normal', '请选择发票抬头');
  }

  build() {
    const { orderId } = this.props;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="选择发票抬头" elevation={1} />}
        body={
          <RowsView
            class="h-full"
            list={this.headers}
            header={null}
            footer={null}
            row={(header) => this.buildItem(header)}
            empty={<ZelvoNoDataView text="暂无数据" />}
          />
        }
        bottomBar={
          orderId && (
            <div class="flex text-center leading-[50px] text-white">
              <Tappable class="flex-1 bg-[#16b5ff]" onTap={() => this.edit()}>
                新增发票抬头
              </Tappable>
              <Tappable class="flex-1 bg-[#1678ff]" onTap={() => this.apply(orderId)}>
                确定
              </Tappable>
            </div>
          )
        }
      />
    );
  }

  private buildItem(header: MyInvoiceTemplateModel) {
    const { review } = header;
    const canBeChosen = review === 'approved' && this.props.orderId;
    const remove = {
      menuName: '删除',
      textColor: 'white',
      bgColor: '#f42424',
      onMenuClick: () => this.delete(header),
    };
    return (
      <div key={header.id} data-invoice class="mx-2.5 mt-2.5 overflow-hidden rounded-[10px] bg-WhiteColor">
        <SlideMenu menus={[remove]}>
          <Tappable
            class="divide-y divide-hairline px-[15px] text-[13px] text-TextHintColor"
            onTap={canBeChosen ? () => this.choose(header) : undefined}
          >
            <div class="flex min-h-11 items-center gap-2">
              {canBeChosen && <ZelvoSelectorView size={18} isSelected={header === this.chosen} />}
              <ZelvoText class="my-2 flex-1" textColorType="title" maxLines={2}>
                {header.company_name}
              </ZelvoText>
              {review !== 'waiting' && (
                <Tappable class="-mr-3 p-3" aria-label="编辑" onTap={() => this.edit(header)}>
                  <AssetImage src={R.assetsImagesIconZupoBianjiaidi} width={20} height={20} />
                </Tappable>
              )}
            </div>
            <div class="py-2.5">
              <div class="truncate">
                {header.consignee_name}&ensp;{header.consignee_mobile_phone}
              </div>
              <div class="line-clamp-2">{header.company_address}</div>
            </div>
            {review !== 'approved' && (
              <div class="py-2 text-sm text-TextRedColor">
                {review === 'waiting' ? '审核中' : '审核失败，修改后可再次提交'}
              </div>
            )}
          </Tappable>
        </SlideMenu>
      </div>
    );
  }
}
