/**
 * Sample data with which `npm run shot` draws the screens of the cross-server contests, where players of several
 * servers compete for ranks. Some pictures show a contest that has ended.
 */
import { Minute } from '../../src/core/defs/Constants';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { KFChallengeGuildRankProxy } from '../../src/model/kfRankActivity/KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../../src/model/kfRankActivity/KFChallengeRankProxy';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { CmdEnumActivityType, CmdKfRankType } from '../../src/runtime/net/protocol/enums';

const POWER = CmdKfRankType.kfActivityPower;
const { KFTypePerson, KFTypeServer } = KFChallengeRankProxy;

/**
 * Keeps the contest's original times from the first call of `race`. It outlives a single picture,
 * because `ended` overwrites these times on the shared contest object.
 */
let times: object | undefined;

/** Loads the contest and its leaderboard before the screen opens. */
async function race() {
  // The `!` isn't checked at run time: without a contest of this type, the destructuring below
  // throws.
  const activity = KFChallengeRankProxy.re.getDynamicActivityRank(POWER)!;
  const { endTime, awardStartTime, awardEndTime, closeTime } = activity;
  // Stores the times only once. A plain assignment would save the shifted times when a picture
  // follows one that used `ended`.
  times ??= { endTime, awardStartTime, awardEndTime, closeTime };
  // Resets the contest, because `ended` may have changed it for an earlier picture.
  Object.assign(activity, times);
  // Removes the empty function that `ended` puts on this instance, so that the method of the class
  // is reached again. This must come before the next call, which would otherwise load nothing. If
  // there is nothing to remove, this has no effect.
  Reflect.deleteProperty(KFChallengeRankProxy.re, 'send2202');
  await KFChallengeRankProxy.re.send2202(activity.activityId, [POWER]);
  await KFChallengeRankProxy.re.sendRankActivityInfo(activity.activityId);
  return activity;
}

/** Changes the contest as if it had ended a minute ago, with the player at this rank. */
async function ended(place: number) {
  // Loads first, because `race` would reset the times that are set below, and because the player's
  // entry must exist before it can be changed.
  const activity = await race();
  // Puts the current server time inside the award period, which starts one minute ago and lasts
  // eleven minutes in total. The contest closes when this period ends.
  const [endTime, awardEndTime] = [TimerUtils.serverTime - Minute, TimerUtils.serverTime + 10 * Minute];
  Object.assign(activity, { endTime, awardStartTime: endTime, awardEndTime, closeTime: awardEndTime });
  // Throws if the leaderboard has no entry for the player, because `Object.assign` doesn't accept
  // undefined as its target.
  Object.assign(KFChallengeRankProxy.re.getRankInfo(POWER)!.selfPersonInfo!, { rank: place, value: 86 });
  // Later calls on this instance request nothing, so no reply to them can replace the rank and
  // value set above. This stays in effect until `race` runs again.
  KFChallengeRankProxy.re.send2202 = async () => {};
  return activity;
}

export const KFChallengeRankDetailView = () => race();

export const KFChallengeRankRankView = async () => {
  const activity = await race();
  return [activity.activityId, KFTypePerson, KFChallengeRankProxy.re.getConfigRef(activity)];
};
/**
 * Differs from the sample above only in the second value, which selects servers instead of
 * persons.
 */
export const KFChallengeRankRankView$servers = async () => {
  const activity = await race();
  return [activity.activityId, KFTypeServer, KFChallengeRankProxy.re.getConfigRef(activity)];
};
export const KFChallengeRankServerView = async () => {
  const activity = await race();
  // The second value is the second server of the list. It is undefined if the leaderboard is
  // missing or lists fewer than two servers.
  return [
    activity,
    KFChallengeRankProxy.re.getRankInfo(POWER)?.serverList[1],
    KFChallengeRankProxy.re.getConfigRef(activity),
  ];
};

export const KFChallengeRankGiftView = async () => {
  const activity = await race();
  return [activity.activityId, KFChallengeRankProxy.re.getConfigRef(activity)];
};
export const KFChallengeRankGiftView$waiting = async () => {
  // Uses the ended contest with the player in second place, so this picture depends on the times
  // and rank that `ended` sets.
  const activity = await ended(2);
  return [activity.activityId, KFChallengeRankProxy.re.getConfigRef(activity)];
};
export const KFChallengeRankGiftView$servers = async () => {
  const activity = await race();
  return [activity.activityId, KFChallengeRankProxy.re.getConfigRef(activity), 1];
};

export const KFChallengeRankShopView = async () => {
  await RechargeProxy.re.requestRechargeProducts();
  const activity = await race();
  return [activity.activityId, KFChallengeRankProxy.re.getConfigRef(activity)];
};

// ---- guild contest

async function guilds() {
  // Takes the first guild contest. If there is none, `activity` is undefined and reading its id in
  // the next request throws.
  const [activity] = DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.kfGuildRankActivity);
  const { re } = KFChallengeGuildRankProxy;
  // Waits for the guild ranks and then the member ranks, so both requests are done before a sample
  // returns its values.
  await re.sendCmdKfGuildRankListReq(activity.activityId);
  await re.sendCmdKfGuildMemberRankReq(activity.activityId);
  return activity;
}

export const KFChallengeRankGuildDetailView = () => guilds();
export const KFChallengeRankRankGuildView = async () => [(await guilds()).activityId, 1];
export const KFChallengeRankRankGuildView$members = async () => [(await guilds()).activityId, 2];
export const KFChallengeRankGiftGuildView = async () => {
  const activity = await guilds();
  return [activity.activityId, KFChallengeGuildRankProxy.re.getConfigRef(activity)];
};
export const KFChallengeRankGiftGuildView$members = async () => {
  const activity = await guilds();
  return [activity.activityId, KFChallengeGuildRankProxy.re.getConfigRef(activity), 1];
};
export const KFChallengeRankGuildShopView = async () => {
  const activity = await guilds();
  return [activity.activityId, KFChallengeGuildRankProxy.re.getConfigRef(activity)];
};
