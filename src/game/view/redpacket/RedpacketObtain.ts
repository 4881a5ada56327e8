/**
 * Dialog that lists all types of red packets (红包), which are gifts of diamonds, and links to where players get them.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { RedpacketObtainUI } from '../../../gen/ui/ui/redpacket/RedpacketObtainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { RedpacketMgr } from '../../../model/redpacket/RedpacketMgr';
import { RedpacketObtainItem } from './item/RedpacketObtainItem';
import { fill } from './sub/fill';

export class RedpacketObtain extends BaseMediator<RedpacketObtainUI> {
  static override readonly NAME = 'RedpacketObtain';
  static override readonly fnId = eFnId.Redpacket;
  override readonly layout = RedpacketObtainUI;

  override onInitUI() {
    fill(this.view.list, RedpacketObtainItem, [...RedpacketMgr.it.getRedPacketRefs()]);
  }
}
