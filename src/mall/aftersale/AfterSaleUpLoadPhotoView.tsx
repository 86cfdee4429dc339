import { askForPhotoAddress } from '@/common/photos/askForPhotoAddress';
import type { PhotoUploads } from '@/common/photos/PhotoUploads';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ViewState, view } from '@/toolkit/view';
import { AddPhotoTile, PhotoTile } from './photoTiles';

interface AfterSaleUpLoadPhotoViewProps {
  /**
   * The URLs of the uploaded photos. If an upload finishes after this view has been unmounted, its URL is still added
   * to this array.
   */
  photos: string[];
  uploads: PhotoUploads;
}

/** The photos attached to an application for a refund or return, with buttons for adding and removing photos. */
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
