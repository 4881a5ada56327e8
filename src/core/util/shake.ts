/** Shakes a node, either once or until `clearShake` is called. */
import { type Node, Timeline } from '../../engine';
import { ShakeSpriteDirection } from '../defs/ShakeSpriteDirection';

const ONCE_STEPS = 10;
const LOOP_STEPS = 100;
/** Share of its strength that a shake loses with each step, unless the shake is endless. */
const FADE = 0.05;

interface Shaken extends Node {
  shakeTL?: Timeline;
}

/** Positions of the nodes before they were shaken. */
const rests = new WeakMap<Node, { x: number; y: number }>();

export function shakeSprite(node: Node, loop: boolean, strength: number, direction = ShakeSpriteDirection.ALL) {
  if (strength <= 0 || node.destroyed) return;
  clearShake(node);
  const rest = { x: node.x, y: node.y };
  const steps = loop ? LOOP_STEPS : ONCE_STEPS;
  const ms = Math.max(20, 70 - 5 * strength);
  const line = new Timeline(() => {
    if (loop && !node.destroyed) line.play();
    else clearShake(node);
  });
  for (let step = 0; step < steps - 1; step++) {
    const reach = 5 * strength * (loop ? 1 : 1 - FADE * step);
    const angle = Math.PI * (2 * Math.random() - 1);
    const aside = { x: rest.x + reach * Math.cos(angle), y: rest.y + reach * Math.sin(angle) };
    line.to(node, along(direction, aside), ms);
  }
  line.to(node, along(direction, rest), ms);
  rests.set(node, rest);
  (node as Shaken).shakeTL = line.play();
}

/** Stops shaking a node, and moves it back to its original position. */
export function clearShake(node: Node | null | undefined) {
  const line = (node as Shaken | null | undefined)?.shakeTL;
  if (!node || !line) return;
  line.stop();
  delete (node as Shaken).shakeTL;
  const rest = rests.get(node);
  if (rest && !node.destroyed) node.pos(rest.x, rest.y);
}

function along(direction: ShakeSpriteDirection, { x, y }: { x: number; y: number }): { x?: number; y?: number } {
  if (direction === ShakeSpriteDirection.LeftAndRight) return { x };
  return direction === ShakeSpriteDirection.UpAndDown ? { y } : { x, y };
}
