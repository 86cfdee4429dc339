interface AssetImageProps {
  /** A path below the page: "assets/images/…". */
  src: string;
  /** Fills the picture's shape with this colour, `currentColor` among them. */
  color?: string;
  width?: number;
  height?: number;
  fit?: keyof typeof fits;
  class?: string;
}

/** How a picture fills its place, as a class. */
export const fits = { cover: 'object-cover', contain: 'object-contain', fill: 'object-fill' };

/**
 * Else an icon that a bad line has kept back would be missing until the page is opened anew. Web views remember the
 * failure by the address.
 */
function askAgain({ currentTarget: image }: { currentTarget: HTMLImageElement }) {
  setTimeout(() => {
    if (!image.isConnected) return;
    const address = `${image.src.split('?')[0]}?${Date.now()}`;
    if (image.crossOrigin) image.style.webkitMaskImage = `url("${address}")`;
    image.src = address;
  }, 2000);
}

/** A picture that comes with the module. */
export function AssetImage({
  src,
  color,
  width,
  height,
  fit = 'contain',
  class: names = '',
}: AssetImageProps) {
  // A tinted picture gives the box its proportions but stands outside it; the colour shows in its shape.
  const tint = color && {
    objectPosition: '-9999px',
    backgroundColor: color,
    WebkitMask: `url("${src}") center / ${fit === 'fill' ? '100% 100%' : fit} no-repeat`,
  };
  return (
    <img
      src={src}
      alt=""
      // A shape is fetched so; the browser then needs the file only once.
      crossOrigin={color && 'anonymous'}
      onError={askAgain}
      class={`max-w-none shrink-0 ${fits[fit]} ${names}`}
      style={{ width, height, ...tint }}
    />
  );
}
