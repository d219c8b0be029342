/**
 * Turns a file's size and name into short text for display.
 */
const units = ['Bytes', 'KB', 'MB', 'GB'];

/** 1536 → "1.5 KB" */
export function sizeText(bytes: number): string {
  let [size, unit] = [bytes, 0];
  // Steps up above 900, not 1024, so 901 gives 0.88 KB; GB has no next unit.
  for (; size > 900 && unit < units.length - 1; unit++) size /= 1024;
  return `${Math.round(size * 100) / 100} ${units[unit]}`;
}

/** A name of 140 characters or more loses its middle. */
export function shortName(name: string): string {
  if (name.length < 140) return name;
  const [, base, ending] = /^(.*?)(\.[^.]*)?$/s.exec(name)!;
  return `${base!.slice(0, 137)}...${base!.slice(0, 140).slice(-3)}${ending ?? ''}`;
}
