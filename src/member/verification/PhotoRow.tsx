import { askForPhoto } from '@/common/photos/askForPhoto';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { S } from '@/texts/S';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { IdentityPhoto } from './IdentityPhoto';

interface PhotoRowProps {
  label: string;
  photo: IdentityPhoto;
}

/** A form row for the photo of one side of an identity card. A tap opens a sheet to take or choose the photo. */
export const PhotoRow = view(() => new PhotoRowState());

class PhotoRowState extends ViewState<PhotoRowProps> {
  private choose() {
    const take = (picture: File) => void this.props.photo.take(picture).then(() => this.setState());
    askForPhoto(take, {
      camera: S.take_photo_camera,
      gallery: S.my_photo_album,
      cancel: S.cancel,
      onNone: () => ZelvoBaseApp.showAndDismiss('normal', '未选择'),
    });
  }

  build() {
    const { label, photo } = this.props;
    return (
      <div class="flex items-center justify-between gap-3 py-2.5 text-sm">
        {label}
        <Tappable
          class="flex h-[70px] w-[110px] shrink-0 items-center justify-center border border-LineColor text-TextHintColor"
          aria-label={label}
          onTap={() => this.choose()}
        >
          {photo.preview ? <img src={photo.preview} alt="" class="size-full object-cover" /> : '上传图片'}
        </Tappable>
      </div>
    );
  }
}
