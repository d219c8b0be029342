/** What can be changed of a record: `null` takes a field away, a list becomes as long as the given one. */
export type Changes<T> = T extends object ? { [K in keyof T]?: Changes<T[K]> | null } : T;

/**
 * Lays changes over data. `null` takes a field away. A list becomes as long as the given one, and its entries are
 * merged in their places: `{ nx: [{ deliveryStatus: 'CANCELLED' }] }` leaves one account, changed in one field.
 */
export function merge<T>(data: T, changes: Changes<T>): T;
export function merge(data: unknown, changes: unknown): unknown {
  if (Array.isArray(changes))
    return changes.map((entry, place) => merge(Array.isArray(data) ? data[place] : {}, entry));
  if (typeof changes !== 'object' || changes === null) return changes;
  const merged: Record<string, unknown> = { ...(data as object) };
  for (const [key, value] of Object.entries(changes)) {
    if (value === null) delete merged[key];
    else merged[key] = merge(merged[key], value);
  }
  return merged;
}
