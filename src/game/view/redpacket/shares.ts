import type { CmdRedPacketBaseInfo, CmdRedPacketInfo } from '../../../gen/proto/redPacket_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../model/player/GlobalData';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { RedpacketMgr } from '../../../model/redpacket/RedpacketMgr';

const GUILD = 2;

/** The answer opens the result. */
export function takeShare({ baseInfo, playerInfo }: CmdRedPacketInfo) {
  RedPacketProxy.re.sendRedPacketTakeReward(baseInfo?.uniqueId ?? 0, playerInfo?.playerId ?? 0);
}

export function showTakers(packet: CmdRedPacketInfo) {
  ViewMgr.it.pushByName('RedpacketGrabInfoDialog', [packet, false]);
}

/** A guild's packet needs a guild: without one she reads the given words, and it is refused. */
export function handOut({ uniqueId, refId }: CmdRedPacketBaseInfo, refusal: string) {
  if (RedpacketMgr.it.getRedPacketRefById(refId)?.type === GUILD && !(GlobalData.player.guildId > 0)) {
    UIHelper.showTips(refusal);
    return false;
  }
  RedPacketProxy.re.sendRedPacketSend(uniqueId);
  return true;
}
