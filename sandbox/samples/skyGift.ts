/**
 * Sample data with which `npm run shot` draws all pages of the sky gift (天赐福礼), where players choose a reward, and draw
 * until they win it.
 */
import { eSkyGiftType } from '../../src/core/defs/eSkyGiftType';
import { SkyGiftProxy } from '../../src/model/skyGift/SkyGiftProxy';
import { TaskState } from '../../src/runtime/net/protocol/enums';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // These pages are shown inside a larger screen, so they have no close button.
  SkyGiftConsumptionMainView: { stays: true },
  SkyGiftTotalspendingMainView: { stays: true },
  SkyGiftRechargeMainView: { stays: true },
  SkyGiftLivenessMainView: { stays: true },
  SkyGiftTotalMainView: { stays: true },
  SkyGiftTotalRechargeMainView: { stays: true },
  SkyGiftBuyMainView: { stays: true },
  SkyGiftDrawMainView: { stays: true },
  SkyGiftExchangeMainView: { stays: true },
};

function play(type: eSkyGiftType) {
  const { re } = SkyGiftProxy;
  const [activityId] = re.activityMap.keys();
  const state = re.getSkyGiftActivityVO(activityId);
  if (!state) return [activityId, type];
  const states = [TaskState.Finished, TaskState.Achieved];
  const reached = (ids: readonly number[]) =>
    ids.map((taskId, index) => ({ taskId, progress: 5n, state: states[index] ?? TaskState.Accepted }) as never);
  state.takeTasks(reached([1, 2, 3, 6, 7, 10, 11]));
  state.takeActiveTasks(reached([10, 11, 12]));
  state.active = { totalValue: 70, takeRefIds: [1] };
  state.draw = { refId: 2, wishCount: 12 } as never;
  return [activityId, type];
}

export const SkyGiftMainView = () => play(eSkyGiftType.SkyGiftType8);
export const SkyGiftMainView$draws = () => play(eSkyGiftType.SkyGiftType1);
export const SkyGiftMainView$spent = () => play(eSkyGiftType.SkyGiftType2);
export const SkyGiftMainView$recharge = () => play(eSkyGiftType.SkyGiftType3);
export const SkyGiftMainView$liveness = () => play(eSkyGiftType.SkyGiftType4);
export const SkyGiftMainView$packs = () => play(eSkyGiftType.SkyGiftType7);
export const SkyGiftMainView$exchange = () => play(eSkyGiftType.SkyGiftType9);
export const SkyGiftDrawRewardPreviewDialog = () => [play(eSkyGiftType.SkyGiftType8)[0], null];

const page = (type: eSkyGiftType) => () => play(type)[0];
export const SkyGiftConsumptionMainView = page(eSkyGiftType.SkyGiftType1);
export const SkyGiftTotalspendingMainView = page(eSkyGiftType.SkyGiftType2);
export const SkyGiftRechargeMainView = page(eSkyGiftType.SkyGiftType3);
export const SkyGiftLivenessMainView = page(eSkyGiftType.SkyGiftType4);
export const SkyGiftTotalMainView = page(eSkyGiftType.SkyGiftType5);
export const SkyGiftTotalRechargeMainView = page(eSkyGiftType.SkyGiftType6);
export const SkyGiftBuyMainView = page(eSkyGiftType.SkyGiftType7);
export const SkyGiftDrawMainView = page(eSkyGiftType.SkyGiftType8);
export const SkyGiftExchangeMainView = page(eSkyGiftType.SkyGiftType9);
