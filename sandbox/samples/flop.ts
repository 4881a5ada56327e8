/**
 * Sample data with which `npm run shot` draws the screens of the card flip, an activity where players turn cards over
 * and get the rewards behind them.
 */
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { FlopProxy } from '../../src/model/flop/FlopProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const activity = () => DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Flop);

/** Turns some cards over. Sets the states of the tasks, so that there is one in each state, such as finished. */
function play() {
  const { re } = FlopProxy;
  re.sendFlopInfo = async () => {};
  for (const index of [0, 3, 7, 8, 11, 16, 18]) re.flopInfos.set(index, 101 + index);
  const states = [TaskState.Finished, TaskState.Achieved, TaskState.Accepted];
  const taskInfos = states.map((state, index) => ({
    taskRefId: 11 + index,
    state,
    progress: BigInt([10, 1, 2][index]),
  }));
  SocketClient.it.event(CmdCode.FlopTaskUpdateBc, { taskInfos });
}

export const FlopMainView = () => play();
export const FlopTaskView = () => play();
export const FlopGiftView = () => play();
export const FlopPreRewardDialog = () => activity();
