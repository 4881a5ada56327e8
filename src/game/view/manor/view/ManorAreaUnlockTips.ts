/** A room is hers: what it looks like, and what came with it. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { ManorAreaUnlockTipsUI } from '../../../../gen/ui/ui/manor/ManorAreaUnlockTipsUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { MusicManager } from '../../../../runtime/assets/MusicManager';
import { ItemBox } from '../../item/item/ItemBox';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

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
    if (!row) return;
    this.view.imgArea.skin = ManorFurnitureUtil.getManorSkin(row.icon);
    this.view.txtName.text = row.name;
    GameUtil.setList(this.view.list, ItemUtils.design2itemList(row.unlockReward), ItemBox);
    MusicManager.ins().playSound('5huodejiangli');
  }
}
