/**
 * Sample data with which `npm run shot` draws the screen of the daily payment goal (今日豪礼). Players who pay a certain
 * sum today can claim a reward.
 */
import { create } from '@bufbuild/protobuf';
import { CmdStochasticRechargeBCSchema } from '../../src/gen/proto/stochasticRecharge_pb';
import { StochasticRechargeRefMgr } from '../../src/model/stochasticRecharge/StochasticRechargeRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';

/** Tells the client how much the player has paid today, as the server does. */
function paid(count: number, isTaken = false) {
  const rewardIds = isTaken ? [StochasticRechargeRefMgr.it.getRef()!.refId] : [];
  const news = create(CmdStochasticRechargeBCSchema, { rechargeInfos: [{ count, rewardIds }] });
  SocketClient.it.event(CmdCode.StochasticRechargeBc, news);
}

export const StochasticRechargeMain = () => paid(0);
export const StochasticRechargeMain$waiting = () => paid(98);
export const StochasticRechargeMain$taken = () => paid(98, true);
