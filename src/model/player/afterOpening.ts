/** What is fetched only once the main city stands, so that it opens sooner. */
import { Global } from '../../core/defs/Global';
import { CommonUtils } from '../../core/util/CommonUtils';
import { timer } from '../../engine';
import { GlobalRes } from '../../runtime/assets/GlobalRes';
import { LoginLog } from '../../runtime/log/loggers';
import { ChatChannel } from '../../runtime/net/protocol/enums';
import { ChatProxy } from '../chat/ChatProxy';

const askChat = (channel: ChatChannel) => () => ChatProxy.re.sendGetChat(channel);

/** After so many milliseconds. */
const steps: readonly (readonly [delay: number, run: () => unknown])[] = [
  [
    2000,
    () => {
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

/** The owner's timers carry it: clear them, and the rest is left out. */
export function fetchLater(owner: object) {
  for (const [delay, run] of steps) timer.once(delay, owner, attempt, [run], false);
}

async function attempt(run: () => unknown) {
  try {
    await run();
  } catch (error) {
    LoginLog.warn('something that follows the opening could not be had', error);
  }
}
