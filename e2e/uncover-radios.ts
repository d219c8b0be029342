/**
 * A radio button has no shadow tree, and shows scripts only what the page has put into it. Tests that look around by
 * a script of the page see what it has drawn, too. Runs in the browser, and so can use nothing from outside itself.
 */
export function uncoverRadios(): void {
  const drawn = Object.getOwnPropertyDescriptor(Node.prototype, 'childNodes')!;
  for (const radio of document.querySelectorAll('nuvra-ui-radio-button'))
    Object.defineProperty(radio, 'childNodes', {
      configurable: true,
      get: () => [...(drawn.get!.call(radio) as NodeList)],
    });
}
