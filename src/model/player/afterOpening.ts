/** Loads data that can wait until the main city has opened, so that the city opens sooner. */
import { Global } from '../../core/defs/Global';
import { CommonUtils } from '../../core/util/CommonUtils';
import { timer } from '../../engine';
import { GlobalRes } from '../../runtime/assets/GlobalRes';
import { LoginLog } from '../../runtime/log/loggers';
import { ChatChannel } from '../../runtime/net/protocol/enums';
import { ChatProxy } from '../chat/ChatProxy';

const askChat = (channel: ChatChannel) => () => ChatProxy.re.sendGetChat(channel);

/** Tasks, each with its delay in milliseconds after the main city has opened. */
const steps: readonly (readonly [delay: number, run: () => unknown])[] = [
  [
    2000,
    () => {
      // From now on, log entries are sent in batches instead of one by one.
      Global.isFlumeSendNow = false;
    },
  ],
  [2000, askChat(ChatChannel.World)],
  [2000, askChat(ChatChannel.Guild)],
  [2000, askChat(ChatChannel.kuaFu)],
  [2000, () => ChatProxy.re.sendGetPrivateChatTab()],
  [3000, () => GlobalRes.it.loadAni1()],
  [4000, () => GlobalRes.it.loadAni2()],
  [5000, () => CommonUtils.reloadShieldWordRef()],
  [6000, askChat(ChatChannel.System)],
];

/** Starts a timer for each task in `steps`. `timer.clearAll(owner)` cancels the tasks that haven't started yet. */
export function fetchLater(owner: object) {
  for (const [delay, run] of steps) timer.once(delay, owner, attempt, [run], false);
}

async function attempt(run: () => unknown) {
  try {
    await run();
  } catch (error) {
    LoginLog.warn('a task after the opening of the main city has failed', error);
  }
}
