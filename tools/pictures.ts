/*
 * Renders SVG drawings in Chromium and writes them as PNG files of fixed pixel sizes below
 * `assets/images`, over those already there. One page serves for all, so the pictures are made one
 * after another: set the size, replace the content, wait for the typeface, take the screenshot.
 */
import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium as browser } from '@playwright/test';
import { chromium } from './chromium';

/** Draws the app's PNG pictures anew from the SVG files in the folder beside this script: tsx tools/pictures.ts */
const pictures: [source: string, picture: string, width: number, height: number][] = [
  ['startslide-1', 'default-start-slides/startslide-1', 828, 1792],
  ['startslide-1', 'default-start-slides/startslide-1-tablet', 1536, 2048],
  ['startslide-2', 'default-start-slides/startslide-2', 828, 1792],
  ['startslide-2', 'default-start-slides/startslide-2-tablet', 1536, 2048],
  ['startslide-3', 'default-start-slides/startslide-3', 828, 1792],
  ['startslide-3', 'default-start-slides/startslide-3-tablet', 1536, 2048],
  ['meter-input', 'my-meter-modal/modal_zaehlerstand_image', 900, 570],
  ['meter-camera', 'my-meter-modal/modal_zaehlerstand_Camera_image', 600, 1040],
  ['thg', 'deal-slider/thg', 1170, 660],
  ['chat-open', 'Illustration1', 900, 600],
  ['chat-closed', 'Illustration2', 900, 600],
  ['chat-busy', 'Illustration3', 900, 600],
];

/**
 * Paths start from the script's own place, not from the folder in which it is called.
 */
const root = join(import.meta.dirname, '..');
/**
 * As a file URL a path has its spaces escaped, which `url()` without quotes needs.
 */
const fonts = [700, 900].map((weight) => {
  const file = join(root, `node_modules/@fontsource/figtree/files/figtree-latin-${weight}-normal.woff2`);
  return `@font-face { font-family: Figtree; font-weight: ${weight}; src: url(${pathToFileURL(file).href}) }`;
});

const session = await browser.launch({ executablePath: chromium });
const page = await session.newPage();
await page.goto(pathToFileURL(join(root, 'app/index.html')).href); // a page on disk may load the typeface from there
for (const [source, picture, width, height] of pictures) {
  const svg = readFileSync(join(root, `tools/pictures/${source}.svg`), 'utf8');
  // The screenshot covers just the viewport, so this decides the size of the PNG.
  await page.setViewportSize({ width, height });
  // `slice` fills the whole area in proportion and cuts off what juts out. Thus one drawing serves
  // both 828 × 1792 and 1536 × 2048, whose ratios are about 0.46 and 0.75.
  await page.setContent(`<style>${fonts.join('')} body { margin: 0 } svg { display: block; width: 100vw; height: 100vh }</style>
    ${svg.replace('<svg', '<svg preserveAspectRatio="xMidYMid slice"')}`);
  // `evaluate` waits for the promise; a picture taken sooner could show the text in a substitute
  // typeface.
  await page.evaluate('document.fonts.ready');
  const path = join(root, `assets/images/${picture}.png`);
  // What the drawing leaves empty stays transparent instead of white.
  await page.screenshot({ path, omitBackground: true });
  console.log(path, Math.round(statSync(path).size / 1000), 'kB');
}
await session.close();
