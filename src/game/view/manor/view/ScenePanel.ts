/** Zooms and scrolls a scene inside a panel. Zooming keeps the same point of the scene in the middle of the panel. */
import { type Node, type Panel, Tween, timer } from '../../../../engine';

interface Point {
  x: number;
  y: number;
}

/** Milliseconds in which the panel scrolls to a point. */
const SCROLLING = 400;
/** Milliseconds from the first movement of the panel until `onScrolled` is called. */
const EVALUATION = 500;

export class ScenePanel {
  /** Scale of the scene when the zoom slider is at 0. */
  minScale = 1;
  /** The point of the scene that zooming keeps in the middle of the panel. */
  middle: Point | null = null;
  private scale = 1;
  private isWaiting = false;

  /**
   * After the panel has scrolled, `onScrolled` is called with the point of the scene that is now in the middle of the
   * panel. The default function saves this point in `middle`.
   */
  constructor(
    private readonly panel: Panel,
    private readonly scene: Node,
    private readonly maxScale: number,
    private readonly onScrolled = (middle: Point) => {
      this.middle = middle;
    },
  ) {}

  private get bars() {
    return [this.panel.hScrollBar, this.panel.vScrollBar] as const;
  }

  /**
   * Reports the new middle of the visible part to `onScrolled`, after a short delay. Call this whenever the panel
   * scrolls.
   */
  scrolled() {
    if (this.isWaiting) return;
    this.isWaiting = true;
    timer.once(EVALUATION, this, this.evaluate);
  }

  private evaluate() {
    this.isWaiting = false;
    const { hScrollBar, vScrollBar, width, height } = this.panel;
    this.onScrolled({
      x: (hScrollBar.value + width / 2) / this.scale,
      y: (vScrollBar.value + height / 2) / this.scale,
    });
  }

  /** Brings a point of the scene to the middle of the panel. */
  moveTo({ x, y }: Point, tween = true) {
    const { width, height } = this.panel;
    const values = [x * this.scale - width / 2, y * this.scale - height / 2];
    this.bars.forEach((bar, index) => {
      const value = values[index];
      bar.stop();
      if (tween) Tween.to(bar, { value }, SCROLLING, { ease: 'strongOut' });
      else bar.value = value;
    });
  }

  /** Zooms to a value of the slider, from 0 to 100. */
  zoom(value: number) {
    this.scale = this.minScale + ((this.maxScale - this.minScale) * value) / 100;
    this.scene.scale.set(this.scale);
    this.panel.refresh();
    if (this.middle) this.moveTo(this.middle, false);
  }

  /** Ends all movements, before the panel is destroyed. */
  stop() {
    for (const bar of this.bars) Tween.clearAll(bar);
    timer.clearAll(this);
  }
}
