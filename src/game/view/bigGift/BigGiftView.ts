/**
 * Screen that sells big packs (锦绣大礼, 驰骋大礼) for real money: shows one pack, and a wheel on which the player selects
 * another one.
 */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { BigGiftViewUI } from '../../../gen/ui/ui/bigGift/BigGiftViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { BigGiftProxy } from '../../../model/bigGift/BigGiftProxy';
import type { BigGiftRef, BigGiftTab, BigGiftVO } from '../../../model/bigGift/BigGiftVO';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { LwLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { placePicture } from '../activity/placePicture';
import { CircularComponentBuilder } from '../common/component/CircularComponentBuilder';
import type { CircularSelector } from '../common/component/CircularSelector';
import { countDown } from '../common/countDown';
import { moneyPrice, orderProduct, showPrice } from '../recharge/moneyPrice';
import { StyleStarterItem } from './item/StyleStarterItem';

/**
 * Draws the packs of the activity that the screen argument names. `onInitUI` builds the wheel and
 * calls `fill`, which runs again for each message listed in `reactions`. `fill` loads the tabs and
 * passes an index to `choose`, which draws the pack, its countdown and, through `showButton`, its
 * buy button. The selection is kept in `shown` as a tab ID and is turned into an index on each
 * `fill`. The screen closes itself if the activity has no info or no tabs.
 */
declare global {
  interface ScreenArgs {
    /** `eFnId` of the activity whose packs are shown. Several activities use this screen. */
    BigGiftView: number;
  }
}

/** Radius of the wheel on which the tabs are arranged, in layout pixels. */
const WHEEL = 514;
/** Outline colours for the name of a pack, by the style of the pack. */
const OUTLINES = ['#e67c69', '#365097', '#3c4d97', '#974010'];

export class BigGiftView extends BaseMediator<BigGiftViewUI> {
  static override readonly NAME = 'BigGiftView';
  override readonly layout = BigGiftViewUI;
  override readonly opensAnew = true;

  private tabs: BigGiftTab[] = [];
  /** ID of the selected tab. The index isn't saved because it changes when other tabs appear. */
  private shown = 0;
  private wheel!: CircularSelector;

  private get state(): BigGiftVO | null {
    return BigGiftProxy.re.getRefMgrByfnId(Number(this.getArgs<'BigGiftView'>()));
  }

  /**
   * Undefined if no tab has the ID in `shown`; `buy` then does nothing.
   */
  private get gift() {
    return this.tabs.find(({ type }) => type.refId === this.shown)?.gift;
  }

  override onInitUI() {
    const { view, state } = this;
    if (!state?.info) return this.destroy();
    closeWithActivity(this, state.activityId);
    view.lbTitle.text = state.info.activityName;
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    // The wheel and both of its handlers must be ready before `fill`, which gives the wheel its
    // tabs and its selection.
    this.wheel = CircularComponentBuilder.build(view, WHEEL, new StyleStarterItem());
    this.wheel.renderHander = (cell: StyleStarterItem, index: number) => {
      const { type, gift } = this.tabs[index];
      cell.showPack(type.name, gift.reward);
    };
    this.wheel.selectHander = (index: number) => this.choose(index);
    this.fill();
    // The prices may arrive after the first drawing. `CmdCode.ProductInfo` in `reactions` then
    // fills the screen again, and a button that was hidden for lack of a price can appear.
    RechargeProxy.re.requestRechargeProducts();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.BigGiftInfo, CmdCode.BigGiftPayBc, CmdCode.ProductInfo],
    () => this.fill(),
  );

  private fill() {
    this.tabs = this.state?.getTabs() ?? [];
    if (!this.tabs.length) {
      LwLog.warn('This activity has no big packs to show');
      return this.destroy();
    }
    // Finds the selected tab again after the list has changed: if tab 12 was at index 1 and a new
    // tab appears before it, the index becomes 2. If no tab has the ID, `findIndex` gives -1,
    // which becomes 0, the first tab.
    const index = Math.max(
      0,
      this.tabs.findIndex(({ type }) => type.refId === this.shown),
    );
    // With a single tab there is nothing to choose, so the wheel and its line are hidden.
    this.wheel.visible = this.view.imgLine.visible = this.tabs.length > 1;
    this.wheel.array = this.tabs;
    this.wheel.selectedIndex = index;
    // Draws the pack whether or not setting `selectedIndex` has called `selectHander`.
    this.choose(index);
  }

  private choose(index: number) {
    // Must come before `gift` is read below, because that getter searches for the ID in `shown`.
    this.shown = this.tabs[index].type.refId;
    const { view, gift, state } = this;
    if (!gift || !state) return;
    // For style 2 and part 4, this gives 'single/bigGift/xxdlb_02_4.png'.
    const background = (part: number) => `single/bigGift/xxdlb_0${gift.style}_${part}.png`;
    view.imgBack.skin = background(1);
    view.imgGoods.skin = background(2);
    view.imgName.skin = background(4);
    view.imgHeading.skin = gift.title;
    placePicture(view.imgFigure, gift.spine, gift.pos);
    view.lbName.text = gift.name;
    // Styles count from 1 and the array from 0, so style 1 takes the first colour and style 4 the
    // last.
    view.lbName.strokeColor = OUTLINES[gift.style - 1];
    // Bought and allowed number, such as '限购1/3'. A pack that can be bought just once shows no
    // count.
    view.lbCount.text = gift.count > 1 ? `限购${state.getBuyCount(gift.refId)}/${gift.count}` : '';
    const items = ItemUtils.design2itemList(gift.reward);
    // A pack with fewer than four items passes `undefined` to the remaining cells, and items after
    // the fourth aren't shown.
    for (const [place, cell] of [view.uiItem1, view.uiItem2, view.uiItem3, view.uiItem4].entries())
      cell.setData(items[place]);
    this.showButton(state, gift);
    // Updates the button along with the text, so that a pack that runs out while the screen is
    // open can't still be bought with it.
    const ended = () => {
      view.lbTime.text = Lang.p510;
      this.showButton(state, gift);
    };
    const end = () => (state.isOver(gift) ? 0 : state.endOf(gift));
    countDown(view.lbTime, end, ended, (left) => Lang.m286 + TimerUtils.leftTime(left));
  }

  private showButton(state: BigGiftVO, gift: BigGiftRef) {
    const { btnBuy, price } = this.view;
    const [isOver, isSoldOut] = [state.isOver(gift), state.isSoldOut(gift)];
    showPrice(btnBuy, price, gift.productId, isSoldOut || isOver);
    // Comes after `showPrice`, so that a pack that is both sold out and over gets this label.
    if (isOver) btnBuy.label = Lang.p181;
    btnBuy.disabled = btnBuy.gray;
    // Without a known price the button is hidden, except when the pack is over, because its label
    // then needs no price.
    btnBuy.visible = isOver || !!moneyPrice(gift.productId);
  }

  private buy() {
    if (this.gift) orderProduct(this.gift.productId, CmdPayType.bigGift);
  }
}
