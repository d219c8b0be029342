/**
 * Lets form controls take part in a page's own <form>. Stencil has a switch for that, but an element that sets it reads
 * the attribute `navigable="false"` as true.
 */
export default function associateControls(): void {
  const define = customElements.define.bind(customElements);
  customElements.define = (tag, element, options) => {
    if ('handleCustomValidation' in element.prototype) {
      Object.assign(element, { formAssociated: true });
      element.prototype.formResetCallback = function (this: HTMLElement) {
        this.dispatchEvent(new Event('formReset'));
      };
    }
    define(tag, element, options);
  };
}
