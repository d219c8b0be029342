/** Puts an element of the library on the page and waits until it is drawn. */
export async function render<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  props: Partial<HTMLElementTagNameMap[K]> = {},
): Promise<HTMLElementTagNameMap[K]> {
  const el = Object.assign(document.createElement(tag), props);
  document.body.append(el);
  await (el as unknown as { componentOnReady(): Promise<unknown> }).componentOnReady();
  return el;
}
