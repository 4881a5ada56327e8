/** Fills list entries for packs of timed activities. A pack is free, or costs items or real money. */
import { ColorConsts } from '../../../core/defs/Colors';
import { Lang } from '../../../core/text/Lang';
import { meansToPay } from '../../../core/util/meansToPay';
import type { PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import type { OfferRowUI } from '../../../gen/ui/ui/activity/OfferRowUI';
import { WxAndIosScript } from '../../../mg/view/common/WxAndIosScript';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { showStack } from '../common/component/showStack';
import { dressButton } from '../common/dressButton';
import { moneyPrice, orderProduct } from '../recharge/moneyPrice';
import { type Row, showReward } from './claimRow';

/** Controls of a list entry that these functions fill. The layout `ui/activity/OfferRow` contains all of them. */
type PricedRow = Row & Pick<OfferRowUI, 'boxPrice' | 'imgPrice' | 'lbPrice' | 'boxMark'>;

export interface Offer {
  name: string;
  reward: string;
  /** How many times this pack can be bought. */
  num: number;
  /** Id of the product for the payment, or 0 if the pack doesn't cost real money. */
  productId: number;
  /** Price as an item string. Empty if the pack is free. */
  diamond: string;
}

export function showOffer(row: PricedRow, { name, reward, num, productId, diamond }: Offer, bought: number) {
  const left = Math.max(0, num - bought);
  const [cost] = productId ? [] : ItemUtils.design2itemList(diamond);
  const money = productId ? moneyPrice(productId) : '';
  showReward(row, name, reward);
  row.lbVip.text = `${left}/${num}`;
  row.lbVip.color = left ? ColorConsts.GREEN1 : ColorConsts.QUALITY_RED;
  row.imgBg.skin = 'ui/common/row.png';
  row.imgDone.skin = 'ui/common/seal_sold.png';
  row.imgDone.visible = !left;
  row.btnGo.visible = false;
  row.btnTake.visible = left > 0;
  row.btnTake.disabled = row.btnTake.gray = false;
  row.boxPrice.visible = !!cost && left > 0;
  if (cost) {
    showStack(row.imgPrice, row.lbPrice, cost);
  }
  const label = productId ? money && `${money}${Lang.p118}` : cost ? Lang.p118 : Lang.p992;
  dressButton(row.btnTake, productId || cost ? 'way' : 'main', label);
  markPrice(row, !!money && left > 0);
  RPMgr.setIcon(left > 0 && !productId && !cost, row.btnTake);
}

/** Hides the price in entries that show a reward instead of a pack. */
export function hidePrice(row: PricedRow) {
  row.boxPrice.visible = false;
  markPrice(row, false);
}

const markPrice = ({ boxMark }: PricedRow, isShown: boolean) =>
  ViewTipsHelper.regScript(boxMark, WxAndIosScript)?.setImgZh(isShown);

/**
 * Starts a payment if the pack costs real money. Otherwise calls `take`, unless the player has too few items to pay.
 */
export function buyOffer(
  event: PointerEvent,
  { refId, productId, diamond }: Offer & { refId: number },
  take: () => unknown,
) {
  if (productId) return moneyPrice(productId) && orderProduct(productId);
  // When a pack is sold out, the next pack takes its place. `meansToPay` stops a double tap from buying both.
  if (!diamond || (meansToPay(refId) && ItemUtils.checkAndShowConsumeEnoughWithLog(diamond, event))) take();
}
