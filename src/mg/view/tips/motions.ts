/** Small animations that many screens use: parts slide in and out, pulse to attract attention, or blink. */
import { lighten, type Node, NodeEvent, Timeline, Tween, timer } from '../../../engine';

type Target = Node | null | undefined;
type Side = 'x' | 'y' | 'left' | 'right';

const SLIDE = 200;

/**
 * Final positions of sliding nodes. If a node begins to slide again before it has arrived, its final position stays.
 */
const places = new WeakMap<Node, Partial<Record<Side, number>>>();

function placeOf(node: Node, side: Side): number {
  return (Tween.isTweening(node) ? places.get(node)?.[side] : undefined) ?? node[side] ?? 0;
}

function slide(node: Node, side: Side, from: number, to: number) {
  Tween.clearAll(node);
  places.set(node, { [side]: to });
  node[side] = from;
  node.alpha = 0;
  Tween.to(node, { [side]: to, alpha: 1 }, SLIDE);
}

const alive = (node: Target): node is Node => !!node && !node.destroyed;

export function topTobottom(node: Target) {
  if (alive(node)) slide(node, 'y', -node.height, placeOf(node, 'y'));
}

export function bottomToTop(node: Target) {
  if (alive(node)) slide(node, 'y', placeOf(node, 'y') + node.height, placeOf(node, 'y'));
}

export function rightToLeft(node: Target) {
  if (alive(node)) slide(node, 'x', placeOf(node, 'x') + node.width, placeOf(node, 'x'));
}

/**
 * Slides a node in from the left to its position in the layout. If `widths` is 2, it stops two node widths further
 * right.
 */
export function leftToRight(node: Target, widths = 0) {
  if (alive(node)) fromLeft(node, 'x', widths);
}

export function leftToRightRelative(node: Target, widths = 0) {
  if (alive(node)) fromLeft(node, 'left', widths);
}

function fromLeft(node: Node, side: 'x' | 'left', widths: number) {
  const to = placeOf(node, side) + widths * node.width;
  slide(node, side, -node.width - to, to);
}

export const rightOut = (node: Target) => slideOut(node, 'right');
export const leftOut = (node: Target) => slideOut(node, 'left');
export const rightIn = (node: Target, to = 0) => slideIn(node, 'right', to);
export const leftIn = (node: Target, to = 0) => slideIn(node, 'left', to);

function slideOut(node: Target, side: 'left' | 'right') {
  if (!alive(node)) return;
  Tween.clearAll(node);
  node.alpha = 1;
  Tween.to(node, { [side]: -node.width, alpha: 0 }, SLIDE);
}

function slideIn(node: Target, side: 'left' | 'right', to: number) {
  if (alive(node)) slide(node, side, node[side] ?? 0, to);
}

// ---- pulsing nodes

interface Pulse {
  timeline: Timeline;
  scaleX: number;
  scaleY: number;
}

const pulses = new WeakMap<Node, Pulse>();

export function playScaleEffect(node: Node, loop = false, delay = 10, speed = 1) {
  const { timeline } = pulses.get(node) ?? newPulse(node, delay, speed);
  timeline.loop = loop;
  timeline.play();
}

function newPulse(node: Node, delay: number, speed: number): Pulse {
  const { scaleX, scaleY } = node;
  const ms = 200 / speed;
  const timeline = new Timeline().hold(delay);
  timeline.to(node, { scaleX: scaleX * 1.2, scaleY: scaleY * 1.2 }, ms).to(node, { scaleX, scaleY }, ms);
  const pulse = { timeline, scaleX, scaleY };
  pulses.set(node, pulse);
  node.once(NodeEvent.Destroyed, timeline, timeline.stop);
  return pulse;
}

/** Ends the pulse, and restores the node's size. */
export function clearScaleEffect(node: Node) {
  const pulse = pulses.get(node);
  if (!pulse) return;
  pulse.timeline.stop();
  pulses.delete(node);
  node.off(NodeEvent.Destroyed, pulse.timeline, pulse.timeline.stop);
  if (!node.destroyed) node.scale.set(pulse.scaleX, pulse.scaleY);
}

// ---- blinking nodes

const BRIGHTEST = 200;
const BLINK_STEP = 100;

/** Brightens a node in steps, and darkens it again. Each step starts the next one, so callers only pass the node. */
export function doBlin(node: Node, level = 0, step = 1) {
  if (!node.parent || (level <= 0 && step < 0)) return lighten(node, 0);
  const way = level >= BRIGHTEST ? -1 : step;
  const next = level + BLINK_STEP * way;
  lighten(node, next);
  timer.once(BLINK_STEP, doBlin, doBlin, [node, next, way], false);
}
