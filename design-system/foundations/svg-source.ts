import { whenNear } from './dom';
import { loadSvg, type SvgType } from './svg-loader';

/** An icon or a pictogram. */
interface Drawn {
  readonly host: HTMLElement;
  readonly name?: string;
  readonly lazy: boolean;
  ariaLabel: string | null;
  drawing?: Element;
}

/** Gives an element the drawing of its name; one that is lazy gets it when it comes near the screen. */
export class SvgSource {
  private isNear = false;
  private stopWaiting?: () => void;

  constructor(
    private readonly element: Drawn,
    private readonly type: SvgType,
    private readonly margin: number,
  ) {}

  connect(): void {
    const { host, lazy } = this.element;
    if (lazy && !this.isNear) this.stopWaiting = whenNear(host, this.margin, () => this.comeNear());
    else this.isNear = true;
    this.load();
  }

  disconnect(): void {
    this.stopWaiting?.();
  }

  /** The drawing of the name before stays until the new one has come. */
  load(): void {
    const { element } = this;
    const { name } = element;
    if (!name) return;
    element.ariaLabel ||= name.toLowerCase().replaceAll('-', ' ');
    if (!this.isNear) return;
    loadSvg(name, this.type, (drawing) => {
      if (name === element.name) element.drawing = drawing;
    });
  }

  private comeNear(): void {
    this.isNear = true;
    this.load();
  }
}
