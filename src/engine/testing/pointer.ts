/** Presses, moves and taps for tests, through the same hit test as a finger's. */
import { FederatedPointerEvent, Point } from 'pixi.js';
import type { Node } from '../Node';
import { StageBoundary } from '../Pointer';

const boundary = new StageBoundary();
/** To browsers each touch is another one. */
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

/** The middle of a node, or a point in its own coordinates, on the stage. */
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

/** A tap on a place of the page, whatever is there. */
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

/** A whole tap on a node's middle; what lies above it takes it instead, as on a real stage. */
export function tap(node: Node, x?: number, y?: number) {
  tapAt(pointOf(node, x, y));
}
