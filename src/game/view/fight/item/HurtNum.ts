/** Number that shows the damage of a blow. It rises, then disappears. */
import type { Point } from '../../../../core/util/MathUtil';
import { type Node, Tween } from '../../../../engine';
import { HurtNumUI } from '../../../../gen/ui/ui/fight/HurtNumUI';

/**
 * Floats a damage number from the given point up by 70 pixels within a second, while it shrinks
 * from 1.5 times its size to normal. It destroys itself at the end, so the caller needn't remove
 * it.
 */
const RISE = 70;
const TIME = 1000;

export class HurtNum extends HurtNumUI {
  startHurtAnim({ x, y }: Point, damage: number, parent: Node) {
    // Fractions are cut off: a damage of 12.9 is shown as -12.
    this._txt.text = `-${Math.floor(damage)}`;
    this.scale.set(1.5);
    parent.addChild(this.pos(x, y));
    const complete = () => this.destroy();
    Tween.to(this as Node, { scaleX: 1, scaleY: 1, y: y - RISE }, TIME, { ease: 'backOut', complete });
  }

  showCrit() {
    this.imgCrit.visible = true;
  }
}
