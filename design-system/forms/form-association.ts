type Control = HTMLElement & { disabled?: boolean };

/** A disabled <fieldset> disables the controls in it, until it is enabled again. */
function onDisabled(this: Control): void {
  const fieldset = this.closest('fieldset[disabled]');
  if (!fieldset || this.disabled) return;
  this.disabled = true;
  const observer = new MutationObserver(() => {
    if (fieldset.matches(':disabled')) return;
    this.disabled = false;
    observer.disconnect();
  });
  observer.observe(fieldset, { attributeFilter: ['disabled'] });
}

/**
 * Lets form controls take part in a page's own <form>. Stencil has a switch for that, but an element that sets it reads
 * the attribute `navigable="false"` as true.
 */
export default function associateControls(): void {
  const define = customElements.define.bind(customElements);
  customElements.define = (tag, element, options) => {
    if ('handleCustomValidation' in element.prototype) {
      Object.assign(element, { formAssociated: true });
      Object.assign(element.prototype, {
        formDisabledCallback: onDisabled,
        formResetCallback(this: Control) {
          this.dispatchEvent(new Event('formReset'));
        },
      });
    }
    define(tag, element, options);
  };
}
