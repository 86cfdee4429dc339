interface AssetImageProps {
  /** Path of the picture file, relative to the HTML document: "assets/images/…". */
  src: string;
  /** A CSS colour that replaces the picture's own colours, for example `currentColor`. */
  color?: string;
  width?: number;
  height?: number;
  fit?: keyof typeof fits;
  class?: string;
}

/** The CSS class for each value of `fit`. */
export const fits = { cover: 'object-cover', contain: 'object-contain', fill: 'object-fill' };

/**
 * Loads a picture again 2 s after it failed to load, because web views don't retry by themselves. The address gets a
 * new query each time, because web views don't load the same address again after it has failed.
 */
function askAgain({ currentTarget: image }: { currentTarget: HTMLImageElement }) {
  setTimeout(() => {
    if (!image.isConnected) return;
    const address = `${image.src.split('?')[0]}?${Date.now()}`;
    if (image.crossOrigin) image.style.webkitMaskImage = `url("${address}")`;
    image.src = address;
  }, 2000);
}

/** A picture that ships with the module. */
export function AssetImage({
  src,
  color,
  width,
  height,
  fit = 'contain',
  class: names = '',
}: AssetImageProps) {
  // The picture itself is moved out of view and only sets the element's size. The visible part is the background
  // colour, which the mask cuts to the picture's shape.
  const tint = color && {
    objectPosition: '-9999px',
    backgroundColor: color,
    WebkitMask: `url("${src}") center / ${fit === 'fill' ? '100% 100%' : fit} no-repeat`,
  };
  return (
    <img
      src={src}
      alt=""
      // Browsers fetch masks with CORS. If the picture is fetched with CORS too, its file is loaded only once.
      crossOrigin={color && 'anonymous'}
      onError={askAgain}
      class={`max-w-none shrink-0 ${fits[fit]} ${names}`}
      style={{ width, height, ...tint }}
    />
  );
}
