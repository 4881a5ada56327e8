/** The gift for new players, as it comes on her second day. */
import { Hour } from '../../../src/core/defs/Constants';
import { TimerUtils } from '../../../src/core/util/TimerUtils';
import { AppFacade } from '../../../src/framework/AppFacade';
import { NewHandGiftMgr } from '../../../src/model/newHandGift/NewHandGiftMgr';
import { GlobalData } from '../../../src/model/player/GlobalData';
import { CmdCode } from '../../../src/runtime/net/CmdCode';

export function offerNewHandGift(vipExp = 300) {
  GlobalData.player.vipExp = vipExp;
  const startTime = BigInt(TimerUtils.serverTime - 5 * Hour);
  NewHandGiftMgr.it.updateInfo([{ refId: 1, startTime, isBuy: false } as never]);
  AppFacade.it.sendNotification(CmdCode.NewHandGiftInfo);
}
