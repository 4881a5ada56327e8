/** List entry for a type of red packet (红包): how many diamonds it contains, and a link to where players get it. */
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
    // Unlike other list entries for red packets, these have a line that says where players get the packet.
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
    // The button opens the screen where players get this red packet. It is hidden if they get the packet automatically.
    this.btn.visible = row.obtain > 0;
  }
}
