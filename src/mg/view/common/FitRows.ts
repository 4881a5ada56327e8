/**
 * Fits the height of a dialog to the entries of the list in it. If the list has a background node named "panel",
 * changes the height of that node instead.
 */
import { Component, Dialog, type List, type Node, type Panel, timer } from '../../../engine';
import { EmptyTip } from './EmptyTip';

/** Height of an empty list in a dialog, in layout pixels. It leaves room for the hint that the list is empty. */
const HINT = 320;

/** Layout pixels by which each dialog or panel was shortened, and the script that did it. */
const cuts = new WeakMap<Node, { cut: number; by: FitRows }>();

/** All scripts of this class whose list is on the stage. */
const active = new Set<FitRows>();

export class FitRows extends Component {
  private frame: Node | null = null;

  /** Returns true if a list in this dialog has no entries yet, so that the dialog's final height isn't known. */
  static awaitsRows(dialog: Node): boolean {
    return [...active].some(({ owner, isPending }) => isPending && owner.isWithin(dialog) && isSeen(owner));
  }

  override onAwake() {
    this.frame = frameOf(this.owner);
    if (this.frame instanceof Dialog)
      for (let node = this.owner; node !== this.frame; node = node.parent!) stretch(node);
  }

  override onEnable() {
    active.add(this);
    timer.frameLoop(1, this, this.fit);
    timer.callLater(this, this.fit);
  }

  override onDisable() {
    active.delete(this);
    timer.clearAll(this);
    this.giveBack();
  }

  /** True if the list has no entries, but doesn't show the hint that it is empty: its data hasn't arrived yet. */
  private get isPending() {
    return !(this.owner as List | Panel).contentEnd && !EmptyTip.standsOn(this.owner);
  }

  private fit() {
    const { frame } = this;
    const rows = this.owner as List | Panel;
    if (!frame) return;
    const isEmpty = EmptyTip.standsOn(rows);
    if (!isSeen(isEmpty ? rows.parent : rows)) return this.giveBack();
    if (this.isPending) return;
    const isDialog = frame instanceof Dialog;
    const before = cuts.get(frame);
    const room = rows.height + (isDialog ? (before?.cut ?? 0) : 0);
    const end = rows.contentEnd || (isDialog ? HINT : room);
    const cut = Math.max(0, room - end);
    // A dialog grows if the player opens a longer tab. It doesn't shrink, because its buttons would move while the
    // player taps.
    if (!isDialog || !before || cut < before.cut) this.cut(frame, cut);
  }

  private cut(frame: Node, cut: number) {
    const more = cut - (cuts.get(frame)?.cut ?? 0);
    cuts.set(frame, { cut, by: this });
    if (!more) return;
    if (frame instanceof Dialog) frame.height -= more;
    else frame.bottom = (frame.bottom ?? 0) + more;
  }

  /** Gives the panel its old height back, because the next tab page may need all of it. */
  private giveBack() {
    const { frame } = this;
    if (frame && !frame.destroyed && !(frame instanceof Dialog) && cuts.get(frame)?.by === this) this.cut(frame, 0);
  }
}

/** Keeps the node's distance to the bottom of its parent, so that the node shrinks together with the dialog. */
function stretch(node: Node) {
  const { parent, y, height, scaleY } = node;
  if (!parent || node.bottom !== undefined) return;
  node.top ??= y;
  node.bottom = parent.height - y - height * scaleY;
}

/** Returns the panel behind the list or, if there is none, the dialog that contains the list. */
function frameOf(rows: Node): Node | null {
  for (let node = rows.parent; node; node = node.parent) {
    const panel = node.getChildByName('panel');
    if (panel) return panel;
    if (node instanceof Dialog) return node;
  }
  return null;
}

const isSeen = (node: Node | null): boolean => !node || (node.visible && isSeen(node.parent));
