import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askForPhoto } from '@/common/askForPhoto';
import { ViewState, view } from '@/toolkit/view';
import { AddPhotoTile, PhotoTile } from './photoTiles';

/** Proof photos. Their addresses are kept in the owner's own list, also when an upload outlasts this view. */
export const AfterSaleUpLoadPhotoView = view(() => new AfterSaleUpLoadPhotoViewState());

class AfterSaleUpLoadPhotoViewState extends ViewState<{ photos: string[] }> {
  private add() {
    const { photos } = this.props;
    if (photos.length >= 3) {
      ZelvoBaseApp.showAndDismiss('normal', '最多上传3张');
      return;
    }
    askForPhoto((address) => {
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
