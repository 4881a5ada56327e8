/**
 * Screen of the growth funds (成长基金). Players buy a fund once, and claim a reward for each goal that they reach, such as
 * a player level.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearChoices } from '../../../core/util/listBinding';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { GrowFundViewUI } from '../../../gen/ui/ui/growFund/GrowFundViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GrowFundState } from '../../../model/growFund/GrowFundItemVO';
import { GrowFundProxy } from '../../../model/growFund/GrowFundProxy';
import { GrowFundUtil } from '../../../model/growFund/GrowFundUtil';
import { type GrowFundTypeRef, ITEM_PRICE } from '../../../model/growFund/growFundTables';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { showGains } from '../../../model/item/showGains';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { GrowFundItem } from './item/GrowFundItem';
import { GrowFundPageItem } from './item/GrowFundPageItem';

/**
 * Draws the tabs of fund types, the pages of the selected type and the reward steps of the
 * selected page. The state is `type`, `pages` and `index`, and the shown activity ID is derived
 * from the last two. Control runs from `showTypes`, which picks a first type, to `update`, which
 * rebuilds `pages`, and on to `showPage`, which draws the fund or requests its data. Server
 * replies and closed dialogs run `update` again, so the button handlers only send requests and
 * don't redraw.
 */
const CLOTHES = 3;

export class GrowFundView extends BaseActivityMediator<GrowFundViewUI> {
  static override readonly NAME = 'GrowFundView';
  static override readonly fnId = eFnId.growFund;
  override readonly layout = GrowFundViewUI;

  protected override _isEventSwitch = true;

  private type = 0;
  /** Activity IDs of the growth funds on the selected tab. Each fund has its own page. */
  private pages: string[] = [];
  /** Index of the selected fund in `pages`. */
  private index = 0;
  /** Activity IDs whose data was requested. Prevents endless requests for a fund that the server doesn't send. */
  private readonly asked = new Set<string>();

  override getActivityType() {
    return CmdEnumActivityType.GrowFundActivity;
  }

  /**
   * Gives an empty string while `pages` is empty. Callers depend on that: `showPage` logs no
   * previous fund for it.
   */
  override getActivityId() {
    return this.pages[this.index] ?? '';
  }

  /**
   * Looks up the first step's button through a function, so the cell is read when the guide asks
   * for it, and gives undefined if the list has no such cell.
   */
  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid199, () => this.view.list.getCell<GrowFundItem>(0)?.btnTake);
  }

  override onInitUI() {
    const { viewRes, btnBuy, btnOnce } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    btnBuy.on(NodeEvent.Tap, this, this.buy);
    btnOnce.on(NodeEvent.Tap, this, this.claimAll);
    // Must run before `update`, which looks up the funds of `this.type`. Until a type is picked
    // here, that field is 0.
    this.showTypes();
    this.update();
  }

  override onClose() {
    super.onClose();
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private get row(): GrowFundTypeRef | null {
    return GrowFundProxy.re.getTypeRefById(this.getActivityId());
  }

  // ---- types of funds

  private showTypes() {
    const { re } = GrowFundProxy;
    const days = TimerUtils.distanceOpenServiceDay();
    // Keeps types whose opening day has come. With an `openCondition1` of 3, a type is left out
    // while the day count is 2 and appears at 3. A type without a config row counts as 0.
    const types = re.getTypes().filter((type) => (re.getTypeRefByType(type)?.openCondition1 ?? 0) <= days);
    // Keeps the selected tab after all its rewards are claimed, until the player chooses another tab.
    if (!this.type) this.type = types[0] ?? 0;
    const { listType } = this.view;
    listType.itemRender = CommonTagBtn2;
    hearChoices(listType, (index) => {
      // A tap on the selected tab does nothing, so it neither jumps to the last page nor scrolls
      // the list.
      if (types[index] === this.type) return;
      this.type = types[index];
      // Redraws the tabs because the render handler compares each type with `this.type`, which has
      // just changed.
      listType.refresh();
      this.update();
    });
    listType.renderHandler = (tab: CommonTagBtn2, index: number) => {
      const type = types[index];
      tab.setVarNameAndData(`fund${type}`, GrowFundUtil.titleOf(type), type === this.type);
      // The badge path is the fund prefix plus the type. `growFundCtrl` toggles its badges under
      // the same prefix with the page added, so both must build paths alike.
      RPMgr.rebind(tab, RPPathMgr.p2(RPPathMgr.prePath(eFnId.growFund), type));
    };
    listType.array = types;
  }

  /** Shows the funds of the selected type, and selects the last of them if `selectLast` is true. */
  private update(selectLast = true) {
    const { titleName, lbCondition, listPage, imgPlayer, lbDesc } = this.view;
    const { re } = GrowFundProxy;
    const title = GrowFundUtil.titleOf(this.type);
    titleName.text = lbCondition.text = title;
    // Read before `pages` and `index` change, because the ID is derived from them. After a change
    // of tab this still gives the fund that was on screen, which `showPage` needs for its log.
    const before = this.getActivityId();
    this.pages = re.getActivityIdsByType(this.type);
    // Without funds only the titles have changed, and no data is requested.
    if (!this.pages.length) return;
    // Counts the fund infos of the type, not `pages`. One fund shows its description, and several
    // show the page list and the player image instead.
    const hasMore = re.getFundInfos(this.type).length > 1;
    listPage.visible = imgPlayer.visible = hasMore;
    lbDesc.visible = !hasMore;
    lbDesc.text = re.getTypeRefById(this.pages[0])?.fundDesc ?? '';
    const last = this.pages.length - 1;
    // Keeps the selected page but limits it to the new list: with `index` 2 and two pages left,
    // `last` is 1, so the result is 1.
    this.index = selectLast ? last : Math.min(this.index, last);
    if (hasMore) {
      GameUtil.setSelectableList(
        listPage,
        this.pages,
        GrowFundPageItem,
        (index: number) => this.choosePage(index),
        (index: number) => index === this.index,
      );
    }
    // Passes `selectLast` on as the scroll flag. After a claim both are false, so the player stays
    // on the same page at the same scroll position.
    this.showPage(before, selectLast);
  }

  private choosePage(index: number) {
    if (index === this.index) return;
    const before = this.getActivityId();
    this.index = index;
    this.showPage(before);
  }

  // ---- rewards of the selected fund

  private showPage(before: string, scrolls = true) {
    const activityId = this.getActivityId();
    // Logs the previous fund only if there was one and it differs from the new one. On opening
    // `before` is empty, and after a claim on the same page it equals the new ID.
    if (before && before !== activityId) this.logEvent(false, before);
    this.logEvent(true, activityId);
    const { row } = this;
    const info = GrowFundProxy.re.getFundInfo(activityId);
    // Without info or a config row, nothing below is drawn. The reply to the request runs
    // `update`, which leads back here with the data in place.
    if (!info || !row) return this.ask(activityId);
    this.showOffer(row, info.buy);
    const steps = GrowFundUtil.getPageListData(info.type).get(row.page) ?? [];
    const { list, btnOnce } = this.view;
    GameUtil.setList(list, steps, GrowFundItem);
    const canClaim = steps.some((step) => step.canClaim);
    // This badge is more than decoration: `claimAll` reads it to decide whether there is anything
    // to claim.
    RPMgr.setIcon(canClaim, btnOnce);
    btnOnce.gray = !canClaim;
    // Scrolls to the first claimable step. If the first one is at index 4, the list goes there; if
    // there is none, `findIndex` gives -1, which `Math.max` turns into 0, the top of the list.
    if (scrolls)
      list.scrollTo(
        Math.max(
          0,
          steps.findIndex(({ state }) => state === GrowFundState.Claimable),
        ),
      );
  }

  private ask(activityId: string) {
    if (this.asked.has(activityId)) return;
    // Marked before the request goes out, so further redraws while the reply is pending don't send
    // it again.
    this.asked.add(activityId);
    GrowFundProxy.re.sendDynamicGrowFundInfo(activityId);
  }

  private showOffer(row: GrowFundTypeRef, isBought: boolean) {
    const { imgBanner, imgTitle, imgClothes, lbValue, imgPrice, lbPrice, lbVipExp, btnBuy, btnBought } = this.view;
    const isForItems = row.priceType === ITEM_PRICE;
    btnBuy.visible = !isBought;
    btnBought.visible = isBought;
    imgBanner.skin = row.bg;
    imgTitle.skin = row.imgTitle;
    imgClothes.visible = row.type === CLOTHES;
    lbValue.text = row.value;
    imgPrice.skin = isForItems ? ItemUtils.design2itemList(row.price)[0].getItemIcon() : '';
    lbPrice.text = GrowFundUtil.priceText(row);
    lbVipExp.text = GrowFundUtil.genLabVipExp(row);
    lbVipExp.visible = !isForItems;
    btnBuy.label = GrowFundUtil.genGrowthFundBtnName(row);
  }

  // ---- buttons

  private buy({ target }: PointerEvent) {
    // The command depends on the price: funds priced in items are bought directly, while others
    // first need an order ID. Without a config row the second command is used.
    BeMgr.it.bindCode(target, this.row?.priceType === ITEM_PRICE ? CmdCode.DynamicGrowFundBuy : CmdCode.GetGameOrderId);
    GrowFundUtil.growthFundBuy(this.getActivityId());
  }

  private claimAll() {
    const { row } = this;
    // Relies on the badge that `showPage` set on the button. The button is only gray in that case,
    // not disabled, so a tap still arrives here and gets a tip.
    if (!row || !RPMgr.isShowByNode(this.view.btnOnce)) return UIHelper.showTips(Lang.zz116);
    GrowFundProxy.re.sendDynamicGrowFundOnceReward(this.getActivityId(), row.refId);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        CmdCode.DynamicGrowFundInfo,
        CmdCode.DynamicGrowFundBuy,
        CmdCode.DynamicGrowFundProgressUpdateBc,
        CmdCode.DynamicGrowFundBuyBc,
      ],
      () => this.update(),
    ),
    // Shows the reward while the selected fund is still the one on screen, then redraws without
    // changing the page.
    [CmdCode.DynamicGrowFundReward]: ([isFree, items]) => {
      this.showReward(isFree, items);
      this.update(false);
    },
    ...onAny([CmdCode.DynamicGrowFundOnceReward, CmdCode.ProductInfo], () => this.update(false)),
    [CmdCode.ItemBc]: () => {
      this.view.viewRes.dataSource = eItem.DIAMONDS;
    },
    [NotifyName.DIALOG_CLOSE]: (dialog) => {
      // Runs before the redraw, while `index` still points to the fund whose rewards were just
      // shown. Other dialogs skip the offer but still refresh the tabs and the page.
      if (dialog === 'ItemRewardDialog') this.offerNextPage();
      this.showTypes();
      this.update(false);
    },
  };

  /** Shows claimed rewards. After free rewards, also lists what the player would get by buying the fund. */
  private showReward(isFree: boolean, items: ItemVO[]) {
    const { row } = this;
    if (!isFree || !row) return showGains(items);
    // Kept in a constant for the callback below, so that the purchase goes to the fund that gave
    // the free reward even if another page is selected by then.
    const activityId = this.getActivityId();
    const isForItems = row.priceType === ITEM_PRICE;
    UIHelper.showExtraRewardView(
      items,
      Lang.t49,
      GrowFundUtil.getWaitingRewards(activityId),
      () => GrowFundUtil.growthFundBuy(activityId),
      GrowFundUtil.genGrowthFundBtnName(row),
      isForItems,
      isForItems ? '' : GrowFundUtil.genLabVipExp(row),
    );
  }

  private offerNextPage() {
    const { row } = this;
    // Asks the proxy again, since `pages` dates from the last `update` and may lack a fund that
    // the claim has unlocked.
    const offered = GrowFundProxy.re.getActivityIdsByType(this.type);
    // With `index` 0 and two funds offered, 0 is less than 1 and the question appears. With one
    // fund, 0 equals 0 and nothing is shown.
    if (!row || this.index >= offered.length - 1) return;
    const text = StringUtil.format(Lang.w227, GrowFundUtil.titleOf(this.type), row.page, row.page + 1);
    // `update` selects the last fund by default, so confirming moves to the newest page. Declining
    // leaves the current page selected.
    UIHelper.showConfirmView(text, () => this.update());
  }
}
