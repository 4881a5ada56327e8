/** List entry for a level of a shop's lucky cat, with the income and the rewards that this level gives. */
import { Lang } from '../../../../core/text/Lang';
import { LuckyCatRewardItemUI } from '../../../../gen/ui/ui/luckyCat/item/LuckyCatRewardItemUI';
import type { CatLevelRef } from '../../../../model/building/config/LuckyCatRefMgr';
import { LuckyCatProxy } from '../../../../model/building/LuckyCatProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { showItems } from '../showItems';

export class LuckyCatRewardItem extends LuckyCatRewardItemUI {
  /** `isLoop` is true for the last level: players can reach it, and get its rewards, again and again. */
  update(buildingRefId: number, isLoop: boolean) {
    const { level, makeMoneySpeed, desc, reward } = this.dataSource as CatLevelRef;
    const isReached = (LuckyCatProxy.re.getLuckyCatVO(buildingRefId)?.catLevel ?? 0) >= level;
    this.lblLevel.text = isLoop ? `${level}+` : String(level);
    this.lblEff.text = `+${makeMoneySpeed}${Lang.b30}`;
    this.lblUpEff.text = desc;
    this.imgReceive.visible = !isLoop && isReached;
    this.lblNot.visible = !this.imgReceive.visible;
    this.lblNot.text = isLoop ? Lang.m75 : Lang.p905;
    showItems(this.listReward, ItemUtils.design2itemList(reward));
  }
}
