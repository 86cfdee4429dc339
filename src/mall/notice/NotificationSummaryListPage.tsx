import { askForList } from '@/common/ask';
import { onOtherUser } from '@/common/onOtherUser';
import { RowsView } from '@/common/RowsView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { onHostCall } from '@/host/hostCalls';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { id, int, keys, strictRecord, text } from '@/models/record';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { wholeList } from '@/toolkit/PagedList';
import { ViewState, view } from '@/toolkit/view';

/**
 * A message to the shopper. Type 0 is a message from a store, and type 1 is about a parcel. Other types aren't shown on
 * this page.
 */
class OLMessgaeModel extends strictRecord({
  ...keys(id, 'mid uid'),
  ...keys(text, 'title text'),
  type: int,
  create_time: text,
  status: int,
}) {}

/** The icon for each type of message. The index is the type. */
const icons = ['icon_notice_shop', 'icon_notice_ship'];

/** The list of messages from stores and messages about parcels. */
export const NotificationSummaryListPage = view(() => new NotificationSummaryListPageState());

class NotificationSummaryListPageState extends ViewState {
  private messages = wholeList(async () => {
    const messages = ZelvoBaseApp.getToken() ? await askForList(OLMessgaeModel, 'message/index') : [];
    return messages?.filter(({ type = -1 }) => icons[type]);
  });

  override initState() {
    this.own(onHostCall('FlutterDataRefresh', () => this.messages.refresh()));
    onOtherUser(this, () => this.messages.reload({ clear: true }));
    this.messages.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.message} />}
        body={
          <RowsView
            class="h-full"
            list={this.messages}
            header={null}
            footer={null}
            row={(message) => <Notice key={message.mid} message={message} />}
            empty={<ZelvoNoDataView text={S.no_notification} onTap={() => this.messages.reload()} />}
          />
        }
      />
    );
  }
}

const Notice = ({ message: { type = 0, title, create_time, text } }: { message: OLMessgaeModel }) => (
  <div class="mx-2.5 my-[5px] flex rounded-[5px] bg-WhiteColor px-[5px] py-2.5" data-notice>
    <AssetImage src={ZelvoThemeAssets.usePictures(icons[type]!)} class="m-[15px] size-[50px]" />
    <div class="min-w-0 flex-1 pr-2.5 pb-2.5">
      <div class="mb-[5px] flex items-baseline justify-between gap-2">
        <ZelvoText textColorType="title" fontSize={15} isBold maxLines={2}>
          {title}
        </ZelvoText>
        <ZelvoText fontSize={11} class="shrink-0">
          {create_time}
        </ZelvoText>
      </div>
      <ZelvoText fontSize={13} maxLines={10}>
        {text}
      </ZelvoText>
    </div>
  </div>
);
