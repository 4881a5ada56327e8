/** Buttons that remove, turn or place the picked-up piece of furniture. They have the same size at any zoom. */
import { Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { ManorOperationUI } from '../../../../gen/ui/ui/manor/ManorOperationUI';
import { LayerMgr } from '../../../../mg/view/common/LayerMgr';
import type { ManorFurniture } from './ManorFurniture';
import { Depth } from './ManorMap';

/** Distance between the picked-up furniture and the buttons below it, in layout pixels. */
const BELOW = 16;
/** Smallest distance between the buttons and the sides of the screen, in layout pixels. */
const EDGE = 12;

type Act = 'confirm' | 'reverse' | 'remove';

export class ManorOperation extends ManorOperationUI {
  constructor(
    private readonly piece: ManorFurniture,
    acts: Record<Act, () => void>,
  ) {
    super();
    this.anchorX = 0.5;
    this.zOrder = Depth.Hand;
    this.addGrip();
    for (const [button, act] of [
      [this.btnConfirm, acts.confirm],
      [this.btnReverse, acts.reverse],
      [this.btnRemove, acts.remove],
    ] as const) {
      button.on(NodeEvent.Tap, this, (event: PointerEvent) => {
        event.stopPropagation();
        act();
      });
    }
  }

  /** Covers the piece with an invisible node, so that the player can drag it even if other furniture hides it. */
  private addGrip() {
    const { piece } = this;
    const grip = new Node();
    const contains = (x: number, y: number) => {
      const at = piece.toLocal({ x, y }, grip);
      return !!piece.hitArea?.contains(at.x, at.y);
    };
    grip.hitArea = { contains };
    grip.on(NodeEvent.Down, this, (event: PointerEvent) => piece.event(NodeEvent.Down, event));
    this.addChildAt(grip, 0);
  }

  setFits(fits: boolean) {
    this.btnConfirm.gray = !fits;
  }

  follow() {
    const { parent, piece } = this;
    if (!parent) return;
    const scale = 1 / scaleOf(parent);
    this.scale.set(scale);
    const { x, y } = parent.toLocal(piece.getBottomPosition(), piece.parent as Node);
    const { container } = LayerMgr.it;
    const [left, right] = [EDGE, container.width - EDGE].map((edge) => parent.toLocal({ x: edge, y: 0 }, container).x);
    const half = (this.width / 2) * scale;
    this.pos(Math.max(left + half, Math.min(x, right - half)), y + BELOW * scale);
  }
}

/** Returns the scale at which a node is drawn, including the scales of its parents. */
function scaleOf(node: Node) {
  let scale = 1;
  for (let at: Node | null = node; at?.parent; at = at.parent) scale *= at.scaleX;
  return scale;
}
