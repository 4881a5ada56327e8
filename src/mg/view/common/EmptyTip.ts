/**
 * Hint that is shown in place of an empty list. It waits until the server has answered all requests, because a reply
 * may fill the list.
 */
import { clock, type Node, NodeEvent, timer } from '../../../engine';
import { EmptyHintUI } from '../../../gen/ui/ui/common/EmptyHintUI';
import { SocketClient } from '../../../runtime/net/SocketClient';

/** Milliseconds after which a hint appears even if a request has no reply, because some requests never get one. */
const LONGEST_WAIT = 3_000;

const tips = new WeakMap<Node, EmptyTip>();

/** Hints that aren't visible yet, because a reply may fill their list. */
const waiting = new Set<EmptyTip>();

export class EmptyTip extends EmptyHintUI {
  /** Time at which the hint appears at the latest. */
  private latest = 0;

  constructor() {
    super();
    this.visible = false;
  }

  /** Shows the hint if the list is empty, otherwise hides it. Call this each time the list has changed. */
  static checkTip(isEmpty: boolean, text: string, target: Node) {
    const tip = tips.get(target);
    if (!isEmpty) {
      tip?.hide();
      return;
    }
    const shown = tip && !tip.destroyed ? tip : new EmptyTip();
    tips.set(target, shown);
    shown.show(text, target);
  }

  /** Returns true if a list shows the hint that it is empty. */
  static standsOn(target: Node): boolean {
    const tip = tips.get(target);
    if (!tip || tip.destroyed) return false;
    timer.runCallLater(tip, tip.appear);
    return tip.visible;
  }

  /** Returns true if a hint in this screen isn't visible yet, because a reply may fill its list. */
  static waitsIn(screen: Node): boolean {
    for (const tip of waiting) timer.runCallLater(tip, tip.appear);
    return [...waiting].some((tip) => tip.isWithin(screen));
  }

  private show(text: string, target: Node) {
    if (this.lbEmpty.text !== text) this.visible = false;
    this.lbEmpty.text = text;
    if (!this.visible) {
      if (!waiting.has(this)) this.latest = clock.now() + LONGEST_WAIT;
      waiting.add(this);
      // Screens often draw an empty list first, and then send the request that fills it.
      timer.callLater(this, this.appear);
    }
    target.parent?.addChild(this);
    this.place(target);
    target.off(NodeEvent.Resize, this, this.place);
    target.on(NodeEvent.Resize, this, this.place);
  }

  private appear() {
    this.visible = !SocketClient.it.isWaiting || clock.now() >= this.latest;
    if (this.visible) waiting.delete(this);
    else timer.frameOnce(1, this, this.appear);
  }

  private hide() {
    timer.clear(this, this.appear);
    waiting.delete(this);
    this.visible = false;
  }

  protected override onDestroy() {
    waiting.delete(this);
    super.onDestroy();
  }

  private place({ x, y, width, height }: Node) {
    if (this.destroyed) return;
    this.pos(x + (width - this.width) / 2, y + Math.max(0, height - this.height) / 2);
  }
}
