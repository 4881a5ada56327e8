/** Hint that is shown in place of an empty list. */
import { type Node, NodeEvent } from '../../../engine';
import { EmptyHintUI } from '../../../gen/ui/ui/common/EmptyHintUI';

const tips = new WeakMap<Node, EmptyTip>();

export class EmptyTip extends EmptyHintUI {
  /** Shows the hint if the list is empty, otherwise hides it. Call this each time the list has changed. */
  static checkTip(isEmpty: boolean, text: string, target: Node) {
    const tip = tips.get(target);
    if (!isEmpty) {
      if (tip) tip.visible = false;
      return;
    }
    const shown = tip && !tip.destroyed ? tip : new EmptyTip();
    tips.set(target, shown);
    shown.show(text, target);
  }

  /** Returns true if a list shows the hint that it is empty. */
  static standsOn(target: Node): boolean {
    const tip = tips.get(target);
    return !!tip && !tip.destroyed && tip.visible;
  }

  private show(text: string, target: Node) {
    this.visible = true;
    this.lbEmpty.text = text;
    target.parent?.addChild(this);
    this.place(target);
    target.off(NodeEvent.Resize, this, this.place);
    target.on(NodeEvent.Resize, this, this.place);
  }

  private place({ x, y, width, height }: Node) {
    if (this.destroyed) return;
    this.pos(x + (width - this.width) / 2, y + Math.max(0, height - this.height) / 2);
  }
}
