/**
 * Screen of one of the player's shops, with its room. Players hire workers, assign talents (staff members) and place
 * furniture.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eBUILDING_DIRECTION } from '../../../core/defs/eBUILDING_DIRECTION';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, type PointerEvent, timer } from '../../../engine';
import { drawsAt, onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { IndustryMainUI } from '../../../gen/ui/ui/building/IndustryMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { IndustryLevelRefMgr } from '../../../model/building/config/IndustryLevelRefMgr';
import { LuckyCatRefMgr } from '../../../model/building/config/LuckyCatRefMgr';
import type { IndustryInfoVO } from '../../../model/building/IndustryInfoVO';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { ChatPreviewView } from '../chat/ChatPreviewView';
import { IndustryDecoratePanel } from './IndustryDecoratePanel';
import { IndustrySettlePanel } from './IndustrySettlePanel';
import type { IndustryDecorateItem } from './item/IndustryDecorateItem';
import { ShopInfoPanel } from './ShopInfoPanel';
import { ShopScene } from './ShopScene';
import { WorkerRecruiter } from './WorkerRecruiter';

/**
 * The body is the id of the tapped furniture slot, which the decorate panel then opens with.
 */
declare global {
  interface NewsBodies {
    [NotifyName.IndustrySceneClickSlot]: number;
  }
}

/**
 * This screen reads only the first element. Callers can append where the player came from.
 */
declare global {
  interface ScreenArgs {
    IndustryMain: readonly [buildingRefId: number, ...from: unknown[]];
  }
}

/** Panel that opens inside this screen, for example the one for furniture. */
type Panel = Node & { setData(buildingRefId: number, slotId?: number): void };

const INFO_HEIGHT = 385;
const SWITCH_PAUSE = 500;
/**
 * Milliseconds between showing a shop and playing its sound. A player who leaves or switches
 * before that hears nothing, because `leaveShop` clears the timer.
 */
const SOUND_DELAY = 3000;
const { left, right } = eBUILDING_DIRECTION;

/** Milliseconds until the chat preview is added. The delay lets the shop appear first. */
const CHAT_DELAY = 500;

/**
 * `industryRefId` is the state that everything here depends on. Opening, reopening and the arrows
 * set it and then call `showShop`, which redraws the room, the figures, the cat and the badges.
 * Server replies and notifications redraw only the parts they affect. `view.box` holds at most one
 * inner panel, and the arrows for switching shops are hidden while it is open.
 */
export class IndustryMain extends BaseMediator<IndustryMainUI> {
  static override readonly NAME = 'IndustryMain';
  static override readonly fnId = eFnId.industry;
  override readonly layout = IndustryMainUI;

  /** Id of the shop on the screen (`BuildingRef.refId`). */
  industryRefId = 0;
  /**
   * These three helpers are created in `onInitUI` and must exist before `showShop` runs, since it
   * uses all of them. They live as long as the screen and are carried over from shop to shop.
   */
  private scene!: ShopScene;
  private infoPanel!: ShopInfoPanel;
  private recruiter!: WorkerRecruiter;
  private lastSwitch = 0;

  /**
   * Looked up again on each access, so it follows `industryRefId` after a switch. Callers need
   * data for the current shop to be present.
   */
  private get info() {
    return BuildingProxy.re.getIndustryInfoVO(this.industryRefId) as IndustryInfoVO;
  }

  private get row() {
    return this.info.buildBaseInfoVO.ref;
  }

  // ---- opening and closing

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxTop, view.imgInfo];
    this.fitItemsBottomHeight = [view.boxBottom];
    // The id has to be set before `showShop`, because every lookup in this class goes through it.
    [this.industryRefId] = this.getArgs<'IndustryMain'>();
    view.viewRes1.dataSource = eItem.DOLLAR;
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    this.scene = new ShopScene(view);
    // The recruiter gets a function instead of the info itself. After a switch it therefore works
    // with the new shop, not with the one that was opened first.
    this.recruiter = new WorkerRecruiter(view, () => this.info);
    this.infoPanel = new ShopInfoPanel(view, INFO_HEIGHT);
    this.bindButtons();
    this.showShop(true);
    timer.once(CHAT_DELAY, this, () => view.chatPreview.addChild(new ChatPreviewView()));
  }

  override onReopen() {
    // The existing screen is reused, so this takes the same path as a switch by arrow, but also
    // asks the scene to reset its scale.
    this.goTo(this.getArgs<'IndustryMain'>()[0], true);
  }

  override onClose() {
    this.recruiter.dispose();
    this.leaveShop();
    this.infoPanel.dispose();
    super.onClose();
  }

  override setVisible(visible: boolean) {
    super.setVisible(visible);
    if (visible) this.scene.comeBack();
  }

  private goTo(refId: number, resetScale = false) {
    // Must come before the id changes: `leaveShop` finds the sound to stop through `row`, which
    // would otherwise already belong to the new shop.
    this.leaveShop();
    this.industryRefId = refId;
    this.infoPanel.forget();
    this.showShop(resetScale);
    // An open panel stays open and is given the new shop. No slot is passed, since a slot chosen
    // in the old shop means nothing here.
    (this.view.box.children[0] as Panel | undefined)?.setData(refId);
  }

  /** Shows the current shop's room, income and buttons. */
  private showShop(resetScale = false) {
    this.refresh();
    this.scene.show(this.industryRefId, resetScale);
    this.recruiter.showPrice();
    this.showFlowers();
    this.showCat();
    timer.once(SOUND_DELAY, this, this.playSound);
    const { btnSettle, btnExtension, btnDecorate, btnExtend, btnLuckyCat } = this.view;
    // The path of each badge contains the shop's id, so the badges have to be bound again whenever
    // another shop is shown.
    RPMgr.rebind(btnSettle, this.badge('Settle'));
    RPMgr.rebind(btnExtension, this.badge('Extension'), null, { right: 30, top: 20 });
    RPMgr.rebind(btnDecorate, this.badge('Decorate'));
    RPMgr.rebind(btnExtend, this.badge('Extend'));
    // This badge covers `imgTips`, the badge for the lucky cat's daily reward, so that only one of them is visible.
    RPMgr.rebind(btnLuckyCat, this.badge('LuckyCat'), null, { right: 6, top: 0 });
  }

  private leaveShop() {
    // The timer is identified by this object and the method, which is why `showShop` passes
    // `playSound` itself and not an arrow function. Without this line, a quick switch could leave
    // the old shop's timer running.
    timer.clear(this, this.playSound);
    if (this.row?.enterSound) MusicManager.ins().stopSound(this.row.enterSound);
  }

  private badge(name: string) {
    return RPPathMgr.p3(RPPathMgr.fnId(eFnId.mainShop), this.industryRefId, name);
  }

  private playSound() {
    // A missing or zero `enterSoundLoop` means that the sound plays once. Shops without an
    // `enterSound` stay silent.
    const { enterSound, enterSoundLoop } = this.row ?? {};
    if (enterSound) MusicManager.ins().playSoundByCount(enterSound, enterSoundLoop || 1);
  }

  // ---- buttons

  private bindButtons() {
    const { view } = this;
    const on = (node: Node, tapped: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, tapped);
    for (const button of [view.btnExtend, view.btnInfoTips, view.btnRank, view.btnFlower]) ClickEffect.register(button);
    // The arguments are functions, so the id is read at the moment of the tap. Plain values would
    // keep pointing to the shop that was shown when the buttons were bound.
    opens(view.btnExtend, 'BuildingExtensionDialog', () => [this.industryRefId]);
    opens(view.btnInfoTips, 'BuildingProfitDetailsDialog', () => [this.industryRefId]);
    opens(view.btnRank, 'IndustryRankDialog', () => this.row?.rankType ?? 0);
    opens(view.btnFlower, 'IndustryGiveFlower', () => this.industryRefId);
    on(view.btnLuckyCat, () => this.sendNotification(NotifyName.IndustryLuckyCatOpen, this.industryRefId));
    on(view.btnSettle, () => this.openPanel(IndustrySettlePanel));
    on(view.btnDecorate, () => this.openDecorate());
    on(view.imgTen, this.switchTen);
    on(view.imgLeftArrow, () => this.switchShop(left));
    on(view.imgRightArrow, () => this.switchShop(right));
  }

  private switchTen() {
    if (!OpenMgr.checkTipsOpen(eFnId.chatTween)) return;
    // Asks the server to flip the setting and changes nothing locally. The check mark and the
    // hiring price are redrawn when the `WorkerTenCount` reply arrives.
    const isTen = !GlobalData.player.buildingTenCount;
    BuildingProxy.re.sendWorkerTenCount(this.industryRefId, isTen);
  }

  /** Opens the player's previous or next shop. Ignores a tap that follows too soon after another. */
  private switchShop(direction: eBUILDING_DIRECTION) {
    // With a pause of 500, a switch at 1000 blocks a tap at 1400, while a tap at 1500 goes
    // through. Blocked taps do not extend the pause, because `lastSwitch` is set only after this
    // check.
    if (TimerUtils.serverTime - this.lastSwitch < SWITCH_PAUSE) return;
    this.lastSwitch = TimerUtils.serverTime;
    const next = BuildingUtil.getSwitchBuilding(this.industryRefId, direction);
    // If there is no other shop in this direction, nothing is reloaded, so the sound and the room
    // are left undisturbed.
    if (next && next.refId !== this.industryRefId) this.goTo(next.refId);
  }

  // ---- panels inside this screen

  private openPanel(type: new () => Panel, slotId?: number) {
    const { box } = this.view;
    const [open] = box.children;
    // A panel of the wanted type is kept and only gets new data. Otherwise the old one is
    // destroyed before the new one is added, so that `box.children[0]` is the open panel wherever
    // this class reads it.
    const panel = open instanceof type ? open : new type();
    if (panel !== open) {
      open?.destroy();
      box.addChild(panel);
    }
    panel.setData(this.industryRefId, slotId);
    // Comes last on purpose. A settle panel that is being replaced announces its removal, and the
    // reaction to that shows the arrows again.
    this.setArrowShow(false);
  }

  private openDecorate(slotId?: number) {
    this.openPanel(IndustryDecoratePanel, slotId);
    // The reaction to `IndustryDecorateClose` undoes this, so the two calls have to stay paired.
    this.scene.makeRoom(true);
  }

  setArrowShow(visible: boolean) {
    // Arrows need at least two unlocked shops: with one there is nowhere to go, whatever the
    // caller asks for.
    const hasOthers = BuildingProxy.re.industryInfoVOs.filter(({ isUnlock }) => isUnlock).length > 1;
    this.view.imgLeftArrow.visible = this.view.imgRightArrow.visible = visible && hasOthers;
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...drawsAt(
      [
        CmdCode.BuildingLevelUp,
        CmdCode.IndustryTalentOpera,
        CmdCode.IndustryInfoBc,
        CmdCode.BuildingFurnitureUnlock,
        CmdCode.BuildingFurnitureUnlockBc,
        NotifyName.FIGHT_ATTR_CHANGE,
      ],
      () => this.refresh(),
    ),
    ...onAny([CmdCode.IndustryRecruitment, CmdCode.WorkerTenCount, NotifyName.PlayerLevelUpdate], () => {
      // Unlike the group above, these events also redraw the hiring price.
      this.refresh();
      this.recruiter.showPrice();
    }),
    ...onAny([CmdCode.BuildingFlowerSendBc, NotifyName.IndustryFlowerEnd, NotifyName.IndustryFlowerViewClose], () =>
      this.showFlowers(),
    ),
    ...onAny(
      [CmdCode.BuildingCatLevelUp, CmdCode.BuildingCatActiveBc, CmdCode.BuildingDailyReward, CmdCode.ProductInfo],
      () => this.showCat(),
    ),
    [NotifyName.BUILDING_OPEN_APPOINTMENT]: () => this.openAppointment(),
    [NotifyName.IndustrySettleClose]: () => this.setArrowShow(true),
    [NotifyName.IndustryDecorateClose]: () => {
      // Gives the room back the space that `openDecorate` took.
      this.scene.makeRoom(false);
      this.setArrowShow(true);
    },
    [NotifyName.IndustrySceneClickSlot]: (slotId) => this.openDecorate(slotId),
    [NotifyName.IndustryScenePoint]: ([x, y]) => this.scene.scrollTo(x, y),
  };

  private openAppointment() {
    // Picks the last seat that has no text about a missing unlock. If seats 0 and 1 are open and
    // seat 2 is locked, the result is 1. With no open seat the result is -1 and no dialog opens.
    const index = this.info.talentInfo.findLastIndex(({ notUnlockString }) => !notUnlockString);
    if (index < 0) return;
    ViewMgr.it.pushByName('TalentAppointmentDialog', [this.industryRefId, index, this.info.talentInfo[index]]);
  }

  // ---- income, flower baskets and lucky cat

  private refresh() {
    const { view, info, industryRefId } = this;
    this.infoPanel.show({
      refId: industryRefId,
      level: info.level,
      income: BuildingProfit.ofBuilding(industryRefId),
      workerNum: info.workerNum,
      playerLevel: GlobalData.player.level,
      decoration: IndustryProxy.re.getDecorationValue(industryRefId),
    });
    // The setting belongs to the player, not to the shop, so the mark is the same in each shop.
    view.imgCheck.visible = GlobalData.player.buildingTenCount;
    // The button disappears at the top level: a shop at level 10 keeps it only if a row for level
    // 11 exists. If the feature isn't open yet, the button is gray but still visible.
    view.btnExtend.visible = !!IndustryLevelRefMgr.it.getIndustryLevelRefById(info.level + 1);
    view.btnExtend.gray = !OpenMgr.checkOpenId(eFnId.buildingKj);
    // Server messages can trigger a refresh while a panel is open. Checking the box keeps the
    // arrows hidden in that case.
    this.setArrowShow(!view.box.children.length);
  }

  private showFlowers() {
    this.infoPanel.showFlowers(IndustryProxy.re.getIndustryEffect(this.industryRefId));
    this.view.imgNew.visible = IndustryProxy.re.getNewGivePlayerId().length > 0;
  }

  private showCat() {
    const { btnLuckyCat, imgTips, lblLevel, viewRes } = this.view;
    const cat = LuckyCatProxy.re.getLuckyCatVO(this.industryRefId);
    const price = LuckyCatProxy.re.unlockText(this.industryRefId);
    const bell = LuckyCatRefMgr.it.getBuildingCatRef(this.industryRefId);
    // The button needs either a cat with a level or a text with its price. `hideRecharge`
    // overrides both.
    btnLuckyCat.visible = !SdkUtils.hideRecharge && (!!cat?.catLevel || !!price);
    imgTips.visible = !!cat?.catLevel && cat.canDailyReward();
    // A cat at level 3 gives "Lv.3". Without a level, the label shows the price text instead.
    lblLevel.text = cat?.catLevel ? `Lv.${cat.catLevel}` : price;
    viewRes.visible = !!bell;
    // Shops without a row for the cat have no item to display, so the counter is hidden and its
    // source left as it was.
    if (bell) viewRes.dataSource = bell.levelItemId;
  }

  // ---- new-player guide

  override collectGuideNode() {
    const { view } = this;
    this.setGuideUI(CGuideUid.uid20, view.btnDecorate);
    this.setGuideUI(CGuideUid.uid26, view.btnExtension);
    this.setGuideUI(CGuideUid.uid27, view.btnClose);
    this.setGuideUI(CGuideUid.uid35, view.imgTen);
    this.setGuideUI(CGuideUid.uid44, view.btnSettle);
    this.setGuideUI(CGuideUid.uid49, view.btnExtend);
    // Targets inside a panel are given as functions, because the panel may not exist when the
    // nodes are collected. They return null as long as a different panel, or none, is open.
    this.setGuideUI(CGuideUid.uid21, () => this.slotTab(2));
    this.setGuideUI(CGuideUid.uid22, () => this.decorating?.list.getCell<IndustryDecorateItem>(0)?.btnBuy ?? null);
    this.setGuideUI(CGuideUid.uid24, () => this.slotTab(3));
    this.setGuideUI(CGuideUid.uid25, () => this.decorating?.btnClose ?? null);
    this.setGuideUI(CGuideUid.uid45, () => {
      const [panel] = view.box.children;
      return panel instanceof IndustrySettlePanel ? panel.listCharacter.getCell(0) : null;
    });
  }

  private get decorating() {
    const [panel] = this.view.box.children;
    return panel instanceof IndustryDecoratePanel ? panel : null;
  }

  /**
   * Not a pure lookup: it scrolls the list first, so that the tab is in sight when the guide
   * points to it.
   */
  private slotTab(index: number) {
    const tabs = this.decorating?.listTab;
    tabs?.scrollTo(index);
    return tabs?.getCell(index) ?? null;
  }
}
