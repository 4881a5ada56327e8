/**
 * Sample data with which `npm run shot` draws the screens where players claim pet eggs at certain levels (万宠相送), and
 * daily rewards that they have missed (奖励找回).
 */
import { eFnId } from '../../src/core/defs/eFnId';
import type { CmdRetrieveInfoRspMsg, CmdRetrieveVO } from '../../src/gen/proto/retrieve_pb';
import { RewardRecoveryProxy } from '../../src/model/rewardRecovery/RewardRecoveryProxy';
import { SendWanChongProxy } from '../../src/model/sendWanChong/SendWanChongProxy';

/**
 * Returns a function, so the proxy changes only when the sample is run, not when this module is
 * loaded.
 */
const claimed = (refIds: number[]) => () => {
  Object.assign(SendWanChongProxy.re, { refIds });
};
export const SendWanChongView = claimed([]);
export const SendWanChongView$later = claimed([1, 2]);

/**
 * `BigInt` throws a RangeError for a fraction, so counts must be whole numbers.
 */
const item = (itemRefId: number, count: number) => ({ itemRefId, count: BigInt(count) });

/**
 * After the days, a record takes any number of item pairs: `[eFnId.giftExpress, 1, [100005, 300]]`
 * gets the rewards `[{ itemRefId: 100005, count: 300n }]`.
 */
const missed = (records: [fnId: eFnId, days: number, ...items: [number, number][]][]) => () => {
  const list = records.map(([fnId, days, ...items]) => ({ fnId, days, rewards: items.map(([id, n]) => item(id, n)) }));
  const { re } = RewardRecoveryProxy;
  // Replaces the request on the shared proxy, so the list is posted only when something calls it,
  // and each call posts the same list again.
  re.sendRewardRecoveryInfo = async () =>
    re.postRetrieveInfo({ list: list as CmdRetrieveVO[] } as CmdRetrieveInfoRspMsg);
};
export const RewardRecoveryDialog = missed([
  [eFnId.achieve, 1, [100005, 200], [100002, 20]],
  [eFnId.giftExpress, 3, [100005, 900], [200002, 9], [200118, 3], [100002, 60], [200011, 3], [200127, 2]],
  [eFnId.Onlinerewards, 2, [100005, 400], [200002, 6]],
]);
export const RewardRecoveryDialog$one = missed([[eFnId.giftExpress, 1, [100005, 300]]]);
