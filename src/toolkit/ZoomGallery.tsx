import PhotoSwipe, { type SlideData, type ZoomLevelOption } from 'photoswipe';
import theirStyles from 'photoswipe/style.css?inline';
import { Spinner } from './Spinner';
import { isStray } from './taps';
import { ViewState, view } from './view';
import ownStyles from './ZoomGallery.css?inline';

interface ZoomGalleryProps {
  images: string[];
  /** URL of the placeholder for pictures that can't be loaded. */
  failed: string;
  /** Labels of the buttons for the previous and the next picture, for screen readers. */
  previous: string;
  next: string;
  onTap?: () => void;
  onIndexChanged?: (index: number) => void;
}

/** Returns a zoom level. With a `scale` of 1, the picture just fits on the screen. With 2, it is twice as large. */
const timesFitted =
  (scale: number): ZoomLevelOption =>
  ({ panAreaSize, elementSize }) =>
    scale * Math.min(panAreaSize!.x / elementSize!.x, panAreaSize!.y / elementSize!.y);

/** Lets the shopper swipe through pictures and zoom them. The gallery fills its container. */
export const ZoomGallery = view(() => new ZoomGalleryState());

class ZoomGalleryState extends ViewState<ZoomGalleryProps> {
  private box!: HTMLElement;
  private index = 0;
  private pictures!: SlideData[];
  private arrived = new Set<number>();

  override initState() {
    const { images } = this.props;
    this.pictures = images.map((src, index) => ({ src, alt: `${index + 1} / ${images.length}` }));
  }

  override didMount() {
    if (!this.pictures.length) return;
    const tap = () => this.props.onTap?.();
    const tapByFinger = (_: unknown, finger: PointerEvent) => isStray(finger) || tap();
    const gallery = new PhotoSwipe({
      dataSource: this.pictures,
      appendToEl: this.box,
      showHideAnimationType: 'none',
      loop: false,
      pinchToClose: false,
      closeOnVerticalDrag: false,
      escKey: false,
      initialZoomLevel: timesFitted(1),
      secondaryZoomLevel: timesFitted(2),
      maxZoomLevel: timesFitted(3),
      tapAction: tapByFinger,
      imageClickAction: tapByFinger,
      bgClickAction: tapByFinger,
      close: false,
      zoom: false,
      counter: false,
      arrowPrevTitle: this.props.previous,
      arrowNextTitle: this.props.next,
    });
    gallery.on('zoomLevelsUpdate', ({ zoomLevels }) => {
      zoomLevels.min = zoomLevels.initial;
    });
    gallery.on('keydown', ({ originalEvent }) => {
      if (originalEvent.key === 'Escape') tap();
    });
    gallery.addFilter('contentErrorElement', () =>
      Object.assign(new Image(), { src: this.props.failed, className: 'absolute inset-0 m-auto w-40' }),
    );
    gallery.on('loadComplete', ({ content: { index, element }, isError }) => {
      if (this.arrived.has(index)) return;
      this.setState(() => this.arrived.add(index));
      if (isError) return;
      // PhotoSwipe needs the size of the picture, which is known only once it has loaded.
      const { naturalWidth: width, naturalHeight: height } = element as HTMLImageElement;
      Object.assign(this.pictures[index]!, { width, height });
      // A cached picture loads while PhotoSwipe is still adding its slide, so replace the slide only afterwards.
      queueMicrotask(() => gallery.refreshSlideContent(index));
    });
    gallery.on('change', () => {
      if (gallery.currIndex === this.index) return;
      this.setState(() => (this.index = gallery.currIndex));
      this.props.onIndexChanged?.(this.index);
    });
    gallery.init();
    this.own(() => gallery.destroy());
  }

  build() {
    const waiting = this.pictures.length > 0 && !this.arrived.has(this.index);
    return (
      <div class="absolute inset-0">
        <style>{theirStyles + ownStyles}</style>
        <div
          data-back
          class="absolute inset-0"
          ref={(box) => {
            if (box) this.box = box;
          }}
        />
        {waiting && <Spinner class="absolute inset-0 m-auto size-8" />}
      </div>
    );
  }
}
