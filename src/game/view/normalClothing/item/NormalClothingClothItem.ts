/** List entry for a piece of clothing that players get for tokens: owned, ready for exchange, or locked. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { NormalClothingClothItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingClothItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { NormalClothingExchangeVO } from '../../../../model/normalClothing/NormalClothingExchangeVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Shows a piece with either an exchange button or a status box, and handles the exchange.
 * `setData` stores the piece, and the tap handlers read it later, so it has to run before any tap.
 * `isUnlocked` serves both the display and the check in `exchange`, which keeps the two in
 * agreement.
 */
const [OWNED, LOCKED] = ['ui/common/gg_116_1.png', 'ui/noCompress/common/com_bs_img_03.png'];

export class NormalClothingClothItem extends NormalClothingClothItemUI {
  override $varName = 'NormalClothingClothItem';
  private piece!: NormalClothingExchangeVO;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ItemUtils.showCustomItemDetailWithLog(this.piece.reward, event),
    );
    this.btnExchange.on(NodeEvent.Tap, this, this.exchange);
  }

  setData(piece: NormalClothingExchangeVO) {
    this.piece = piece;
    const { reward, cost, hasBuy } = piece;
    // The number in the file name is one below the item's `order`: an order of 4 gives
    // `fzhdtymb_07_03.png`.
    this.imgFrame.skin = PathUtil.getNormalClothingImg(`fzhdtymb_07_0${reward.order - 1}.png`);
    this.imgIcon.skin = reward.getItemIcon();
    this.imgCost.skin = cost.getItemIcon();
    this.lbCost.text = String(cost.count);
    // `canBuy` is enough by itself; the piece that has to come first is looked up just when it is
    // false.
    const isOpen = !hasBuy && (piece.canBuy || this.isUnlocked);
    this.btnExchange.visible = isOpen;
    this.boxStatus.visible = !isOpen;
    this.imgStatus.skin = hasBuy ? OWNED : LOCKED;
    this.lbStatus.text = hasBuy ? Lang.p341 : Lang.p703;
  }

  /** True unless the player has to get another piece of the suit before this one. */
  private get isUnlocked() {
    const { activityId, ref } = this.piece;
    if (!ref.uPunlock) return true;
    // If the activity isn't known, the list is empty and the piece counts as locked.
    const pieces = NormalClothingProxy.re.getActivityVO(activityId)?.shopExchangeMainRefs ?? [];
    return pieces.some((other) => other.ref.refId === ref.uPunlock && other.hasBuy);
  }

  private exchange(event: PointerEvent) {
    // The button lies inside the entry, whose own tap handler would otherwise open the item
    // details as well.
    event.stopPropagation();
    const { hasBuy, canBuy, ref, cost, reward, activityId } = this.piece;
    // Checked again at the tap, since the piece may have changed after the entry was drawn.
    if (hasBuy) return UIHelper.showTips(Lang.p341);
    if (!canBuy && !this.isUnlocked) return UIHelper.showTips(Lang.zz45);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(ref.cost, event)) return;
    // Shared end of the question, which is passed in two forms: one text with the name of the cost
    // item, and a list of parts with its icon instead.
    const rest = `${Lang.p351}${reward.itemName}?`;
    // Runs as the callback of the confirm view, so nothing is sent before that.
    const send = () => void NormalClothingProxy.re.requestNormalClothingExchange(activityId, ref.refId, 1);
    UIHelper.showConfirmView(`${Lang.p117}${cost.count}${cost.itemName}${rest}`, send, null, NotifyName.DIAMOND_BUY, [
      Lang.p117,
      cost.getItemIcon(),
      `${cost.count}${rest}`,
    ]);
  }
}
