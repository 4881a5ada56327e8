/**
 * List entry with the rewards for one attempt of a quick clear, which repeats a passed outfit contest without playing
 * it.
 */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { CmdSoulmateQuickBattleVO } from '../../../../gen/proto/soulmate_pb';
import { SoulmateHoneyFastPassItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateHoneyFastPassItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemBox } from '../../item/item/ItemBox';

const SMALL = 0.72;

export class SoulmateHoneyFastPassItem extends SoulmateHoneyFastPassItemUI {
  setPlay({ reward }: CmdSoulmateQuickBattleVO, index: number) {
    this.lbTitle.text = StringUtil.format(Lang.m216, index + 1);
    this.boxItems.destroyChildren();
    for (const item of ItemUtils.server2itemList(reward)) {
      const cell = this.boxItems.addChild(new ItemBox());
      cell.scale.set(SMALL);
      cell.setData(item);
    }
  }
}
