import type { CSSProperties } from 'preact';

export interface AssetImageProps {
  /** A path below the page: "assets/images/…". */
  src: string;
  /** Fills the picture's shape with this colour. Such a picture needs a size. */
  color?: string;
  class?: string;
  style?: CSSProperties;
}

/** A picture that comes with the module. */
export function AssetImage({ src, color, class: classes = '', style }: AssetImageProps) {
  if (!color) return <img src={src} alt="" draggable={false} class={classes} style={style} />;
  const shape = { backgroundColor: color, WebkitMaskImage: `url("${src}")` };
  return <div class={`mask-contain mask-center mask-no-repeat ${classes}`} style={{ ...shape, ...style }} />;
}
