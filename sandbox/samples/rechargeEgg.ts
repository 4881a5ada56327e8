/** The recharge eggs: a full machine, and a ball that has met its recharge. */
import { create } from '@bufbuild/protobuf';
import { RechargeEggState } from '../../src/core/defs/RechargeEggState';
import { sleep } from '../../src/core/util/sleep';
import { CmdDyRechargeEggInfoSchema } from '../../src/gen/proto/rechargeEgg_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';

export const meant = {
  // What others drew rolls by.
  WelfareRechargeEggView: { texts: ['lbName', 'lbRate'] },
};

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
