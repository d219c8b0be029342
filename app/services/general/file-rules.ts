export const pdf = 'application/pdf';

const spelledOut: Record<string, string> = { ä: 'ae', ö: 'oe', ü: 'ue', ß: 'ss' };

/** A name that every file system takes. Stored files are found by it, so it must stay as it is. */
export function createFileName(url: string | undefined, name: string | undefined): string {
  if (!url && !name) return '';
  const base = name ?? url?.split('/').at(-1) ?? '';
  return `${base.replace(/[äöüß]/g, (letter) => spelledOut[letter]!).replace(/ |[^\w\s]/g, '_')}.pdf`;
}

/** A PDF names its format within its first 1,024 bytes, and its end within its last. They take this many letters. */
const pdfEdge = 1368;

/**
 * Whether an answer in base64 is the whole file, which is kept for ever: a hotspot's login page comes with status 200
 * too, and a connection may break off midway.
 */
export function isDocument(answer: unknown, mimeType: string | undefined): answer is string {
  if (typeof answer !== 'string' || answer === '') return false;
  if ((mimeType || pdf) !== pdf) return true;
  const letters = answer.replace(/\s/g, '');
  return atob(letters.slice(0, pdfEdge)).includes('%PDF-') && atob(letters.slice(-pdfEdge)).includes('%%EOF');
}
