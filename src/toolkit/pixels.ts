import { options } from 'preact';

const unitless =
  /^-|opacity|zIndex|order$|flex|grow|shrink|lineHeight|lineClamp|weight|aspectRatio|scale|count/i;

// Adds "px" to numeric sizes in a `style`, because browsers ignore sizes without a unit and Preact doesn't add one.
const before = options.vnode;
options.vnode = (vnode) => {
  const style: unknown = typeof vnode.type === 'string' && (vnode.props as { style?: unknown }).style;
  if (style && typeof style === 'object') {
    const sizes = Object.entries(style).filter(
      ([key, value]) => typeof value === 'number' && !unitless.test(key),
    );
    if (sizes.length > 0) {
      const pixels = Object.fromEntries(sizes.map(([key, value]) => [key, `${value}px`]));
      (vnode.props as { style?: unknown }).style = { ...style, ...pixels };
    }
  }
  before?.(vnode);
};
