/** Details of a talent (staff member): attributes, skills, vehicle and pet, with buttons to improve them. */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eBUILDING_DIRECTION } from '../../../core/defs/eBUILDING_DIRECTION';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eRetouchType } from '../../../core/defs/eRetouchType';
import { Country } from '../../../core/defs/Labels';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Node, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ERPIconType, eRpSkinType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { TalentBattleViewUI } from '../../../gen/ui/ui/talent/TalentBattleViewUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { LeftRightScrollHelper } from '../../../mg/view/common/LeftRightScrollHelper';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { GlobalData } from '../../../model/player/GlobalData';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { TalentProficiencyRefMgr } from '../../../model/talent/config/TalentProficiencyRefMgr';
import { FightUtil } from '../../../model/talent/FightUtil';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { calculateTogether } from '../../../model/talent/strengthOf';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { talentBadges } from '../../../model/talent/talentBadges';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { sparkle } from '../common/sparkle';
import { type AttributeLine, TalentProShowItem } from './item/TalentProShowItem';
import { TalentSkillItem1 } from './item/TalentSkillItem1';
import { TalentTagBtn } from './item/TalentTagBtn';
import { putOnBattle, takeOffBattle } from './takeOffBattle';
import { showTalentBackground } from './talentBackground';

/**
 * Keeps one talent on screen and brings the view in line with it whenever the talent, the player's
 * items or a related screen changes. `talentRefId` says who is shown, and `updateData` looks that
 * talent up, stores it in `talent` and fills every part, so the smaller update methods need it to
 * have run first. Taps send requests, and the reactions at the end redraw when the answers arrive.
 * The chosen `step` is shared by the price label and the level button. `shown` and `grown` carry
 * attribute values from one refresh to the next, to find out which entries should sparkle.
 */
const { left, right } = eBUILDING_DIRECTION;
const { minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel } = eAttributeType;
const { Default } = ERPIconType;
const UP = { skinType: eRpSkinType.upType };
const AFFORDABLE = '#ffffff';
const SHORT = '#ff636e';
/** Id of a talent whose portrait is so wide that it has to be further to the right. */
const WIDE = 900066;
/**
 * Horizontal offsets of the portrait from the centre: the usual one, and the one for the wide
 * portrait.
 */
const [MIDDLE, ASIDE] = [-70, 50];
/** How far above a list entry its sparkle effect begins, in layout pixels. */
const ABOVE_ROW = 30;
const LEVELLED = '10yingcaishengji';
/**
 * Any of these answers updates both the vehicle cell and the attributes.
 */
const VEHICLE_CHANGES = [
  CmdCode.VehiclePutOnOrTakeOff,
  CmdCode.VehicleLevelUp,
  CmdCode.VehicleInscriptionLevelUp,
  CmdCode.VehicleInscriptionEffectLevelUp,
];

export class TalentBattleView extends BaseMediator<TalentBattleViewUI> {
  static override readonly NAME = 'TalentBattleView';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentBattleViewUI;

  /**
   * Starts with the id from the arguments. The arrows change it afterwards, so the arguments may
   * name another talent than the one shown.
   */
  talentRefId = 0;
  /**
   * Not set until `updateData` has found the talent. It is replaced after a change, so don't hold
   * on to an old reference.
   */
  private talent!: TalentInfoVO;
  /**
   * 0 shows attributes and the level button, 1 shows the skills.
   */
  private tab = 0;
  /** Values of the attributes that the screen shows, and the id of their talent. */
  private shown: { talentRefId: number; amounts: number[] } = { talentRefId: 0, amounts: [] };
  /** Indexes of the attributes that have grown. Their list entries sparkle. */
  private readonly grown = new Set<number>();
  /** How many levels one tap adds: 1, 10 or 100. */
  private step = 1;
  private swipes!: LeftRightScrollHelper;

  override onInitUI() {
    this.view.imgBg.bottom = -ScreenAdapter.footH;
    this.bindButtons();
    // The order is saved before `open`, because `updateData` then asks whether the talent has
    // neighbours and shows or hides the arrows.
    this.updateBattleList();
    this.open();
  }

  override onReopen() {
    // Reopening goes back to the talent in the arguments, even if the player had switched to
    // another. The saved order stays as it is.
    this.open();
  }

  open() {
    [this.talentRefId] = this.getArgs<'TalentBattleInfoDialog'>();
    // The step has to be known before `updateData`, which shows the price for it.
    this.showStep(UserLocalStore.getUpgradeChoice());
    this.updateData();
  }

  override onClose() {
    // The helper was created in `bindButtons`, so this class has to release it too.
    this.swipes.dispose();
    super.onClose();
  }

  // ---- buttons

  private bindButtons() {
    const { view } = this;
    const on = (node: Node, tapped: (event: PointerEvent) => unknown) => ClickEffect.onTap(node, this, tapped);
    for (const button of [view.btnFurtherEducation, view.boxFetters, view.attrInfo]) ClickEffect.register(button);
    // The arguments are functions, so they are worked out at the tap. Plain values would keep
    // naming the first talent after the player has switched.
    opens(view.btnFurtherEducation, 'TalentFurtherDialog', () => [this.talentRefId]);
    opens(view.boxFetters, 'TalentFettersDialog', () => [this.talent]);
    // This dialog takes a bare id, not a list of arguments like the two above.
    opens(view.attrInfo, 'AttributeDialog', () => this.talentRefId);
    on(view.btnStudy, (event) => {
      if (OpenMgr.checkTipsOpen(eFnId.talentTraining, event))
        ViewMgr.it.pushFrom(event.target, 'TalentTrainingDialog', [this.talentRefId]);
    });
    on(view.btnPotential, ({ target }) => {
      if (this.checkTipsPotential())
        ViewMgr.it.pushFrom(target, 'TalentPotentialView', [this.talentRefId, TalentBattleView.NAME]);
    });
    on(view.btnAureole, ({ target }) => {
      if (!this.checkTipsAureole()) return;
      // The aureole screen also switches with `TalentUtil.getSwitchTalent`, so the order is
      // brought up to date before it opens.
      this.updateBattleList();
      ViewMgr.it.pushFrom(target, 'TalentAureoleDialog', [this.talent]);
    });
    on(view.boxRebuild, this.reset);
    on(view.btnOnBattle, () => putOnBattle(this.talentRefId));
    on(view.btnUnBattle, (event) => takeOffBattle(this.talent, event, Lang.p767));
    on(view.btnLevelUp, () => this.addLevelCost(this.step));
    on(view.boxTen, (event) => this.chooseStep(10, eFnId.talentTen, event));
    on(view.boxHundred, (event) => this.chooseStep(100, eFnId.talentHundred, event));
    on(view.boxVehicle, (event) => this.openVehicle(event));
    on(view.boxPet, (event) => this.openPet(event));
    on(view.imgLeftArrow, () => this.clickSwitchBuilding(left));
    on(view.imgRightArrow, () => this.clickSwitchBuilding(right));
    this.swipes = new LeftRightScrollHelper(
      view.imgTalent,
      () => this.clickSwitchBuilding(left),
      () => this.clickSwitchBuilding(right),
    );
  }

  /**
   * Returns true if the potential may be upgraded. Otherwise it shows a tip with the stars that
   * are needed, and the caller opens nothing.
   */
  private checkTipsPotential() {
    const { re } = TalentProxy;
    if (re.isPotentialAllowUpgrade(this.talentRefId)) return true;
    UIHelper.showTips(StringUtil.format(Lang.p766, re.getPotentialOpenStar()));
    return false;
  }

  /**
   * Works like `checkTipsPotential`, but the tip names the unlock value from the game's constants.
   */
  private checkTipsAureole() {
    if (TalentProxy.re.isAureoleLevelUp(this.talentRefId)) return true;
    const unlock = GameUtil.getConstantRefValue('AureoleUnlock');
    UIHelper.showTips(StringUtil.format(Lang.y111, unlock));
    return false;
  }

  private reset({ target }: PointerEvent) {
    const spent = TalentUtil.getRebuildReward(this.talentRefId);
    // The two refusals have an order: a talent on whom nothing was spent gets the first tip, even
    // while on battle.
    if (!spent.length) return UIHelper.showTips(Lang.p761);
    if (this.talent.onBattle) return UIHelper.showTips(Lang.p762);
    // The id is copied, so a later confirmation resets the talent for whom the dialog was opened,
    // even if `talentRefId` has changed by then.
    const { talentRefId } = this;
    const send = () => TalentProxy.re.sendTalentReset(talentRefId);
    ViewMgr.it.pushFrom(target, 'TalentRebuildDialog', [eRetouchType.talent, spent, send]);
  }

  // ---- raising the talent's level

  private showStep(step: number) {
    this.step = step;
    // With a step of 1, neither mark is visible.
    this.view.imgTen.visible = step === 10;
    this.view.imgHundred.visible = step === 100;
  }

  private chooseStep(step: number, fnId: eFnId, event: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(fnId, event)) return;
    // Tapping the active step turns it off. At step 10, a tap on ten gives 1, while a tap on a
    // hundred gives 100.
    this.showStep(this.step === step ? 1 : step);
    UserLocalStore.setUpgradeChoice(this.step);
    this.setLabCurNum(this.step);
    // The badge check comes after the new step has been stored.
    talentBadges()?.checkTalentLevelUpRP();
  }

  /**
   * The highest level that the player's own level allows for a talent. Without a row it is 0, and
   * then `addLevelCost` refuses every upgrade.
   */
  private get maxLevel() {
    return PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxTalentLevel ?? 0;
  }

  /**
   * Price of the single step from `level` to the next level.
   */
  private costOf(level: number) {
    return TalentUtil.getTalentLevelCostNum(this.talent.ref.growingType, level, this.talent.order);
  }

  /** Shows the total price of the next levels. Levels above the talent's present limit don't count. */
  setLabCurNum(step: number) {
    const { labCurNum } = this.view;
    const { level, ref } = this.talent;
    // The smallest of three limits wins. At level 95 with step 10, a player limit of 100 and a
    // talent limit of 200, `last` is 100, and the loop adds the prices at 95 to 99.
    const last = Math.min(level + step, this.maxLevel, ref.maxLevel);
    let sum = 0;
    for (let at = level; at < last; at++) sum += this.costOf(at);
    labCurNum.text = MathUtil.brief(sum);
    // At a limit the sum is 0, so the label shows the price as affordable.
    labCurNum.color = ItemUtils.getResItemNum(eItem.GOLD) >= sum ? AFFORDABLE : SHORT;
  }

  /** Raises the talent by `step` levels, or by fewer if the player can't pay for all of them. */
  addLevelCost(step: number) {
    const { level, ref } = this.talent;
    // The talent's own limit is left out here, because it has a tip of its own below. The loop
    // takes it into account again.
    const last = Math.min(level + step, this.maxLevel);
    // This check comes first, so a talent who is fully raised doesn't get the tip about the
    // player's limit.
    if (level >= ref.maxLevel) return UIHelper.showTips(Lang.p764);
    if (last <= level) return UIHelper.showTips(Lang.p763);
    const silver = ItemUtils.getResItemNum(eItem.GOLD);
    let sum = 0;
    let reached = level;
    // Finds the last level that the player can pay for. With 250 in hand and prices of 100 each,
    // the sums are 100, 200 and 300, so the talent rises by two levels. The loop goes on after
    // that, so `sum` ends as the price of all the levels asked for.
    for (let at = level; at < Math.min(last, ref.maxLevel); at++) {
      sum += this.costOf(at);
      if (sum <= silver) reached = at + 1;
    }
    // Not even one level is affordable. The window shows the price of the whole step, not of the
    // next level alone.
    if (reached === level) {
      UIHelper.showItemGetWay(new ItemVO(eItem.GOLD, sum), 'TalentBattleInfoDialog');
      this.sendNotification(NotifyName.ITEM_NOT_ENOUGH, eItem.GOLD);
      return;
    }
    // The request carries the level to reach, not the number of levels: from 10 with two
    // affordable levels it sends 12.
    TalentProxy.re.sendTalentLevelUp(this.talentRefId, reached);
  }

  private onLevelUp() {
    // The talent comes first, because the level label and the price below are read from it.
    this.talent = TalentProxy.re.getTalentInfoVO(this.talentRefId) as TalentInfoVO;
    MusicManager.ins().playSound(LEVELLED);
    this.upLevel();
    this.setLabCurNum(this.step);
    // The same delayed call as for `FIGHT_ATTR_CHANGE`, so an upgrade that causes both still leads
    // to one calculation.
    timer.callLater(this, this.refreshAttr);
    this.showGates();
    const { boxEffect } = this.view;
    // The effects sit 50 pixels right of the centre: in a box 400 wide, x is 250.
    const at = { x: boxEffect.width / 2 + 50, y: boxEffect.height / 2 };
    EffectHelper.playSpineBatch(
      [
        EffectParams.create('talentUpgrade/spineBack/ycsj_di', at),
        EffectParams.create('talentUpgrade/spineAdd/ycsj_01', at, 'lighter'),
      ],
      boxEffect,
    );
  }

  // ---- switching to other talents

  /**
   * Saves the present order of the talents. While a talent's details are open, the arrows switch between talents in
   * this order.
   */
  updateBattleList() {
    const { re } = TalentProxy;
    // The lists are stored in the proxy and not in this view. Talents on battle and the others are
    // kept apart.
    re.onBattleTalentInfoList = re.getTypeTalentInfoVOs(true);
    re.downBattleTalentInfoList = re.getTypeTalentInfoVOs(false);
  }

  clickSwitchBuilding(direction: eBUILDING_DIRECTION) {
    const next = TalentUtil.getSwitchTalent(this.talentRefId, direction);
    // The same talent can come back if there is no other. Then nothing is redrawn and no
    // notification goes out.
    if (!next || next.talentRefId === this.talentRefId) return;
    this.talentRefId = next.talentRefId;
    // The new id has to be set before this, since `updateData` looks the talent up by it. The
    // notification follows once the view shows the new talent.
    this.updateData();
    this.sendNotification(NotifyName.TALENT_SWITCH);
  }

  // ---- vehicle and pet

  private openVehicle({ target }: PointerEvent) {
    const { carUniqueId } = this.talent;
    // The name given here has to match the view that opens next, so both lines decide by the same
    // id. A talent without a vehicle gets the list to choose one from.
    BeMgr.it.bindView(carUniqueId ? 'VehicleDetailView' : 'VehicleListView', BeTransVO.create(target));
    if (carUniqueId) VehicleUtil.showVehicleDetailView(carUniqueId);
    else VehicleUtil.selectVehicleAndEquip(this.talentRefId, Lang.p768);
  }

  private openPet({ target }: PointerEvent) {
    const { petUniqueId } = this.talent;
    // Follows the same rule as `openVehicle`: details if the talent has a pet, otherwise the list.
    BeMgr.it.bindView(petUniqueId ? 'PetDetailView' : 'PetListView', BeTransVO.create(target));
    if (petUniqueId) PetUtil.showPetDetailView(petUniqueId, true);
    else PetUtil.selectPetAndEquip(this.talentRefId, Lang.p768);
  }

  updateVehicle() {
    const { boxVehicle, cellVehicle, imgVehicleAdd, lbVehicle } = this.view;
    const { carUniqueId } = this.talent;
    // An id whose vehicle can't be found is treated like no vehicle, and the plus sign appears.
    const vehicle = carUniqueId ? VehicleProxy.re.getVehicleInfoByUniqueId(carUniqueId) : undefined;
    // Whether the box can be seen depends only on the feature being open, not on the talent having
    // a vehicle.
    boxVehicle.visible = OpenMgr.checkOpenId(eFnId.vehicle);
    cellVehicle.visible = !!vehicle;
    imgVehicleAdd.visible = lbVehicle.visible = !vehicle;
    if (!vehicle) return;
    cellVehicle.setData(vehicle);
    cellVehicle.hideOwned();
  }

  updatePet() {
    const { boxPet, cellPet, imgPetAdd, lbPet } = this.view;
    const { petUniqueId } = this.talent;
    // As with the vehicle, a pet that can't be found leaves the empty cell with its plus sign.
    const pet = petUniqueId ? PetProxy.re.getPetInfoByUniqueId(petUniqueId) : undefined;
    boxPet.visible = OpenMgr.checkOpenId(eFnId.pet);
    cellPet.visible = !!pet;
    imgPetAdd.visible = lbPet.visible = !pet;
    if (!pet) return;
    cellPet.setData(pet);
    cellPet.hideOwned();
  }

  getVehicleBox() {
    return this.view.boxVehicle;
  }

  // ---- talent's attributes and other details

  updateData() {
    const talent = TalentProxy.re.getTalentInfoVO(this.talentRefId);
    // During a logout, a closing screen can call this after the player's data has been deleted.
    if (!talent || !GlobalData.isPlayer) return;
    // Assigned only after the check, so a failed lookup leaves the former talent and the view
    // untouched.
    this.talent = talent;
    const { view } = this;
    const { ref } = talent;
    view.imgTalent.skin = PathUtil.getPaintingLargeBg(ref, false);
    view.imgTalent.hideOld();
    view.imgTalent.centerX = ref.talentId === WIDE ? ASIDE : MIDDLE;
    showTalentBackground(view, ref.order);
    view.viewLable.setData(this.talentRefId, talent.star);
    view.boxFetters.visible = !!ref.fettersList;
    const active = TalentUtil.activationFettersNum(talent);
    // Shows the active ones out of all in the comma-separated list: with 1 active and "a,b,c" the
    // label ends in 1/3.
    view.lbFetters.text = `${Lang.m29}${active}/${ref.fettersList.split(',').length}`;
    view.btnOnBattle.visible = !talent.onBattle;
    view.btnOnBattle.gray = TalentUtil.isUpBattle();
    view.btnUnBattle.visible = talent.onBattle;
    view.imgLeftArrow.visible = view.imgRightArrow.visible = TalentUtil.hasNeighbour(this.talentRefId);
    // A full update returns to the first tab, also when a reaction triggers it while the skills
    // are open.
    this.showTab(0);
    this.upLevel();
    this.showGates();
    this.updatePotential();
    this.showSteps();
    this.setLabCurNum(this.step);
    this.refreshAttr();
    this.updateVehicle();
    this.updatePet();
    this.setBadges();
  }

  private showSteps() {
    const { boxTen, boxHundred } = this.view;
    boxTen.visible = OpenMgr.checkOpenId(eFnId.talentTen);
    boxHundred.visible = OpenMgr.checkOpenId(eFnId.talentHundred);
  }

  private showGates() {
    const { btnPotential, btnAureole } = this.view;
    const { re } = TalentProxy;
    // Visibility says whether the talent has the feature at all, and grey says that it can't be
    // upgraded yet. A tap on the grey button leads to the tip in `checkTipsPotential` or
    // `checkTipsAureole`.
    btnPotential.visible = re.isPotentialEnable(this.talentRefId);
    btnPotential.gray = !re.isPotentialAllowUpgrade(this.talentRefId);
    btnAureole.visible = re.isAureoleEnable(this.talentRefId);
    btnAureole.gray = !re.isAureoleLevelUp(this.talentRefId);
  }

  updatePotential() {
    const { imgProficiency, txtProficiency } = this.view;
    const level = this.talent.proficiencyLevel;
    // Level 0 has no row, so the image is hidden and the text is empty.
    const row = level > 0 ? TalentProficiencyRefMgr.it.getTalentProficiencyRefById(level) : null;
    imgProficiency.visible = !!row;
    txtProficiency.text = row?.name ?? '';
  }

  upLevel() {
    this.view.lbLevel.text = `LV.${this.talent.level}`;
    this.view.lbMaxLevel.text = `/${this.maxLevel}`;
  }

  refreshAttr() {
    const { listAttr, viewInfo } = this.view;
    // The info panel and the lines are worked out within one call of `calculateTogether`, which
    // hands back the lines.
    const lines = calculateTogether(() => {
      viewInfo.setData(this.talentRefId, this.talent.star);
      return this.attributes();
    });
    // Has to run before the list is filled, because the render handler reads `grown`.
    this.noteGrowth(lines);
    listAttr.itemRender = TalentProShowItem;
    listAttr.renderHandler = (cell: TalentProShowItem, index: number) => {
      cell.setData(lines[index]);
      // `delete` returns true only if the index was there. So an entry sparkles once for its
      // growth, and not again when it is drawn another time.
      if (this.grown.delete(index)) sparkle(cell, { x: 0, y: -ABOVE_ROW });
    };
    listAttr.array = lines;
  }

  /** Compares the attributes with those shown before, and remembers which ones have grown. */
  private noteGrowth(lines: readonly AttributeLine[]) {
    const { talentRefId, shown } = this;
    // Lines without an `amount`, such as the country, count as 0 and so can't grow. The old values
    // stay in the local `shown` for the comparison.
    this.shown = { talentRefId, amounts: lines.map(({ amount = 0 }) => amount) };
    // Another talent's higher values aren't growth. Marks left from the former talent are dropped
    // too.
    if (shown.talentRefId !== talentRefId) return this.grown.clear();
    this.shown.amounts.forEach((amount, index) => {
      // Going from 300 to 320 marks the entry. An equal or lower value adds no mark, but doesn't
      // remove one that is still waiting.
      if (amount > shown.amounts[index]) this.grown.add(index);
    });
  }

  private attributes(): AttributeLine[] {
    const value = (type: number) => FightUtil.getTalentFightShowValue(this.talentRefId, type);
    // `amount` is what `noteGrowth` compares. For a range it is the sum, so 100-150 gives 250, and
    // a rise at either end with the other unchanged is noticed.
    const range = (from: number, to: number) => ({
      value: `${MathUtil.brief(value(from))}-${MathUtil.brief(value(to))}`,
      amount: value(from) + value(to),
    });
    const plain = (type: number) => ({ value: value(type), amount: value(type) });
    // Rates are stored in ten-thousandths: 1250 is passed on as 0.125 for display, while `amount`
    // keeps 1250.
    const rate = (type: number) => ({
      value: FightUtil.getAttrShowValue(type, value(type) / 10_000),
      amount: value(type),
    });
    // `grown` refers to these lines by index, so their order and number have to stay the same from
    // one refresh to the next.
    return [
      { name: Lang.p138, value: Country[this.talent.ref.country] },
      { name: Lang.p136, value: this.talent.qualification },
      { name: Lang.p142, ...range(minAtk, maxAtk) },
      { name: Lang.p143, ...range(minHp, maxHp) },
      { name: Lang.p407, ...plain(crit) },
      { name: Lang.p408, ...plain(def) },
      { name: Lang.p409, ...rate(damageAdd) },
      { name: Lang.p410, ...rate(damageDel) },
    ];
  }

  // ---- tabs, skills and badges

  private showTab(tab: number) {
    this.tab = tab;
    const { listSelect, boxAttr, boxLevelUp, listSkill } = this.view;
    boxAttr.visible = boxLevelUp.visible = tab === 0;
    listSkill.visible = tab === 1;
    const titles = [Lang.p759, Lang.p760];
    listSelect.itemRender = TalentTagBtn;
    listSelect.renderHandler = (cell: TalentTagBtn, index: number) => {
      cell.setTitle(titles[index]);
      // Reads the field and not the parameter, so an entry that is drawn later still marks the
      // current tab.
      cell.select = index === this.tab;
      cell.chosen = () => this.showTab(index);
      // Only the skill tab, at index 1, gets a badge.
      if (index) RPMgr.rebind(cell, RPTalentPath.talentOnBattleBaseSkillPath(this.talentRefId), Default);
    };
    listSelect.array = titles;
    // The skills are filled in only when their tab opens. Until then they cost nothing.
    if (tab) this.updateSkill();
  }

  updateSkill() {
    const { listSkill } = this.view;
    const skills = TalentUtil.getTalentSkill(this.talentRefId);
    listSkill.itemRender = TalentSkillItem1;
    listSkill.renderHandler = (cell: TalentSkillItem1, index: number) => {
      const skill = skills[index];
      cell.setData(skill, this.talentRefId, this.talent.star);
      // The path contains the talent and the skill, and an entry can show others later, so its
      // badge is bound again at each drawing.
      RPMgr.rebind(cell.btnLvUp, RPTalentPath.talentOnBattleSkillPath(this.talentRefId, skill.skillId), Default);
    };
    listSkill.array = skills;
  }

  private setBadges() {
    const { view, talentRefId: id } = this;
    // Every path below contains the talent's id. After a switch the badges would follow the former
    // talent if they weren't bound again.
    RPMgr.rebind(view.btnLevelUp, RPTalentPath.talentOnBattleLevelUpPath(id), Default, { ...UP, right: 0, top: 0 });
    RPMgr.rebind(view.btnFurtherEducation, RPTalentPath.talentOnBattleBaseStarPath(id));
    RPMgr.rebind(view.btnAureole, RPTalentPath.talentAureolePath(id), null, UP);
    RPMgr.rebind(view.boxVehicle, RPTalentPath.talentOnBattleVehiclePath(id), null, { right: 0, top: 0 });
    RPMgr.rebind(view.btnStudy, RPTalentPath.talentOnBattleTrainingPath(id), Default);
    RPMgr.rebind(view.btnPotential, RPTalentPath.talentOnBattleBasePotentialPath(id));
    RPMgr.rebind(view.boxPet, RPTalentPath.talentOnBattlePetPath(id), null, { right: 0, top: 0 });
  }

  // ---- notifications

  /**
   * True while the player improves the talent on a screen in front of this one. Updates wait until that screen closes.
   */
  private get isCovered() {
    return ['TalentTrainingDialog', 'TalentFurtherDialog'].some((name) => this.facade.hasMediator(name));
  }

  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        CmdCode.TalentList,
        CmdCode.TalentActiveBc,
        CmdCode.TalentOnBattle,
        CmdCode.TalentReset,
        CmdCode.TalentStarUp,
        NotifyName.postCloseTalentTrainingDialog,
      ],
      () => this.updateData(),
    ),
    // Skipping is harmless while a screen covers this one: closing the training or the star dialog
    // leads to `updateData`, and opening the skill tab fills the skills anew.
    [CmdCode.TalentSkillLevelUp]: () => this.isCovered || this.updateSkills(),
    [CmdCode.ItemBc]: (items) => {
      if (this.isCovered) return;
      if (this.tab) this.updateSkill();
      // The price depends on gold alone, so other items don't need a new calculation. If the
      // message isn't a list of items, the price is refreshed to be on the safe side.
      if (!Array.isArray(items) || items.includes(eItem.GOLD)) this.setLabCurNum(this.step);
    },
    [CmdCode.TalentLevelUp]: () => this.onLevelUp(),
    ...onAny(VEHICLE_CHANGES, () => {
      this.updateVehicle();
      this.refreshAttr();
    }),
    ...onAny([CmdCode.PetLevelUp, CmdCode.PetInject, CmdCode.PetBreak, CmdCode.PetPutOnOrTakeOff], () =>
      this.updatePet(),
    ),
    [CmdCode.TalentProficiencyLevelUp]: () => this.updatePotential(),
    [NotifyName.CLOSE_MEDIATOR]: (name) => name === 'TalentFurtherDialog' && this.updateData(),
    // One change can send this notification several times. The delay lets the attributes be calculated only once.
    [NotifyName.FIGHT_ATTR_CHANGE]: () => timer.callLater(this, this.refreshAttr),
  };

  private updateSkills() {
    // The skill entries show the talent's stars from `this.talent`, so it is looked up again
    // before they are drawn.
    this.talent = TalentProxy.re.getTalentInfoVO(this.talentRefId) as TalentInfoVO;
    this.updateSkill();
  }
}
