/*
 * Draws the mall's pictures as SVG text, so the sample data needs no image files. `picture` splits
 * a name into a kind and its arguments, tries the registered drawing functions first, then the
 * built-in kinds, and looks up the drawing and hue of a shop, brand, category or product in the
 * session's state. The drawing functions combine a shape from `drawings` with tones of one hue and
 * wrap it with `svg`. The same name and state give the same picture.
 */
import { type Drawing, drawings, type Shades } from './drawings';
import { sameId } from './endpoint';
import type { MallState } from './MallState';

/**
 * Five tones of one hue, given in degrees, from pale at 92% lightness to deep at 24%. A drawing
 * can thus be recoloured by changing one number.
 */
export const shades = (hue: number): Shades => ({
  main: `hsl(${hue} 58% 58%)`,
  light: `hsl(${hue} 70% 78%)`,
  pale: `hsl(${hue} 75% 92%)`,
  dark: `hsl(${hue} 50% 40%)`,
  deep: `hsl(${hue} 45% 24%)`,
});

/**
 * Content is drawn in viewBox units while the natural size is twice that, so 240 units become 480
 * pixels. Without a kept aspect ratio, the picture stretches to fill whatever box it is shown in.
 */
export const svg = (width: number, height: number, content: string) => ({
  type: 'image/svg+xml',
  data: `<svg xmlns="http://www.w3.org/2000/svg" preserveAspectRatio="none" viewBox="0 0 ${width} ${height}" width="${width * 2}" height="${height * 2}">${content}</svg>`,
});

/**
 * The id must match the "url(#...)" that fills the rectangle in the same picture.
 */
const background = (id: string, hue: number) =>
  `<radialGradient id="${id}" cx=".35" cy=".25" r="1"><stop offset="0" stop-color="hsl(${hue} 60% 97%)"/><stop offset="1" stop-color="hsl(${hue} 45% 86%)"/></radialGradient>`;

/** Draws a product on a soft background. The other views show the product closer or turned. */
export function product(drawing: Drawing, hue: number, view = 1) {
  // The background takes roughly the opposite hue so that the product stands out, and shifts by 25
  // degrees per view: hue 28 in view 1 gives 233.
  const ground = (hue + 180 + view * 25) % 360;
  // Views repeat after five, so view 7 has the turn and size of view 2. View 1 is drawn upright
  // despite its entry here, because the turn applies only above 1.
  const turn = [0, -8, 7, 0, -4][view % 5]!;
  const size = [1, 1, 1.15, 1.3, 0.85][view % 5]!;
  // Scaling and turning happen around the point (120, 204), at the height of the shadow, so a
  // larger or turned product still stands on its ground.
  return svg(
    240,
    240,
    `<defs>${background('ground', ground)}<filter id="soft" x="-1" y="-1" width="3" height="3"><feGaussianBlur stdDeviation="7"/></filter></defs>
    <rect width="240" height="240" fill="url(#ground)"/>
    <ellipse cx="124" cy="204" rx="${66 * size}" ry="9" fill="hsl(${ground} 30% 35%)" opacity=".35" filter="url(#soft)"/>
    <g transform="translate(120 204) scale(${size}) rotate(${view > 1 ? turn : 0}) translate(-120 -204)">${drawings[drawing](shades(hue))}</g>`,
  );
}

/** Draws a product on the right of a wide background, with free space on the left. */
const wide = (drawing: Drawing, hue: number) =>
  svg(
    590,
    235,
    `<defs>${background('ground', hue)}</defs><rect width="590" height="235" fill="url(#ground)"/>
    <circle cx="430" cy="130" r="128" fill="#fff" opacity=".5"/><circle cx="120" cy="260" r="90" fill="hsl(${hue} 60% 80%)" opacity=".4"/>
    <g transform="translate(310 4)">${drawings[drawing](shades(hue))}</g>`,
  );

/** Draws the logo of a shop, a brand or a category. */
export const sign = (drawing: Drawing, hue: number) =>
  svg(
    240,
    240,
    `<defs>${background('ground', hue)}</defs><rect width="240" height="240" fill="url(#ground)"/><g transform="translate(36 30) scale(.7)">${drawings[drawing](shades(hue))}</g>`,
  );

/**
 * The seed alone decides the face, so a user keeps the same one. Seed 5 gives hue 335, the second
 * hair colour and, being odd, the first hair shape.
 */
function avatar(seed: number) {
  const hue = (seed * 67) % 360;
  const hair = ['#3b2a24', '#1f1b1a', '#6a4632', '#57504b'][seed % 4];
  const long =
    seed % 2
      ? '<path d="M66 112c0-84 108-84 108 0v66H66z"/>'
      : '<path d="M70 116c-6-80 106-80 100 0l-10-30H82z"/>';
  return svg(
    240,
    240,
    `<rect width="240" height="240" fill="hsl(${hue} 60% 84%)"/><g fill="${hair}">${long}</g>
    <path d="M40 240c4-50 40-60 80-60s76 10 80 60z" fill="hsl(${hue} 50% 52%)"/><path d="M103 160h34v28c0 18-34 18-34 0z" fill="#e9b796"/>
    <ellipse cx="120" cy="122" rx="40" ry="47" fill="#f6cfb2"/><path d="M80 112c6-40 74-40 80 0-20-4-30-14-38-24-8 12-24 22-42 24z" fill="${hair}"/>
    <g fill="#3a2c28"><circle cx="105" cy="124" r="4"/><circle cx="135" cy="124" r="4"/></g><path d="M108 144q12 10 24 0" fill="none" stroke="#b5614f" stroke-width="4" stroke-linecap="round"/>`,
  );
}

/**
 * A text, the hue of the background, then pairs of a drawing and its own hue.
 */
export type Slogan = [slogan: string, hue: number, ...[Drawing, number][]];

const banners: Slogan[] = [
  ['换季焕新 低至五折', 12, ['bag', 28], ['dress', 345]],
  ['山野好物 新鲜直达', 130, ['honey', 42], ['orange', 30]],
  ['数码好礼 限时优惠', 215, ['watch', 160], ['headphones', 215]],
  ['把家布置成喜欢的样子', 285, ['plant', 130], ['lamp', 45]],
];

export function banner([slogan, hue, ...shown]: Slogan, line = '精选商品 · 满199减30') {
  const things = shown.map(([drawing, colour], place) => {
    // The first drawing is placed lower, to the left and slightly smaller; later ones go to the
    // right and are painted over it.
    const at = place ? 'translate(480 30)' : 'translate(370 60) scale(.9)';
    return `<g transform="${at}">${drawings[drawing](shades(colour))}</g>`;
  });
  return svg(
    700,
    300,
    `<defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="hsl(${hue} 80% 90%)"/><stop offset="1" stop-color="hsl(${hue} 65% 72%)"/></linearGradient></defs>
    <rect width="700" height="300" fill="url(#sky)"/><circle cx="560" cy="150" r="150" fill="#fff" opacity=".35"/>${things.join('')}
    <g font-family="'PingFang SC','Noto Sans CJK SC',sans-serif" fill="hsl(${hue} 50% 25%)"><text x="44" y="142" font-size="34" font-weight="700">${slogan}</text><text x="44" y="186" font-size="20">${line}</text></g>`,
  );
}

interface Picture {
  /**
   * Sent as the content-type header by `sendFile`, which accepts the data as text or as bytes.
   */
  type: string;
  data: string | Buffer;
}

/** Functions that draw further pictures, by the first part of the name. Their arguments are the other parts. */
export const drawn = new Map<string, (...parts: string[]) => Picture>();

/** Draws a picture by its name (see `MallState.picture`), or returns an uploaded one. */
export function picture(state: MallState, path: string): Picture {
  // The ending is optional: "product/12/3.svg" becomes the kind "product" with the parts "12" and
  // "3".
  const [kind = '', ...parts] = path.replace(/\.svg$/, '').split('/');
  // Registered kinds come first, so one named like a built-in kind replaces it.
  const draw = drawn.get(kind);
  if (draw) return draw(...parts);
  const [id = '', view] = parts;
  // An upload that the state does not have is shown as a camera sign.
  if (kind === 'upload') return state.upload(Number(id)) ?? sign('camera', 0);
  if (kind === 'avatar') return avatar(Number(id));
  // Ids beyond the list wrap around: with four banners, id 6 shows the one at index 2.
  if (kind === 'banner') return banner(banners[Number(id) % banners.length]!);
  const signs = { shop: state.shops, brand: state.brands, category: state.categories }[kind];
  // Kinds without a list of their own, such as "wide", search the goods. An unknown id falls back
  // to the first product, even for a shop, so the goods must not be empty.
  const found = (signs ?? state.goods).find((one) => sameId(one.id, id)) ?? state.goods[0]!;
  if (kind === 'wide') return wide(found.drawing, found.hue);
  // A missing, non-numeric or zero view counts as view 1.
  return signs ? sign(found.drawing, found.hue) : product(found.drawing, found.hue, Number(view) || 1);
}
