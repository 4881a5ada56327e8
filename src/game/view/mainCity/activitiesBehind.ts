/** Functions that several activities share, or that sell what an activity brings: which one stands behind the icon. */
import { eFnId } from '../../../core/defs/eFnId';
import { callByName, type NamedCall } from '../../../framework/callByName';

interface Activity {
  activityId: string;
}

/** Slots that answer with an id, found or not. */
const idCalls: Record<number, NamedCall> = {
  [eFnId.limitTimeConsume1]: ['LimitTimeConsumeProxy', 'getActivityId', 1],
  [eFnId.limitTimeConsume2]: ['LimitTimeConsumeProxy', 'getActivityId', 2],
  [eFnId.limitTimeConsume3]: ['LimitTimeConsumeProxy', 'getActivityId', 3],
  [eFnId.limitTimeConsume4]: ['LimitTimeConsumeProxy', 'getActivityId', 4],
  [eFnId.DirectBuy]: ['DirectBuyProxy', 'getActivityId', 1],
  [eFnId.DirectBuy1]: ['DirectBuyProxy', 'getActivityId', 2],
};

/** Features that answer with the activity's record, by the function's id. */
const records: readonly (readonly [proxy: string, operation: string, ...fnIds: number[]])[] = [
  ['ShzfProxy', 'getAcviyityVo', eFnId.Shzf],
  ['LuckyTurnProxy', 'getAcviyityVo', eFnId.LuckyTurn, eFnId.LuckyTurn159],
  ['NormalClothingProxy', 'getAcviyityVo', eFnId.NormalClothing],
  ['ZhouTianProxy', 'getAcviyityVo', eFnId.ZhouTian],
  ['LuckyDrawProxy', 'getAcviyityVo', eFnId.LuckyDraw],
  ['SkyGiftProxy', 'getAcviyityVo', eFnId.SkyGift],
  ['BigGiftProxy', 'getRefMgrByfnId', eFnId.BigGift, 146, 147, 148, 149, 150, 151, 152, 153, 154, 155, 156, 157, 158],
];

/** The limited ranks across servers, by their kind. */
const limitRanks = [
  eFnId.kfLimitRank1,
  eFnId.kfLimitRank2,
  eFnId.kfLimitQingBao,
  eFnId.kfLimitShihui,
  eFnId.kfLimitHeSuan,
  eFnId.limitTimeConsume5,
];

const recordCalls = new Map<number, NamedCall>([
  ...records.flatMap(([proxy, operation, ...ids]) => ids.map((id) => [id, [proxy, operation, id]] as const)),
  ...limitRanks.map((id, kind) => [id, ['KfLimitRankProxy', 'getActivityVO', kind]] as const),
  [eFnId.DressSale, ['DressSaleProxy', 'info']],
]);

export function activitiesBehind(fnId: number): (string | null)[] {
  const idCall = idCalls[fnId];
  if (idCall) return [(callByName(...idCall) as string | null | undefined) ?? null];
  const recordCall = recordCalls.get(fnId);
  const activity = recordCall && (callByName(...recordCall) as Activity | null | undefined);
  return activity ? [activity.activityId] : [];
}
