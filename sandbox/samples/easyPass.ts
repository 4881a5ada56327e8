/**
 * Sample data with which `npm run shot` draws the screens of the battle pass, where players do tasks to reach higher
 * levels with better rewards.
 */
import { eItem } from '../../src/core/defs/eItem';
import { PassTab } from '../../src/game/view/easyPass/EasyPassView';
import type { CmdDynamicEasyPassInfo } from '../../src/gen/proto/easyPass_pb';
import { EasyPassProxy } from '../../src/model/easyPass/EasyPassProxy';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { RechargeVO } from '../../src/model/recharge/RechargeVO';
import { TaskProxy } from '../../src/model/task/TaskProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const { Accepted, Achieved, Finished } = TaskState;
const { dynamicEasyPassDaily: daily, dynamicEasyPassWeekly: weekly } = CmdTaskType;

const taskInfo = [
  ...[Finished, Achieved, Accepted, Accepted, Accepted, Accepted].map((state, index) => ({
    type: daily,
    taskRefId: 101 + index,
    state,
    progress: [1n, 3n, 2n, 1450n, 0n, 1n][index],
  })),
  ...[Accepted, Achieved, Accepted, Finished, Accepted, Accepted].map((state, index) => ({
    type: weekly,
    taskRefId: 201 + index,
    state,
    progress: [2n, 20n, 31n, 10n, 1n, 4n][index],
  })),
];

/**
 * Sets level, rewards and tasks as if the player had used the battle pass for some days. `own` replaces some of these
 * values.
 */
function play(own: Init<CmdDynamicEasyPassInfo> = {}) {
  const { re } = EasyPassProxy;
  const activityId = re.info?.activityId ?? '';
  const claimed = { receivedBaseReward: [1, 2, 3, 4], receivedAdvancedReward: [] };
  const info = { activityId, level: 7, exp: 45, ...claimed, exchangeInfos: [{ refId: 1, exchangeCount: 1 }], ...own };
  re.getInitReqFns().fn({ infos: [info] } as never);
  re.sendDynamicEasyPassInfo = async () => re.getInitReqFns().fn({ infos: [info] } as never);
  TaskProxy.re.sendDyTaskList = async () => {
    SocketClient.it.event(CmdCode.DynamicTaskInfoVobc, { activityId, taskInfo });
  };
  ItemProxy.re.setItemNum(eItem.EASY_PASS_EXCHANGE, 90 - ItemProxy.re.getCount(eItem.EASY_PASS_EXCHANGE));
  // Gives every product the same price, so that no price list is needed.
  const payConfig = JSON.stringify({ rechargeId: 2901, price: 6800, vipExp: 680 });
  RechargeProxy.re.getRechargeVOByProductId = () => RechargeVO.create({ payConfig });
}

const bought = { buyAdvancedReward: true, receivedAdvancedReward: [1, 2, 3, 4] };

export function EasyPassView() {
  play();
}

export function EasyPassView$tasks() {
  play();
  return [PassTab.Tasks];
}

export function EasyPassView$shop() {
  play(bought);
  return [PassTab.Exchange];
}

export function EasyPassView$last() {
  play({ ...bought, level: 30, exp: 260 });
}

export function EasyPassBuyPassView() {
  play();
  return 'EasyPassView';
}

export function EasyPassBuyLevelView() {
  play(bought);
  return 'EasyPassView';
}

/** Loads the leaderboard before the dialog opens, because the server needs some time for the first request. */
export const EasyPassRankDialog = () => EasyPassProxy.re.sendDynamicEasyPassRankListInfo(true);
export const EasyPassRewardPreviewView = () => play();
