type Control = HTMLElement & { disabled?: boolean };

/** The controls that a <fieldset> has disabled, and what waits for it to be enabled. */
const held = new WeakMap<Control, MutationObserver>();

/** A disabled <fieldset> disables the controls in it, until it is enabled again or they leave it. */
function followFieldset(control: Control): void {
  const fieldset = control.closest('fieldset[disabled]');
  if (!held.has(control) && (!fieldset || control.disabled)) return;
  held.get(control)?.disconnect();
  held.delete(control);
  control.disabled = fieldset !== null;
  if (!fieldset) return;
  const observer = new MutationObserver(() => followFieldset(control));
  observer.observe(fieldset, { attributeFilter: ['disabled'] });
  held.set(control, observer);
}

/**
 * Lets form controls take part in a page's own <form>. Stencil has a switch for that, but an element that sets it reads
 * the attribute `navigable="false"` as true.
 */
export default function associateControls(): void {
  const define = customElements.define.bind(customElements);
  customElements.define = (tag, element, options) => {
    if ('handleCustomValidation' in element.prototype) {
      const { connectedCallback } = element.prototype as { connectedCallback: (this: Control) => void };
      Object.assign(element, { formAssociated: true });
      Object.assign(element.prototype, {
        connectedCallback(this: Control) {
          connectedCallback.call(this);
          if (held.has(this)) followFieldset(this);
        },
        formDisabledCallback(this: Control) {
          followFieldset(this);
        },
        formResetCallback(this: Control) {
          this.dispatchEvent(new Event('formReset'));
        },
      });
    }
    define(tag, element, options);
  };
}
