/** Lets a dialog end after the last row of a list or a panel; on a page, what is named "panel" behind the rows ends there. */
import { Component, Dialog, type List, type Node, type Panel, timer } from '../../../engine';
import { EmptyTip } from './EmptyTip';

/** What an empty list keeps in a dialog, for its hint; on a page it keeps all. */
const HINT = 320;

/** What frames have given up of the height that their layouts have, and for whose rows. */
const cuts = new WeakMap<Node, { cut: number; by: FitRows }>();

export class FitRows extends Component {
  private frame: Node | null = null;

  override onAwake() {
    this.frame = frameOf(this.owner);
    if (this.frame instanceof Dialog)
      for (let node = this.owner; node !== this.frame; node = node.parent!) stretch(node);
  }

  override onEnable() {
    timer.frameLoop(1, this, this.fit);
    timer.callLater(this, this.fit);
  }

  override onDisable() {
    timer.clearAll(this);
    this.giveBack();
  }

  private fit() {
    const { frame } = this;
    const rows = this.owner as List | Panel;
    if (!frame) return;
    const isEmpty = EmptyTip.standsOn(rows);
    if (!isSeen(isEmpty ? rows.parent : rows)) return this.giveBack();
    // Without rows and hint they are still on their way.
    if (!rows.contentEnd && !isEmpty) return;
    const isDialog = frame instanceof Dialog;
    const before = cuts.get(frame);
    const room = rows.height + (isDialog ? (before?.cut ?? 0) : 0);
    const end = rows.contentEnd || (isDialog ? HINT : room);
    const cut = Math.max(0, room - end);
    // A dialog stands in the middle: it grows for a longer tab, but doesn't shrink under her finger.
    if (!isDialog || !before || cut < before.cut) this.cut(frame, cut);
  }

  private cut(frame: Node, cut: number) {
    const more = cut - (cuts.get(frame)?.cut ?? 0);
    cuts.set(frame, { cut, by: this });
    if (!more) return;
    if (frame instanceof Dialog) frame.height -= more;
    else frame.bottom = (frame.bottom ?? 0) + more;
  }

  /** The next tab of a page may need the whole panel. */
  private giveBack() {
    const { frame } = this;
    if (frame && !frame.destroyed && !(frame instanceof Dialog) && cuts.get(frame)?.by === this) this.cut(frame, 0);
  }
}

/** What keeps a height of its own would hang out of a lower dialog. */
function stretch(node: Node) {
  const { parent, y, height, scaleY } = node;
  if (!parent || node.bottom !== undefined) return;
  node.top ??= y;
  node.bottom = parent.height - y - height * scaleY;
}

function frameOf(rows: Node): Node | null {
  for (let node = rows.parent; node; node = node.parent) {
    const panel = node.getChildByName('panel');
    if (panel) return panel;
    if (node instanceof Dialog) return node;
  }
  return null;
}

const isSeen = (node: Node | null): boolean => !node || (node.visible && isSeen(node.parent));
