/**
 * Sample data with which `npm run shot` draws the screens of the observatory in all its themes. Players collect stars
 * there by tasks and outfit contests, and get a suit for enough stars.
 */
import { create } from '@bufbuild/protobuf';
import { Hour, Minute } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { sleep } from '../../src/core/util/sleep';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import type { Dictionary } from '../../src/framework/Dictionary';
import {
  CmdObservatoryFeastListRspMsgSchema,
  CmdObservatoryInfoRspMsgSchema,
  CmdObservatoryQuickRewardSchema,
  type CmdObsInfo,
} from '../../src/gen/proto/observatory_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ItemVO } from '../../src/model/item/ItemVO';
import { ObservatoryProxy } from '../../src/model/observatory/ObservatoryProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { CmdEnumActivityType, CmdPlayerPersonalityType, TaskState } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { skies } from '../tables/support/skies';
import { tablesOf } from '../tables/support/skyRound';
import { listActivity } from './support/listActivity';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // A tap anywhere closes this screen, so it has no close button.
  AstrologyAni: { stays: true },
};

/** Sets how many of this item the player owns. */
const own = (refId: number, count: number) =>
  (ItemProxy.re as unknown as { items: Dictionary<ItemVO> }).items.set(refId, new ItemVO(refId, count));

/**
 * Adds an observatory activity with the theme `type` to the client, and sets the player's progress in it. Returns the
 * id of the activity.
 */
function stand(type: number, stars = 1200, having: Init<CmdObsInfo> = {}) {
  const sky = skies[type - 1];
  const activityId = `sample${type}`;
  // The server doesn't have this activity, so the client must not ask for it.
  Object.assign(ObservatoryProxy.re, { sendObservatoryInfo: async () => {}, sendObservatoryFeastList: async () => {} });
  listActivity(CmdEnumActivityType.observatory, activityId, `观星·${sky.title}`, tablesOf(sky));
  own(sky.starId, stars);
  own(eItem.ObservatoryTicket, 3);
  const { Achieved, Accepted, Finished } = TaskState;
  const states = [Achieved, Accepted, Finished, Accepted, Accepted, Accepted, Achieved, Accepted, Accepted];
  const stage = (index: number, starCount: number) => ({ refId: 100 * type + index, starCount, passed: true });
  const info = {
    activityId,
    sign: true,
    signDays: 2,
    stageCount: 3,
    astrologyCount: 2,
    astrologyBuyCount: 3,
    addition: 3000,
    tasks: states.map((state, index) => ({
      taskRefId: index + 1,
      state,
      progress: BigInt([3, 7, 15, 21, 12, 12, 30, 2, 6][index]),
    })),
    easyPassRewardLevels: [1, 3],
    stages: [stage(1, 0), stage(2, 3), stage(3, 2), stage(4, 1)],
    ...having,
  };
  ObservatoryProxy.re.postObservatoryInfo(create(CmdObservatoryInfoRspMsgSchema, { infos: [info] }));
  return activityId;
}

const hosts = ['盛一篮', '闻人栗', '名字长得写不下的欧阳夫人'];

/** Adds feasts of other players to an observatory activity, and a feast of the logged-in player if `isOwn` is true. */
function feastsAt(activityId: string, type: number, isOwn = false) {
  const now = TimerUtils.serverTime;
  const garments = skies[type - 1].suit.garments.map(({ refId }) => refId);
  const feastInfos = [...hosts, ...(isOwn ? [GlobalData.player.nickname] : [])].map((nickname, index) => ({
    playerDesc: {
      nickname,
      vipLevel: index * 3,
      playerId: index < hosts.length ? 101 + index : GlobalData.player.playerId,
      playerPersonality: [{ type: CmdPlayerPersonalityType.avatar, refId: 1_600_011 + index }],
    },
    clothingRefIds: garments,
    giftCount: 7 + 5 * index,
    canReward: index === 0,
    openTime: BigInt(now - [20 * Minute, 70 * Minute, 5 * Hour, 12 * Minute][index]),
  }));
  const groups = { feastInfos: [{ activityId, feastInfos }] };
  ObservatoryProxy.re.postObservatoryFeastList(create(CmdObservatoryFeastListRspMsgSchema, groups));
  return ObservatoryProxy.re.getFeastVODict(activityId);
}

const under = (type: number) => () => {
  const activityId = stand(type);
  feastsAt(activityId, type);
  return activityId;
};

export const ObservatoryMain = under(1);
export const ObservatoryMain$2 = under(2);
export const ObservatoryMain$3 = under(3);
export const ObservatoryMain$4 = under(4);
export const ObservatoryMain$5 = under(5);
export const ObservatoryMain$6 = under(6);
export const ObservatoryMain$7 = under(7);
export const ObservatoryMain$8 = under(8);
/** Shows an observatory where the player has just begun. */
export const ObservatoryMain$new = () => stand(2, 0, { easyPassRewardLevels: [], stages: [], signDays: 0 });
/** Shows an observatory where the player has reached all levels and unlocked the paid rewards. */
export const ObservatoryMain$full = () => stand(3, 2820, { easyPassActive: true });

export const ObservatorySeek = under(1);
export const ObservatorySeek$2 = under(2);
export const ObservatorySeek$3 = under(3);
export const ObservatorySeek$4 = under(4);
export const ObservatorySeek$5 = under(5);
export const ObservatorySeek$6 = under(6);
export const ObservatorySeek$7 = under(7);
export const ObservatorySeek$8 = under(8);

const stageOf = (type: number, index: number) => {
  const activityId = stand(type);
  return [ObservatoryProxy.re.getRefMgr(activityId)?.getStageRefs()[index], activityId];
};
export const ObservatoryLevelDetails = () => stageOf(4, 1);
export const ObservatoryLevelDetails$new = () => stageOf(5, 4);
export const ObservatorySweepDialog = () => stageOf(6, 1);
export const ObservatorySweepDialog$swept = () => {
  const args = stageOf(7, 1);
  ObservatoryProxy.re.curActivityId = String(args[1]);
  ViewMgr.it.pushByName('ObservatorySweepDialog', args as unknown as ScreenArgs['ObservatorySweepDialog']);
  const reward = [
    { itemRefId: skies[6].starId, count: 36n },
    { itemRefId: 100005, count: 300n },
  ];
  const plays = [1, 2, 3].map((count) => create(CmdObservatoryQuickRewardSchema, { count, reward }));
  ObservatoryProxy.re.sendNotification('ObservatoryAutoReward', plays);
};

export const ObservatoryWelfare = under(2);
export const ObservatoryWelfare$tasks = () => stand(3, 100, { sign: false, signDays: 3 });
export const ObservatoryShop = under(4);
export const ObservatoryGift = under(5);

export const AstrologyMain = under(8);
export const AstrologySelect = () => {
  const activityId = stand(7);
  return [ObservatoryProxy.re.getRefMgr(activityId)?.getRandomAstrologyGuestRef(), activityId];
};
export const AstrologyAni = () => {
  const { re } = ObservatoryProxy;
  re.curActivityId = stand(1);
  const reward = [
    { itemRefId: skies[0].starId, count: 25n },
    { itemRefId: 100005, count: 300n },
    { itemRefId: 200011, count: 1n },
  ];
  Object.assign(re, { reward, addition: 3000 });
  return '1#1#1';
};
/** Opens the animation in which the stars turn, and waits until the rewards are shown. */
export const AstrologyAni$read = async () => {
  ViewMgr.it.pushByName('AstrologyAni', AstrologyAni());
  await sleep(2500);
};
export const AstrologyGetBuff = () => 3000;
export const AstrologyGetBuff$worse = () => -1000;

export const ObservatoryBuilding = under(6);
export const ObservatoryBuilding$empty = () => stand(1);
export const ObservatoryBuilding$own = () => {
  const activityId = stand(3);
  feastsAt(activityId, 3, true);
  return activityId;
};
const feast = (type: number, isOwn: boolean) => () => {
  const feasts = feastsAt(stand(type), type, isOwn);
  return feasts?.get(isOwn ? GlobalData.player.playerId : 101);
};
export const ObservatoryFeast = feast(2, false);
export const ObservatoryFeast$own = feast(5, true);
