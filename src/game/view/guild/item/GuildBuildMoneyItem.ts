/** List entry with a kind of guild donation: its price, its rewards, and how often it is still possible today. */
import { Lang } from '../../../../core/text/Lang';
import { meansToPay } from '../../../../core/util/meansToPay';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { GuildBuildMoneyItemUI } from '../../../../gen/ui/ui/guild/item/GuildBuildMoneyItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { GuildBuildMoneyShowVO } from '../../../../model/guild/GuildBuildMoneyShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { countDown } from '../../common/countDown';
import { checkTipsDonorPlace } from './donorLimit';

/**
 * Draws one way to donate and sends the donation when the button is tapped. `setData` keeps the
 * option for the tap handler and fills in price and rewards, then `showRest` picks one of three
 * views: button, countdown or stamp. `donate` checks the conditions again, since time and the
 * player's items may have changed after drawing.
 */
export class GuildBuildMoneyItem extends GuildBuildMoneyItemUI {
  override $varName = 'GuildBuildMoneyItem';
  private option!: GuildBuildMoneyShowVO;

  constructor() {
    super();
    this.btnDonate.on(NodeEvent.Tap, this, this.donate);
  }

  setData(option: GuildBuildMoneyShowVO) {
    this.option = option;
    this.imgLevel.skin = option.getImgLevelSkin();
    this.lbTitle.text = option.getTitle();
    this.lbExp.text = option.getName();
    this.lbReward.text = option.getName1();
    this.lbCount.text = `${option.getCount()}/${option.getMaxCount()}`;
    this.cell.setData(option.getItem());
    this.lbCost.text = option.getCost();
    this.imgCost.skin = option.isFree() ? '' : option.getItemCost().getItemIcon();
    this.imgCost.visible = !option.isFree();
    RPMgr.setIcon(option.isFree() && option.getCount() > 0, this.btnDonate);
    // Clears the hint left by an earlier `setData`; otherwise hints would pile up in a row that is
    // filled again.
    this.boxUnlock.destroyChildren();
    if (option.getCount() > 0) UIHelper.addMonthCardUnlockItem(this.boxUnlock, option.getRef().monthlyCardId);
    this.showRest(option);
  }

  /** Shows the donate button, the time until the next donation, or a stamp if no donations are left today. */
  private showRest(option: GuildBuildMoneyShowVO) {
    const isLeft = option.getCount() > 0;
    this.imgUsed.visible = !isLeft;
    // Starts in the countdown view and lets the callback switch to the final one. These lines must
    // come before `countDown`, or they would undo a callback that runs during the call. With no
    // donations left the time is 0, and the callback leaves the button hidden, so only the stamp
    // remains.
    this.boxCd.visible = true;
    this.btnDonate.visible = this.boxCost.visible = false;
    countDown(this.lbTime, isLeft ? option.getReadyTime() : 0, () => {
      this.boxCd.visible = false;
      this.btnDonate.visible = this.boxCost.visible = isLeft;
    });
  }

  private donate(event: PointerEvent) {
    const { option } = this;
    if (!checkTipsDonorPlace() || option.isCD()) return;
    // Paid donations pass further checks, and the first that fails ends the tap. The balance comes
    // last: at a cost of 100, owning 99 opens the item's details, while owning 100 sends the
    // request.
    if (!option.isFree()) {
      const cost = option.getItemCost();
      if (!meansToPay(cost.itemRefId)) return;
      if (option.getCount() <= 0) return UIHelper.showTips(Lang.p728);
      if (ItemUtils.getResItemNum(cost.itemRefId) < cost.count)
        return ItemUtils.showCustomItemDetailWithLog(cost, event);
    }
    GuildProxy.re.sendGuildConstructReqMsg(option.refId);
  }
}
