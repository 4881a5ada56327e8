/** Tab page of the destiny screen (天命) with packs that players can buy only in a fixed order. */
import { Lang } from '../../../../core/text/Lang';
import { hearChoices } from '../../../../core/util/listBinding';
import { NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { DestinyComeSubUI } from '../../../../gen/ui/ui/destiny/sub/DestinyComeSubUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DestinyProxy } from '../../../../model/destiny/DestinyProxy';
import { DestinyRefMgr } from '../../../../model/destiny/DestinyRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CommonTagBtn9 } from '../../common/item/CommonTagBtn9';
import { listGoods } from '../../item/item/listGoods';
import { priceOf, showSuit } from '../destinyGoods';

/** `refId` of the last pack. Its tab shows several suits side by side instead of a single one. */
const WHOLE = 4;

/**
 * Draws everything below the tabs from one selected pack. `choose` changes the selection and
 * redraws the whole page, while server messages redraw only the price and the purchase state
 * through `showPrice`.
 */
export class DestinyComeSub extends BaseMediator<DestinyComeSubUI> {
  static override readonly NAME = 'DestinyComeSub';
  override readonly layout = DestinyComeSubUI;

  /**
   * An index in this page means a position after sorting by `order`. It is not the pack's `refId`,
   * which the purchase checks and requests use.
   */
  private readonly rows = DestinyRefMgr.it.getDestinyComeRefs().sort((a, b) => a.order - b.order);
  private index = 0;

  override onInitUI() {
    const { listTab, btnBuy } = this.view;
    listTab.itemRender = CommonTagBtn9;
    // Compares with `this.index` each time a tab is drawn, so refreshing the list is enough to
    // move the highlight.
    listTab.renderHandler = (tab: CommonTagBtn9, index: number) =>
      tab.setData(this.rows[index].name, index === this.index);
    listTab.array = this.rows;
    hearChoices(listTab, (index) => this.choose(index));
    btnBuy.on(NodeEvent.Tap, this, this.buy);
    // Selects the first pack, so that the page has content before the player taps a tab.
    this.choose(0);
  }

  protected override readonly reactions = onAny([CmdCode.DestinyInfo, CmdCode.DestinyComeBuy], () => this.showPrice());

  private get row() {
    // Gives undefined when the table is empty, which is why the methods below return early without
    // a row.
    return this.rows.at(this.index);
  }

  private choose(index: number) {
    // Must come before `row` is read, because that getter uses the index. In the reverse order the
    // page would show the pack selected before.
    this.index = index;
    const { view, row } = this;
    if (!row) return;
    view.listTab.refresh();
    const isWhole = row.refId === WHOLE;
    view.imgBg.skin = `single/destiny/tmsd_${isWhole ? '16' : '15_1'}.png`;
    view.boxWhole.visible = isWhole;
    // The name image, stars and model belong to a single suit, so they make room for `boxWhole` on
    // the last pack.
    view.imgName.visible = view.boxStars.visible = view.boxModel.visible = !isWhole;
    showSuit(view, row.clothingSuitRefId);
    listGoods(view.listReward, row.reward);
    this.showPrice();
  }

  private boughtOf(refId: number) {
    // Both missing destiny data and a pack without an entry count as 0 purchases.
    return DestinyProxy.re.getDestinyVO()?.comesDict.get(refId)?.count ?? 0;
  }

  private showPrice() {
    const { btnBuy, imgBought } = this.view;
    if (!this.row) return;
    imgBought.visible = this.boughtOf(this.row.refId) > 0;
    btnBuy.label = priceOf(this.row.cost);
    // The mark above appears with the first purchase, but the button turns grey only at the limit.
    // With a limit of 2, a pack bought once has the mark and can still be bought.
    btnBuy.gray = this.boughtOf(this.row.refId) >= this.row.count;
  }

  private buy() {
    const { row } = this;
    if (!row) return;
    if (this.boughtOf(row.refId) >= row.count) return UIHelper.showTips(Lang.x213);
    // A pack without `unlockRefId` has no predecessor and skips this check. Otherwise the named
    // pack must have been bought at least once, so for a predecessor count of 0 the player gets a
    // tip and no request is sent.
    if (row.unlockRefId && !this.boughtOf(row.unlockRefId)) return UIHelper.showTips(Lang.x214);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(row.cost)) return;
    DestinyProxy.re.sendDestinyComeBuyReqMsg(row.refId);
  }
}
