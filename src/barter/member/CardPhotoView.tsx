import { askForPhoto } from '@/common/photos/askForPhoto';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { CardPhoto } from './CardPhoto';

interface CardPhotoViewProps {
  photo: CardPhoto;
  caption: string;
  /** An example picture, which is shown until the shopper has chosen a photo. */
  example: string;
}

/** A field for the photo of one side of an identity card. A tap opens a sheet to take or choose the photo. */
export const CardPhotoView = view(() => new CardPhotoState());

class CardPhotoState extends ViewState<CardPhotoViewProps> {
  private choose() {
    const sheet = askForPhoto((picture) => this.setState(() => this.props.photo.take(picture)), {
      camera: '拍照',
      gallery: '我的相册',
      cancel: '取消',
      closesFor: ['camera'],
      onNone: () => sheet.close(),
    });
  }

  build() {
    const { photo, caption, example } = this.props;
    return (
      <Tappable class="flex flex-1 flex-col items-center gap-2.5" onTap={() => this.choose()}>
        <div class="aspect-[164/101] w-full max-w-[164px]">
          {photo.preview ? (
            <img src={photo.preview} alt="" class="size-full object-contain" />
          ) : (
            <AssetImage src={example} class="size-full" />
          )}
        </div>
        <div class="text-center text-xs text-TextHintColor">
          <span class="text-TextRedColor">*</span>
          {caption}
        </div>
      </Tappable>
    );
  }
}
