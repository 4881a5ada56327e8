/** Dialog that shows what each player level allows: a higher level of talents (staff members), and more workers. */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { IdentitySeeDialogUI } from '../../../gen/ui/ui/identity/IdentitySeeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GlobalData } from '../../../model/player/GlobalData';
import { IdentitySeeItem } from './item/IdentitySeeItem';

export class IdentitySeeDialog extends BaseMediator<IdentitySeeDialogUI> {
  static override readonly NAME = 'IdentitySeeDialog';
  static override readonly fnId = eFnId.player;
  override readonly layout = IdentitySeeDialogUI;

  override onInitUI() {
    const levels = PlayerLevelRefMgr.it.getPlayerLevelRefList().sort((a, b) => a.level - b.level);
    GameUtil.setList(this.view.list, levels, IdentitySeeItem);
    // Scrolls the list so that the level below the player's own is at the top.
    this.view.list.scrollTo(Math.max(0, GlobalData.player.level - 2));
  }
}
