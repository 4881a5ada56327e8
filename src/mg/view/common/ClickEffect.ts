/** Shrinks controls a little while they are pressed. */
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';

interface Rest {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

const SCALE = 0.9;
const ends = [NodeEvent.Up, NodeEvent.UpOutside, NodeEvent.Move, NodeEvent.Out];

export class ClickEffect {
  private static readonly nodes = new WeakSet<Node>();
  /** Position and scale that each pressed node had before it shrank. */
  private static readonly pressed = new WeakMap<Node, Rest>();

  /** Makes a node shrink while it is pressed. Returns false if it already does. */
  static register(node: Node): boolean {
    if (ClickEffect.nodes.has(node)) return false;
    ClickEffect.nodes.add(node);
    node.on(NodeEvent.Down, ClickEffect, ClickEffect.press);
    for (const event of ends) node.on(event, ClickEffect, ClickEffect.onEnd);
    return true;
  }

  /** Makes a control shrink while it is pressed, and adds a handler for taps on it. */
  static onTap(node: Node, owner: unknown, tapped: (event: PointerEvent) => unknown) {
    ClickEffect.register(node);
    node.on(NodeEvent.Tap, owner, tapped);
  }

  static unregister(node: Node) {
    if (!ClickEffect.nodes.delete(node)) return;
    ClickEffect.release(node);
    node.offAllCaller(ClickEffect);
  }

  static hasRegister(node: Node): boolean {
    return ClickEffect.nodes.has(node);
  }

  private static press({ currentTarget: node, global }: PointerEvent) {
    if (ClickEffect.pressed.has(node)) return;
    const { x, y, scaleX, scaleY, width, height } = node;
    ClickEffect.pressed.set(node, { x, y, scaleX, scaleY });
    node.scale.set(scaleX * SCALE, scaleY * SCALE);
    // Moves the node so that its middle stays in the same place.
    if (node.anchorX === undefined && node.anchorY === undefined)
      node.pos(x + (width * scaleX * (1 - SCALE)) / 2, y + (height * scaleY * (1 - SCALE)) / 2);
    // If the finger is at the very edge, it is now beside the smaller node, and the tap would be lost.
    if (!node.containsPoint(node.toLocal(global))) ClickEffect.release(node);
  }

  private static onEnd({ currentTarget }: PointerEvent) {
    ClickEffect.release(currentTarget);
  }

  private static release(node: Node) {
    const rest = ClickEffect.pressed.get(node);
    if (!rest) return;
    ClickEffect.pressed.delete(node);
    if (!node.destroyed) Object.assign(node, rest);
  }
}
