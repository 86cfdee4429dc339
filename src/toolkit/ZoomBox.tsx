import type { ComponentChildren } from 'preact';
import { type Drag, onDrag, takeFinger } from './drag';
import { glide, halt } from './glide';
import type { Release } from './Lifetime';
import { StatefulView, ViewState } from './view';

/** Where a picture comes to rest, and how far a pinch may go beyond that. */
const rest = { min: 0.9, max: 3 };
const pinched = { min: 0.7, max: 3.5 };
const doubleTap = { scale: 2, ms: 250 };

interface Zoom {
  scale: number;
  x: number;
  y: number;
}

interface Pinch {
  x: number;
  y: number;
  gap: number;
}

export interface ZoomBoxProps {
  /** No longer current, the picture goes back to its size. */
  current: boolean;
  onTap?: () => void;
  children: ComponentChildren;
}

/** A picture to pinch, double-tap and push around. A push beyond its edge is left to what lies around. */
export class ZoomBox extends StatefulView<ZoomBoxProps> {
  createState() {
    return new ZoomBoxState();
  }
}

const clamp = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

class ZoomBoxState extends ViewState<ZoomBox> {
  private box!: HTMLElement;
  private picture!: HTMLElement;
  private zoom: Zoom = { scale: 1, x: 0, y: 0 };
  private grabbed?: Zoom;
  private fingers = new Map<number, PointerEvent>();
  private pinch?: { start: Pinch; last: Pinch; zoom: Zoom };
  private waitingTap?: Release;

  private push: Drag = {
    accepts: (dx, dy) => {
      if (this.pinch) return false;
      const { x, y } = this.room(this.zoom.scale);
      if (Math.abs(dy) > Math.abs(dx)) return y > 0;
      return dx > 0 ? this.zoom.x < x - 1 : this.zoom.x > 1 - x;
    },
    start: () => {
      this.grabbed = this.hold();
    },
    move: (dx, dy) => {
      if (!this.grabbed) return;
      const { scale, x, y } = this.grabbed;
      this.place(this.inside({ scale, x: x + dx, y: y + dy }));
    },
    end: (speedX, speedY) => {
      if (!this.grabbed) return;
      this.grabbed = undefined;
      const { scale, x, y } = this.zoom;
      this.glideTo({ scale, x: x + speedX * 200, y: y + speedY * 200 }, 500);
    },
  };

  override didMount() {
    this.own(onDrag(this.box, this.push));
  }

  override didUpdate(before: ZoomBoxProps) {
    if (before.current && !this.props.current) this.glideTo({ scale: 1, x: 0, y: 0 });
  }

  /** How far the picture may be pushed from the middle, either way. */
  private room(scale: number) {
    const { clientWidth, clientHeight } = this.box;
    const image = this.picture.querySelector('img');
    const width = image?.naturalWidth || clientWidth;
    const height = image?.naturalHeight || clientHeight;
    const fitted = Math.min(clientWidth / width, clientHeight / height) * scale;
    return {
      x: Math.max(0, (width * fitted - clientWidth) / 2),
      y: Math.max(0, (height * fitted - clientHeight) / 2),
    };
  }

  private inside({ scale, x, y }: Zoom): Zoom {
    const room = this.room(scale);
    return { scale, x: clamp(x, -room.x, room.x), y: clamp(y, -room.y, room.y) };
  }

  private hold(): Zoom {
    const { a, e, f } = halt(this.picture);
    this.zoom = { scale: a, x: e, y: f };
    return this.zoom;
  }

  private place(zoom: Zoom) {
    this.zoom = zoom;
    this.picture.style.transform = `translate(${zoom.x}px, ${zoom.y}px) scale(${zoom.scale})`;
  }

  private glideTo(zoom: Zoom, ms?: number) {
    this.zoom = this.inside(zoom);
    const { scale, x, y } = this.zoom;
    glide(this.picture, `translate(${x}px, ${y}px) scale(${scale})`, { ms });
  }

  /** Another size, with the same spot of the picture staying under the finger. */
  private scaled(zoom: Zoom, scale: number, from: { x: number; y: number }, to = from): Zoom {
    const factor = scale / zoom.scale;
    return { scale, x: to.x - (from.x - zoom.x) * factor, y: to.y - (from.y - zoom.y) * factor };
  }

  /** A spot of the screen, seen from the middle of the box. */
  private spot(clientX: number, clientY: number) {
    const { left, top, width, height } = this.box.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  }

  private measurePinch(): Pinch {
    const [one, two] = [...this.fingers.values()] as [PointerEvent, PointerEvent];
    return {
      ...this.spot((one.clientX + two.clientX) / 2, (one.clientY + two.clientY) / 2),
      gap: Math.max(1, Math.hypot(one.clientX - two.clientX, one.clientY - two.clientY)),
    };
  }

  private fingerDown(event: PointerEvent) {
    this.fingers.set(event.pointerId, event);
    const ids = [...this.fingers.keys()];
    if (ids.length !== 2 || !ids.every((id) => takeFinger(id, this.push))) return;
    this.grabbed = undefined;
    const start = this.measurePinch();
    this.pinch = { start, last: start, zoom: this.hold() };
  }

  private fingerMove(event: PointerEvent) {
    if (!this.fingers.has(event.pointerId)) return;
    this.fingers.set(event.pointerId, event);
    if (!this.pinch) return;
    const { start, zoom } = this.pinch;
    const now = this.measurePinch();
    this.pinch.last = now;
    const scale = clamp((zoom.scale * now.gap) / start.gap, pinched.min, pinched.max);
    this.place(this.scaled(zoom, scale, start, now));
  }

  private fingerUp(event: PointerEvent) {
    this.fingers.delete(event.pointerId);
    if (!this.pinch) return;
    const scale = clamp(this.zoom.scale, rest.min, rest.max);
    this.glideTo(this.scaled(this.zoom, scale, this.pinch.last));
    this.pinch = undefined;
  }

  private tap(event: MouseEvent) {
    if (!this.waitingTap) {
      this.waitingTap = this.after(doubleTap.ms, () => {
        this.waitingTap = undefined;
        this.props.onTap?.();
      });
      return;
    }
    this.waitingTap();
    this.waitingTap = undefined;
    const zoom = this.hold();
    const scale = zoom.scale > 1 ? 1 : doubleTap.scale;
    this.glideTo(this.scaled(zoom, scale, this.spot(event.clientX, event.clientY)));
  }

  build() {
    return (
      <div
        ref={(box) => {
          if (box) this.box = box;
        }}
        class="size-full touch-none"
        onPointerDown={(event) => this.fingerDown(event)}
        onPointerMove={(event) => this.fingerMove(event)}
        onPointerUp={(event) => this.fingerUp(event)}
        onPointerCancel={(event) => this.fingerUp(event)}
        onClick={(event) => this.tap(event)}
      >
        <div
          ref={(picture) => {
            if (picture) this.picture = picture;
          }}
          class="size-full"
        >
          {this.props.children}
        </div>
      </div>
    );
  }
}
