/**
 * VIP screen (贵客特权) with a page for each VIP level. It lists the benefits of the level, and sells its pack for
 * diamonds.
 */
import { type VipLevelRef, VipLevelRefMgr } from '../../../core/config/VipLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { VipDetailViewUI } from '../../../gen/ui/ui/vip/VipDetailViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { LeftRightScrollHelper } from '../../../mg/view/common/LeftRightScrollHelper';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { VipProxy } from '../../../model/vip/VipProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { ItemNameBox } from '../item/item/ItemNameBox';
import { showProgress } from './vipProgress';

/** Width of a page, in layout pixels. */
const PAGE = 750;
/** Milliseconds in which a page slides to the next one. */
const TURNING = 300;

/**
 * Three page views sit side by side in boxContent, and the middle one shows curLevel. After each
 * slide the pages are refilled and the box jumps back to the middle, so three views serve any
 * number of levels.
 */
export class VipDetailView extends BaseMediator<VipDetailViewUI> {
  static override readonly NAME = 'VipDetailView';
  static override readonly fnId = eFnId.vip;
  override readonly layout = VipDetailViewUI;

  /**
   * VIP level of the page on show, which starts at the player's level and then moves independently
   * of it. The turn method keeps it between 0 and getMaxShowLevelId().
   */
  private curLevel = 0;
  /**
   * True from the start of a slide to its end. Meanwhile turn ignores further taps and swipes, and
   * drawPages leaves the pages alone.
   */
  private isMoving = false;
  private swipes: LeftRightScrollHelper | null = null;

  /**
   * Looked up on each access, so it follows curLevel. It is undefined if the level has no config
   * row; draw then skips the pack and onBuy does nothing.
   */
  private get row(): VipLevelRef | undefined {
    return VipProxy.re.getVipRef(this.curLevel);
  }

  override onInitUI() {
    const { view } = this;
    this.curLevel = GlobalData.player.vipLevel;
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.btnPrivilege.visible = view.btnRecharge.visible = !SdkUtils.hideRecharge;
    view.btnBackPage.on(NodeEvent.Tap, this, () => this.turn(-1));
    view.btnNextPage.on(NodeEvent.Tap, this, () => this.turn(1));
    // Swipes go through turn just like the arrows, so they obey the same limits and are also
    // ignored during a slide.
    this.swipes = new LeftRightScrollHelper(
      view.boxContent,
      () => this.turn(-1),
      () => this.turn(1),
    );
    view.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
    opens(view.btnPrivilege, 'VipPrivilegeView');
    view.btnRecharge.on(NodeEvent.Tap, this, () => UIHelper.showRechargeDiamondView(eFnId.diamondsRecharge));
    // curLevel is read at the tap, not when the handler is set up, so the level of the page then
    // on show is passed on.
    view.boxCharge.on(NodeEvent.Tap, this, (click: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfId(eGetWay.VipChargeGift, VipDetailView.NAME, click, this.curLevel),
    );
    // Draws at once from the data at hand. The answer to the request below arrives as VipInfo and
    // triggers a second draw.
    this.draw();
    // If this request fails, the screen shows the data from the login.
    VipProxy.re.requestVipInfo();
  }

  /**
   * Stops a running slide, since its complete callback would otherwise still fill pages of a
   * closed screen.
   */
  override onClose() {
    this.swipes?.dispose();
    Tween.clearAll(this.view.boxContent);
    super.onClose();
  }

  protected override readonly reactions: Reactions = {
    ...drawsAt([CmdCode.PlayerBc, CmdCode.VipInfo, CmdCode.VipChargeGiftBc], () => this.draw()),
    // The move comes first, so that draw already shows the new level. The page changes without a
    // slide.
    [CmdCode.VipBuyGift]: () => {
      this.goToNextPack();
      this.draw();
    },
  };

  /** Goes to the next page whose pack the player can buy. If there is none, the page stays. */
  private goToNextPack() {
    // Keeps levels the player has reached but whose pack isn't bought, then takes the first from
    // curLevel upwards. On page 3 with packs 1 and 5 left, it goes to 5; with only 1 left, it
    // stays on 3.
    const left = VipProxy.re.getReachedVipRefs().filter(({ refId }) => !VipProxy.re.isBuyVipPackage(refId));
    this.curLevel = left.find(({ refId }) => refId >= this.curLevel)?.refId ?? this.curLevel;
  }

  private draw() {
    showProgress(this.view);
    this.drawPages();
    if (this.row) this.drawPack(this.row);
    this.drawArrows();
  }

  private drawPages() {
    const { view0, view1, view2, boxContent } = this.view;
    // During a slide curLevel is already the new level. Refilling now would swap the contents of
    // pages that are still moving, so the refill waits for the end of the slide.
    if (this.isMoving) return;
    [view0, view1, view2].forEach((page, index) => {
      // The views hold the previous, current and next level: for curLevel 4 these are 3, 4 and 5.
      const level = this.curLevel - 1 + index;
      page.fromPage = VipDetailView.NAME;
      page.setImgName(level);
      page.setData(level);
      // Hides the pages to the left and right, because players would see them on wide screens.
      page.visible &&= index === 1;
    });
    // Shifts the box left by one page, which brings the middle view into the window. After a slide
    // this happens together with the refill, so the player sees the same level before and after.
    boxContent.x = -PAGE;
  }

  private drawPack(row: VipLevelRef) {
    const { view, curLevel } = this;
    const isBought = VipProxy.re.isBuyVipPackage(curLevel);
    const [price] = ItemUtils.design2itemList(row.price);
    const [old] = ItemUtils.design2itemList(row.priceShow);
    const goods = ItemUtils.design2itemList(row.rewardBuy, VipDetailView.NAME);
    view.lbPack.text = StringUtil.format(Lang.y128, curLevel);
    GameUtil.setList(view.listReward, goods, ItemNameBox);
    GameUtil.setListItemMiddle(view.listReward, goods.length, 4);
    view.imgBought.visible = isBought;
    view.btnBuy.visible = view.boxPrice.visible = view.boxOld.visible = !isBought;
    view.imgOld.skin = old?.getItemIcon() ?? '';
    view.lbOld.text = MathUtil.brief(old?.count ?? 0);
    view.imgPrice.skin = price?.getItemIcon() ?? '';
    // A missing price and a count of 0 both show as free. The same test in onBuy decides whether
    // to ask for confirmation.
    view.lbPrice.text = price?.count ? MathUtil.brief(price.count) : '免费';
    RPMgr.setIcon(VipProxy.re.showRpVipPackage(row), view.btnBuy);
    // The box needs both a real-money pack for this level and a platform on which recharging isn't
    // hidden.
    view.boxCharge.visible = !!VipLevelRefMgr.it.getVipLimitGiftRef(curLevel) && !SdkUtils.hideRecharge;
    view.lbCharge.text = StringUtil.format(Lang.m83, curLevel);
    view.imgSoldOut.visible = VipProxy.re.isBuyChargeGift(curLevel);
  }

  private drawArrows() {
    const { btnBackPage, btnNextPage } = this.view;
    // Levels whose pack deserves a badge. On page 3 with levels 1 and 5 waiting, both arrows get
    // one. Level 3 itself marks neither arrow, as its badge sits on btnBuy.
    const waits = VipLevelRefMgr.it.getAllRefs().filter((row) => VipProxy.re.showRpVipPackage(row));
    btnBackPage.visible = this.curLevel > 0;
    btnNextPage.visible = this.curLevel < VipProxy.re.getMaxShowLevelId();
    RPMgr.setIcon(
      waits.some(({ refId }) => refId < this.curLevel),
      btnBackPage,
      null,
      { right: -6, top: -6 },
    );
    RPMgr.setIcon(
      waits.some(({ refId }) => refId > this.curLevel),
      btnNextPage,
      null,
      { right: -6, top: -6 },
    );
  }

  /**
   * Moves one level back or forward. Calls during a slide or past either end are dropped, not
   * queued.
   */
  private turn(step: 1 | -1) {
    const level = this.curLevel + step;
    if (this.isMoving || level < 0 || level > VipProxy.re.getMaxShowLevelId()) return;
    const { boxContent, view0, view2 } = this.view;
    this.isMoving = true;
    // drawPages had hidden the side views, so without this an empty area would slide in.
    view0.visible = view2.visible = true;
    this.curLevel = level;
    // isMoving is already true here, so this updates the pack and the arrows for the new level but
    // not the pages.
    this.draw();
    // A step of 1 ends at x = -1500, where the right view shows; a step of -1 ends at 0, where the
    // left one does.
    Tween.to(boxContent, { x: -PAGE * (1 + step) }, TURNING, {
      ease: 'quadOut',
      complete: () => {
        // Has to be cleared before drawPages, which would otherwise return early and leave the box
        // on a side view.
        this.isMoving = false;
        this.drawPages();
      },
    });
  }

  private onBuy(click: PointerEvent) {
    // Both values are fixed at the tap. If the page changes while the confirmation is open, the
    // purchase is still for the pack the player was asked about.
    const { row, curLevel } = this;
    if (!row) return;
    if (GlobalData.player.vipLevel < curLevel) return UIHelper.showTips(StringUtil.format(Lang.p819, row.name));
    if (!ItemUtils.checkAndShowConsumeEnough(row.price, 1, 1, click)) return;
    const [price] = ItemUtils.design2itemList(row.price);
    const buy = () => {
      // If the request fails, the player sees a tip and can tap the button again.
      VipProxy.re.requestVipBuyGift(curLevel, false);
    };
    // Only a pack with a price asks for confirmation; a free one is requested at once.
    if (price?.count) UIHelper.showConfirmView(StringUtil.format(Lang.p820, price.count, row.name), buy);
    else buy();
  }
}
