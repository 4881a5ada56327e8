/**
 * Screen with all talents (staff members): those in the battle team, the player's other talents, and those that the
 * player doesn't have yet.
 */
import { ConstantRefMgr } from '../../../core/config/ConstantRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { ITEM_QUALITY } from '../../../core/defs/ITEM_QUALITY';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { clock, type Image, type List, type Node, NodeEvent, type PointerEvent, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ERPIconType, eRpSkinType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { TalentBattleInfoDialogUI } from '../../../gen/ui/ui/talent/TalentBattleInfoDialogUI';
import { TalentBattleViewUI } from '../../../gen/ui/ui/talent/TalentBattleViewUI';
import { TalentInfoViewUI } from '../../../gen/ui/ui/talent/TalentInfoViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { buildAhead } from '../../../mg/view/common/layoutsAhead';
import type { PlainScreen } from '../../../mg/view/common/screenArgs';
import { DOUBLE_TAP, ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { FightUtil } from '../../../model/talent/FightUtil';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ItemFucitem1 } from '../item/item/ItemFucitem1';
import { TalentInfoFreeItem } from './item/TalentInfoFreeItem';
import { TalentInfoOnBattleItem } from './item/TalentInfoOnBattleItem';
import { TalentInfoRecruitItem } from './item/TalentInfoRecruitItem';

const COLUMNS = 4;
const ROW = { free: 300, recruit: 336 };
const PLACE = 176;
/** Distance of the lists from the top in layout pixels, with and without the battle team above them. */
const TOP = { withBattle: 490, without: 108 };
const BADGE = { right: 0, top: 4 };
/**
 * Distance between a badge and the top of its slot, in layout pixels, if the button that removes the talent is above
 * the badge.
 */
const BELOW_CLOSE = 50;
const NOVICE = 20;
/**
 * The layouts of a talent's detail screen are built in advance, but only `delay` milliseconds after this screen opens.
 * Otherwise they would slow down its opening.
 */
const DETAILS = { layouts: [TalentBattleInfoDialogUI, TalentBattleViewUI], delay: 300 };

export class TalentInfoView extends BaseMediator<TalentInfoViewUI> {
  static override readonly NAME = 'TalentInfoView';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentInfoViewUI;

  private places: TalentInfoVO[] = [];
  private free: TalentInfoVO[] = [];
  private showsBattleBtn = false;
  private offeredAt = 0;
  private showsTraining = false;
  private shownPower = 0;

  override onInitUI() {
    const { view } = this;
    const opens = (button: Node, screen: PlainScreen, fnId: eFnId) => {
      ClickEffect.register(button);
      button.visible = OpenMgr.checkOpenId(fnId);
      button.on(NodeEvent.Tap, this, (event: PointerEvent) => {
        if (!OpenMgr.checkTipsOpen(fnId, event)) return;
        ViewMgr.it.pushFrom(event.target, screen);
      });
    };
    opens(view.btnBook, 'TalentBookDialog', eFnId.talentBook);
    opens(view.btnGuard, 'ZodiacMainMediator', eFnId.Zodiac);
    view.boxTraining.on(NodeEvent.Tap, this, this.switchTraining);
    const { ED } = EventCenter;
    ED.on(NotifyName.FIGHT_ATTR_CHANGE, this, this.fightAttrChange);
    ED.on(NotifyName.FUC_OPEN_NEW, this, this.openTalent);
    ED.on(NotifyName.TALENT_ON_BATTLE, this, this.updateFreeList);
    this.open();
    timer.callLater(this, this.showRecruitable);
  }

  override onReopen() {
    this.open();
  }

  override onClose() {
    Tween.clearAll(this.view.lbPower);
    super.onClose();
  }

  open() {
    timer.callLater(this, this.refreshAll);
  }

  private refreshAll() {
    this.updateData();
    this.openTalent();
    timer.once(DETAILS.delay, this, buildAhead, [DETAILS.layouts]);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.TalentActiveBc, CmdCode.TalentOnBattle, CmdCode.VehiclePutOnOrTakeOff], () => this.updateData()),
    [CmdCode.PlayerBc]: () => {
      const isCovered = ['TalentBattleView', 'VehicleDetailView'].some((name) => this.facade.hasMediator(name));
      if (!isCovered) this.updateData();
    },
    ...onAny([NotifyName.postCloseTalentBattleView, CmdCode.TalentReset], () => this.refreshAll()),
    [NotifyName.TALENT_ORDER_UPGRADE]: () => {
      this.view.listBattle.refresh();
      this.view.listFree.refresh();
    },
  };

  /** Updates the total power. If it has grown, the number becomes larger for a moment. */
  private fightAttrChange() {
    // While a talent's detail screen covers this one, updates wait until that screen closes.
    if (this.facade.hasMediator('TalentBattleInfoDialog')) return;
    const power = FightUtil.getTotalTalentPower();
    const { lbPower } = this.view;
    if (power > this.shownPower) {
      Tween.clearAll(lbPower);
      lbPower.scale.set(1);
      const back = () => Tween.to(lbPower, { scaleX: 1, scaleY: 1 }, 250);
      Tween.to(lbPower, { scaleX: 1.15, scaleY: 1.15 }, 250, { complete: back });
    }
    this.showPower(power);
  }

  private showPower(power: number) {
    this.shownPower = power;
    this.view.lbPower.text = Lang.Lang.l20 + MathUtil.brief(power);
  }

  // ---- lists of talents

  updateData() {
    const { view } = this;
    // While a talent's detail screen covers this one, updates wait until that screen closes.
    if (this.facade.hasMediator('TalentBattleInfoDialog')) return;
    view.btnBook.visible = OpenMgr.checkOpenId(eFnId.talentBook);
    RPMgr.setNode(view.btnBook, RPTalentPath.bookBasePath(), null, { right: 0, top: 0 });
    RPMgr.setNode(view.btnGuard, RPTalentPath.zodiacBasePath(), null, { skinType: eRpSkinType.upType });
    this.places = TalentUtil.battleTalents(true);
    this.free = TalentUtil.battleTalents(false);
    this.showsBattleBtn = false;
    this.fillPlaces();
    this.scrollToFreePlace();
    this.fillFree();
    this.checkIsTalent();
    this.showPower(FightUtil.getTotalTalentPower(true, false));
    this.labBattleShow();
  }

  private fillPlaces() {
    const { listBattle } = this.view;
    listBattle.itemRender = TalentInfoOnBattleItem;
    listBattle.renderHandler = (cell: TalentInfoOnBattleItem, index: number) => {
      const talent = this.places[index];
      cell.setData(talent);
      cell.showTraining(this.showsTraining);
      const isOwned = talent.talentRefId > 0;
      const path = isOwned ? RPTalentPath.talentPath(talent.talentRefId) : RPTalentPath.talentFreePath(index);
      const place = { right: BADGE.right, top: cell.btnClose.visible ? BELOW_CLOSE : BADGE.top };
      // The badge is lower if `btnClose` is above it. The list reuses its entries for other slots, so the position is
      // set each time.
      const callback = (badge: Image) => Object.assign(badge, place);
      RPMgr.rebind(cell, path, isOwned ? null : ERPIconType.Default, { callback });
    };
    listBattle.array = this.places;
  }

  private scrollToFreePlace() {
    const free = this.places.findIndex(({ talentRefId }) => talentRefId === 0);
    if (free < 0) return;
    this.view.listBattle.scrollBar.value = free > 3 && this.free.length ? PLACE * (free - 3) - 80 : 0;
  }

  private fillFree() {
    const { lbFree, listFree, listChannel, boxFree } = this.view;
    const hasFree = this.free.length > 0;
    lbFree.text = hasFree ? Lang.p772 : Lang.p773;
    listFree.visible = hasFree;
    listChannel.visible = !hasFree;
    if (hasFree) {
      listFree.itemRender = TalentInfoFreeItem;
      listFree.renderHandler = (cell: TalentInfoFreeItem, index: number) => {
        const talent = this.free[index];
        cell.setData(talent);
        cell.showBattleBtn(this.showsBattleBtn);
        cell.showTraining(this.showsTraining);
        RPMgr.rebind(cell, RPTalentPath.talentPath(talent.talentRefId), ERPIconType.Default, BADGE);
      };
      this.fillGrid(listFree, this.free, ROW.free);
      boxFree.height = listFree.y + listFree.height;
    } else {
      listFree.array = [];
      boxFree.height = this.showChannels();
    }
  }

  /** Lists links to features where the player gets talents. Returns the height of the list with its heading. */
  private showChannels() {
    const { listChannel } = this.view;
    const ways = ConstantRefMgr.it.getConstantRefById('talentAcquisition')?.value.split(',') ?? [];
    GameUtil.setList(listChannel, ways, ItemFucitem1);
    return listChannel.y + listChannel.height;
  }

  checkIsTalent() {
    const { listRecruit, boxRecruit } = this.view;
    const recruits = TalentUtil.showAllTalents();
    boxRecruit.visible = recruits.length > 0;
    listRecruit.itemRender = TalentInfoRecruitItem;
    listRecruit.renderHandler = (cell: TalentInfoRecruitItem, index: number) => {
      cell.setData(recruits[index]);
      const path = RPTalentPath.talentRecruitPath(recruits[index].talentRefId);
      RPMgr.rebind(cell, path, ERPIconType.Default, BADGE);
    };
    this.fillGrid(listRecruit, recruits, ROW.recruit);
    boxRecruit.height = listRecruit.y + listRecruit.height;
  }

  private fillGrid(list: List, talents: readonly TalentInfoVO[], rowHeight: number) {
    const rows = this.repeatyNum(talents);
    list.height = rowHeight * rows + list.spaceY * Math.max(0, rows - 1);
    list.array = [...talents];
  }

  repeatyNum(list: readonly unknown[]) {
    return Math.ceil(list.length / COLUMNS);
  }

  /** Shows how many slots of the battle team are taken, and how many are unlocked. */
  labBattleShow() {
    const open = this.places.filter(({ talentRefId }) => talentRefId >= 0);
    this.view.lbBattle.text = `${open.filter(({ talentRefId }) => talentRefId).length}/${open.length}`;
  }

  /** Shows the battle team if its feature is unlocked. `checkOpen` returns an empty text for unlocked features. */
  openTalent() {
    const { boxBattle, panelAll } = this.view;
    boxBattle.visible = !OpenMgr.checkOpen(eFnId.talentFormation);
    panelAll.top = boxBattle.visible ? TOP.withBattle : TOP.without;
  }

  /** If the player can recruit a talent with fragments, scrolls to the talents that aren't recruited yet. */
  private showRecruitable() {
    const { boxRecruit, panelAll } = this.view;
    const canRecruit = TalentUtil.showAllTalents().some((talent) => talent.currTotalNum >= talent.showTotalNum);
    if (boxRecruit.visible && canRecruit) Tween.to(panelAll.vScrollBar, { value: boxRecruit.y }, 500);
  }

  // ---- taps

  private switchTraining() {
    this.showsTraining = !this.showsTraining;
    this.view.imgTraining.visible = this.showsTraining;
    this.view.listFree.refresh();
    this.view.listBattle.refresh();
  }

  /**
   * Runs when the player taps a free slot of the battle team. Shows or hides the buttons that put free talents there.
   */
  updateFreeList() {
    if (!this.free.length) return UIHelper.showTips(Lang.Lang.lb73);
    // Ignores the second half of a double tap, which would hide the buttons again.
    if (clock.now() - this.offeredAt < DOUBLE_TAP) return;
    this.offeredAt = clock.now();
    this.showsBattleBtn = !this.showsBattleBtn;
    this.view.listFree.refresh();
  }

  // ---- new-player guide

  getBookBtn() {
    return this.view.btnBook;
  }

  override collectGuideNode() {
    const { listFree, panelAll } = this.view;
    this.setGuideUI(CGuideUid.uid54, () => {
      panelAll.vScrollBar.value = 0;
      return listFree.getCell(this.free.findIndex(({ level }) => level < NOVICE));
    });
    this.setGuideUI(CGuideUid.uid56, () => this.placeAt(0));
    this.setGuideUI(CGuideUid.uid189, () =>
      this.placeAt(
        Math.max(
          0,
          this.places.findIndex(({ talentRefId }) => !talentRefId),
        ),
      ),
    );
    this.setGuideUI(CGuideUid.uid208, () => this.getBookBtn());
    this.setGuideUI(CGuideUid.uid209, () => this.gifted());
  }

  /** Returns the list entry of the first talent whose quality is high enough to unlock potential (潜能). */
  private gifted() {
    const isGifted = ({ talentRefId, order }: TalentInfoVO) => talentRefId > 0 && order >= ITEM_QUALITY.ORANGE;
    const place = this.places.findIndex(isGifted);
    if (place >= 0) return this.placeAt(place);
    const { listFree, panelAll } = this.view;
    const index = this.free.findIndex(isGifted);
    panelAll.vScrollBar.value = ROW.free * Math.floor(Math.max(0, index) / COLUMNS);
    return listFree.getCell(index);
  }

  private placeAt(index: number) {
    const { listBattle } = this.view;
    listBattle.scrollBar.value = PLACE * index;
    return listBattle.getCell(index);
  }
}
