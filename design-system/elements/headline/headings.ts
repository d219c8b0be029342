/** What a headline is in the page's outline: what the page says, else what suits its place. */
export const headingTagOrFallback = (tag: string | undefined, fallback: string): string => tag || fallback;

/** The level below a heading's, for the headline under it; h5 is the last. */
export function nextHeadingLevel(tag: string | undefined, fallback: string): string | undefined {
  const lower: Record<string, string> = { h1: 'h2', h2: 'h3', h3: 'h4', h4: 'h5', h5: 'h5' };
  return tag ? lower[tag.toLowerCase()] : fallback.toLowerCase();
}

/** The nearest of the allowed sizes, which are given from the smallest number to the largest. */
export function clampHeadingSize(allowed: string[], size: string | undefined): string | undefined {
  const level = (of: string) => Number(/\d+/.exec(of)![0]);
  return size?.replace(/\d+/, (own) =>
    String(Math.min(Math.max(Number(own), level(allowed[0]!)), level(allowed.at(-1)!))),
  );
}
