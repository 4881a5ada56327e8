/**
 * Screen about one god of the temple (五路财神), who strengthens talents (staff members) and shops. Here, players summon
 * the god, and increase the god's level and grade (品).
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { type Image, NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { drawsAt, onAny, type Reactions } from '../../../framework/Mediator';
import { eRpSkinType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdGodInfo } from '../../../gen/proto/fiveGods_pb';
import { TempleMainUI } from '../../../gen/ui/ui/temple/TempleMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { type TempleRef, TempleRefMgr, type TempleStageRef } from '../../../model/temple/TempleRefMgr';
import { isUnlockable, unlockCostOf } from '../../../model/temple/templeRules';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { shineOn } from './item/giftRows';
import { showCost } from './item/showCost';
import { showStatue } from './item/showStatue';

/**
 * Shows one god at a time and lets the player turn to the neighbouring gods without leaving the
 * screen. The field `god` selects what is shown: draw() takes the god's state from TempleProxy and
 * passes it to the statue, the lock and both tab pages. Actions only send requests; the screen
 * changes when the server's message arrives and a reaction calls draw() again. Badges depend on
 * the god but not on its state, so they are set apart from draw(), at the start and after each
 * turn.
 */
const FADE = 150;
const PART_FADE = 200;

declare global {
  interface ScreenArgs {
    /** God to show. */
    TempleMain: TempleRef;
  }
}

export class TempleMain extends BaseMediator<TempleMainUI> {
  static override readonly NAME = 'TempleMain';
  override readonly layout = TempleMainUI;

  private god = TempleRefMgr.it.getRefs()[0];
  /** Number of finished parts of the temple. When another part is finished, its picture fades in. */
  private part = 0;

  /**
   * Compares the table rows by identity, so the argument must be the object from TempleRefMgr and
   * not a copy.
   */
  override shows(god: TempleRef) {
    return god === this.god;
  }

  override onInitUI() {
    const { view } = this;
    // If the screen is opened without a god, the first god of the table stays selected.
    this.god = this.getArgs<'TempleMain'>() ?? this.god;
    view.btn1.on(NodeEvent.Tap, this, () => this.choose(0));
    view.btn2.on(NodeEvent.Tap, this, () => this.choose(1));
    view.btnLeft.on(NodeEvent.Tap, this, () => this.turn(-1));
    view.btnRight.on(NodeEvent.Tap, this, () => this.turn(1));
    opens(view.btnAdd, 'AddDialog');
    // The button and the lock picture share one handler, which checks for itself whether the god
    // can be summoned.
    for (const node of [view.btnLock, view.imgLock]) node.on(NodeEvent.Tap, this, this.unlock);
    this.draw();
    this.choose(0);
    this.setBadges();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.FiveGodsUnlock, CmdCode.FiveGodsStageUp], () => {
      // Only summoning and a new grade light up the statue here. After a donation, draw() updates
      // the level page, which notices the new level and plays its own effect.
      shineOn(this.view.boxStatue);
      this.draw();
    }),
    ...drawsAt(
      [CmdCode.FiveGodsLevelUp, CmdCode.FiveGodsConditionUnlockBc, NotifyName.ItemRefresh, CmdCode.ItemBc],
      () => this.draw(),
    ),
  };

  override onClose() {
    const { view } = this;
    // Stops running fades before the screen closes, so that they don't go on changing its
    // controls.
    Tween.clearAll(view.boxContent);
    for (const part of this.parts) Tween.clearAll(part);
    super.onClose();
  }

  // ---- choosing a god and a tab

  private turn(step: number) {
    const gods = TempleRefMgr.it.getRefs();
    // Adding the length before taking the remainder makes the list circular in both directions.
    // With five gods, a step of -1 from place 0 gives (-1 + 5) % 5 = 4, and a step of 1 from place
    // 4 gives 0.
    const place = gods.findIndex(({ refId }) => refId === this.god.refId) + step;
    // Must come before draw(). Otherwise, the next god's number of finished parts would be
    // compared with the previous god's, and a part would fade in although nothing was built.
    this.part = 0;
    this.god = gods[(place + gods.length) % gods.length];
    this.draw();
    this.setBadges();
    const { boxContent } = this.view;
    // Quick taps can start a new turn during a fade. Clearing the old one first leaves a single
    // chain of fades, which ends at full opacity.
    Tween.clearAll(boxContent);
    const show = () => Tween.to(boxContent, { alpha: 1 }, FADE);
    Tween.to(boxContent, { alpha: 0 }, FADE, { complete: show });
  }

  /**
   * Only switches visibility. draw() updates both pages, also the hidden one, so a change of tab
   * needs no redraw.
   */
  private choose(tab: number) {
    const { view } = this;
    view.btn1.selected = view.viewLv.visible = tab === 0;
    view.btn2.selected = view.viewStage.visible = tab === 1;
  }

  private setBadges() {
    const { view, god } = this;
    const path = (name: string) => RPPathMgr.p3(RPPathMgr.prePath(eFnId.Temple), god.refId, name);
    // The buttons stay the same when the player turns to another god, so they must let go of the
    // old god's badge paths before they get new ones.
    for (const node of [view.btn1, view.btn2, view.btnLock]) RPMgr.release(node);
    RPMgr.setNode(view.btn1, path('lv'), { skinType: eRpSkinType.upType });
    RPMgr.setNode(view.btn2, path('stage'));
    RPMgr.setNode(view.btnLock, path('unlock'), null, { right: 0, top: 0 });
  }

  // ---- statue of the god, and unlocking

  private get parts(): Image[] {
    // The order must match the rows of getPartRefs(), because showParts() pairs pictures and rows
    // by index.
    const { imgPart1, imgPart2, imgPart3, imgPart4, imgPart5, imgPart6 } = this.view;
    return [imgPart1, imgPart2, imgPart3, imgPart4, imgPart5, imgPart6];
  }

  private draw() {
    const { view, god } = this;
    view.titleName.text = god.name;
    [view.viewRes1, view.viewRes2].forEach((counter, index) => {
      counter.dataSource = god.consumeResources[index];
    });
    const info = TempleProxy.re.getInfo(god.refId);
    // The name and the resource counters need only table data and are already set here. The rest
    // depends on the player's state and stays as it was if there is none.
    if (!info) return;
    this.showParts(info);
    this.showStatue(info.unlock ? TempleRefMgr.it.getStageRef(god.refId, info.stage) : null);
    view.viewTitle.update(god, info.unlock, info.stage, info.level);
    this.showLock(info);
    view.viewStage.update(god);
    view.viewLv.update(god);
  }

  private showParts({ refId, level, unlock }: CmdGodInfo) {
    const rows = TempleRefMgr.it.getPartRefs();
    // A part stands once the god has reached the last level of the part's range. For a part with
    // levels 11 to 20, level 19 still shows the locked picture, and level 20 the finished one.
    const stands = ({ refId: part }: { refId: number }) =>
      unlock && level >= TempleRefMgr.it.getprogNum(refId, part)[1];
    this.parts.forEach((image, index) => {
      const row = rows[index];
      const picture = row && (stands(row) ? row.pic : row.lockPic);
      image.skin = picture ? `ui/temple/${picture}.png` : '';
    });
    const reached = rows.filter(stands).length;
    // A count of 0 means that there is nothing to compare with, as on the first drawing of a god,
    // so no fade plays then. If the count goes from 1 to 2, parts[1] fades in. This relies on the
    // parts being finished in table order.
    if (this.part && reached !== this.part) Tween.from(this.parts[reached - 1], { alpha: 0 }, PART_FADE);
    this.part = reached;
  }

  private showStatue(stage: TempleStageRef | null) {
    const { view } = this;
    view.imgLock.visible = !stage;
    view.boxStatue.visible = !!stage;
    if (stage) showStatue(view, stage);
  }

  private showLock({ unlock }: CmdGodInfo) {
    const { view, god } = this;
    const canUnlock = isUnlockable(god);
    const cost = unlockCostOf(god);
    view.boxLock.visible = !unlock;
    view.btnLock.skin = `ui/temple/wlcs_btn_0${canUnlock ? 1 : 2}.png`;
    view.imgGlow.visible = canUnlock;
    // A god has either a price or a condition on display. If there is no price, showCost() below
    // returns without touching the icon and label, which are hidden with their box.
    view.boxCost.visible = !!cost;
    view.lbCondition.visible = !cost;
    view.lbCondition.text = god.openCondition ? OpenMgr.conditionDesc(god.openCondition) : '';
    showCost(view.imgCost, view.lbCost, cost, !!cost?.isEnough);
  }

  private unlock({ target }: PointerEvent) {
    const { god } = this;
    const info = TempleProxy.re.getInfo(god.refId);
    // The lock picture and button can be tapped before the state has arrived, or again after the
    // god was summoned. Neither case may send a request.
    if (!info || info.unlock) return;
    // Nothing is redrawn here. The FiveGodsUnlock reaction does this after the server has accepted
    // the request.
    if (isUnlockable(god)) void TempleProxy.re.send961(god.refId);
    else if (god.openCondition) UIHelper.showTips(Lang.w190);
    else {
      UIHelper.showTips(Lang.w191);
      const cost = unlockCostOf(god);
      // Gods with a condition never get here, so the hint about where to find items appears only
      // if the price is what the player lacks.
      if (cost) UIHelper.showItemGetWay(cost, target);
    }
  }
}
