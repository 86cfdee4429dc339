interface AssetImageProps {
  /** A path relative to the page: "assets/images/…". */
  src: string;
  /** Fills the picture's shape with this CSS colour, for example `currentColor`. */
  color?: string;
  width?: number;
  height?: number;
  fit?: keyof typeof fits;
  class?: string;
}

/** The CSS class for each value of `fit`. */
export const fits = { cover: 'object-cover', contain: 'object-contain', fill: 'object-fill' };

/**
 * Loads a picture again 2 s after a failure, or it would be missing until the page is reopened. Web views remember
 * addresses that have failed, so the address gets a new query.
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
  // The picture itself is moved out of sight and only gives the element its size. What is visible is the background
  // colour, cut to the picture's shape by the mask.
  const tint = color && {
    objectPosition: '-9999px',
    backgroundColor: color,
    WebkitMask: `url("${src}") center / ${fit === 'fill' ? '100% 100%' : fit} no-repeat`,
  };
  return (
    <img
      src={src}
      alt=""
      // Browsers fetch masks with CORS. If `src` does the same, the file is fetched only once.
      crossOrigin={color && 'anonymous'}
      onError={askAgain}
      class={`max-w-none shrink-0 ${fits[fit]} ${names}`}
      style={{ width, height, ...tint }}
    />
  );
}
