/** Frame animations: the ".ani" files, and the atlases whose frames they play. */
import type { FrameAnimationData } from '../../src/engine/anim/FrameAnimation';
import { storyPages } from './painters/story';

export const frameCount = 12;

/** Atlases that are named otherwise than their animation. */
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

/** The atlas that an animation's frames are in: "ani/pet/petFlash.ani" plays "res/atlas/effect/pet/petFlash.atlas". */
export function atlasOfAnimation(path: string): string {
  const name = path.replace(/^ani\//, '').replace(/\.ani$/, '');
  return `res/atlas/${ownAtlases[name] ?? `effect/${name}`}.atlas`;
}

/** Whether an atlas holds the frames of an animation. */
export function isFrameAtlas(path: string): boolean {
  return /^res\/atlas\/(effect|ani)\/.+\.atlas$/.test(path);
}

export function framesOfAtlas(path: string): string[] {
  const folder = path.slice('res/atlas/'.length, -'.atlas'.length);
  return Array.from({ length: frameCount }, (_, index) => `${folder}/${index}.png`);
}

/** Shows its pages one after another, about the middle of the screen. */
const openingStory: FrameAnimationData = { frames: storyPages, interval: 3200, loop: false, origin: [375, 910] };

/** They run around the middle of what they are put on. */
const centred = /\/firstRecharge1?\.ani$/;

/** They are put at the upper left of a row, and flash in its middle. */
const overRows = /\/talentUpgrade\/(back|add)\.ani$/;

export function animationFile(path: string): Buffer {
  if (path === 'ani/OpenningAnimation2.ani') return Buffer.from(JSON.stringify(openingStory));
  const data: FrameAnimationData = { frames: framesOfAtlas(atlasOfAnimation(path)), interval: 70, loop: true };
  if (centred.test(path)) data.origin = [80, 80];
  if (overRows.test(path)) data.origin = [-78, 28];
  return Buffer.from(JSON.stringify(data));
}
