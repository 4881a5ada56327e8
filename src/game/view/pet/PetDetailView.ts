/**
 * Screen where the player improves a pet (灵宠): raises its level, adds stars, and increases its attributes with
 * injections (附灵).
 */
import { ColorConsts } from '../../../core/defs/Colors';
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_SHOW_SALE_TYPE } from '../../../core/defs/eITEM_SHOW_SALE_TYPE';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ERPIconType, eRpSkinType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdPetInfoVO } from '../../../gen/proto/pet_pb';
import { PetDetailViewUI } from '../../../gen/ui/ui/pet/PetDetailViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { PetLevelRefMgr } from '../../../model/pet/config/PetLevelRefMgr';
import { type PetRef, PetRefMgr } from '../../../model/pet/config/PetRefMgr';
import { PetSoulRefMgr } from '../../../model/pet/config/PetSoulRefMgr';
import { PetStarRefMgr } from '../../../model/pet/config/PetStarRefMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PetBreakAttrItem } from './item/PetBreakAttrItem';
import { PetInjectAttrItem } from './item/PetInjectAttrItem';
import { PetUpgradeAttrItem } from './item/PetUpgradeAttrItem';
import { showPetHeader } from './petHeader';

declare global {
  interface ScreenArgs {
    /**
     * `row` and `pet` must describe the same pet: `row` is its config and `pet` its current state.
     * If `isWorn` is left out, the arrows switch between unassigned pets.
     */
    PetDetailView: readonly [type: number, row: PetRef, pet: CmdPetInfoVO, isWorn?: boolean];
  }
}

const { PetDetailTypeUpgrade: LEVELS, PetDetailTypeInject: INJECTIONS, PetDetailTypeBreak: STARS } = PetUtil;
const { minAtk, maxAtk, minHp, maxHp, atkPercent, hpPercent } = eAttributeType;
/**
 * Shared by the checkbox for ten levels and by the button for ten injections. It is also the value
 * stored as the player's choice.
 */
const STEPS_AT_ONCE = 10;
/** Milliseconds between a reply and the next request for injections (附灵), which strengthen the pet. */
const INTERVAL = 100;
const [AFFORDABLE, SHORT] = ['#bff0a8', '#ffb3a8'];

export class PetDetailView extends BaseMediator<PetDetailViewUI> {
  static override readonly NAME = 'PetDetailView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetDetailViewUI;

  private type = LEVELS;
  /**
   * Set by `open` before the first `update`, so the other methods read it without a check. `ref`
   * and `vo` belong together and must be replaced in the same step, as `open` and `show` do.
   */
  private ref!: PetRef;
  private vo!: CmdPetInfoVO;
  /** True if the arrows switch between pets that talents (staff members) have, false if between unassigned pets. */
  private isWorn = false;
  /** Id of the talent (staff member) who has the pet, or 0 if nobody has it. The screen then shows no badges. */
  private talentRefId = 0;
  /**
   * True while a tap on the button for ten injections waits to be sent. `injectTen` switches it,
   * and `sendQuickInject` clears it when it takes the tap up.
   */
  private isQuickInject = false;
  /**
   * True from an injection request until its reply or its failure. A waiting request for ten
   * injections isn't sent during that time.
   */
  private isSending = false;
  /**
   * Server time of the last injection reply. The initial 0 lies so far back that the first request
   * needn't wait.
   */
  private answeredAt = 0;

  override onInitUI() {
    const { view } = this;
    const on = (node: Node, tapped: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, tapped);
    for (const [button, title, type] of this.tabs) {
      button.setTitle(title);
      button.on(NodeEvent.Tap, this, () => this.choose(type));
    }
    view.boxTen.on(NodeEvent.Tap, this, this.switchTen);
    on(view.btnUpgrade, this.levelUp);
    on(view.btnInjectOne, () => this.inject(1));
    on(view.btnQuickInject, this.injectTen);
    on(view.btnBreakOne, this.breakThrough);
    on(view.btnReset, this.reset);
    on(view.btnSell, this.sell);
    on(view.btnSelect, this.give);
    on(view.btnTakeOff, this.takeOff);
    on(view.btnChange, this.change);
    on(view.imgLeft, () => this.step(-1));
    on(view.imgRight, () => this.step(1));
    // A tap elsewhere on the screen withdraws a waiting request for ten injections. `injectTen`
    // stops its own tap from getting here.
    view.on(NodeEvent.Tap, this, this.cancelQuickInject);
    // Runs on each frame, because a tap on the button for ten injections may have to wait for a
    // reply and for `INTERVAL`. Without a waiting tap it returns at once.
    timer.frameLoop(1, this, this.sendQuickInject);
    this.open();
  }

  /** Shows another pet if this screen is opened again before it is closed. */
  override onReopen() {
    this.open();
  }

  private open() {
    // The arguments are read again on each opening, so a reopened screen takes over the new tab
    // page, pet and group of pets.
    const [type, row, pet, isWorn = false] = this.getArgs<'PetDetailView'>();
    // A type of 0 opens the tab page for levels.
    this.type = type || LEVELS;
    this.ref = row;
    this.vo = pet;
    this.isWorn = isWorn;
    this.talentRefId = pet.talentRefId;
    // Restores the choice that `switchTen` stored. This must come before `update`, because
    // `levels` reads the checkbox.
    this.view.checkTen.selected = UserLocalStore.getPetChoice() === STEPS_AT_ONCE;
    this.update();
    this.bindBadges();
  }

  /** Closes the screen, or returns to the tab page for levels if another tab page is shown. */
  override onBtnClose(event?: PointerEvent) {
    if (this.type === LEVELS) super.onBtnClose(event);
    else this.choose(LEVELS);
  }

  /**
   * One table for both uses: `onInitUI` takes titles and tap handlers from it, and `update` marks
   * the button whose type is shown.
   */
  private get tabs() {
    const { btnAttr, btnInject, btnBreak } = this.view;
    return [
      [btnAttr, '等级', LEVELS],
      [btnInject, '附灵', INJECTIONS],
      [btnBreak, '突破', STARS],
    ] as const;
  }

  private choose(type: number) {
    this.type = type;
    this.update();
  }

  // ---- notifications, previous and next pet

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.ItemBc, CmdCode.PetLevelUp, CmdCode.PetBreak, CmdCode.PetGift, CmdCode.PetReset], () =>
      timer.callLater(this, this.update),
    ),
    // Frees the way for the next request and starts the pause that `sendQuickInject` keeps.
    // `update` then reads the pet's new values.
    [CmdCode.PetInject]: () => {
      this.isSending = false;
      this.answeredAt = TimerUtils.serverTime;
      this.update();
    },
    [CmdCode.PetPutOnOrTakeOff]: ({ uniqueId, operatorType }) => {
      // A reply without `operatorType` means that the pet was taken off, and the screen closes.
      // Otherwise the pet from the reply is shown. After `change` that is a different pet from the
      // one on screen, so the screen moves on to it.
      if (!operatorType) return ViewMgr.it.popMediator(this);
      this.show(PetProxy.re.getPetInfoByUniqueId(uniqueId));
    },
    [CmdCode.PetSale]: () => ViewMgr.it.popMediator(this),
  };

  private show(pet?: CmdPetInfoVO) {
    const row = pet && PetRefMgr.it.getPetRefById(pet.itemRefId);
    // Pet, config row and talent change together or not at all. If the pet or its row isn't found,
    // the current pet stays and is only drawn again.
    if (row) [this.vo, this.ref, this.talentRefId] = [pet, row, pet.talentRefId];
    this.update();
    // The badge paths contain the talent's id, so they must be bound again whenever the pet on
    // screen may have changed.
    this.bindBadges();
  }

  private step(direction: number) {
    // A `direction` of -1 is the previous pet and 1 the next. `isWorn` selects the group of pets
    // that is stepped through, the same group that `update` counts for the arrows.
    this.show(PetProxy.re.getNearbyPet(this.vo, direction, this.isWorn));
  }

  // ---- updating the screen

  private update() {
    const { view, ref, vo } = this;
    showPetHeader(view, ref, vo);
    view.titleName.text = { [LEVELS]: Lang.t39, [INJECTIONS]: Lang.t40, [STARS]: Lang.t41 }[this.type] ?? Lang.t39;
    const power = MathUtil.brief(PetUtil.getPetPower(ref.refId, vo));
    view.txtPower.text = StringUtil.format(Lang.Lang.lb36, power);
    // With a single pet in the group there is nothing to switch to, so both arrows are hidden.
    view.imgLeft.visible = view.imgRight.visible = PetProxy.re.getWearPet(this.isWorn).length > 1;
    for (const [button, , type] of this.tabs) button.selected = type === this.type;
    view.boxUpgrade.visible = this.type === LEVELS;
    view.boxInject.visible = this.type === INJECTIONS;
    view.boxBreak.visible = this.type === STARS;
    this.showOwner();
    // Only the visible tab page is filled. `choose` calls `update`, so a page gets current values
    // when it is selected.
    if (this.type === INJECTIONS) this.showInjections();
    else if (this.type === STARS) this.showStars();
    else this.showLevels();
    this.showSkill();
  }

  private showOwner() {
    const { view, vo } = this;
    const isWorn = vo.talentRefId > 0;
    // The button is gray in the same two cases in which `reset` refuses with a tip: a talent has
    // the pet, or the pet is idle.
    view.btnReset.gray = isWorn || PetProxy.re.isIdlePet(vo);
    view.txtOwner.text = Lang.Lang.lb38 + (VehicleUtil.getOwnerName(vo.talentRefId) || Lang.Lang.lb35);
    view.boxIdle.visible = !isWorn;
    view.boxOwner.visible = isWorn;
  }

  private get types() {
    return this.ref.attrId.split(',').map(Number);
  }

  // ---- raising the pet's level

  private get topLevel() {
    return PetLevelRefMgr.it.getPetMaxLevel(this.ref.refId);
  }

  /** How many levels the next tap can add. */
  private get levels() {
    // Never goes past the top level. With ten selected, level 95 of 100 gives min(10, 5) = 5. At
    // the top level it gives 0, which `levelUp` answers with a tip.
    return Math.min(this.view.checkTen.selected ? STEPS_AT_ONCE : 1, this.topLevel - this.vo.level);
  }

  private showLevels() {
    const { view, ref, vo, levels, types } = this;
    view.item.dataSource = PetUtil.upgradeItemId;
    view.txtUpgradeLevel.text = `LV.${vo.level}/${this.topLevel}`;
    // This is the cost of all the steps together, not of one level. If there is no cost, it is
    // shown as 0 and counts as affordable.
    const cost = PetUtil.getUpgradeCost(ref.refId, vo.level, vo.level + levels);
    const isEnough = !cost || ItemUtils.getResItemNum(cost.itemRefId) >= cost.count;
    view.imgItem.skin = PathUtil.getItem(PetUtil.upgradeItemId);
    view.txtCost.text = MathUtil.brief(cost?.count ?? 0);
    view.txtCost.color = isEnough ? AFFORDABLE : SHORT;
    // Adds at most one percentage for attack and one for HP, even if the pet has both the minimum
    // and the maximum of each. Percentages that are empty for this pet are left out.
    const rates = [
      ...(types.some((type) => type === minAtk || type === maxAtk) ? [atkPercent] : []),
      ...(types.some((type) => type === minHp || type === maxHp) ? [hpPercent] : []),
    ].filter((type) => !PetUtil.getPetAttrVO(ref.refId, type, vo).isEmpty());
    // `levels` is part of each row, so the list has to be set again when the checkbox or the pet's
    // level changes.
    const rows = [...types, ...rates].map((type) => [type, vo.uniqueId, levels] as const);
    GameUtil.setList(view.listAttr, rows, PetUpgradeAttrItem);
  }

  private switchTen() {
    const { checkTen } = this.view;
    checkTen.selected = !checkTen.selected;
    // Stored so that `open` can select the checkbox again the next time.
    UserLocalStore.setPetChoice(checkTen.selected ? STEPS_AT_ONCE : 1);
    this.update();
  }

  /**
   * Raises the pet as far as the material allows, up to the selected number of steps. If ten
   * levels are selected and the material covers four, four are requested. The tips appear only if
   * no level is possible or not even one can be paid.
   */
  private levelUp({ target }: PointerEvent) {
    const { ref, vo, levels } = this;
    const { petIsMaxEnhancedLimit, petNoEnoughEnhanceMaterial } = Lang.languagePet;
    if (levels <= 0) return UIHelper.showTips(petIsMaxEnhancedLimit);
    // The cast relies on the check above: `more` is at least 1 and at most `levels`, so the range
    // stays within the pet's levels.
    const costOf = (more: number) => PetUtil.getUpgradeCost(ref.refId, vo.level, vo.level + more) as ItemVO;
    let affordable = 0;
    // Each round checks the total cost from the current level, not just that of the added level.
    // If the cost of five levels is too high, the loop ends with `affordable` at 4.
    while (affordable < levels && ItemUtils.isCostEnough([costOf(affordable + 1)])) affordable++;
    if (!affordable) {
      UIHelper.showTips(petNoEnoughEnhanceMaterial);
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
      return UIHelper.showItemGetWay(costOf(1));
    }
    // The request carries the level to reach, not the number of steps: four steps from level 20
    // send 24.
    PetProxy.re.requestPetLevelUp(vo.uniqueId, vo.level + affordable);
  }

  // ---- injections that raise the pet's attributes

  private get stage() {
    // Config row of the current injection level. A pet without `injectionInfo` counts as level 0.
    return PetSoulRefMgr.it.getPetSoulRef(this.ref.refId, this.vo.injectionInfo?.level ?? 0);
  }

  private showInjections() {
    const { view, vo, stage } = this;
    const { petInjectOne, petInjectUp } = Lang.languagePet;
    view.item.dataSource = PetUtil.injectItemId;
    view.txtInjectLevel.text = (vo.injectionInfo?.level ?? 0) + Lang.p908;
    const rows = this.types.map((type) => [type, vo.uniqueId] as const);
    GameUtil.setList(view.listInject, rows, PetInjectAttrItem);
    // The attribute rows don't need the config row, but the costs below do.
    if (!stage) return;
    // There are three states. Below the limits, the price of an injection is shown and ten at once
    // are offered. At the limits, the price of the next injection level is shown, without the
    // button for ten. At the top level too, the box for the maximum replaces the costs.
    const isFull = PetProxy.re.isInjectNeedAttrFull(vo);
    const isTop = isFull && PetProxy.re.isInjectLevelMax(vo);
    view.boxInjectMax.visible = isTop;
    view.boxInjectCost.visible = !isTop;
    view.btnQuickInject.visible = !isFull;
    view.lbInjectOne.text = isFull ? petInjectUp : petInjectOne;
    const [cost] = ItemUtils.design2itemList(isFull ? stage.costNext : stage.cost);
    if (!cost) return;
    view.imgOne.skin = view.imgTen.skin = cost.getItemIcon();
    view.txtOne.text = MathUtil.brief(cost.count);
    // Price of ten injections: a cost of 3 is shown as 30.
    view.txtTen.text = MathUtil.brief(cost.count * STEPS_AT_ONCE);
  }

  /**
   * Requests injections (附灵), which increase the pet's attributes up to a limit. If all attributes have reached it,
   * requests the next injection level, which increases the limit.
   */
  private inject(count: number) {
    const { vo, stage } = this;
    if (!stage) return;
    const isFull = PetProxy.re.isInjectNeedAttrFull(vo);
    // The pet's level matters only for the next injection level. Injections below the limits
    // aren't held back by `needLevel`.
    if (isFull && vo.level < stage.needLevel)
      return UIHelper.showTips(StringUtil.format(Lang.languagePet.petInjectNeedNotLevel, stage.needLevel));
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(isFull ? stage.costNext : stage.cost)) return;
    // Set before the request goes out, so that the frame loop can't send another one meanwhile.
    // The `PetInject` reaction clears it on a reply.
    this.isSending = true;
    // After a failure the flag must be cleared here, or the button for ten injections would stay
    // blocked until some later reply.
    PetProxy.re.requestPetInject(vo.uniqueId, count).catch(() => {
      this.isSending = false;
    });
  }

  /**
   * Schedules a request for ten injections, which strengthen the pet. A second tap cancels the request if
   * `sendQuickInject` hasn't sent it yet.
   */
  private injectTen(event: PointerEvent) {
    // The tap would otherwise go on to the view, where `cancelQuickInject` would clear the flag
    // that is set here.
    event.stopPropagation();
    this.isQuickInject = !this.isQuickInject;
  }

  private cancelQuickInject() {
    this.isQuickInject = false;
  }

  private sendQuickInject() {
    // After a reply at 5000, the request still waits at 5060 and is sent from 5100 on, because a
    // difference of 100 is no longer below `INTERVAL`.
    if (!this.isQuickInject || this.isSending || TimerUtils.serverTime - this.answeredAt < INTERVAL) return;
    // Cleared before sending, so one tap leads to at most one request. If all attributes have
    // reached their limits, the tap is dropped, so this path doesn't ask for the next injection
    // level.
    this.isQuickInject = false;
    if (!PetProxy.re.isInjectNeedAttrFull(this.vo)) this.inject(STEPS_AT_ONCE);
  }

  // ---- adding stars to the pet

  private showStars() {
    const { view, ref, vo } = this;
    const isTop = PetProxy.re.isBreakLevelMax(vo);
    view.txtBreakLevel.text = vo.breakLevel + Lang.t43;
    view.boxBreakMax.visible = isTop;
    view.boxBreakCost.visible = !isTop;
    // Shows what the next star will give, or the current star if there is no higher one. With
    // `breakLevel` 4, that is row 5 below the top and row 4 at the top.
    const told = PetStarRefMgr.it.getPetStarRef(ref.refId, vo.breakLevel + (isTop ? 0 : 1));
    const effect = FightAttributionVO.parseByArr(told?.effect);
    // A type can give two rows, one for its value and one for its percentage. Parts that are 0 get
    // no row.
    const rows = this.types.flatMap((type) => {
      const { attrNum, tenThousand } = effect.getAttrVOByType(type);
      return [
        ...(attrNum ? [[type, vo.uniqueId, false] as const] : []),
        ...(tenThousand ? [[type, vo.uniqueId, true] as const] : []),
      ];
    });
    GameUtil.setList(view.listBreak, rows, PetBreakAttrItem);
    const { cost, owned } = this.material;
    if (!cost) return;
    view.itemBreak.setData(new ItemVO(cost.itemRefId));
    view.lbBreak.text = cost.itemName;
    view.txtBreak.text = `${owned}/${cost.count}`;
    view.txtBreak.color = owned >= cost.count ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
  }

  /**
   * Item that the next star costs, and how many the player has. The cost can be other pets of the same kind, so this
   * pet isn't counted.
   */
  private get material() {
    const { ref, vo } = this;
    // The row of the current star holds the price of the next one. With `breakLevel` 2, the cost
    // comes from row 2, while `showStars` takes the effects from row 3.
    const [cost] = ItemUtils.design2itemList(PetStarRefMgr.it.getPetStarRef(ref.refId, vo.breakLevel)?.cost);
    // One is subtracted only if the cost is this kind of pet and this pet is idle. With three in
    // stock including this one, two can be spent.
    const own = cost?.itemRefId === ref.refId && PetProxy.re.isIdlePet(vo) ? 1 : 0;
    return { cost, owned: cost ? ItemUtils.getResItemNum(cost.itemRefId) - own : 0 };
  }

  private breakThrough() {
    const { cost, owned } = this.material;
    // Uses the same `material` as the display, so a count shown in red is also refused here.
    if (!cost || owned < cost.count) return UIHelper.showTips(Lang.p806);
    PetProxy.re.requestPetBreak(this.vo.uniqueId);
  }

  // ---- skill

  private showSkill() {
    const { view, ref, vo } = this;
    const skill = PetUtil.getPetSkill(ref.refId, vo.breakLevel);
    view.boxSkill.visible = !!skill;
    view.lblNoSkill.visible = !skill;
    if (!skill) return;
    view.imgSkill.skin = PathUtil.petSkillIcon(skill.icon);
    view.lbSkill.text = skill.name;
    view.lbSkillLevel.text = `LV${skill.level}`;
    view.htmlSkill.html = skill.desc;
    // `star` is the number of stars at which the next skill level comes. Both texts below name it.
    const { skill: next, star } = PetUtil.findNextSkill(ref.refId, vo.breakLevel, skill.level);
    const { petNextSkill, petNextSkill2 } = Lang.languagePet;
    const { effect, tips } = PetProxy.re.getSkillEffect(vo);
    const nextTip = next ? StringUtil.format(petNextSkill, star) : '';
    // While the skill has an effect, the tip points to the next skill level, or is empty if there
    // is none. Otherwise it shows the text that `getSkillEffect` supplies, in a different color.
    view.lbSkillTip.text = effect ? nextTip : tips;
    view.lbSkillTip.color = effect ? '#8a6a4a' : '#b23a22';
    view.htmlNextSkill.html = next
      ? PetUtil.getSkillGains(next) + StringUtil.format(petNextSkill2, star, next.level)
      : '';
  }

  // ---- reset or sell the pet, or give it to another talent

  private reset({ target }: PointerEvent) {
    const { ref, vo } = this;
    const { petIsEquipped, petNotEnhanced, petResetTips } = Lang.languagePet;
    if (vo.talentRefId > 0) return UIHelper.showTips(petIsEquipped);
    if (PetProxy.re.isIdlePet(vo)) return UIHelper.showTips(petNotEnhanced);
    // Counting from level 0 gives everything that was spent on levels so far. It is listed below
    // only if the amount isn't 0.
    const levels = PetUtil.getUpgradeCost(ref.refId, 0, vo.level);
    const spent = [
      ...PetUtil.getInjectCost(vo.uniqueId),
      ...PetUtil.getBreakCost(ref.refId, vo.breakLevel),
      ...(levels?.count ? [levels] : []),
    ];
    // Handed to the confirmation dialog instead of being called here, so opening the dialog
    // doesn't reset anything yet.
    const send = () => PetProxy.re.requestPetReset(vo.uniqueId);
    ViewMgr.it.pushFrom(target, 'VehicleResetConfirmView', [spent, petResetTips, send]);
  }

  private sell(event: PointerEvent) {
    const { vo } = this;
    const { petResetMsg, petCantSell } = Lang.languagePet;
    // Only idle pets can be sold, and the tip explains this. Even an idle pet is refused below if
    // its item is marked as not for sale.
    if (!PetProxy.re.isIdlePet(vo)) return UIHelper.showTips(petResetMsg);
    const isKept = new ItemVO(vo.itemRefId).getItemConfig()?.saleType === eITEM_SHOW_SALE_TYPE.notSell;
    if (isKept) return UIHelper.showTips(petCantSell);
    PetProxy.re.handleSellPet([vo], event);
  }

  private give({ target }: PointerEvent) {
    const { vo } = this;
    BeMgr.it.bindView('SelectTalentDialog', BeTransVO.create(target));
    const chosen = async (talentRefId: number) => {
      // An id of 0 or less means that no talent was chosen.
      if (talentRefId <= 0) return;
      await PetProxy.re.requestPetPutOnOrTakeOff(talentRefId, vo.uniqueId, true);
      // The pet now belongs to the group that talents have, so the arrows must switch within that
      // group.
      this.isWorn = true;
      UIHelper.showTips(Lang.aa13);
      // The screen may have been closed while the reply was awaited, and `update` would then write
      // to a destroyed view.
      if (!this.view.destroyed) this.update();
    };
    ViewMgr.it.pushByName('SelectTalentDialog', [vo, (id: number) => void chosen(id)]);
  }

  private takeOff() {
    const { talentRefId, uniqueId } = this.vo;
    if (!talentRefId) return;
    // The screen isn't closed here. The `PetPutOnOrTakeOff` reaction does that once the reply has
    // come.
    PetProxy.re.requestPetPutOnOrTakeOff(talentRefId, uniqueId, false);
  }

  private change({ target }: PointerEvent) {
    const { talentRefId } = this.vo;
    if (!talentRefId) return;
    BeMgr.it.bindView('PetListView', BeTransVO.create(target));
    PetUtil.showPetSelectView(talentRefId, (uniqueId) => {
      // Gives the same talent the chosen pet in place of this one. The reaction to the reply then
      // shows the new pet. An id of 0 sends nothing.
      if (uniqueId > 0) PetProxy.re.requestPetPutOnOrTakeOff(talentRefId, uniqueId, true);
    });
  }

  // ---- badges on the buttons

  private get badges(): [node: Node, part: string][] {
    const { view } = this;
    return [
      [view.btnInject, 'Inject'],
      [view.btnInjectOne, 'Inject'],
      [view.btnBreak, 'Break'],
      [view.btnBreakOne, 'Break'],
      [view.btnAttr, 'Upgrade1'],
      [view.btnUpgrade, 'Upgrade'],
      [view.btnChange, RPPathMgr.None],
    ];
  }

  private bindBadges() {
    // Release comes first, even if nobody has the new pet. Otherwise the buttons would keep the
    // badges of the talent whose pet was shown before.
    for (const [node] of this.badges) RPMgr.release(node);
    if (!this.talentRefId) return;
    const base = RPTalentPath.talentOnBattlePetPath(this.talentRefId);
    for (const [node, part] of this.badges) {
      // Matches the button that raises the level, but not its tab button, whose part is
      // 'Upgrade1'. Only the former gets a default icon type and a skin of its own.
      const isUpgrade = part === 'Upgrade';
      const look = isUpgrade ? { skinType: eRpSkinType.upType } : undefined;
      RPMgr.setNode(node, RPPathMgr.p2(base, part), isUpgrade ? ERPIconType.Default : null, look);
    }
  }
}
