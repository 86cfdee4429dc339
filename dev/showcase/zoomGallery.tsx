import { Dots } from '@/toolkit/Dots';
import { ViewState, view } from '@/toolkit/view';
import { ZoomGallery } from '@/toolkit/ZoomGallery';

const pictures = ['home', 'shop', 'missing'];

export default view(() => new GalleryState());

class GalleryState extends ViewState {
  private index = 0;
  private taps = 0;

  build() {
    return (
      <div class="relative h-full bg-black text-white">
        <ZoomGallery
          images={pictures.map((name) => `/assets/images/orlune/${name}.png`)}
          failed="/assets/images/icon/qorbix/normal/icon_no_data.png"
          previous="previous"
          next="next"
          onTap={() => this.setState(() => this.taps++)}
          onIndexChanged={(index) => this.setState(() => (this.index = index))}
        />
        <p class="absolute top-4 left-4">
          page {this.index}, taps {this.taps}
        </p>
        <div class="absolute inset-x-0 bottom-5">
          <Dots count={pictures.length} index={this.index} activeColor="white" color="gray" size={10} />
        </div>
      </div>
    );
  }
}
