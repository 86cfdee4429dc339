import { expect, test, vi } from 'vitest';
import { picturesIn, picturesInSheet, sheetsIn } from './picturesOnly';

vi.stubGlobal('location', { protocol: 'file:' });

test('pictures are found in a description and in its style sheet', () => {
  const editor = `<p>text</p><img alt='a' src='//img.example/1.png' /><img src="//img.example/2.png" />
    < img src='//img.example/3.png' alt='' /><img src='//img.example/4.png'><img src='javascript:1' />`;
  expect(picturesIn(editor)).toEqual(['https://img.example/1.png', 'https://img.example/3.png']);
  expect(sheetsIn(`<link rel='x' href='//img.example/a.css'>`)).toEqual(['https://img.example/a.css']);
  const sheet = `a { background: url( "//img.example/5.png" ) } b { background: url(//img.example/6.png) }`;
  expect(picturesInSheet(sheet)).toEqual(['https://img.example/5.png', 'https://img.example/6.png']);
});

test('a malicious description doesn’t slow down the search for pictures', () => {
  const start = performance.now();
  for (const piece of [' ', 'url(', 'url( ', "url('"]) picturesInSheet(`url(${piece.repeat(50_000)}`);
  for (const piece of [' ', "src='a'", "src='", '<img ', "<img src='a' /"])
    picturesIn(`<img ${piece.repeat(50_000)}`);
  for (const piece of [' ', "href='", '<link ']) sheetsIn(`<link ${piece.repeat(50_000)}`);
  expect(performance.now() - start).toBeLessThan(1000);
});
