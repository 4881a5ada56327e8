/** Tests the item contests: players buy and use special items, exchange points, and claim the reward for their rank. */
import { expect, it } from 'vitest';
import { Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { RPMgr } from '../../../framework/RPMgr';
import { KfLimitRankProxy } from '../../../model/consumeRank/KfLimitRankProxy';
import { LimitTimeConsumeProxy } from '../../../model/consumeRank/LimitTimeConsumeProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

/**
 * The first two items belong to the single-server contest: using FOUNTAIN scores, and TICKET is
 * what its exchange takes as points. TEA is the item used in the cross-server contest. ICON is the
 * number of the contest's button on the city screen.
 */
const [FOUNTAIN, TICKET, TEA, ICON] = [201302, 201310, 201322, 1];

/**
 * Starts a game in the main city with 20,000 diamonds. Entries in `items` are spread last, so they
 * add to the diamonds or replace them.
 */
async function enter(items = {}) {
  const her = { level: 14, items: { [eItem.DIAMONDS]: 20_000, ...items } };
  const { player, server } = await game({ open: 'MainCityView', player: her });
  const backTo = async (screen: string) => {
    // Gives up after five closes, so a wrong screen name fails at the next line instead of looping
    // forever.
    for (let count = 0; player.screen !== screen && count < 5; count++) await player.close();
    expect(player.screen).toBe(screen);
  };
  return { player, server, backTo };
}

it('raises the score with each used item, and gives the reward for a rank only once', async () => {
  const { player, backTo } = await enter();
  const { re } = LimitTimeConsumeProxy;
  GetWayMgr.it.pushMediatorOfId(eGetWay.LIMIT_TIME_CONSUME_1, '', null, re.getActivityId(ICON));
  await player.wait(500);
  expect([player.screen, player.text('lbOwnRank')]).toEqual(['LimitTimeConsumeRankView', Lang.p174]);
  await player.tap('btnShop');
  await player.tap('btnAct', { row: 1, list: 'list' });
  await player.tap('btnMax');
  await player.tap('btnConfirm');
  await backTo('LimitTimeConsumeShopDialog');
  // 200 pieces cost 4,000 diamonds, 20 each on average. Since 16,000 are left, it is not the
  // player's money that limits btnMax to 200.
  expect([player.owns(FOUNTAIN), player.owns(eItem.DIAMONDS)]).toEqual([200, 16_000]);
  await player.close();

  await player.tap('btnUse');
  // One use takes one item and adds 10 to both score and points.
  expect([player.tip(), player.owns(FOUNTAIN), player.text('lbOwnScore')]).toEqual(['分数+ 10,积分+ 10', 199, '10']);
  await player.tap('boxTen');
  for (let time = 0; time < 4; time++) await player.tap('btnUse');
  // With boxTen ticked, each tap uses ten items: 199 - 4 * 10 = 159. All 41 uses gave 10 points
  // each, hence 410.
  expect([player.owns(FOUNTAIN), player.owns(TICKET), player.text('lbOwnRank')]).toEqual([159, 410, '1']);

  await player.tap('btnExchange');
  await player.tap('btnAct', { row: 1, list: 'list' });
  await player.tap('btnConfirm');
  await backTo('LimitTimeConsumeExchangeDialog');
  expect(player.owns(TICKET)).toBe(400);
  await player.close();

  const activityId = re.getActivityId(ICON)!;
  await player.leave();
  // By now the contest has ended: using an item only brings up a message, and the reward can be
  // claimed, which puts the badge on the rank button.
  await player.wait(33 * Hour);
  await player.enter('tester');
  await player.open('LimitTimeConsumeRankView', [activityId]);
  await player.tap('btnUse');
  expect([player.tip(), player.hasBadge('btnRank')]).toEqual([Lang.p510, true]);
  await player.tap('btnRank');
  // Read just before the claim, so that the difference below contains nothing but the reward.
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnClaim');
  await backTo('LimitTimeConsumeRankRewardDialog');
  expect([player.owns(eItem.DIAMONDS) - before, player.text('btnClaim')]).toEqual([300, Lang.a32]);

  // The next contest begins without score, points and special items.
  await player.leave();
  await player.wait(28 * Hour);
  await player.enter('tester');
  // The activity ID is looked up again, because the ID from before belongs to the contest that
  // ended. Scores are bigints, hence 0n.
  expect([player.owns(FOUNTAIN), player.owns(TICKET), re.getMyRank(re.getActivityId(ICON) ?? '')?.myScore]).toEqual([
    0,
    0,
    0n,
  ]);
});

it('increases the scores of player and server in a cross-server contest, and exchanges points for items', async () => {
  const { player, backTo } = await enter({ [TEA]: 600 });
  const { re } = KfLimitRankProxy;
  const { activityId, endTime } = re.getActivityVO(1)!;
  GetWayMgr.it.pushMediatorOfId(eGetWay.KfLimitRank2, '', null);
  await player.wait(500);
  await player.tap('btnUse');
  // Sends the request directly to use 500 items at once. With the one used by the tap, that makes
  // 501 uses of 10 each, or 5010.
  await re.sendKfLimitRankUse(activityId, TEA, 500);
  await player.wait(500);
  expect([player.text('lbOwnScore'), player.text('lbOwnRank')]).toEqual(['5010', '1']);
  await player.tap('btnExchange');
  await player.tap('btnAct', { row: 0, list: 'list' });
  await player.tap('btnConfirm');
  await backTo('KfLimitTimeConsumeExchangeDialog');
  // The exchange has spent 30 points: 5010 - 30 = 4980.
  expect(re.getDictionaryKfLimitInfoVO(activityId)?.points).toBe(4980);
  await player.close();
  await player.tap('btnRank');
  await player.tap('btnClaim');
  // The player is ranked first, but the contest is still running, so the claim brings up a message
  // instead of a reward.
  expect(player.tip()).toBe(Lang.p850);
  await player.close();

  // The last item in the shop is free, but only after a payment on the same day.
  await player.tap('btnShop');
  const free = { row: 2, list: 'list' };
  expect([player.text('lbScore', free), player.hasBadge('tab')]).toEqual(['分数+80', true]);
  expect(player.text('lbAside', free)).toMatch(/^奉上一盏.*\n累计充值0\/300钻石$/);
  await player.tap('btnAct', free);
  // Without a payment, the button leads to another screen instead of handing out the item.
  expect(player.screen).not.toBe('KfLimitTimeConsumeShopDialog');
  // Goes around the button, to show that the request itself is refused too.
  await expect(re.sendKfLimitRankBuy(activityId, 201323, 2)).rejects.toBeTruthy();

  await player.leave();
  // Waits for the rest of the contest and one hour more, while rewards can still be claimed.
  await player.wait(endTime - TimerUtils.serverTime + Hour);
  await player.enter('tester');
  await player.open('KfLimitTimeConsumeRankRewardDialog', activityId);
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnClaim');
  await backTo('KfLimitTimeConsumeRankRewardDialog');
  await player.tap('btnClaim');
  // The difference covers both claims: the first pays 400, and the second adds nothing and only
  // shows a message.
  expect([player.owns(eItem.DIAMONDS) - before, player.tip()]).toEqual([400, Lang.p196]);
});

it('shows a badge for the unclaimed reward until the contest closes', async () => {
  const { player } = await enter({ [TEA]: 500 });
  const { activityId, endTime } = KfLimitRankProxy.re.getActivityVO(1)!;
  await KfLimitRankProxy.re.sendKfLimitRankUse(activityId, TEA, 500);
  const seen: boolean[] = [];
  for (const hours of [1, 4]) {
    // The wait is worked out anew from the current server time. The first turn ends one hour after
    // the contest; the second then waits -1 + 4 = 3 hours, and ends four hours after it.
    await player.wait(endTime - TimerUtils.serverTime + hours * Hour);
    seen.push(RPMgr.isShow(RPPathMgr.prePath(eFnId.kfLimitRank2)));
  }
  expect(seen).toEqual([true, false]);
});
