/** The news that the main city answers by itself: what redraws its icons, and which screens the server's pushes open over it. */
import { NotifyName } from '../../../core/defs/NotifyName';
import type { CmdRedPacketInfo } from '../../../gen/proto/redPacket_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

/** After these an icon may have come or gone. */
export const iconNews: readonly string[] = [
  CmdCode.SevenDaySign,
  CmdCode.ZeroBuyReturnReward,
  CmdCode.ZeroBuyDailyReward,
  NotifyName.MAIN_CITY_REDPOINT_REFRESH,
  CmdCode.RedPointChangeBc,
  CmdCode.TaskInfoList,
  CmdCode.TaskReward,
  CmdCode.AdInfo,
  CmdCode.AdGetReward,
  CmdCode.StochasticRechargeReward,
  CmdCode.StochasticRechargeBc,
  CmdCode.FiveGodsDirectBuyInfoBc,
  CmdCode.FiveGodsDirectBuyPayBc,
  CmdCode.FuncForeShowReward,
  // Others give way to these (`makeRoom`).
  CmdCode.GuildFeastInfo,
  CmdCode.GuildFeastSetTimeBc,
  CmdCode.LimitGiftBc,
  CmdCode.LimitGiftBuy,
  NotifyName.LIMIT_GIFT_REMOVE,
  CmdCode.NewHandGiftInfo,
  CmdCode.NewHandGiftActiveBc,
];

interface PopUp {
  open(body: any): unknown;
  /** False keeps it closed. */
  wanted?(body: any): boolean;
}

const isHers = ({ playerInfo }: CmdRedPacketInfo) => playerInfo?.playerId === GlobalData.player.playerId;

export const popUps: Readonly<Record<string, PopUp>> = {
  [CmdCode.RedPacketTakeReward]: { open: (body) => ViewMgr.it.pushByName('RedpacketGrabInfoDialog', [body]) },
  [CmdCode.RedPacketNewBc]: { open: (body) => ViewMgr.it.pushByName('RedpacketSendDialog', body) },
  [CmdCode.RedPacketSendBc]: {
    open: (body) => ViewMgr.it.pushByName('RedpacketReceiveDialog', body),
    // Others' packets wait at their icon: she may be in the middle of something.
    wanted: (packet) => isHers(packet) && RedPacketProxy.re.isCanReceivedRedpacket(),
  },
  [CmdCode.SpokesmanRedPacketBc]: {
    open: (body) => ViewMgr.it.pushByName('SpokesmanGetRedBagView', body),
    // Elsewhere she is in the middle of something: it waits in the spokesman's hall.
    wanted: () => ViewMgr.it.getTop()?.getMediatorName() === 'MainCityView',
  },
  [CmdCode.SpokesmanRedPacketGet]: { open: (body) => ViewMgr.it.pushByName('SpokesmanRedBagRewardView', body) },
};
