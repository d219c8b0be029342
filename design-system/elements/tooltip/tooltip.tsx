/*
 * Shows a box of help beside an element and decides when it comes and goes. `listen` binds
 * handlers according to `visibility`, and these call `turn`, which sets `visible` now or after a
 * delay. Each change of `visible` runs `follow`, which keeps `place` at work while the box shows.
 * The handlers share one timer and one abort controller, so a new turn cancels the waiting one and
 * a new `listen` drops the former handlers.
 */
import { arrow, computePosition, flip, limitShift, offset, type Placement, shift } from '@floating-ui/dom';
import { Component, Element, Host, Prop, Watch, h } from '@stencil/core';
import { follow, goThere } from '../../foundations/beside';
import { classes, states } from '../../foundations/classes';
import { showsTooltipByKey } from '../../foundations/help';
import { KeyName } from '../../foundations/keys';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { tooltip } from '../../foundations/schemes/tooltip';
import { Timer } from '../../foundations/timer';
import { isMobile, isTouchDevice } from '../../foundations/viewport';

/** A small box with help, beside the element that it stands in. @slot - the help */
@Component({ tag: 'nuvra-ui-tooltip', styleUrl: 'tooltip.css', shadow: true })
export class Tooltip {
  @Element() host!: HTMLElement;
  /** The colour scheme, dark grey without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its own background, for what stands on it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** left, center or right. */
  @Prop({ reflect: true }) contentAlignment = 'left';
  /** The side of the element that it stands on: right, left, top or bottom. On a phone it is the bottom. */
  @Prop({ reflect: true }) placement = 'right';
  /** When it shows: onHover, onClick, always, or manual, as `visible` says. */
  @Prop({ reflect: true, mutable: true }) visibility = 'onHover';
  /** Shows now. */
  @Prop({ mutable: true }) visible = false;
  /** default or small. */
  @Prop() size = 'default';
  /** Comes and goes at once. */
  @Prop() noTransitionDelay = false;
  /** The element that it belongs to; without one it is the element around it. */
  @Prop() connectedElement?: HTMLElement;

  private arrow?: HTMLElement;
  /**
   * Stays true after the first showing; `always` then skips its wait of 1000 ms.
   */
  private wasShown = false;
  private readonly turning = new Timer();
  private listening = new AbortController();
  private stopFollowing?: () => void;

  connectedCallback(): void {
    // A tooltip that is put elsewhere starts hidden again. With `manual` the page owns `visible`,
    // so it is kept.
    if (this.visibility !== 'manual') this.visible = false;
    this.listen();
    this.follow();
  }

  disconnectedCallback(): void {
    // Otherwise a delayed turn could still change `visible` after the tooltip has left the page.
    this.turning.cancel();
    this.listening.abort();
    this.stopFollowing?.();
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, tooltip).backgroundColor;
  }

  componentDidLoad(): void {
    // Before the first render there is no arrow and `follow` does nothing, so a tooltip that is
    // visible from the start gets its place only here.
    this.follow();
  }

  @Watch('visibility')
  onVisibility(): void {
    // Hiding comes first: after `listen` it would cancel the timer that `always` has just started.
    this.turn(false);
    this.listen();
  }

  /** Stays beside its element for as long as it shows. */
  @Watch('visible')
  @Watch('placement')
  @Watch('connectedElement')
  follow(): void {
    // Ends the former following even if the box stays visible, since the element or the side may
    // have changed.
    this.stopFollowing?.();
    this.stopFollowing =
      this.visible && this.arrow && this.host.isConnected ? follow(this.element, this.host, this.place) : undefined;
    this.wasShown ||= this.visible;
  }

  /**
   * Directly under a shadow root there is no parent element, so the root's host is taken. Without
   * `connectedElement` this needs a parent, which is why `listen` and `follow` check `isConnected`
   * before they use it.
   */
  private get element(): HTMLElement {
    return (
      this.connectedElement ?? this.host.parentElement ?? ((this.host.parentNode as ShadowRoot).host as HTMLElement)
    );
  }

  private turn(visible: boolean, delay = 0): void {
    // The latest wish wins: a pointer that leaves and is back after 399 ms cancels the hiding due
    // at 400.
    this.turning.cancel();
    if (delay) this.turning.start(delay, () => (this.visible = visible));
    else this.visible = visible;
  }

  private listen(): void {
    // Removes every handler of the last round at once, as they were all bound with this
    // controller's signal.
    this.listening.abort();
    if (!this.host.isConnected) return;
    const { element, host } = this;
    this.listening = new AbortController();
    const on = <Type extends keyof HTMLElementEventMap>(
      target: HTMLElement,
      type: Type,
      listener: (event: HTMLElementEventMap[Type]) => void,
    ) => target.addEventListener(type, listener, { signal: this.listening.signal });

    switch (this.visibility) {
      case 'onHover':
        if (isTouchDevice()) {
          this.visibility = 'onClick'; // begins anew
          // Must follow the change of `visibility`: its watcher runs `listen` again, which
          // replaces the controller. `on` reads the signal when called, so this handler joins the
          // new round; bound earlier, it would be dropped.
          on(document.documentElement, 'pointerdown', this.onTap);
          break;
        }
        on(element, 'mouseenter', this.enter);
        // Moving onto a tooltip inside the element doesn't fire this, so its content can be
        // reached.
        on(element, 'mouseleave', this.leave);
        on(element, 'focusout', this.onFocusOut);
        on(element, 'keydown', this.onKeyDown);
        break;
      case 'onClick':
        on(element, 'click', this.onClick);
        on(element, 'keydown', this.onKeyDown);
        // Coming back to the box cancels a hiding that is under way.
        on(host, 'mouseenter', this.enter);
        on(host, 'mouseleave', this.leave);
        break;
      case 'always':
        this.turn(true, this.wasShown ? 0 : 1000);
    }
  }

  private readonly enter = (): void => this.turn(true);

  private readonly leave = (): void => this.turn(false, this.noTransitionDelay ? 0 : 400);

  /** A finger leaves with every tap; one elsewhere tells that it is done here. */
  private readonly onTap = (event: PointerEvent): void => {
    // The composed path also names elements within open shadow roots, which `target` hides from a
    // listener this far out.
    const path = event.composedPath();
    if (!path.includes(this.element) && !path.includes(this.host)) this.leave();
  };

  private readonly onClick = (event: MouseEvent): void => {
    const inside = event.composedPath().includes(this.host);
    // A click by key has `detail` 0, but so has one made by a script; `isTrusted` rules that out.
    const byKey = event.isTrusted && event.detail === 0 && showsTooltipByKey(this.element);
    // A pointer click on the element while the box shows makes all three false and hides it.
    this.turn(inside || byKey || !this.visible);
  };

  private readonly onFocusOut = ({ relatedTarget }: FocusEvent): void => {
    const { element } = this;
    // `relatedTarget` is null when the focus goes nowhere; `contains` is then false and the box
    // hides unless the pointer is on the element.
    if (!element.matches(':hover') && !element.contains(relatedTarget as Node | null)) this.leave();
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    // Escape passes on while nothing shows, so that it can still close what is around.
    if (event.key !== KeyName.ESCAPE || !this.visible) return;
    event.stopPropagation(); // a dialog around it stays
    event.preventDefault();
    this.turn(false);
  };

  private readonly place = async (): Promise<void> => {
    const { host, size } = this;
    // `follow` starts this only once the arrow is there.
    const element = this.arrow!;
    const { x, y, placement, middlewareData } = await computePosition(this.element, host, {
      strategy: 'fixed',
      placement: isMobile() ? 'bottom' : ((this.placement || 'right') as Placement),
      middleware: [
        offset(8),
        flip({ crossAxis: false, fallbackAxisSideDirection: 'end' }),
        shift({ padding: 12, limiter: limitShift() }),
        arrow({ element, padding: 16 }),
        goThere,
      ],
    });
    Object.assign(host.style, { left: `${x}px`, top: `${y}px` });
    // The side may differ from the one asked for, because `flip` can change it; `bottom-start`
    // becomes `bottom`.
    host.dataset['side'] = placement.split('-')[0];
    // The arrow has an `x` above or below the element and only a `y` beside it, so one variable
    // serves both.
    const { x: along = middlewareData.arrow!.y, centerOffset } = middlewareData.arrow!;
    element.style.setProperty('--along', `${along}px`);
    // An offset other than 0 means that the arrow can't point at the middle of the element.
    element.toggleAttribute('data-hide', centerOffset !== 0 && size !== 'small');
  };

  render() {
    writeScheme(this, tooltip);
    const { contentAlignment, noTransitionDelay, size, visible } = this;
    return (
      <Host role="tooltip" data-state={states(visible && 'visible', !noTransitionDelay && 'apply-transition')}>
        <div class={classes('tooltip', contentAlignment, size === 'small' && 'small')}>
          <slot />
        </div>
        <div class={classes('arrow')} ref={(arrow) => (this.arrow = arrow)} />
      </Host>
    );
  }
}
