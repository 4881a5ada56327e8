/**
 * Tests random meetings, presents, skills and clothes of soulmates (知己), characters whose affection the player wins.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Second } from '../../../core/defs/Constants';
import { ESoulmateId } from '../../../core/defs/ESoulmateId';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { move, press, release } from '../../../engine/testing/pointer';
import { TimerManager } from '../../../framework/TimerManager';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the soulmate screens against a sandbox game server. Each test starts on the screen with
 * all soulmates, at level 4, with one robe and ten of the item that pays for skills. Most steps
 * are taps. `server.answer` forces replies, and `server.take` and `server.figure` change the
 * player's record directly to reach a state quickly.
 */
const { MY, SGMY } = ESoulmateId;
const [INK, ROBE, DELIGHT] = [200401, 461102, 100131];

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({
    open: 'SoulmateDialog',
    player: { level: 4, items: { [ROBE]: 1, [DELIGHT]: 10 } },
  }));
});

/**
 * Advances the story far enough for a second soulmate to join, then taps the screen that appears.
 * The tests of arrows and swipes need this, because with one soulmate there is nobody to switch
 * to.
 */
async function meetAnother() {
  server.figure(player.record, 'stage', 107);
  await player.wait(1500);
  await player.tap('boxName');
}

const intimacy = () => SoulmateProxy.re.getSoulmateInfo(MY)?.soulmateIntimacyInfoVO.intimacy;

it('shows how to meet a locked soulmate, and uses up one attempt for a chance meeting', async () => {
  await player.tap('uiIntimate2');
  const seen = [player.screen, player.tip(), player.text('lbCount'), player.text('lbTime')];
  await player.tap('imgYYTD');
  await player.tap('btnSkip');
  await player.wait(100);
  seen.push(player.screen);
  await player.tap('labCount');
  // Accepts 20:00 down to 19:40, so the seconds that pass during the test do not matter.
  const timeLeft = expect.stringMatching(/^00:(20:00|19:[45]\d)$/);
  expect([...seen, player.text('lbCount'), player.text('lbTime')]).toEqual([
    'SoulmateDialog',
    '通关剧情关卡1-6，有人会来还一盏灯',
    '5/8',
    timeLeft,
    'SoulmateRandomDialog',
    '4/8',
    timeLeft,
  ]);
});

it('keeps the present after an error reply, and raises the intimacy when the request succeeds', async () => {
  await player.tap('uiIntimate1');
  const page = player.screen;
  await player.open('SoulmateGiftgivingDialog', [MY]);
  await player.choose('listGiveItem', 0);
  await player.tap('btnMax');
  // While this error is the reply, the dialog must stay open, with the intimacy still 0 and all
  // five presents in the bag.
  server.answer(CmdCode.SoulmateSendGift, error(103));
  await player.tap('btnUse');
  const refused = [player.screen, intimacy(), player.owns(INK)];
  // Removes the forced reply, so the next tap is handled by the sandbox server. Five presents then
  // give 150 intimacy, 30 each.
  server.answer(CmdCode.SoulmateSendGift, null);
  await player.tap('btnUse');
  await player.wait(500);
  expect([page, ...refused]).toEqual(['SoulmatePlayerMainDialog', 'SoulmateUseItemDialog', 0, 5]);
  expect([player.screen, player.text('labCurNum'), intimacy(), player.owns(INK)]).toEqual([
    'SoulmateIntimacyUpDialog',
    '3',
    150,
    0,
  ]);
});

it('upgrades a skill, unlocks clothes and changes what the soulmate wears', async () => {
  await SoulmateProxy.re.sendSoulmateSendGift(MY, INK, 1);
  await player.wait(300);
  await player.tap('labIntimateNum');
  await player.tap('uiIntimate1');
  await player.tap('tab1');
  await player.tap('imgSkill');
  const before = player.text('labName');
  await player.tap('btnUp');
  await player.wait(50);
  expect([before, player.text('labName'), player.owns(DELIGHT)]).toEqual(['账清如水(LV.1)', '账清如水(LV.2)', 0]);
  // The first upgrade used all ten items, so this one cannot be paid for. It must lead to the
  // details of the missing item instead.
  await player.tap('btnUp');
  expect([player.tip(), player.screen]).toEqual(['心悦值不足', 'ItemInfoDialog']);
  await player.close();

  await player.tap('tab0');
  const worn = () => SoulmateProxy.re.getSoulmateInfo(MY)?.clothingRefId;
  // Searches again at each call, because the robe's place in the list may change once it is
  // activated.
  const robe = () => player.find<List>('listClothes').array.findIndex(({ refId }) => refId === ROBE);
  await player.choose('listClothes', robe());
  await player.tap('btn');
  const activated = [player.screen, player.tip(), worn()];
  // Activating the robe did not put it on: the soulmate still wore 461101. Choosing it a second
  // time changes the clothes.
  await player.choose('listClothes', robe());
  await player.wait(50);
  expect([...activated, worn(), player.tip()]).toEqual([
    'SoulmatePlayerMainDialog',
    '激活成功',
    461101,
    ROBE,
    '更换成功',
  ]);
});

it('shows the next soulmate after a tap on an arrow, and makes the shown one the favourite', async () => {
  await meetAnother();
  await player.open('SoulmatePlayerMainDialog', [MY]);
  await player.tap('tab1');
  const names = [player.text('lbName')];
  await player.tap('imgArrowRight');
  names.push(player.text('lbName'));
  await player.tap('imgArrowRight');
  names.push(player.text('lbName'));
  // With two soulmates the arrows go round in a circle. Two taps to the right led back to the
  // first, and one to the left now wraps round to the second, who becomes the favourite.
  await player.tap('imgArrowLeft');
  await player.tap('btnLove');
  expect([names, SoulmateProxy.re.getFavorite()?.soulmateRefId, player.sees('btnLove')]).toEqual([
    ['傅归砚', '江照晚', '傅归砚'],
    SGMY,
    false,
  ]);
});

it('shows the next soulmate after a swipe beside the character, and keeps the tab open', async () => {
  await meetAnother();
  await player.open('SoulmatePlayerMainDialog', [MY]);
  await player.tap('tab1');
  const from = press(player.find('boxPlayer'), 10, 120);
  // The finger has to move before it is released, or this would be a tap. Eighty units to the left
  // ask for the next soulmate.
  move(from.x - 80, from.y);
  release(from.x - 80, from.y);
  await player.wait(100);
  expect([player.text('lbName'), player.sees('imgContent')]).toEqual(['江照晚', true]);
});

it('adds no nodes to the screen when the player switches between soulmates many times', async () => {
  await meetAnother();
  await player.open('SoulmatePlayerMainDialog', [MY]);
  const nodes = () => countNodes(player.find<List>('listFucBtn').parent!);
  // The wait lets animations and delayed removals finish before the nodes are counted.
  const steps = async (count: number) => {
    for (let step = 0; step < count; step++) await player.tap('imgArrowRight');
    await player.wait(3000);
    return nodes();
  };
  // The first four switches create whatever is built on first use, so they set the baseline. Both
  // counts of steps are even, so with two soulmates the same one is on the screen each time and
  // the totals can be compared.
  const few = await steps(4);
  expect(await steps(50)).toBe(few);
});

/**
 * Counts the node itself and everything below it: a node with two childless children gives 3.
 */
const countNodes = (node: { children: readonly any[] }): number =>
  node.children.reduce((sum, child) => sum + countNodes(child), 1);

it("asks the server at most once a second for the next attempt if the client's clock is ahead", async () => {
  // With no attempts left, the player is below the maximum, so the screen has a reason to count
  // down to the next one.
  server.take(player.record, [[eItem.EDGE, 5]]);
  await SoulmateProxy.re.sendSoulmateInfo();
  const send = vi.spyOn(SocketClient.it, 'send');
  // Sets the client one second before the next attempt while the server's clock stays behind. When
  // the countdown ends, the server still names the same time, which has already passed for the
  // client. Without a pause, each reply would lead straight to the next request.
  TimerManager.instance.syncTime(SoulmateProxy.re.nextRestoreEnergyTime - Second);
  await player.wait(2500);
  const asked = send.mock.calls.filter(([code]) => code === CmdCode.SoulmateInfo).length;
  expect(asked).toBeLessThan(4);
});

it('offers an item from the bag that restores attempts for chance meetings', async () => {
  // Using up the attempts makes the button offer the item instead of starting a meeting. One use
  // then raises the count from 0 to 5.
  server.take(player.record, [[eItem.EDGE, 5]]);
  await player.wait(50);
  await player.tap('imgYYTD');
  const asked = player.screen;
  await player.tap('btnUse');
  expect([asked, player.text('lbCount')]).toEqual(['CommonUse1Dialog', '5/8']);
});
