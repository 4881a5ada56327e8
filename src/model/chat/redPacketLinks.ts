/** What a tap on a red packet in the chat does. */
import { eFnId } from '../../core/defs/eFnId';
import { Lang } from '../../core/text/Lang';
import { callByName } from '../../framework/callByName';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { OpenMgr } from '../funcOpen/OpenMgr';
import type { ChatLine, ChatLink } from './ChatLine';

interface Packet {
  baseInfo?: { refId: number };
  takeInfo: readonly unknown[];
}

const received = (uniqueId: number) => callByName<Packet>('RedPacketProxy', 'findRedpacketReceived', uniqueId);
const showResult = (packet: Packet) => ViewMgr.it.pushByName('RedpacketGrabInfoDialog', [packet, false]);

/** Others may have been quicker: the server tells how it stands. */
export async function openRedPacket({ uniqueId }: ChatLink, { sender }: ChatLine) {
  if (!OpenMgr.checkTipsOpen(eFnId.Redpacket)) return;
  try {
    await callByName('RedPacketProxy', 'sendRedPacketInfo', uniqueId, sender?.playerId ?? 0);
  } catch {
    return;
  }
  const packet = received(uniqueId);
  if (!packet) return UIHelper.showTips(Lang.m277);
  if (callByName('RedPacketProxy', 'isAlrReceived', uniqueId)) return showResult(packet);
  if (!callByName('RedPacketProxy', 'isCanReceivedRedpacket')) return UIHelper.showTips(Lang.kk38);
  const row = callByName<{ count: number }>('RedpacketMgr', 'getRedPacketRefById', packet.baseInfo?.refId);
  if (packet.takeInfo.length < (row?.count ?? 0)) return ViewMgr.it.pushByName('RedpacketReceiveDialog', packet);
  UIHelper.showTips(Lang.m278);
  showResult(packet);
}

export function showTakers({ uniqueId }: ChatLink) {
  if (!OpenMgr.checkOpenId(eFnId.Redpacket)) return;
  const packet = received(uniqueId);
  if (packet) showResult(packet);
  else UIHelper.showTips(Lang.m277);
}
