/** Tab page of the destiny screen (天命) where players buy whole suits. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { onAny } from '../../../../framework/Mediator';
import { DestinyStoreSubUI } from '../../../../gen/ui/ui/destiny/sub/DestinyStoreSubUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { DestinyRefMgr } from '../../../../model/destiny/DestinyRefMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { DestinyStoreItem } from '../item/DestinyStoreItem';

/**
 * Fills the list once from the fixed table of suits. Later messages only refresh it, because a
 * purchase changes the counts that the entries read from `DestinyProxy`, not the rows themselves.
 */
export class DestinyStoreSub extends BaseMediator<DestinyStoreSubUI> {
  static override readonly NAME = 'DestinyStoreSub';
  override readonly layout = DestinyStoreSubUI;

  override onInitUI() {
    GameUtil.setList(this.view.list, DestinyRefMgr.it.getDestinyStoreRefs(), DestinyStoreItem);
  }

  protected override readonly reactions = onAny([CmdCode.DestinyInfo, CmdCode.DestinyStoreBuy], () =>
    this.view.list.refresh(),
  );
}
