import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { type PictureSource, pickPicture } from '@/platform/pictures';
import { S } from '@/texts/S';
import { showActionSheet } from '@/toolkit/showActionSheet';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { IdentityPhoto } from './IdentityPhoto';

interface PhotoRowProps {
  label: string;
  photo: IdentityPhoto;
}

/** One side of the identity card. A tap takes or chooses its photo. */
export const PhotoRow = view(() => new PhotoRowState());

class PhotoRowState extends ViewState<PhotoRowProps> {
  override initState() {
    this.own(() => this.props.photo.forget());
  }

  private choose() {
    const pick = async (source: PictureSource) => {
      const picture = await pickPicture(source);
      if (!picture) {
        ZelvoBaseApp.showAndDismiss('normal', '未选择');
        return;
      }
      sheet.close();
      await this.props.photo.take(picture);
      this.setState();
    };
    const sheet = showActionSheet({
      actions: [
        { text: S.take_photo_camera, keepOpen: true, onTap: () => pick('camera') },
        { text: S.my_photo_album, keepOpen: true, onTap: () => pick('gallery') },
      ],
      cancel: S.cancel,
    });
  }

  build() {
    const { label, photo } = this.props;
    return (
      <div class="flex items-center justify-between gap-3 py-2.5 text-sm">
        {label}
        <Tappable
          class="flex h-[70px] w-[110px] shrink-0 items-center justify-center border border-LineColor text-TextHintColor active:opacity-70"
          aria-label={label}
          onTap={() => this.choose()}
        >
          {photo.preview ? <img src={photo.preview} alt="" class="size-full object-cover" /> : '上传图片'}
        </Tappable>
      </div>
    );
  }
}
