/** Opens red packets (红包) from messages in the chat. Players take a share of the diamonds in each packet. */
import { eFnId } from '../../core/defs/eFnId';
import { Lang } from '../../core/text/Lang';
import type { CmdRedPacketInfo } from '../../gen/proto/redPacket_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { hasTaken, isFull, RedPacketProxy } from '../redpacket/RedPacketProxy';
import type { ChatLine, ChatLink } from './ChatLine';

const showResult = (packet: CmdRedPacketInfo) => ViewMgr.it.pushByName('RedpacketGrabInfoDialog', [packet, false]);

/** Opens a red packet. Loads its state first, because other players may have taken all shares. */
export async function openRedPacket({ uniqueId }: ChatLink, { sender }: ChatLine) {
  if (!OpenMgr.checkTipsOpen(eFnId.Redpacket)) return;
  const packets = RedPacketProxy.re;
  try {
    await packets.sendRedPacketInfo(uniqueId, sender?.playerId ?? 0);
  } catch {
    return;
  }
  const packet = packets.findRedpacketReceived(uniqueId);
  if (!packet) return UIHelper.showTips(Lang.m277);
  if (hasTaken(packet)) return showResult(packet);
  if (!packets.isCanReceivedRedpacket()) return UIHelper.showTips(Lang.kk38);
  if (!isFull(packet)) return ViewMgr.it.pushByName('RedpacketReceiveDialog', packet);
  UIHelper.showTips(Lang.m278);
  showResult(packet);
}

/** Shows who has taken shares of a red packet. */
export function showTakers({ uniqueId }: ChatLink) {
  if (!OpenMgr.checkOpenId(eFnId.Redpacket)) return;
  const packet = RedPacketProxy.re.findRedpacketReceived(uniqueId);
  if (packet) showResult(packet);
  else UIHelper.showTips(Lang.m277);
}
