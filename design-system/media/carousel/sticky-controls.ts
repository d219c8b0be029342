import { forceUpdate } from '@stencil/core';
import { setCssVariable } from '../../foundations/scheme';
import { Timer } from '../../foundations/timer';

const viewportHeight = () => Math.max(document.documentElement.clientHeight, window.innerHeight);

interface Offsets {
  /** From the top, while the carousel comes into view. */
  entry: number;
  /** From the bottom of the viewport, while it fills it. */
  fixed: number;
  /** From its bottom, while it leaves. */
  exit: number;
}

/** The `bottom` of controls that belong to something this high, whose top stands at `top` in the viewport. */
function place(top: number, height: number, { entry, fixed, exit }: Offsets): { bottom: string; isFixed?: true } {
  const view = viewportHeight();
  if (height <= view) return { bottom: '' };
  if (view < top + entry + fixed) return { bottom: `calc(100% - ${Math.round(entry)}px)` };
  if (view > top + height + fixed - exit) return { bottom: `${exit}px` };
  return { bottom: `${fixed}px`, isFixed: true };
}

/** Keeps the controls of a carousel in view while it is taller than the viewport. */
export class StickyControls {
  isSticky = false;
  isCenterFixed = false;
  isBottomFixed = false;
  private readonly afterScroll = new Timer();
  private readonly afterResize = new Timer();

  constructor(private readonly carousel: { host: HTMLElement; controls: boolean; track?: HTMLElement }) {}

  connect(): void {
    addEventListener('scroll', this.onScroll, { passive: true });
    addEventListener('resize', this.onResize, { passive: true });
  }

  disconnect(): void {
    removeEventListener('scroll', this.onScroll);
    removeEventListener('resize', this.onResize);
    this.afterScroll.cancel();
    this.afterResize.cancel();
  }

  private readonly onScroll = (): void => {
    if (this.isSticky && !this.afterScroll.isPending) this.afterScroll.start(0, () => this.update());
  };

  private readonly onResize = (): void => {
    if (!this.afterResize.isPending) this.afterResize.start(500, () => this.update());
  };

  update(): void {
    const { host, controls, track } = this.carousel;
    const { top, left, right, height } = host.getBoundingClientRect();
    const half = viewportHeight() / 2;
    const center = place(top, track?.offsetHeight ?? 0, { entry: half, fixed: half, exit: half });
    const bottom = place(top, height, { entry: half, fixed: 16, exit: 0 });
    this.isSticky = (controls ?? true) && height > viewportHeight();
    setCssVariable(host, '--viewportWidth', `${document.documentElement.clientWidth}px`); // 100vw counts the scroll bar
    setCssVariable(host, '--stickyControlLeftPosition', `${left}px`);
    setCssVariable(host, '--stickyControlRightPosition', `${right}px`);
    setCssVariable(host, '--stickyControlCenterPosition', center.bottom);
    setCssVariable(host, '--stickyControlBottomPosition', bottom.bottom);
    const [isCenterFixed, isBottomFixed] = [Boolean(center.isFixed), Boolean(bottom.isFixed)];
    if (isCenterFixed === this.isCenterFixed && isBottomFixed === this.isBottomFixed) return;
    Object.assign(this, { isCenterFixed, isBottomFixed });
    forceUpdate(this.carousel);
  }
}
