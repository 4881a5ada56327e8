/** The letter that welcomes her, and its gift. */
import { expect } from 'vitest';
import type { Stretch } from '../Stretch';

export const walk: Stretch['walk'] = async (player) => {
  await player.taps('btnMainCity');
  await player.taps('MainCitySmallIconItem111');
  await player.sees('EmailView');
  // The counter is read before and after the claim. The reward dialog alone wouldn't prove that
  // the gift was taken, but the fall from 1 to 0 on the same screen does.
  expect(await player.text('lbGifts')).toBe('1');
  await player.taps('imgUnread');
  await player.sees('EmailDetailView');
  await player.taps('btnGet');
  await player.sees('ItemRewardDialog');
  await player.taps('imgGuideClose');
  await player.sees('EmailView');
  expect(await player.text('lbGifts')).toBe('0');
  await player.taps('btnClose');
  await player.taps('btnMainShop');
};
