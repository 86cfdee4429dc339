import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoRouteAnimateUtil } from '@/kit/ZelvoRouteAnimateUtil';
import { ZelvoText } from '@/kit/ZelvoText';
import { CommentItemModel } from '@/models/GoodsFictitiousCommentModel';
import { type Id, isObject, type JsonObject } from '@/models/json';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

class GoodsFictitiousCommentRequest extends ZelvoPagedRequest<CommentItemModel, Params<'id'>> {
  endpoint = 'goods/fictitious/comment';
  protected model = CommentItemModel;

  protected override pageParameters(page: number): JsonObject {
    return { page, size: this.pageSize };
  }

  protected override hasMore(comments: CommentItemModel[]) {
    return comments.length === this.pageSize;
  }

  protected override read(data: unknown) {
    return super.read(isObject(data) && data.list);
  }
}

/** The tab with the reviews of the product. */
export const ZelvoGoodsChildCommentPage = view(() => new CommentPageState());

class CommentPageState extends ViewState<{ id?: Id }> {
  private comments = mallList(() => new GoodsFictitiousCommentRequest({ id: this.props.id?.toString() }), {
    id: ({ comment_id }) => comment_id,
    toast: 'error',
  });

  override initState() {
    this.comments.reload();
  }

  build() {
    return (
      <div class="flex h-full flex-col bg-WhiteColor pt-safe-top">
        <div class="mt-14 border-t-[0.5px] border-LineColor" />
        <RowsView
          class="grow"
          list={this.comments}
          isPublic
          header={EasyRefreshView.head}
          footer={EasyRefreshView.foot}
          row={(comment) => <ZelvoGoodsCommentItemView key={comment.comment_id} comment={comment} />}
          empty={<ZelvoNoDataView text={S.no_content_yet} onTap={() => this.comments.reload()} />}
        />
      </div>
    );
  }
}

function ZelvoGoodsCommentItemView({ comment }: { comment: CommentItemModel }) {
  return (
    <div class="ml-4 border-b-[0.5px] border-LineColor py-4 pr-4">
      <div class="flex items-center gap-2.5">
        <ZelvoCacheNetImageView url={comment.user_picture} class="size-9 rounded-full" />
        <ZelvoText class="min-w-0 flex-1" textColorType="title" fontSize={14} maxLines={1}>
          {comment.user_name}
        </ZelvoText>
        <ZelvoText textColorType="description" fontSize={12}>
          {comment.add_time}
        </ZelvoText>
      </div>
      <ZelvoText class="mt-2.5 leading-normal" textColorType="title" fontSize={15} maxLines={2}>
        {comment.content}
      </ZelvoText>
      {!!comment.img_url?.length && (
        <ScrollView axis="x" class="mt-2.5 -mr-4">
          {comment.img_url.map((url, index) => (
            <Tappable
              key={index}
              class="mr-2"
              aria-label="查看大图"
              onTap={() =>
                pageStack.push(
                  <pages.ZelvoImageGalleryPage images={[url]} />,
                  ZelvoRouteAnimateUtil.createScaleTransition(),
                )
              }
            >
              <ZelvoCacheNetImageView url={url} class="size-24 rounded-md" />
            </Tappable>
          ))}
        </ScrollView>
      )}
    </div>
  );
}
