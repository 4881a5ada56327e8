/**
 * Helper for sample data that offers the player the newcomer pack (新手大礼). Only new players can buy it, for a limited
 * time.
 */
import { Hour } from '../../../src/core/defs/Constants';
import { TimerUtils } from '../../../src/core/util/TimerUtils';
import { AppFacade } from '../../../src/framework/AppFacade';
import { NewHandGiftMgr } from '../../../src/model/newHandGift/NewHandGiftMgr';
import { GlobalData } from '../../../src/model/player/GlobalData';
import { CmdCode } from '../../../src/runtime/net/CmdCode';

/**
 * Offers the newcomer pack to the player. Players can buy it only with enough `vipExp`, which they get for payments.
 */
export function offerNewHandGift(vipExp = 300) {
  GlobalData.player.vipExp = vipExp;
  const startTime = BigInt(TimerUtils.serverTime - 5 * Hour);
  NewHandGiftMgr.it.updateInfo([{ refId: 1, startTime, isBuy: false } as never]);
  AppFacade.it.sendNotification(CmdCode.NewHandGiftInfo);
}
