export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isStringValid = (value: unknown): value is string => typeof value === 'string' && value !== '';

export function isValidJSONString(value: unknown): boolean {
  if (typeof value !== 'string') return false;
  try {
    JSON.parse(value);
    return true;
  } catch {
    return false;
  }
}

/**
 * A value from outside whose lists, at any depth, can be walked: without `null`, and without stray values among
 * records. A list of numbers keeps its gaps, since a number's place has a meaning.
 */
export function withUsableEntries<T>(value: T): T {
  if (Array.isArray(value)) return usableEntries(value).map(withUsableEntries) as T;
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, withUsableEntries(member)])) as T;
}

function usableEntries(list: unknown[]): unknown[] {
  if (list.some(isRecord)) return list.filter(isRecord);
  return list.some((entry) => typeof entry === 'number') ? list : list.filter((entry) => entry !== null);
}

/** The records of a list from outside; none if it is missing or no list. */
export const recordsOf = <T>(list: readonly T[] | null | undefined): T[] =>
  Array.isArray(list) ? (list as T[]).filter(isRecord) : [];

/**
 * Whether an answer is a list or a record as `model` is; without a model a record is due.
 * A page of HTML, as a gateway in trouble sends, is neither.
 */
export function isOfKind(answer: unknown, model: unknown): boolean {
  if (Array.isArray(model)) return Array.isArray(answer);
  if (isRecord(model) || model === undefined || model === null) return isRecord(answer);
  return typeof answer === typeof model;
}
