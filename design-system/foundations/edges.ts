const sheet = new CSSStyleSheet();
const heights = { top: 0, bottom: 0 };

/**
 * For a bar that lies over an edge of the page, so many px high: what the browser brings into sight, such as the focus,
 * stays clear of it. A page that has a `scroll-padding` keeps its own.
 */
export function keepClear(edge: 'top' | 'bottom', height: number): void {
  if (heights[edge] === height) return;
  heights[edge] = height;
  sheet.replaceSync(`:where(html) { scroll-padding-block: ${heights.top}px ${heights.bottom}px }`);
  if (!document.adoptedStyleSheets.includes(sheet))
    document.adoptedStyleSheets = [...document.adoptedStyleSheets, sheet];
}
