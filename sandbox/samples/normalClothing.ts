/**
 * Sample data with which `npm run shot` draws the screens of the clothing activity, where players do tasks for a
 * seasonal suit. The pictures show the first day, a later day, and the time after the end.
 */
import { Minute } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { NormalClothingProxy } from '../../src/model/normalClothing/NormalClothingProxy';
import { RankProxy } from '../../src/model/rank/RankProxy';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../src/runtime/net/protocol/enums';
import { seasonTables } from '../tables/support/clothingRounds';
import { listActivity } from './support/listActivity';

let endTime = 0;

/**
 * Returns the clothing activity of this season. If the server has none, adds one to the client from the sample tables.
 */
function state() {
  const { re } = NormalClothingProxy;
  if (!re.findFirstOpenActivity())
    listActivity(CmdEnumActivityType.normalClothing, 'seasonSample', '节气华裳', seasonTables);
  const season = re.findFirstOpenActivity()!;
  endTime ||= season.info!.endTime;
  Object.assign(season.info!, { endTime });
  return season;
}

const task = (refId: number, state: TaskState, progress: number) =>
  ({ $typeName: 'CmdNormalClothingTaskVO', refId, state, progress }) as const;

/** Sets items and tasks as if the player had taken part in the activity for some days. */
function played() {
  const season = state();
  const { re } = NormalClothingProxy;
  re.requestNormalClothingInfo = async () => re.sendNotification(CmdCode.NormalClothingInfo);
  for (const [refId, count] of [
    [eItem.NORMAL_CLOTHING_COIN, 285],
    [eItem.CLOTHING_LETTER, 7],
  ])
    ItemProxy.re.setItemNum(refId, count - ItemProxy.re.getCount(refId));
  for (const refId of [1, 2]) season.updateExchangeData({ $typeName: 'CmdNormalClothingCountVO', refId, buyCount: 1 });
  season.updateTaskData([
    task(11, TaskState.Finished, 10),
    task(12, TaskState.Achieved, 40),
    task(13, TaskState.Accepted, 62),
  ]);
  return season;
}

export const NormalClothingMainView = () => void played();
export const NormalClothingMainView$new = () => void state();
export const NormalClothingMainView$whole = () =>
  [...NormalClothingProxy.re.activityMap.values()].find(({ shopExchangeMainExchangeVO: suit }) => suit)?.activityId;
export const NormalClothingShopDialog = () => played();
export const NormalClothingGiftDialog = async () => {
  await RechargeProxy.re.requestRechargeProducts();
  return played();
};
export const NormalClothingTaskDialog = () => played();
export const NormalClothingUseDialog = () => played();

export const NormalClothingRankDialog = () => state();
/** Shows the leaderboard a minute after the end of the activity. The player has a rank on it. */
export const NormalClothingRankDialog$ended = () => {
  const season = state();
  Object.assign(season.info!, { endTime: TimerUtils.serverTime - Minute });
  season.baseInfo = { ...season.baseInfo, canTakeRankReward: true } as typeof season.baseInfo;
  const { re } = RankProxy;
  re.send2203 = async (type: number) => {
    re.updateMyRankVo(type, { myRank: 3, myScore: 1280 });
    re.sendNotification(CmdCode.RankInfo, type);
    Reflect.deleteProperty(re, 'send2203');
  };
  return season;
};
