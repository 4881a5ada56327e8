/**
 * List entry for a red packet (红包) that the player hasn't given out yet. A tap gives it out, so that other players can
 * share its diamonds.
 */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import type { CmdRedPacketBaseInfo } from '../../../../gen/proto/redPacket_pb';
import { RedpacketMgr } from '../../../../model/redpacket/RedpacketMgr';
import { handOut } from '../shares';
import { RedpacketBaseItem } from './RedpacketBaseItem';

export class RedpacketSendItem extends RedpacketBaseItem {
  override $varName = 'RedpacketSendItem';
  private packet!: CmdRedPacketBaseInfo;

  constructor() {
    super();
    this.head.visible = false;
    this.btn.label = '发红包';
    this.on(NodeEvent.Tap, this, () => handOut(this.packet, Lang.p422));
  }

  setData(packet: CmdRedPacketBaseInfo) {
    this.packet = packet;
    const row = RedpacketMgr.it.getRedPacketRefById(packet.refId);
    this.visible = !!row;
    if (!row) return;
    this.paint(row);
    this.showWhole(row);
  }
}
