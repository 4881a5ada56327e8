/** The news that the main city answers by itself: what redraws its icons, and which screens the server's pushes open over it. */
import { NotifyName } from '../../../core/defs/NotifyName';
import type { Reactions } from '../../../framework/Mediator';
import type { NewsName } from '../../../framework/news';
import type { CmdRedPacketInfo } from '../../../gen/proto/redPacket_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

/** After these an icon may have come or gone. */
export const iconNews: readonly NewsName[] = [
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

const isHers = ({ playerInfo }: CmdRedPacketInfo) => playerInfo?.playerId === GlobalData.player.playerId;

/** Screens that open over it. */
export const popUps: Reactions = {
  [CmdCode.RedPacketTakeReward]: (packet) => packet && ViewMgr.it.pushByName('RedpacketGrabInfoDialog', [packet]),
  [CmdCode.RedPacketNewBc]: (packet) => ViewMgr.it.pushByName('RedpacketSendDialog', packet),
  [CmdCode.RedPacketSendBc]: (packet) => {
    // Others' packets wait at their icon: she may be in the middle of something.
    if (isHers(packet) && RedPacketProxy.re.isCanReceivedRedpacket())
      ViewMgr.it.pushByName('RedpacketReceiveDialog', packet);
  },
  [CmdCode.SpokesmanRedPacketBc]: (packet) => {
    // Elsewhere she is in the middle of something: it waits in the spokesman's hall.
    if (ViewMgr.it.getTop()?.getMediatorName() === 'MainCityView')
      ViewMgr.it.pushByName('SpokesmanGetRedBagView', packet);
  },
  [CmdCode.SpokesmanRedPacketGet]: (reply) => ViewMgr.it.pushByName('SpokesmanRedBagRewardView', reply),
};
