/** An answer that comes when the test gives it. */
export function later<T>(): { promise: Promise<T>; give: (value: T) => void } {
  let give!: (value: T) => void;
  return { promise: new Promise((resolve) => (give = resolve)), give };
}
