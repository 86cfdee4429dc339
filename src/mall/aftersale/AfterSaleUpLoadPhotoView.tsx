import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askForPhotoAddress } from '@/common/photos/askForPhotoAddress';
import type { PhotoUploads } from '@/common/photos/PhotoUploads';
import { ViewState, view } from '@/toolkit/view';
import { AddPhotoTile, PhotoTile } from './photoTiles';

interface AfterSaleUpLoadPhotoViewProps {
  /** The form's own array: an upload that ends after this view is gone still adds its photo. */
  photos: string[];
  uploads: PhotoUploads;
}

/** The proof photos of an application, with buttons to add and remove them. */
export const AfterSaleUpLoadPhotoView = view(() => new AfterSaleUpLoadPhotoViewState());

class AfterSaleUpLoadPhotoViewState extends ViewState<AfterSaleUpLoadPhotoViewProps> {
  private add() {
    const { photos, uploads } = this.props;
    if (photos.length >= 3) {
      ZelvoBaseApp.showAndDismiss('normal', '最多上传3张');
      return;
    }
    askForPhotoAddress(uploads, (address) => {
      photos.push(address);
      this.setState();
    });
  }

  private remove(index: number) {
    this.setState(() => this.props.photos.splice(index, 1));
  }

  build() {
    return (
      <div class="bg-WhiteColor p-[15px]">
        <div class="mb-3 text-sm">上传凭证(最多3张)</div>
        <div class="flex flex-wrap gap-3">
          {this.props.photos.map((url, index) => (
            <PhotoTile key={index} url={url} onRemove={() => this.remove(index)} />
          ))}
          <AddPhotoTile onTap={() => this.add()} />
        </div>
      </div>
    );
  }
}
