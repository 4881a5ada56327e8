/**
 * Sample data with which `npm run shot` draws the screens of the treasure pot. It collects diamonds until the player
 * pays to take them out.
 */
import { create } from '@bufbuild/protobuf';
import { Hour } from '../../src/core/defs/Constants';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import {
  CmdTreasureInfoSchema,
  CmdTreasurePotSaveHistorySchema,
  CmdTreasurePotTakeHistorySchema,
} from '../../src/gen/proto/treasurePot_pb';
import { CornucopiaProxy } from '../../src/model/cornucopia/CornucopiaProxy';

/** Fills the treasure pot with diamonds and its history with records, without asking the server. */
function fill(isBuy: boolean, diamond: number, records = 0) {
  const { re } = CornucopiaProxy;
  re.sendTreasurePotInfo = re.sendTreasurePotHistory = async () => {};
  const state = re.findFirstOpenActivity();
  if (!state) throw new Error('the server lists no treasure pot');
  const { activityId } = state;
  const info = { activityId, isBuy, diamond: BigInt(diamond), totalCount: BigInt(diamond * 3) };
  state.pot = create(CmdTreasureInfoSchema, info);
  const times = Array.from({ length: records }, (_, index) => BigInt(TimerUtils.serverTime - (records - index) * Hour));
  state.saves = times.map((time, index) =>
    create(CmdTreasurePotSaveHistorySchema, {
      type: 1 + (index % 2),
      vipExp: 60n,
      costCount: 900n,
      addCount: 90n,
      time,
    }),
  );
  state.takes = times.map((time) => create(CmdTreasurePotTakeHistorySchema, { count: 120n, time }));
  return state;
}

const pot = (isBuy: boolean, diamond: number) => () => [fill(isBuy, diamond).activityId];
const records = (count: number) => () => [fill(true, 90, count).activityId, 90, 270];

export const ComucopiaView = () => [CornucopiaProxy.re.findFirstOpenActivity()?.activityId];
export const ComucopiaView$full = pot(false, 600);
export const ComucopiaView$active = pot(true, 1_234_567);
export const CornucopiaRecordView = records(0);
export const CornucopiaRecordView$many = records(30);
