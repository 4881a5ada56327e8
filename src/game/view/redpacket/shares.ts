/** Functions that give out red packets (红包), take a share of the diamonds in one, or show who took a share. */
import type { CmdRedPacketBaseInfo, CmdRedPacketInfo } from '../../../gen/proto/redPacket_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../model/player/GlobalData';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { RedpacketMgr } from '../../../model/redpacket/RedpacketMgr';

/** Type of red packets for the members of the player's guild. */
const GUILD = 2;

/** Takes a share of a red packet. When the reply arrives, other code opens the dialog with the result. */
export function takeShare({ baseInfo, playerInfo }: CmdRedPacketInfo) {
  RedPacketProxy.re.sendRedPacketTakeReward(baseInfo?.uniqueId ?? 0, playerInfo?.playerId ?? 0);
}

export function showTakers(packet: CmdRedPacketInfo) {
  ViewMgr.it.pushByName('RedpacketGrabInfoDialog', [packet, false]);
}

/** Gives out a red packet. If it needs a guild and the player has none, shows `refusal` and returns false. */
export function handOut({ uniqueId, refId }: CmdRedPacketBaseInfo, refusal: string) {
  if (RedpacketMgr.it.getRedPacketRefById(refId)?.type === GUILD && !(GlobalData.player.guildId > 0)) {
    UIHelper.showTips(refusal);
    return false;
  }
  RedPacketProxy.re.sendRedPacketSend(uniqueId);
  return true;
}
