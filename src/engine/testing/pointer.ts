/**
 * Simulates a finger in tests: presses, moves and taps. As in the game, the topmost node under the finger receives the
 * events.
 */
import { FederatedPointerEvent, Point } from 'pixi.js';
import type { Node } from '../Node';
import { StageBoundary } from '../Pointer';

const boundary = new StageBoundary();
/** Id of the current touch. Each touch gets a new id, as in browsers. */
let finger = 1;

function send(type: string, x: number, y: number) {
  const event = new FederatedPointerEvent(boundary);
  Object.assign(event, {
    type,
    pointerId: finger,
    pointerType: 'touch',
    button: 0,
    buttons: type === 'pointerup' ? 0 : 1,
  });
  event.global.set(x, y);
  event.screen.set(x, y);
  boundary.mapEvent(event);
}

/** Returns the stage position of a node's centre, or of the point `x`, `y` in the node. */
export function pointOf(node: Node, x = node.width / 2, y = node.height / 2): Point {
  return node.toGlobal(new Point(x, y));
}

export function press(node: Node, x?: number, y?: number) {
  const point = pointOf(node, x, y);
  pressAt(point);
  return point;
}

function pressAt({ x, y }: Point) {
  finger++;
  send('pointerdown', x, y);
}

/** Taps a position on the stage, whichever node is there. */
export function tapAt(point: Point) {
  pressAt(point);
  release(point.x, point.y);
}

export function move(x: number, y: number) {
  send('pointermove', x, y);
}

export function release(x: number, y: number) {
  send('pointerup', x, y);
  send('pointerout', x, y);
}

/** Taps the centre of a node, or another point in it. If another node covers this point, that node receives the tap. */
export function tap(node: Node, x?: number, y?: number) {
  tapAt(pointOf(node, x, y));
}
