/**
 * Sample data for `npm run shot`, which draws the screens of the payment multiplier (充值扭蛋): full, after a payment, and
 * empty.
 */
import { create } from '@bufbuild/protobuf';
import { RechargeEggState } from '../../src/core/defs/RechargeEggState';
import { sleep } from '../../src/core/util/sleep';
import { CmdDyRechargeEggInfoSchema } from '../../src/gen/proto/rechargeEgg_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';

/** Faults that `npm run shot -- --tour` ignores, because they are intended. */
export const meant = {
  // The prizes of other players scroll through a narrow box, which cuts off their texts.
  WelfareRechargeEggView: { texts: ['lbName', 'lbRate'] },
};

/** Opens the screen, and then sends this data to it as the server does after a payment. */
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
