/** Speech bubble above a character in a shop. */
import { BuildingBubbleItemUI } from '../../../../gen/ui/ui/building/item/BuildingBubbleItemUI';
import type { Actor } from './Actor';

const LEAST = 60;

export function bubbleOver(actor: Actor, text: string) {
  const bubble = new BuildingBubbleItemUI();
  bubble.pos(-20, -80);
  actor.addChild(bubble);
  bubble.lbContent.text = text;
  bubble.height = Math.max(LEAST, bubble.lbContent.displayHeight + 20);
  // With height 60 and `tall` 180 the pivot is 160, so the bubble reaches from -240 to -180.
  // Longer text makes it grow upwards only.
  bubble.pivotY = bubble.height + actor.tall - 80;
  return bubble;
}
