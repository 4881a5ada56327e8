/** Animated ring of light around an icon on the city screen. */
import type { Node } from '../../../engine';
import { DisplayUtils } from '../../../mg/effect/DisplayUtils';

const NAME = 'ring';
const files = {
  firstRecharge: 'ani/firstCharge/firstRecharge.ani',
  firstRecharge1: 'ani/firstCharge/firstRecharge1.ani',
};

/** Plays the animation around the picture until `removeRing` is called. Two copies make it brighter. */
export function putRing(icon: Node, picture: Node = icon, ani: keyof typeof files = 'firstRecharge') {
  if (icon.getChildByName(NAME)) return;
  for (const blendMode of ['normal', 'add'] as const) {
    const ring = DisplayUtils.playAni(files[ani], `res/atlas/ani/${ani}.atlas`, icon, true);
    const middle = icon.toLocal({ x: picture.width / 2, y: picture.height / 2 }, picture);
    Object.assign(ring, { name: NAME, blendMode, ...middle });
  }
}

export function removeRing(icon: Node) {
  for (const ring of icon.children.filter(({ name }) => name === NAME)) ring.destroy();
}
