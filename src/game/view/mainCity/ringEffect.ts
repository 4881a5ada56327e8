/** The ring of light around a city icon that wants to be looked at. */
import type { Node } from '../../../engine';
import { DisplayUtils } from '../../../mg/effect/DisplayUtils';

const NAME = 'ring';
const files = {
  firstRecharge: 'ani/firstCharge/firstRecharge.ani',
  firstRecharge1: 'ani/firstCharge/firstRecharge1.ani',
};

/** Plays until it is removed; the same animation lies on itself, the upper one as light. */
export function putRing(icon: Node, ani: keyof typeof files = 'firstRecharge') {
  if (icon.getChildByName(NAME)) return;
  for (const blendMode of ['normal', 'add'] as const) {
    const ring = DisplayUtils.playAni(files[ani], `res/atlas/ani/${ani}.atlas`, icon, true);
    Object.assign(ring, { name: NAME, blendMode, x: icon.width / 2, y: icon.width / 2 });
  }
}

export function removeRing(icon: Node) {
  for (const ring of icon.children.filter(({ name }) => name === NAME)) ring.destroy();
}
