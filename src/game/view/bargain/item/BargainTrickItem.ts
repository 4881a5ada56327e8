/** Button for a sales trick that the player can choose in bargaining: shows its score and its price. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { BargainTrickItemUI } from '../../../../gen/ui/ui/bargain/item/BargainTrickItemUI';
import { BargainProxy } from '../../../../model/bargain/BargainProxy';
import { BargainRefMgr } from '../../../../model/bargain/BargainRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';

/** Pictures for the levels of sales tricks, the lowest level first. */
const badges = [
  'ui/bargain/dh_14.png',
  'ui/bargain/dh_15.png',
  'ui/bargain/dh_16.png',
  'ui/bargain/dh_17.png',
  'ui/bargain/dh_18.png',
];

/** Returns the price of a sales trick in the current stage. */
export function costOfTrick(trickRefId: number) {
  const level = BargainRefMgr.it.getRandom(trickRefId)?.level ?? 0;
  return ItemUtils.design2itemList(BargainRefMgr.it.getLevel(BargainProxy.re.getCurStage(), level)?.cost);
}

export class BargainTrickItem extends BargainTrickItemUI {
  override $varName = 'BargainTrickItem';

  update(trickRefId: number) {
    const row = BargainRefMgr.it.getRandom(trickRefId);
    if (!row) return;
    const { name, level, share, desc, buildingPath } = row;
    this.imgBg.skin = `ui/bargain/${buildingPath}.png`;
    this.lbName.text = name;
    this.lbName.color = GameUtil.getOrderColor(level);
    this.imgOrder.skin = badges[level - 1] ?? '';
    this.lbScore.text = `${Lang.p257}:+${share}`;
    this.imgTip.visible = !!desc;
    this.lblTip.text = desc;
    const [cost] = costOfTrick(trickRefId);
    this.lbReward.text = cost ? `-${MathUtil.brief(cost.count)}` : '';
    this.imgItem.skin = cost?.getItemIcon() ?? '';
  }
}
