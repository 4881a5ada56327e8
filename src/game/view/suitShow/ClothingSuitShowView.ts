/** Screen of the suit show (服饰展), where the player puts suits into three slots to earn items every minute. */
import { VipLevelRefMgr } from '../../../core/config/VipLevelRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Day, Minute, Second } from '../../../core/defs/Constants';
import { eDestinyPrivigeEffect } from '../../../core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent, Shape, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ClothingSuitShowViewUI } from '../../../gen/ui/ui/suitShow/ClothingSuitShowViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { DressProxy } from '../../../model/dress/DressProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { ClothingSuitShowConfigRefMgr } from '../../../model/suitShow/ClothingSuitShowConfigRefMgr';
import { ClothingSuitShowProxy } from '../../../model/suitShow/ClothingSuitShowProxy';
import { ClothingSuitShowRefMgr } from '../../../model/suitShow/ClothingSuitShowRefMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { countDown } from '../common/countDown';
import { fashionShowCtrl } from './fashionShowCtrl';
import { ClothingSuitShowPicItem } from './item/ClothingSuitShowPicItem';
import { fillSeats } from './seats';

/**
 * Draws one selected theme with its three slots, and counts up the reward of the current theme,
 * whichever theme is selected. Choosing a theme stores its index and calls redraw, which updates
 * the labels, badge, income and slots. Taps on the main buttons only send requests, and the
 * replies restart the reward count and redraw the screen. A timer recounts the reward each second
 * until it reaches its limit. If a slot dialog is open, the slots here wait until its suit has
 * loaded or it closes.
 */
declare global {
  interface NewsBodies {
    /**
     * Tells the open dialog of a slot to update its suit. When the suit has loaded, the dialog calls the function in
     * this notification, which updates the slots on this screen.
     */
    [NotifyName.Clothing_Suit_Show_Clothes]: () => void;
  }
}

/**
 * Both dialogs extend SeatDialog, which handles Clothing_Suit_Show_Clothes and later calls the
 * function it was sent. A dialog listed here without that handling would leave the slots of this
 * screen waiting.
 */
const SEAT_DIALOGS = ['ClothingSuitShowThemeDialog', 'ClothingSuitShowThemeFreeDialog'];
const HOURS = 'hh:mm:ss';
/** Radius of the circle that shows how close the reward is to its limit, in layout pixels. */
const GAUGE = 56;

export class ClothingSuitShowView extends BaseMediator<ClothingSuitShowViewUI> {
  static override readonly NAME = 'ClothingSuitShowView';
  static override readonly fnId = eFnId.fashionShow;
  override readonly layout = ClothingSuitShowViewUI;

  /**
   * Index into `themes`, not a theme ID.
   */
  private selected = 0;
  /**
   * Amount from the previous count, kept so that countReward can tell when the reward changes
   * between zero and more than zero.
   */
  private amount = 0;
  private readonly gauge = new Shape();
  /** Number of minutes after which the reward stops growing until the player claims it. */
  private readonly cap =
    VipLevelRefMgr.it.getVipLevelRefById(GlobalData.player.vipLevel)?.fashionShowCanRewardMaxMinutes ?? 0;

  private get show() {
    return ClothingSuitShowProxy.re.getClothingSuitShowBO();
  }

  private get themes() {
    return ClothingSuitShowRefMgr.it.getRefs();
  }

  private get theme() {
    return this.themes[this.selected];
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid197, this.view.btnGointobattle);
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTop, view.listTheme, view.boxOpen, view.labNotOpen, view.boxSeats];
    view.boxShop.visible = !SdkUtils.hideRecharge;
    view.boxShop.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ShopProxy.re.openShopViewById(eShopId.FashionShowShop, ClothingSuitShowView.NAME, null, event),
    );
    opens(view.boxRank, 'ClothingSuitShowRankDialog');
    opens(view.boxAssist, 'ClothingSuitShowHelpDialog');
    view.boxMain.on(NodeEvent.Tap, this, this.onCollect);
    view.btnGointobattle.on(NodeEvent.Tap, this, this.onArrange);
    view.imgReward.skin = new ItemVO(eItem.FASHION_SHOW_ITEM, 1).getItemIcon();
    view.imgGuage.addChild(this.gauge);
    this.showThemes();
    // The calls below draw from what the proxy already holds. The reply to this request then runs
    // startReward and redraw again with the new data.
    ClothingSuitShowProxy.re.sendClothingSuitShowInfoReqMsg();
    RPMgr.setNode(view.imgBorrow, fashionShowCtrl.getBorrowPath());
    this.choosePresent();
    this.startReward();
    this.showMoney();
  }

  override onClose() {
    super.onClose();
    ViewMgr.it.popByName('ItemRewardDialog');
  }

  private onCollect() {
    ClothingSuitShowProxy.re.sendCmdClothingSuitShowGainRewardReqMsg();
  }

  /**
   * True if the player owns a suit or a friend has agreed to lend one. Requests that are still
   * unanswered don't count.
   */
  private get hasSuits() {
    return (
      DressProxy.re.getMySuit().length > 0 || this.show.getAskClothingSuitShowHelp().some(({ isAgree }) => isAgree)
    );
  }

  private onArrange() {
    if (!this.hasSuits)
      return UIHelper.showConfirmView('您还没有集齐一套衣裳。服饰店里件件都有，去配一套吧？', () =>
        GetWayMgr.it.pushMediatorOfId(eGetWay.Fu_Zhuan_Dian, ClothingSuitShowView.NAME),
      );
    ClothingSuitShowProxy.re.sendCmdClothingSuitShowOneKeyPutOnReqMsg(this.theme.clothingSuitShowRefId);
  }

  private showMoney() {
    const { viewRes1, viewRes2, viewRes3 } = this.view;
    viewRes1.dataSource = eItem.DIAMONDS;
    viewRes2.dataSource = eItem.FASHION_SHOW_ITEM;
    viewRes3.dataSource = eItem.DOLLAR;
  }

  // ---- themes, and slots for suits

  private showThemes() {
    const mark = (cell: ClothingSuitShowPicItem, index: number) =>
      RPMgr.setNode(cell, fashionShowCtrl.getThemePath(this.themes[index].clothingSuitShowRefId));
    // `selected` must be set before redraw, which finds the theme through it.
    const choose = (index: number) => {
      this.selected = index;
      this.redraw();
    };
    const isSelected = (index: number) => index === this.selected;
    GameUtil.setSelectableList(this.view.listTheme, this.themes, ClothingSuitShowPicItem, choose, isSelected, mark);
  }

  /**
   * Relies on showThemes having registered the callback. If the current theme isn't in the list,
   * findIndex gives -1 and Math.max selects index 0.
   */
  private choosePresent() {
    const present = this.themes.findIndex((theme) => theme.clothingSuitShowRefId === this.show.getGlobalInfo().type);
    this.view.listTheme.scrollTo(Math.max(0, present));
    this.view.listTheme.selectedIndex = Math.max(0, present);
  }

  private redraw() {
    const { boxOpen, labNotOpen, btnGointobattle, listTheme } = this.view;
    const themeId = this.theme.clothingSuitShowRefId;
    const isCurrent = themeId === this.show.getGlobalInfo().type;
    listTheme.refresh();
    // This flag is also read later: when the current theme changes, it tells whether the player
    // was looking at the old one.
    boxOpen.visible = isCurrent;
    labNotOpen.visible = !isCurrent;
    // Characters load one after another: first in the open dialog for a slot, if there is one, then in this screen's
    // slots.
    if (SEAT_DIALOGS.some((name) => ViewMgr.it.getMediator(name)))
      this.sendNotification(NotifyName.Clothing_Suit_Show_Clothes, () => this.loadSeats());
    else this.loadSeats();
    // The countdown and income describe the running theme, so for other themes the labels keep
    // their earlier text.
    if (isCurrent) this.showIncome(themeId);
    // The same path that fashionShowCtrl lights when better suits are available. One button serves
    // all the themes, so its badge is bound again on each redraw.
    const path = RPPathMgr.p2(fashionShowCtrl.getThemePath(themeId), RPPathMgr.ComBtn);
    RPMgr.rebind(btnGointobattle, path, null, { right: -8, top: -8 });
  }

  private loadSeats() {
    // A slot dialog may call this much later, when its suit has loaded or it closes, and this
    // screen may be closed by then. The theme is read below at that moment, so a choice made while
    // waiting is respected.
    if (this._isClose) return;
    const { seat1, seat2, seat3 } = this.view;
    const themeId = this.theme.clothingSuitShowRefId;
    fillSeats([seat1, seat2, seat3], themeId, (seatId) => this.show.getCmdClothingSuitShowSeatInfo(themeId, seatId));
  }

  // ---- items earned per minute

  /**
   * Returns how many items a minute this theme earns without suits, including the lasting bonus from the destiny
   * feature (天命).
   */
  private baseOf(themeId: number) {
    return this.show.getBase(themeId) + DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige12);
  }

  private showIncome(themeId: number) {
    const base = this.baseOf(themeId);
    this.view.labProfit.text = `${base}+`;
    this.view.labMinute.text = String(this.show.getExtra(themeId, base));
    const { cycleDay } = ClothingSuitShowConfigRefMgr.it.getConfig();
    // A function, so that the end is worked out from the start time held when it is called. With a
    // cycleDay of 7, the theme ends seven days after startTime.
    const end = () => this.show.getGlobalInfo().startTime + cycleDay * Day;
    const textOf = (left: number) => TimerUtils.leftTime(left, HOURS);
    countDown(this.view.labTime, end, textOf(0), textOf);
  }

  // ---- reward earned so far

  private startReward() {
    // Runs again after each relevant reply. A claim can make room for more reward after the loop
    // has stopped at the limit, so the count has to be started afresh.
    timer.clear(this, this.countReward);
    // The first count draws at once instead of a second later, and the loop starts only if the
    // limit isn't reached.
    if (this.countReward()) timer.loop(Second, this, this.countReward);
  }

  /** Shows the reward up to now. Returns false once it has reached its limit. */
  private countReward(): boolean {
    const { lbCount, lbTime, imgMainBg } = this.view;
    const { show, cap } = this;
    const passed = TimerUtils.serverTime - show.getCalculatedTime();
    // Only whole minutes earn, between 0 and `cap`. With a cap of 480, 90.5 minutes passed gives
    // 90, 600 gives 480, and a start time ahead of the server clock gives 0.
    const minutes = Math.max(0, Math.min(Math.floor(passed / Minute), cap));
    const themeId = show.getGlobalInfo().type;
    // The minutes in getAccRewardTime are already paid for in getReward, so only later ones are
    // added. At 12 items a minute, with 90 minutes passed, 60 already counted and 700 items
    // stored, this gives 360, for an amount of 1060.
    const fresh = show.getTotal(themeId, this.baseOf(themeId)) * (minutes - show.getAccRewardTime());
    const amount = (show.getReward()?.count ?? 0) + fresh;
    const hasRoom = minutes < cap;
    lbCount.text = MathUtil.brief(amount);
    // Uses the exact time passed, not whole minutes, so the seconds run down. The 0 keeps the text
    // from going negative past the limit.
    lbTime.text = TimerUtils.leftTime(hasRoom ? cap * Minute - passed : 0, HOURS);
    this.gauge.clear();
    if (hasRoom && minutes) {
      // Rounding up keeps a small share visible: 1 of 480 minutes is 0.75 degrees and becomes 1.
      // For 90 of 480, 67.5 becomes 68, and the pie runs from -90 to -22.
      const angle = Math.ceil((minutes / cap) * 360);
      this.gauge.drawPie(0, 0, GAUGE, -90, angle - 90, { fill: 0xffd977 });
    }
    // The comparisons with 0 are evaluated before `!==`, so the icon is touched only when the
    // reward appears or disappears, not on each tick.
    if (amount > 0 !== this.amount > 0) RPMgr.setIcon(amount > 0, imgMainBg);
    this.amount = amount;
    if (!hasRoom) timer.clear(this, this.countReward);
    return hasRoom;
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: () => this.showMoney(),
    ...onAny(
      [
        CmdCode.ClothingSuitShowGainReward,
        CmdCode.ClothingSuitShowInfo,
        CmdCode.ClothingSuitShowPutOn,
        CmdCode.ClothingSuitShowPutOff,
        CmdCode.ClothingSuitShowOneKeyPutOn,
      ],
      () => {
        this.startReward();
        this.redraw();
      },
    ),
    // choosePresent must run before redraw, because redraw overwrites the boxOpen.visible flag
    // that is tested here. The last redraw is still needed when the selection stays, since the
    // theme on screen may have just become the current one.
    [CmdCode.ClothingSuitShowGlobalInfoChangeBc]: () => {
      // If the player was looking at the theme that has just ended, selects the new theme.
      if (this.view.boxOpen.visible) this.choosePresent();
      this.startReward();
      this.redraw();
    },
  };
}
