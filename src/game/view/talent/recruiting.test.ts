/** Draws: a free one a day, then for tickets and diamonds; somebody fine comes at the latest after thirty. */
import { beforeEach, expect, it, vi } from 'vitest';
import { Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { tap } from '../../../engine/testing/pointer';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

const DIAMONDS = 9000;
const FINEST = 900007;

let player: TestPlayer;

beforeEach(async () => {
  const items = { [eItem.DIAMONDS]: DIAMONDS, [eItem.ZhaoMuQuan]: 1, [eItem.FriendNum]: 1_000 };
  ({ player } = await game({ open: 'MainCityView', player: { level: 14, items } }));
  await player.open('TalentRecruitView', 0);
});

const paid = () => [DIAMONDS - player.owns(eItem.DIAMONDS), player.owns(eItem.ZhaoMuQuan)];

/** Through whatever feasts a draw brings. */
async function draw(button: string) {
  await player.tap(button);
  for (let step = 0; player.screen !== 'TalentRecruitView' && step < 20; step++) {
    if (player.sees('btnSkip')) await player.tap('btnSkip');
    else await player.close();
  }
}

it('takes nothing for the free draw, then a ticket, then the price', async () => {
  const taken = [];
  for (let time = 0; time < 3; time++) {
    await draw('btnOne');
    taken.push(paid());
  }
  expect(taken).toEqual([
    [0, 1],
    [0, 0],
    [100, 0],
  ]);
  await player.wait(24 * Hour);
  // The new day may have brought something.
  while (player.screen !== 'TalentRecruitView') await player.close();
  expect(player.sees('lbFree')).toBe(true);
});

it('brings somebody new at the first draw, whatever the luck, and counts it towards the finest', async () => {
  const known = TalentProxy.re.talentInfoVOs.length;
  const left = Number(player.text('lbSure'));
  vi.spyOn(Math, 'random').mockReturnValue(0);
  await draw('btnOne');
  expect([TalentProxy.re.talentInfoVOs.length, Number(player.text('lbSure'))]).toEqual([known + 1, left - 1]);
});

it('says what became of somebody drawn again', async () => {
  // Ten times the same talent, of a low order.
  vi.spyOn(Math, 'random').mockReturnValue(0.65);
  await player.tap('btnTen');
  expect(player.screen).toBe('TalentRecruitRewardDialog');
  expect(player.text('lbRepeat', { row: 2 })).toMatch(/^重复获得转化 x[1-9]/);
});

it('lets her see who came, though she tapped twice', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.65);
  const button = player.find('btnTen');
  tap(button);
  for (let frames = 0; frames < 20 && player.screen === 'TalentRecruitView'; frames++) await player.wait(20);
  tap(button);
  await player.wait(1_000);
  expect(player.screen).toBe('TalentRecruitRewardDialog');
});

it('leads from one pool to the other while it is open', async () => {
  await player.open('TalentRecruitView', 1);
  expect(player.sees('boxTicket')).toBe(false);
});

it('opens the wish list after as many draws as its line says', async () => {
  const need = Number(/\d+/.exec(player.text('lbUnlock'))?.[0]);
  await player.tap('btnWish');
  expect([player.screen, player.tip()]).toEqual(['TalentRecruitView', expect.stringContaining(`招募${need}次`)]);
  for (let draws = 0; draws < need; draws += 10) await draw('btnTen');
  expect(player.sees('lbUnlock')).toBe(false);
  await player.tap('btnWish');
  expect(player.screen).toBe('TalentRecruitWishView');
});

it('counts the draws of both pools towards the wish list', async () => {
  await draw('btnOne');
  await player.tap('boxLeft');
  await draw('btnOne');
  await player.tap('boxLeft');
  expect(player.text('lbUnlock')).toContain('(2/10)');
});

it('brings whom she wished for at the latest after thirty draws, and marks the wish', async () => {
  // Luck would bring somebody fine earlier, and the count would begin anew.
  vi.spyOn(Math, 'random').mockReturnValue(0.1);
  await draw('btnTen');
  await player.tap('btnWish');
  await player.tap('imgHead', { row: 0 });
  await player.tap('btnOk');
  expect(TalentRecruitProxy.re.getWishIds()).toEqual([FINEST, 0]);
  for (let time = 1; time < 3 && !TalentProxy.re.getTalentInfoVO(FINEST); time++) await draw('btnTen');
  const left = Number(player.text('lbSure'));
  for (let time = 0; time < left && !TalentRecruitProxy.re.isRecruited(FINEST); time++) await draw('btnOne');
  expect([!!TalentProxy.re.getTalentInfoVO(FINEST), TalentRecruitProxy.re.isRecruited(FINEST)]).toEqual([true, true]);
});
