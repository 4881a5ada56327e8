/** A kind of packet, and the way to one. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import type { RedPacketRef } from '../../../../model/redpacket/RedpacketMgr';
import { RedpacketBaseItem } from './RedpacketBaseItem';

export class RedpacketObtainItem extends RedpacketBaseItem {
  override $varName = 'RedpacketObtainItem';
  private way = 0;

  constructor() {
    super();
    this.head.visible = false;
    // One line more than other rows have.
    this.lbWay.visible = true;
    this.lbDesc.y = 52;
    this.lbFact.y = 112;
    this.btn.label = '前 往';
    this.btn.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.way, event),
    );
  }

  setData(row: RedPacketRef) {
    this.way = row.obtain;
    this.paint(row);
    this.showWhole(row);
    this.lbWay.text = row.obtainDesc;
    // What comes by itself has no way to it.
    this.btn.visible = row.obtain > 0;
  }
}
