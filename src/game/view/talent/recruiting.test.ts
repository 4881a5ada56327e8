/** Tests for recruiting (伙伴招募), where players draw talents (staff members): prices, guaranteed prizes and wishes. */
import { beforeEach, expect, it, vi } from 'vitest';
import { Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import type { Node } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the recruit screen through its buttons and compares the player's items, the counters and
 * the open screens with the expected ones. A new game with a level 14 player starts before each
 * test and opens the first prize pool, so no draws carry over from one test to the next. Where the
 * prizes matter, `Math.random` is fixed to one value. `draw` ends on the recruit screen again, so
 * that several draws can follow one another.
 */
const DIAMONDS = 9000;
const FINEST = 900007;

let player: TestPlayer;

beforeEach(async () => {
  const items = { [eItem.DIAMONDS]: DIAMONDS, [eItem.ZhaoMuQuan]: 1, [eItem.FriendNum]: 1_000 };
  ({ player } = await game({ open: 'MainCityView', player: { level: 14, items } }));
  await player.open('TalentRecruitView', 0);
});

/**
 * Diamonds spent since the start, and tickets left. The first number grows and the second shrinks:
 * [100, 0] means that 100 diamonds are gone and no ticket remains.
 */
const paid = () => [DIAMONDS - player.owns(eItem.DIAMONDS), player.owns(eItem.ZhaoMuQuan)];

/** Draws prizes with a button, and closes all screens that present them. */
async function draw(button: string) {
  await player.tap(button);
  // The number of screens after a draw depends on the prizes, so this repeats until the recruit
  // screen is back. The limit of 20 steps keeps a screen that won't close from blocking the test
  // forever.
  for (let step = 0; player.screen !== 'TalentRecruitView' && step < 20; step++) {
    if (player.sees('btnSkip')) await player.tap('btnSkip');
    else await player.close();
  }
}

it('takes nothing for the free draw, a ticket for the second, and diamonds for the third', async () => {
  const taken = [];
  for (let time = 0; time < 3; time++) {
    await draw('btnOne');
    taken.push(paid());
  }
  // Each row is the running total after a draw, not the price of that draw.
  expect(taken).toEqual([
    [0, 1],
    [0, 0],
    [100, 0],
  ]);
  await player.wait(24 * Hour);
  // Other screens may have opened by themselves on the new day.
  while (player.screen !== 'TalentRecruitView') await player.close();
  expect(player.sees('lbFree')).toBe(true);
});

it('gives the player a new talent at the first draw, and counts the draw towards the guaranteed prize', async () => {
  const known = TalentProxy.re.talentInfoVOs.length;
  // Both numbers are read before the draw, because the draw changes them.
  const left = Number(player.text('lbSure'));
  vi.spyOn(Math, 'random').mockReturnValue(0);
  await draw('btnOne');
  expect([TalentProxy.re.talentInfoVOs.length, Number(player.text('lbSure'))]).toEqual([known + 1, left - 1]);
});

it('shows how many fragments replace a talent that the player already has', async () => {
  // Makes all ten draws bring the same common talent.
  vi.spyOn(Math, 'random').mockReturnValue(0.65);
  await player.tap('btnTen');
  expect(player.screen).toBe('TalentRecruitRewardDialog');
  // The third prize is checked because the first one may still be a new talent. `[1-9]` rejects a
  // count that starts with 0.
  expect(player.text('lbRepeat', { row: 2 })).toMatch(/^重复获得转化 x[1-9]/);
});

it('keeps the dialog with the prizes open if the player taps the draw button twice', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.65);
  const button = player.find('btnTen');
  tap(button);
  // Waits in short steps and stops as soon as the screen changes, so that the second tap comes
  // right after the dialog has opened, when it could close it by mistake.
  for (let frames = 0; frames < 20 && player.screen === 'TalentRecruitView'; frames++) await player.wait(20);
  tap(button);
  await player.wait(1_000);
  expect(player.screen).toBe('TalentRecruitRewardDialog');
});

it('keeps the page dark between the animation for a new talent and the dialog about them', async () => {
  const queue = DialogViewManager.ins();
  // The callback leads from the animation to the dialog, and skipping the animation is enough to
  // trigger it.
  queue.push('TalentRecruitEffectView', [FINEST, () => queue.push('TalentGetDialog', [FINEST])]);
  await player.wait(500);
  const mask = LayerMgr.it.container.findByName('mask') as Node;
  const { screen } = player;
  tap(player.find('btnSkip'));
  // A set keeps only distinct values. If the page stays equally dark in all 20 samples, one entry
  // is left, while a mask hidden for a single sample would add a 0.
  const darkness = new Set<number>();
  for (let frame = 0; frame < 20; frame++) {
    await player.wait(20);
    darkness.add(mask.visible ? mask.alpha : 0);
  }
  expect([screen, player.screen, ...darkness]).toEqual(['TalentRecruitEffectView', 'TalentGetDialog', 1]);
});

it('switches to the other prize pool if a link to it is opened while the screen is open', async () => {
  await player.open('TalentRecruitView', 1);
  expect(player.sees('boxTicket')).toBe(false);
});

it('unlocks the wish list after the number of draws that the screen shows', async () => {
  // The number comes from the label on the screen, so the tip and the draws below are checked
  // against what the player reads.
  const need = Number(/\d+/.exec(player.text('lbUnlock'))?.[0]);
  await player.tap('btnWish');
  expect([player.screen, player.tip()]).toEqual(['TalentRecruitView', expect.stringContaining(`招募${need}次`)]);
  // Each round counts as ten draws: a requirement of 10 takes one round, and 15 would take two.
  for (let draws = 0; draws < need; draws += 10) await draw('btnTen');
  expect(player.sees('lbUnlock')).toBe(false);
  await player.tap('btnWish');
  expect(player.screen).toBe('TalentRecruitWishView');
});

it('counts the draws from both prize pools towards unlocking the wish list', async () => {
  await draw('btnOne');
  // The first tap on `boxLeft` leads to the other prize pool, and the second one back, where the
  // label is read.
  await player.tap('boxLeft');
  await draw('btnOne');
  await player.tap('boxLeft');
  expect(player.text('lbUnlock')).toContain('(2/10)');
});

it('gives the player a talent from the wish list within thirty draws, and marks that talent as drawn', async () => {
  // Makes sure that no draw gives one of the best talents by chance. That would restart the count towards the
  // guaranteed prize.
  vi.spyOn(Math, 'random').mockReturnValue(0.1);
  await draw('btnTen');
  await player.tap('btnWish');
  await player.tap('imgHead', { row: 0 });
  await player.tap('btnOk');
  // One slot holds the chosen talent, and the 0 stands for the slot that is still empty.
  expect(TalentRecruitProxy.re.getWishIds()).toEqual([FINEST, 0]);
  // Ten draws are already done, so two more rounds make thirty. The loop ends early once the
  // player has the talent.
  for (let time = 1; time < 3 && !TalentProxy.re.getTalentInfoVO(FINEST); time++) await draw('btnTen');
  const left = Number(player.text('lbSure'));
  // Owning the talent and having it marked as drawn are separate states. Single draws use up the
  // rest of the counter, and stop as soon as the mark is set.
  for (let time = 0; time < left && !TalentRecruitProxy.re.isRecruited(FINEST); time++) await draw('btnOne');
  expect([!!TalentProxy.re.getTalentInfoVO(FINEST), TalentRecruitProxy.re.isRecruited(FINEST)]).toEqual([true, true]);
});
