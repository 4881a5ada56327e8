/** List entry for a soulmate card. Shows the card's level, and its price until the player owns it. */
import { JudgeColor } from '../../../../core/defs/Colors';
import { RPMgr } from '../../../../framework/RPMgr';
import { SoulmateMeetCardItemUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateMeetCardItemUI';
import { RPSoulmatePath } from '../../../../model/soulmate/RPSoulmatePath';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { cardPrice } from './cardPrice';

/**
 * The list calls `setData` and then `setSelect` each time it draws an entry, so both set their
 * fields in either case and leave nothing over from an earlier card.
 */
export class SoulmateMeetCardItem extends SoulmateMeetCardItemUI {
  setData(card: SoulmateCardVO) {
    const { cardRefId, soulmateRefId, soulmateName, cardRef, data, maxLevel, isFinish, isLock } = card;
    this.card.setData(cardRefId, data.colorEggFlag);
    this.lbName.text = `${soulmateName}·${cardRef?.name ?? ''}`;
    this.lbLevel.text = `${data.level}/${maxLevel}`;
    this.imgFinish.visible = isFinish;
    this.boxLock.visible = isLock;
    // An owned card has no price here. The null empties the text and the icon below, so that an
    // entry doesn't keep its price after the purchase.
    const price = isLock ? cardPrice(cardRefId)?.price : null;
    this.lbPrice.text = price?.getBriefCount() ?? '';
    this.imgPrice.skin = price?.getItemIcon() ?? '';
    this.lbPrice.color = JudgeColor(!!price?.isEnough);
    this.imgAfford.skin = `ui/common/img_xl_0${price?.isEnough ? 2 : 1}.png`;
    // The order of the list changes, so an entry can get another card. Its badge has to follow to
    // that card's path.
    RPMgr.rebind(this, RPSoulmatePath.soulmateMeetPath(soulmateRefId, String(cardRefId)));
  }

  setSelect(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
    this.boxName.visible = !isSelected;
  }
}
