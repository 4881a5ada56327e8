/** Notifications to which the main city reacts: some update its icons, others open a dialog. */
import { NotifyName } from '../../../core/defs/NotifyName';
import type { Reactions } from '../../../framework/Mediator';
import type { NewsName } from '../../../framework/news';
import type { CmdRedPacketInfo } from '../../../gen/proto/redPacket_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

/** After these notifications, an icon may have to appear or disappear. */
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
  // These notifications show or hide buttons with a countdown. Other buttons then make room (see `makeRoom`).
  CmdCode.GuildFeastInfo,
  CmdCode.GuildFeastSetTimeBc,
  CmdCode.LimitGiftBc,
  CmdCode.LimitGiftBuy,
  NotifyName.LIMIT_GIFT_REMOVE,
  CmdCode.NewHandGiftInfo,
  CmdCode.NewHandGiftActiveBc,
];

const isHers = ({ playerInfo }: CmdRedPacketInfo) => playerInfo?.playerId === GlobalData.player.playerId;

/** Dialogs that open when the server sends something. */
export const popUps: Reactions = {
  [CmdCode.RedPacketTakeReward]: (packet) => packet && ViewMgr.it.pushByName('RedpacketGrabInfoDialog', [packet]),
  [CmdCode.RedPacketNewBc]: (packet) => ViewMgr.it.pushByName('RedpacketSendDialog', packet),
  [CmdCode.RedPacketSendBc]: (packet) => {
    // Other players' red packets open no dialog, so that they don't interrupt the player. A button on the city screen
    // leads to them.
    if (isHers(packet) && RedPacketProxy.re.isCanReceivedRedpacket())
      ViewMgr.it.pushByName('RedpacketReceiveDialog', packet);
  },
  [CmdCode.SpokesmanRedPacketBc]: (packet) => {
    // Opens the dialog only on the city screen, so that it doesn't interrupt the player on other screens. The red
    // packet can still be taken on the spokesman's screen.
    if (ViewMgr.it.getTop()?.getMediatorName() === 'MainCityView')
      ViewMgr.it.pushByName('SpokesmanGetRedBagView', packet);
  },
  [CmdCode.SpokesmanRedPacketGet]: (reply) => ViewMgr.it.pushByName('SpokesmanRedBagRewardView', reply),
};
