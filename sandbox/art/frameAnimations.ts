/** Makes the files of frame animations (".ani"), and finds the atlas that contains their frames. */
import type { FrameAnimationData } from '../../src/engine/anim/FrameAnimation';
import { storyPages } from './painters/story';

export const frameCount = 12;

/** Atlases by the name of their animation. An animation that isn't in this list uses the atlas `effect/<its name>`. */
const ownAtlases: Record<string, string> = {
  MarketingAni: 'ani/MarketingAni',
  puckyAni: 'effect/oneYuanBuy/add',
  'building/GoldAnimation1': 'ani/building/GoldAnimation1',
  'building/GoldAnimation2': 'ani/building/GoldAnimation2',
  'building/PeopelAdd': 'ani/building/PeopelAdd',
  'building/PeopelAdd1': 'ani/building/PeopelAdd1',
  'dress/score/water': 'effect/dress/score/shuimian',
  'firstCharge/firstChargeBtnEffect': 'effect/firstCharge/btn',
  'firstCharge/firstChargeEffect': 'effect/firstCharge/charge',
  'firstCharge/firstRecharge': 'ani/firstRecharge',
  'firstCharge/firstRecharge1': 'ani/firstRecharge1',
  'mainHall/funnel': 'ani/funnel',
  'monthlyCard/monthlyCardEffect': 'effect/monthlyCard',
};

/**
 * Returns the atlas with the frames of an animation. "ani/pet/petFlash.ani" uses "res/atlas/effect/pet/petFlash.atlas".
 */
export function atlasOfAnimation(path: string): string {
  const name = path.replace(/^ani\//, '').replace(/\.ani$/, '');
  return `res/atlas/${ownAtlases[name] ?? `effect/${name}`}.atlas`;
}

/** Returns true if an atlas contains the frames of an animation. */
export function isFrameAtlas(path: string): boolean {
  return /^res\/atlas\/(effect|ani)\/.+\.atlas$/.test(path);
}

export function framesOfAtlas(path: string): string[] {
  const folder = path.slice('res/atlas/'.length, -'.atlas'.length);
  return Array.from({ length: frameCount }, (_, index) => `${folder}/${index}.png`);
}

/** Opening story for new players: shows its pages one after another, in the middle of the screen. */
const openingStory: FrameAnimationData = { frames: storyPages, interval: 3200, loop: false, origin: [375, 910] };

/** Animations that the client positions by their centre. */
const centred = /\/firstRecharge1?\.ani$/;

/** Animations that the client places at the corner of a list entry. Their `origin` moves them to the entry's middle. */
const overRows = /\/talentUpgrade\/(back|add)\.ani$/;

export function animationFile(path: string): Buffer {
  if (path === 'ani/OpenningAnimation2.ani') return Buffer.from(JSON.stringify(openingStory));
  const data: FrameAnimationData = { frames: framesOfAtlas(atlasOfAnimation(path)), interval: 70, loop: true };
  if (centred.test(path)) data.origin = [80, 80];
  if (overRows.test(path)) data.origin = [-78, 28];
  return Buffer.from(JSON.stringify(data));
}
