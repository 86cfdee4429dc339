/*
 * Draws the pictures of the local life section as SVG text and registers a drawing function for
 * each kind of picture. The helpers at the end build paths such as thing/hotpot/18/1, in which the
 * first part names the kind and the rest become the function's arguments. Those arguments are
 * text, so numbers are converted on registration. Pictures follow from their path alone, so the
 * same path gives the same picture.
 */
import { type Drawing, drawings } from '../server/drawings';
import type { MallState } from '../server/MallState';
import { banner, drawn, product, type Slogan, shades, sign, svg } from '../server/picture';
import type { Store, VoucherGoods } from './town';

const slogans: Slogan[] = [
  ['周末去哪儿吃', 18, ['hotpot', 5], ['skewers', 15]],
  ['下午茶 第二杯半价', 335, ['cake', 340], ['milktea', 25]],
  ['动起来 首次体验19.9', 215, ['dumbbell', 220], ['ball', 22]],
  ['今晚一起看电影', 285, ['popcorn', 355], ['microphone', 300]],
];

/** Draws a picture that looks like a QR code. The text below it can be typed into the simulated app. */
function code(text: string) {
  const size = 25;
  // Derives the start value from the text, so that a text keeps its pattern. The remainder keeps
  // the number small enough for exact arithmetic.
  let seed = [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 2_147_483_647, 7);
  const corners = [
    [0, 0],
    [size - 7, 0],
    [0, size - 7],
  ] as const;
  // Covers the seven cells of a corner mark and one cell around it, which stays blank.
  const inCorner = (x: number, y: number) =>
    corners.some(([left, top]) => x >= left - 1 && x <= left + 7 && y >= top - 1 && y <= top + 7);
  let dots = '';
  for (let y = 0; y < size; y++)
    for (let x = 0; x < size; x++) {
      // A multiplicative random generator. It advances for cells in the corners too, and odd
      // values become dots.
      seed = (seed * 48_271) % 2_147_483_647;
      if (seed % 2 && !inCorner(x, y)) dots += `M${x} ${y}h1v1h-1z`;
    }
  // The second square runs in the opposite direction to the first, so the default fill rule leaves
  // it as a hole. The third is the solid centre.
  const eyes = corners.map(
    ([x, y]) => `M${x} ${y}h7v7h-7zM${x + 1} ${y + 1}v5h5v-5zM${x + 2} ${y + 2}h3v3h-3z`,
  );
  // At ten units a cell, the pattern covers 250 of the 290 units and ends at 258, which leaves
  // room for the text below.
  return svg(
    290,
    290,
    `<rect width="290" height="290" fill="#fff"/><path transform="translate(20 8) scale(10)" d="${dots}${eyes.join('')}" fill="#1d2129" shape-rendering="crispEdges"/>
    <text x="145" y="281" font-family="monospace" font-size="16" text-anchor="middle" fill="#1d2129">${text}</text>`,
  );
}

/** Draws the front of a store: a window below an awning. */
function front(drawing: Drawing, hue: number) {
  const { main, light, pale, dark, deep } = shades(hue);
  // Fifteen stripes of 50 fill the width of 750. They are placed late in the SVG, because later
  // shapes cover earlier ones.
  const stripes = Array.from({ length: 15 }, (_, place) => {
    const x = place * 50;
    const colour = place % 2 ? '#fff' : main;
    return `<path d="M${x} 40h50v62a25 25 0 0 1-50 0z" fill="${colour}"/>`;
  });
  return svg(
    750,
    350,
    `<rect width="750" height="350" fill="${pale}"/><rect width="750" height="44" fill="${deep}"/><rect y="44" width="750" height="306" fill="${light}"/>
    <rect x="60" y="110" width="400" height="180" rx="6" fill="#fffdf6"/><rect x="60" y="110" width="400" height="180" rx="6" fill="none" stroke="${dark}" stroke-width="10"/>
    <g transform="translate(90 96) scale(.85)">${drawings[drawing](shades(hue))}</g><g transform="translate(262 96) scale(.85)">${drawings[drawing](shades(hue + 40))}</g>
    <rect x="530" y="112" width="130" height="238" fill="${dark}"/><rect x="546" y="128" width="98" height="130" rx="4" fill="#fffdf6"/><circle cx="640" cy="286" r="6" fill="${pale}"/>
    ${stripes.join('')}<rect y="334" width="750" height="16" fill="${deep}" opacity=".5"/>`,
  );
}

const posters = [
  { title: '一起省钱过日子', hue: 12 },
  { title: '附近好店 一码通行', hue: 205 },
  { title: '邀请好友 共享优惠', hue: 140 },
  { title: '周末约起来', hue: 285 },
];
export const posterTitles = posters.map(({ title }) => title);

/** Draws a poster with a user's invitation code. */
function poster(number: number, text: string) {
  // Numbers past the last poster start again from the first.
  const { title, hue } = posters[number % posters.length]!;
  const { main, light, pale, deep } = shades(hue);
  // Gives the embedded code its place and size within the white panel. The pattern has to match
  // the size that svg writes for the code; without a match, replace returns the text unchanged and
  // the code isn't moved.
  const inner = code(text).data.replace(
    /width="580" height="580"/,
    'x="112" y="400" width="150" height="150"',
  );
  return svg(
    375,
    620,
    `<rect width="375" height="620" fill="${main}"/><circle cx="330" cy="70" r="130" fill="${light}" opacity=".5"/><circle cx="30" cy="330" r="90" fill="${light}" opacity=".4"/>
    <text x="187" y="86" font-family="'PingFang SC','Noto Sans CJK SC',sans-serif" font-size="32" font-weight="700" fill="#fff" text-anchor="middle">${title}</text>
    <rect x="40" y="130" width="295" height="230" rx="20" fill="${pale}"/><g transform="translate(60 140) scale(.75)">${drawings.bag(shades(hue + 40))}</g><g transform="translate(180 176) scale(.6)">${drawings.milktea(shades(25))}</g>
    <rect x="92" y="384" width="190" height="200" rx="14" fill="#fff"/>${inner}<text x="187" y="572" font-family="'PingFang SC','Noto Sans CJK SC',sans-serif" font-size="14" fill="${deep}" text-anchor="middle">长按识别 加入我们</text>`,
  );
}

// A view that is missing, not a number or 0 becomes 1.
drawn.set('thing', (drawing, hue, view) => product(drawing as Drawing, Number(hue), Number(view) || 1));
drawn.set('sign', (drawing, hue) => sign(drawing as Drawing, Number(hue)));
drawn.set('front', (drawing, hue) => front(drawing as Drawing, Number(hue)));
drawn.set('code', (text = '') => code(text));
// Wraps around, since the articles ask for slogans 0 to 33 and there are four: 33 shows the
// second.
drawn.set('slogan', (number) => banner(slogans[Number(number) % slogans.length]!, '到店消费 一码支付'));
drawn.set('poster', (number, text = '') => poster(Number(number), text));

/**
 * Drawing and hue travel in the path, so the drawing function needs no access to the voucher.
 */
export const goodsPicture = (state: MallState, { drawing, hue }: VoucherGoods, view = 1) =>
  state.picture(`thing/${drawing}/${hue}/${view}`);
export const logo = (state: MallState, { drawing, hue }: Store) => state.picture(`sign/${drawing}/${hue}`);
export const storeFront = (state: MallState, { drawing, hue }: Store) =>
  state.picture(`front/${drawing}/${hue}`);
