/** The buttons below the piece in hand: take away, turn, put down. They are as large at any zoom. */
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { ManorOperationUI } from '../../../../gen/ui/ui/manor/ManorOperationUI';
import type { ManorFurniture } from './ManorFurniture';

const BELOW = 16;

type Act = 'confirm' | 'reverse' | 'remove';

export class ManorOperation extends ManorOperationUI {
  constructor(
    private readonly piece: ManorFurniture,
    acts: Record<Act, () => void>,
  ) {
    super();
    this.anchorX = 0.5;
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

  setFits(fits: boolean) {
    this.btnConfirm.gray = !fits;
  }

  follow() {
    const { parent, piece } = this;
    if (!parent) return;
    const scale = 1 / scaleOf(parent);
    this.scale.set(scale);
    const { x, y } = piece.getBottomPosition();
    this.pos(x, y + BELOW * scale);
  }
}

/** Of a node and all that it stands in. */
function scaleOf(node: Node) {
  let scale = 1;
  for (let at: Node | null = node; at?.parent; at = at.parent) scale *= at.scaleX;
  return scale;
}
