/** The suits that destiny sells whole. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { DestinyStoreSubUI } from '../../../../gen/ui/ui/destiny/sub/DestinyStoreSubUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { DestinyRefMgr } from '../../../../model/destiny/DestinyRefMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { DestinyStoreItem } from '../item/DestinyStoreItem';

export class DestinyStoreSub extends BaseMediator<DestinyStoreSubUI> {
  static override readonly NAME = 'DestinyStoreSub';
  override readonly layout = DestinyStoreSubUI;

  override onInitUI() {
    GameUtil.setList(this.view.list, DestinyRefMgr.it.getDestinyStoreRefs(), DestinyStoreItem);
  }

  override listNotificationInterests() {
    return [CmdCode.DestinyInfo, CmdCode.DestinyStoreBuy];
  }

  override handleNotification() {
    this.view.list.refresh();
  }
}
