/**
 * Sample data with which `npm run shot` draws the screens of the payment multiplier (充值扭蛋), where players get a random
 * ball that multiplies the diamonds of their next payment.
 */
import { create } from '@bufbuild/protobuf';
import { RechargeEggState } from '../../src/core/defs/RechargeEggState';
import { sleep } from '../../src/core/util/sleep';
import { CmdDyRechargeEggInfoSchema } from '../../src/gen/proto/rechargeEgg_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // The names and prizes of other players scroll through a narrow box, which cuts off the texts at its edge.
  WelfareRechargeEggView: { texts: ['lbName', 'lbRate'] },
};

/** Opens the screen, and then sends it this data, as the server does after a payment. */
const later = (fields: object) => async () => {
  ViewMgr.it.pushByName('WelfareRechargeEggView');
  await sleep(1500);
  SocketClient.it.event(CmdCode.DyRechargeEggRechargeBc, { info: create(CmdDyRechargeEggInfoSchema, fields) });
};

export const WelfareRechargeEggView = () => undefined;
export const WelfareRechargeEggView$paid = later({
  state: RechargeEggState.isRecharge,
  curBallIds: [1, 0, 3, 1, 2, 0, 1, 2, 5, 1],
  curBallId: 4,
  rewardNum: 1280,
  changeCount: 3,
  lotteryCount: 2,
});
export const WelfareRechargeEggView$empty = later({ curBallIds: [0, 0, 0], changeCount: 6, lotteryCount: 30 });
export const WelfareRechargeEggLoginView = () => undefined;
