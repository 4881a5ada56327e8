/**
 * Base class for the ways in which the new-player guide points at a control (the target). Darkens the screen around the
 * target, and draws a ring around it.
 */
import { Component, type Node, Shape, Tween } from '../../engine';
import { GuideAimUI } from '../../gen/ui/ui/guide/GuideAimUI';
import type { GuideMainUI } from '../../gen/ui/ui/guide/GuideMainUI';
import { wholeScreen } from '../../mg/view/common/ViewMask';
import type { GuideVO } from '../GuideVO';

export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

const MASK = { color: '#140a06', alpha: 0.6 };
const MARGIN = 8;
const CORNER = 14;
/** The ring shrinks from this scale to the size of the target, so that the player notices it. */
const RING = { from: 1.5, ms: 320 };

export abstract class GuideStyle extends Component {
  protected step!: GuideVO;
  protected area: Area = { x: 0, y: 0, width: 0, height: 0 };
  private readonly mask = new Shape();
  private readonly ring = new GuideAimUI();
  private seen = '';

  protected get view() {
    return this.owner as GuideMainUI;
  }

  /** Moves the mask, the ring and the other parts when the target has moved. Called in every frame. */
  flush(step: GuideVO, target: Node, spRect: Node) {
    const area = areaOf(target, this.view);
    const seen = [area.x, area.y, area.width, area.height, this.view.height].join();
    if (seen === this.seen) return;
    const isFirst = !this.seen;
    this.step = step;
    this.area = area;
    this.seen = seen;
    spRect.pos(area.x, area.y).size(area.width, area.height);
    this.drawMask();
    this.placeRing();
    if (isFirst) {
      this.callRing();
      this.build();
    }
    this.place();
  }

  /** Each subclass adds its own parts here, such as an arrow. */
  protected abstract build(): void;
  /** Positions the parts that `build` has added. */
  protected abstract place(): void;

  /**
   * Handles a tap outside the target: skips the step if that is allowed, otherwise repeats the animation of the ring.
   */
  onBtnSkip() {
    if (this.step.needSkip) void this.step.getTrigger()?.guideNext();
    else this.callRing();
  }

  private drawMask() {
    const { mask, view, area } = this;
    if (!mask.parent) view.boxBg.addChild(mask);
    mask.clear();
    if (!this.step.needMask) return;
    const { x, y, width, height } = area;
    mask.context
      .rect(...wholeScreen(view))
      .fill(MASK)
      .roundRect(x, y, width, height, CORNER)
      .cut();
  }

  private placeRing() {
    const { ring, view, area } = this;
    if (!ring.parent) view.boxEye.addChild(ring);
    ring.left = ring.right = ring.top = ring.bottom = undefined;
    ring.size(area.width, area.height);
    ring.anchorX = ring.anchorY = 0.5;
    ring.pos(area.x + area.width / 2, area.y + area.height / 2);
  }

  private callRing() {
    Tween.clearAll(this.ring);
    Object.assign(this.ring, { alpha: 0, scaleX: RING.from, scaleY: RING.from });
    Tween.to(this.ring, { alpha: 1, scaleX: 1, scaleY: 1 }, RING.ms, { ease: 'cubicOut' });
  }

  override onDestroy() {
    this.mask.destroy();
    this.ring.destroy();
  }
}

/** Returns the area that a node covers on the guide's screen, with a margin. */
function areaOf(target: Node, view: Node): Area {
  const from = view.toLocal(target.toGlobal({ x: 0, y: 0 }));
  const to = view.toLocal(target.toGlobal({ x: target.width, y: target.height }));
  const [x, y] = [Math.min(from.x, to.x), Math.min(from.y, to.y)].map((edge) => Math.round(edge) - MARGIN);
  const width = Math.round(Math.abs(to.x - from.x)) + MARGIN * 2;
  const height = Math.round(Math.abs(to.y - from.y)) + MARGIN * 2;
  return { x, y, width, height };
}
