/**
 * Tests the treasure pot (聚宝盆): it fills with diamonds while the player spends diamonds. Players who have paid for the
 * pot with real money can take the diamonds out at any time.
 */
import { beforeEach, expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { CornucopiaProxy } from '../../../model/cornucopia/CornucopiaProxy';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import { leavings } from '../../../testing/leavings';

/**
 * Plays the pot from the player's side: diamonds are spent on the test server, time moves on, and
 * then the tests read the texts, the balance, the badge or the mail that the player gets. `player`
 * and `server` are replaced before each test, so every test starts with level 10 and 20,000
 * diamonds. The waits are part of the order of steps, since they let messages between server and
 * client arrive before the next check.
 */
type Game = Awaited<ReturnType<typeof game>>;
let player: Game['player'];
let server: Game['server'];

const hasBadge = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.Cornucopia));

/** Takes diamonds from the player on the server, which counts as spending them. */
async function spend(count: number) {
  server.take(player.record, [[eItem.DIAMONDS, count]]);
  await player.wait(1000);
}

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 10, items: { [eItem.DIAMONDS]: 20_000 } } }));
  SdkPlatform.instance = new SdkForTest();
  // Two tests look up a product without opening the screen first, so the product list has to be
  // loaded here.
  await RechargeProxy.re.requestRechargeProducts();
});

it('fills the treasure pot while the player spends diamonds, and lets the player empty it after a payment', async () => {
  await spend(295);
  GetWayMgr.it.pushMediatorOfId(eGetWay.Cornucopia);
  await player.wait(1000);
  expect(['lbHasSave', 'lbLimitDiamond', 'btnBuy', 'lbExp'].map((name) => player.text(name))).toEqual([
    '29',
    '/600',
    '￥6领取',
    'VIP经验+60',
  ]);
  // At a price of 6, a pot of 29 is about 0.48 times a normal top-up, which rounds to 0 and hides
  // the rate. The claim button is hidden because nothing has been paid yet.
  expect([player.sees('boxRate'), player.sees('btnGet')]).toEqual([false, false]);
  // Each ten spent diamonds add one to the pot. The 5 that were left over from the first 295 count now, too.
  await spend(305);
  expect([player.text('lbHasSave'), player.text('lbRate')]).toEqual(['60', '1倍']);
  // Would add 900 to the 60 in the pot, but an unpaid pot stops at its limit of 600. That is 10
  // times the 60 diamonds of a normal top-up.
  await spend(9_000);
  expect([player.text('lbHasSave'), player.text('lbRate')]).toEqual(['600', '10倍']);
  // The claim has to fail when it is sent directly, too, and not only because the button is
  // hidden.
  await expect(CornucopiaProxy.re.sendTreasurePotGain('treasurePot_0')).rejects.toBeTruthy();

  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(2601), 36, true);
  await player.wait(1000);
  // Read after the payment, so that the difference contains only what the claim brings.
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnGet');
  expect([player.owns(eItem.DIAMONDS) - before, CornucopiaProxy.re.findFirstOpenActivity()?.diamond]).toEqual([600, 0]);
});

it('mails the diamonds in the treasure pot to a player who has paid, but is offline when the activity ends', async () => {
  await spend(300);
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(2601), 36, true);
  await player.wait(1000);
  // Set up before the player leaves, but called only after the return.
  const left = leavings('treasurePot');
  await player.leave();
  await player.wait(7 * Day);
  await player.enter('tester');
  const letter = EmailProxy.re.getEmailList().find(({ vo }) => vo.content?.includes('聚宝盆'));
  // The 300 spent diamonds put 30 into the pot, and the player never claimed them.
  expect([left(), letter?.vo.attachment]).toEqual([`1_${eItem.DIAMONDS}_30`, expect.stringContaining('1_100002_')]);
});

it('shows a badge until the player has opened the screen, and while the treasure pot contains diamonds', async () => {
  await player.wait(1000);
  expect(hasBadge()).toBe(true);
  await player.open('ComucopiaView', ['treasurePot_0']);
  await player.wait(1000);
  // Opening the screen ends the daily badge, as the pot is still empty.
  expect(hasBadge()).toBe(false);
  // Ten spent diamonds put one into the pot, which is enough to bring the badge back on the same
  // day.
  await spend(10);
  expect(hasBadge()).toBe(true);
});

it('sells nothing after the activity has ended', async () => {
  await spend(100);
  // By now the activity is over, but its state can still be found. So the screen opens, and the
  // buy button answers with a tip.
  await player.wait(6 * Day);
  await player.open('ComucopiaView', ['treasurePot_0']);
  expect(player.text('lbActTime')).toBe('活动已结束，当前处于领奖期');
  await player.tap('btnBuy');
  expect(player.tip()).toBe('活动已结束');
});
