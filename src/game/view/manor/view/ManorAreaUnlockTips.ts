/** Dialog that shows a newly unlocked room of the manor, and the furniture that came with it. */
import { ManorAreaUnlockTipsUI } from '../../../../gen/ui/ui/manor/ManorAreaUnlockTipsUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { MusicManager } from '../../../../runtime/assets/MusicManager';
import { listGoods } from '../../item/item/listGoods';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

/**
 * The area id in the screen arguments selects the row that supplies the picture, the name and the
 * reward list, and a sound follows once these are filled in.
 */
declare global {
  interface ScreenArgs {
    ManorAreaUnlockTips: number;
  }
}

export class ManorAreaUnlockTips extends BaseMediator<ManorAreaUnlockTipsUI> {
  static override readonly NAME = 'ManorAreaUnlockTips';
  override readonly layout = ManorAreaUnlockTipsUI;

  override onInitUI() {
    const row = ManorRefMgr.it.getHomeAreaRef(this.getArgs<'ManorAreaUnlockTips'>());
    // An unknown id ends the setup here, so neither the reward list nor the sound is reached.
    if (!row) return;
    this.view.imgArea.skin = ManorFurnitureUtil.getManorSkin(row.icon);
    this.view.txtName.text = row.name;
    // The goods come from the config row, not from a server reply.
    listGoods(this.view.list, row.unlockReward);
    MusicManager.ins().playSound('5huodejiangli');
  }
}
