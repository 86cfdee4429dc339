import { call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { LockedFields } from '@/common/LockedFields';
import { askForPhoto } from '@/common/photos/askForPhoto';
import { PhotoForm } from '@/common/photos/PhotoForm';
import { PhotoUploads } from '@/common/photos/PhotoUploads';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { tellDone } from '@/locallife/common/tellDone';
import type { Id } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { type OrluneUploadFileData, uploadReviewPhoto } from './uploadReviewPhoto';

const mostPhotos = 3;

interface PublishCommentProps {
  goodsId?: Id;
  orderId?: Id;
}

/** The form for reviewing a voucher, with photos. */
export const PublishComment = view(() => new PublishCommentState());

class PublishCommentState extends ViewState<PublishCommentProps> {
  private text = new TextController();
  private photos: OrluneUploadFileData[] = [];
  private uploads = new PhotoUploads(this.lifetime, { many: true });
  private form = new PhotoForm(this.uploads);

  private choosePhoto() {
    askForPhoto((picture) => this.addPhoto(picture), {
      camera: '拍照',
      gallery: '相册',
      cancel: '取消',
      closesFor: ['camera', 'gallery'],
    });
  }

  private addPhoto(picture: File) {
    const onEnd = (photo?: OrluneUploadFileData) => {
      if (!photo) ZelvoBaseApp.showAndDismiss('error', '图片上传错误');
      else if (this.photos.length < mostPhotos) this.setState(() => this.photos.push(photo));
    };
    const sending = { quality: 85, step: 9, upload: uploadReviewPhoto, onEnd };
    return ZelvoBaseApp.whileLoading(this.uploads.send(picture, sending));
  }

  private async publish() {
    const { goodsId, orderId } = this.props;
    const review = call('goods/fictitious/create_comment', {
      id: goodsId,
      img_url: this.photos.map(({ url }) => `${url},`).join(''),
      content: this.text.text,
      orderid: orderId,
    });
    const isPublished = await change(new OrderListRefreshEvent(orderId), review, {
      toast: 'error',
      results: new Results('查看订单'),
      isHarmless: true,
    });
    if (isPublished) tellDone(this, '点评成功');
  }

  build() {
    const { photos } = this;
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        class="bg-WhiteColor"
        appBar={<ZelvoAppBar titleString="写点评" />}
        body={
          <LockedFields while={this.form.busy} class="px-[15px]">
            <TextField
              class="h-[150px] py-3 text-base text-TextBlackColor"
              controller={this.text}
              lines={6}
              hint="客观的评价一下"
            />
            <div class="grid grid-cols-4 gap-[5px]">
              {photos.map(({ img_url }, index) => (
                <ZelvoCacheNetImageView key={index} url={img_url} class="aspect-square rounded-[5px]" />
              ))}
              {photos.length < mostPhotos && (
                <Tappable
                  class="aspect-square overflow-hidden rounded-[5px]"
                  aria-label="添加照片"
                  onTap={() => this.choosePhoto()}
                >
                  <AssetImage src={R.assetsImagesOrluneGetPic} class="size-full" />
                </Tappable>
              )}
            </div>
          </LockedFields>
        }
        bottomBar={
          <Tappable class="bg-RedButtonColor text-white" onTap={() => this.form.submit(() => this.publish())}>
            <div class="flex h-[50px] items-center justify-center text-base font-medium">提交</div>
          </Tappable>
        }
      />
    );
  }
}
