import { mkdir, readFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import sharp from 'sharp';
import { drawings, icons } from './table.js';

const pixelsPerPoint = 3;
const here = import.meta.dirname;
const iconSet = `${here}/../../node_modules/@phosphor-icons/core/assets`;

/** Returns the SVG paths of an icon, on a canvas of 256 by 256. */
async function shapes(name, weight) {
  const file = weight === 'regular' ? `regular/${name}.svg` : `${weight}/${name}-${weight}.svg`;
  const svg = await readFile(`${iconSet}/${file}`, 'utf8');
  return svg.replace(/^.*?<svg[^>]*>|<\/svg>\s*$/gs, '');
}

/** Returns the weight that gives lines of about 1.5 points at this size, so that all icons have the same line width. */
const penFor = (size) => (size < 18 ? 'bold' : size < 34 ? 'regular' : 'light');

async function iconSvg(name, width, height, colour, { fill, wash, disc, glyph = width }) {
  const field = (content) => `<svg viewBox="0 0 256 256" width="${width}" height="${height}"
    fill="${colour}" xmlns="http://www.w3.org/2000/svg">${content}</svg>`;
  const inset = (scale, content) =>
    `<g transform="translate(${128 * (1 - scale)} ${128 * (1 - scale)}) scale(${scale})">${content}</g>`;

  if (disc) {
    const ground = `<linearGradient id="light" x2="0.6" y2="1">
      <stop stop-color="#fff" stop-opacity=".28"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>
      <circle cx="128" cy="128" r="126" fill="${disc}"/><circle cx="128" cy="128" r="126" fill="url(#light)"/>`;
    // White lines on a colour look thinner than they are, so they need a heavier weight.
    return field(ground + inset(0.6, await shapes(name, penFor(width * 0.42))));
  }
  if (wash) {
    const drawing = await shapes(name, 'duotone');
    return field(drawing.replace('opacity="0.2"', `opacity="0.3" fill="${wash}"`));
  }
  return field(inset(glyph / width, await shapes(name, fill ? 'fill' : penFor(glyph))));
}

/** Reads a drawing of our own. It may contain icons: <icon name="gift" weight="fill" x="" y="" width="" height=""/>. */
async function ownSvg(drawing, width, values) {
  let svg = await readFile(`${here}/svg/${drawing}.svg`, 'utf8');
  svg = svg.replace(/\{(\w+)\}/g, (_, key) => values[key] ?? '');
  for (const [tag, name, weight, rest] of svg.matchAll(/<icon name="([^"]*)" weight="([^"]*)"([^>]*)\/>/g)) {
    const icon = name && `<svg viewBox="0 0 256 256"${rest}>${await shapes(name, weight)}</svg>`;
    svg = svg.replace(tag, icon);
  }
  return svg.replace('<svg ', `<svg width="${width}" `);
}

async function save(file, picture, quality) {
  const path = `${here}/../../public/assets/images/${file}`;
  await mkdir(dirname(path), { recursive: true });
  if (file.endsWith('.webp')) await picture.webp({ quality }).toFile(path);
  else await picture.png({ palette: true, quality, effort: 10 }).toFile(path);
}

const render = (svg) => sharp(Buffer.from(svg), { density: 72 * pixelsPerPoint });

for (const [name, icon, size, colour, look = {}] of icons) {
  let picture;
  if (Array.isArray(size)) {
    const [width, height] = size.map((points) => Math.round(points * pixelsPerPoint));
    const trimmed = await render(await iconSvg(icon, 100, 100, colour, look))
      .trim()
      .toBuffer();
    picture = sharp(trimmed).resize(width, height, { fit: 'contain', background: 'transparent' });
  } else {
    picture = render(await iconSvg(icon, size, size, colour, look));
  }
  await save(`${name}.png`, picture, 90);
}

for (const [file, drawing, width, values = {}] of drawings) {
  // Full quality, because a wide gradient would show bands with fewer colours.
  await save(file, render(await ownSvg(drawing, width, values)), 100);
}
