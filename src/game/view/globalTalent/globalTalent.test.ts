/** Tests famous talents (君山会), people whom players unlock and visit, and the rewards for intimacy with them. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { addIntimacy, findSoulmate, type Soulmate } from '../../../../sandbox/game/soulmates';
import { Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import type { Image } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { RPMgr } from '../../../framework/RPMgr';
import { GlobalTalentProxy } from '../../../model/globalTalent/GlobalTalentProxy';
import { RPGlobalTalentPath } from '../../../model/globalTalent/RPGlobalTalentPath';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Runs the client against a sandbox game server, with a new game opened on the city screen before
 * each test. Some steps tap through the dialogs as a player would, while others send requests
 * straight through the proxy to reach a state quickly or to see the server refuse. The tests share
 * the player, server and merchant variables, which the setup replaces each time. HOST and SECOND
 * are the first two talents in the first city's list, and only HOST is unlocked at the start.
 */
const [HOST, SECOND, TOKEN] = [900003, 900005, 910003];

let player: TestPlayer;
let server: GameServer;
let merchant: Player;

beforeEach(async () => {
  // Enough postcards for all the visits in a test, so running out never affects a result, and
  // diamonds for the bought visit.
  const items = { [eItem.POSTCARD]: 20, [eItem.DIAMONDS]: 1000 };
  ({ player, server } = await game({ open: 'GlobalTalentView', player: { level: 12, items } }));
  merchant = player.record;
});

const host = (id = HOST) => GlobalTalentProxy.re.getTalent(id);
/** Returns to `screen` after a visit: waits until the visit's dialog closes by itself, then closes all others. */
async function backTo(screen: string) {
  // The visit dialog closes itself after 2200 ms, so 3000 is enough. The loop then closes at most
  // three more dialogs, so an unexpected screen makes a later check fail instead of hanging the
  // test.
  await player.wait(3000);
  for (let more = 0; more < 3 && player.screen !== screen; more++) await player.close();
}

it('opens the visit dialog after a double tap on a portrait, without visiting the famous talent', async () => {
  await player.tap('boxCity1');
  const cards = player.owns(eItem.POSTCARD);
  const portrait = player.find('boxPainting', { list: 'listTalent', row: 0 });
  // The second tap comes 250 ms later at the same spot, when the first may already have opened the
  // dialog. It must not count as a press on the visit button there, hence the unchanged number of
  // postcards.
  for (const _ of ['first half', 'second half']) {
    tap(portrait, 280, 400);
    await player.wait(250);
  }
  expect([player.screen, cards - player.owns(eItem.POSTCARD)]).toEqual(['GlobalTalentGiveGiftDialog', 0]);
  await player.tap('btnGive');
  expect(cards - player.owns(eItem.POSTCARD)).toBe(1);
});

it('unlocks a famous talent through intimacy with a soulmate, and takes a postcard for each daily visit', async () => {
  await player.tap('boxCity1');
  // While locked, the talent has no record at all, and its entry names the condition: an intimacy
  // of 60 with the soulmate.
  expect([player.text('lbLock', { list: 'listTalent', row: 1 }), host(SECOND)]).toEqual([
    '傅归砚亲密度达到60开启',
    null,
  ]);
  // Grants exactly the 60 required, which shows that the threshold itself is enough.
  addIntimacy(server, merchant, findSoulmate(server, merchant, 1) as Soulmate, 60);
  await backTo('GlobalTalentCityView');
  expect([host(SECOND)?.giftVO?.giftCount, player.sees('btnGive', { list: 'listTalent', row: 1 })]).toEqual([3, true]);

  const cards = player.owns(eItem.POSTCARD);
  for (let visit = 0; visit < 3; visit++) {
    await player.tap('btnGive', { list: 'listTalent', row: 0 });
    expect(player.screen).toBe('GlobalTalentGiveDialog');
    await backTo('GlobalTalentCityView');
  }
  // Three visits cost three postcards, use up the day's count and bring the intimacy to 60, where
  // level 2 begins.
  expect([cards - player.owns(eItem.POSTCARD), host()?.giftVO?.giftCount, host()?.levelVO]).toMatchObject([
    3,
    0,
    { level: 2, intimacy: 60 },
  ]);
  // The player can buy one more visit today.
  const diamonds = player.owns(eItem.DIAMONDS);
  // With no visits left, the same button leads to a purchase that needs confirming. It adds one
  // visit for 50 diamonds.
  await player.tap('btnGive', { list: 'listTalent', row: 0 });
  await player.tap('btnConfirm');
  expect([host()?.giftVO, diamonds - player.owns(eItem.DIAMONDS)]).toMatchObject([
    { giftCount: 1, buyGiftCount: 1 },
    50,
  ]);
  // A second purchase on the same day is refused with a tip, and the count stays at 1.
  await player.tap('btnAdd', { list: 'listTalent', row: 0 });
  await player.tap('btnConfirm');
  expect([player.tip(), host()?.giftVO?.giftCount]).toEqual(['购买次数达到上限', 1]);
  await player.close();

  // The wait must be long enough to pass the daily reset, which restores the three visits and
  // clears the bought one.
  await player.wait(13 * Hour);
  expect(host()?.giftVO).toMatchObject({ giftCount: 3, buyGiftCount: 0 });
});

it('gives the reward for reaching an intimacy level only once, and shows a badge until it is claimed', async () => {
  // The request below has no id and so reaches followed talents only, which is why the focus comes
  // first. That one request uses all three visits, enough for level 2.
  await GlobalTalentProxy.re.sendGlobalTalentFocus(HOST, true);
  await GlobalTalentProxy.re.sendGlobalTalentGift();
  await player.wait(3000);
  expect([host()?.levelVO?.level, player.screen]).toEqual([2, 'GlobalTalentIntimacyUpgradeDialog']);
  await player.close();
  const box = RPGlobalTalentPath.boxPath(1, HOST, 2);
  expect(RPMgr.isShow(box)).toBe(true);
  const tokens = player.owns(TOKEN);
  await player.open('GlobalTalentGiveGiftDialog', [HOST]);
  await GlobalTalentProxy.re.sendGlobalTalentLevelReward(HOST, 2);
  await player.wait(1000);
  expect([player.owns(TOKEN) - tokens, host()?.rewardLevels, RPMgr.isShow(box)]).toEqual([5, [2], false]);
  // The server itself refuses a second claim, and also a visit to a talent that is still locked.
  await expect(GlobalTalentProxy.re.sendGlobalTalentLevelReward(HOST, 2)).rejects.toBe(3005);
  await expect(GlobalTalentProxy.re.sendGlobalTalentGift(SECOND)).rejects.toBe(3001);
});

it('shows a dialog for each famous talent whose intimacy level rises when all are visited at once', async () => {
  await player.tap('boxCity1');
  // Unlocks the second talent, so that two can rise in the same request.
  addIntimacy(server, merchant, findSoulmate(server, merchant, 1) as Soulmate, 60);
  await backTo('GlobalTalentCityView');
  for (const id of [HOST, SECOND]) await GlobalTalentProxy.re.sendGlobalTalentFocus(id, true);
  await GlobalTalentProxy.re.sendGlobalTalentGift();
  await player.wait(3000);
  const told = [];
  // The limit of 5 ends the loop if dialogs kept coming. Portraits are compared as a set, so
  // showing one talent twice would not pass.
  while (player.screen === 'GlobalTalentIntimacyUpgradeDialog' && told.length < 5) {
    told.push(player.find<Image>('imgHead').skin);
    await player.close();
  }
  expect(new Set(told).size).toBe(2);
});
