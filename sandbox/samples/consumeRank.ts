/**
 * Sample data with which `npm run shot` draws the screens of the item contests, where players use up items for points.
 * In one contest they use fireworks; in the other, players of three servers use tea.
 */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { KfLimitRankProxy } from '../../src/model/consumeRank/KfLimitRankProxy';
import { LimitTimeConsumeProxy } from '../../src/model/consumeRank/LimitTimeConsumeProxy';
import { fireworks, teas } from '../tables/support/consumeRanks';

const KIND = 1;

/** Buys fireworks and uses some of them, so that the player is on the leaderboard. */
async function celebrate() {
  const { re } = LimitTimeConsumeProxy;
  const activityId = re.getActivityId(KIND) ?? '';
  if (!re.getUseList(activityId).length) {
    await re.sendLimitRankActivityBuy(activityId, fireworks[1].refId, 12);
    await re.sendLimitRankActivityUse(activityId, fireworks[1].refId, 3);
  }
  await re.sendLimitRankActivityRankInfo(activityId);
  return activityId;
}

export const LimitTimeConsumeRankView = async () => [await celebrate(), null, eGetWay.LIMIT_TIME_CONSUME_1];
export const LimitTimeConsumeShopDialog = async () => [await celebrate(), 0];
export const LimitTimeConsumeShopDialog$owned = async () => [await celebrate(), 1, () => {}];
export const LimitTimeConsumeExchangeDialog = () => celebrate();
export const LimitTimeConsumeRankRewardDialog = () => celebrate();

/** Buys tea and uses some of it, so that the player is on the cross-server leaderboard. */
async function serve() {
  const { re } = KfLimitRankProxy;
  const activity = re.getActivityVO(KIND)!;
  if (!re.getUseList(activity.activityId).length) {
    await re.sendKfLimitRankBuy(activity.activityId, teas[1].refId, 12);
    await re.sendKfLimitRankUse(activity.activityId, teas[1].refId, 3);
  }
  await re.sendKfLimitScoreRank(activity.activityId, KIND);
  return activity;
}

export const KfLimitTimeConsumeRankView = async () => [KIND, await serve()];
export const KfLimitTimeConsumeShopDialog = async () => [0, null, (await serve()).activityId];
export const KfLimitTimeConsumeShopDialog$owned = async () => [1, () => {}, (await serve()).activityId];
export const KfLimitTimeConsumeExchangeDialog = async () => (await serve()).activityId;
export const KfLimitTimeConsumeRankRewardDialog = async () => (await serve()).activityId;
export const KfLimitTimeConsumeAreaDialog = async () => [(await serve()).activityId, null];
export const KfLimitTimeConsumeServerListDialog = async () => [await serve(), 2];
