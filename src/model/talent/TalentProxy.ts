/** Keeps the player's talents (门客, staff members), and sends requests to train them or to choose who fights. */
import { ConstantRefMgr } from '../../core/config/ConstantRefMgr';
import { eGetWay } from '../../core/defs/eGetWay';
import { ITEM_QUALITY } from '../../core/defs/ITEM_QUALITY';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import { Vector } from '../../framework/Vector';
import type {
  CmdTalentActiveBC,
  CmdTalentInfoVO,
  CmdTalentListRspMsg,
  CmdTalentOnBattleBC,
  CmdTalentPowerBC,
  CmdTalentPowerVO,
  CmdTalentProficiencyLevelUpRspMsg,
  CmdTalentResetInfoRspMsg,
  CmdTalentTrainingUpdateBC,
} from '../../gen/proto/talent_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { SysLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { BuildingUtil } from '../building/BuildingUtil';
import { BuildingRandomEventRefMgr } from '../building/config/BuildingRandomEventRefMgr';
import { showGains } from '../item/showGains';
import { PetRefMgr } from '../pet/config/PetRefMgr';
import { PetProxy } from '../pet/PetProxy';
import { incomePerMinute } from '../player/incomePerMinute';
import { VehicleProxy } from '../vehicle/VehicleProxy';
import { TalentProficiencyRefMgr } from './config/TalentProficiencyRefMgr';
import { TalentRefMgr } from './config/TalentRefMgr';
import { TalentStarMapRefMgr } from './config/TalentStarMapRefMgr';
import { TalentStarRefMgr } from './config/TalentStarRefMgr';
import { type DispatchFilter, fits, successRate } from './dispatch';
import { FightUtil } from './FightUtil';
import { calculateTogether } from './strengthOf';
import { TalentBookMgr } from './TalentBookMgr';
import { TalentInfoVO } from './TalentInfoVO';
import { talentBadges } from './talentBadges';
import { trainingMedicines } from './trainingMedicines';

declare global {
  interface NewsBodies {
    [CmdCode.TalentProficiencyLevelUp]: CmdTalentProficiencyLevelUpRspMsg;
  }
}

const SUCCESS = 'TalentFurtherSucDialog';
/** Frames to wait before the new shop income is shown. By then, the server has sent the new power of the talents. */
const FRAMES_TO_INCOME = 5;

export class TalentProxy extends BaseProxy {
  static override readonly NAME = 'TalentProxy';

  static get re() {
    return registered(this);
  }

  /** Total power of all talents, as the server last sent it. */
  serverTotalPower = 0;
  /** Talents in the battle team, in the order in which the player pages through them on the detail screen. */
  onBattleTalentInfoList: TalentInfoVO[] = [];
  /** Talents outside the battle team, in the order in which the player pages through them on the detail screen. */
  downBattleTalentInfoList: TalentInfoVO[] = [];

  private readonly talents = Vector.create<TalentInfoVO>();
  private readonly talentPowerDic = new Map<number, number>();
  private readonly talentAttrDic = new Map<number, CmdTalentPowerVO['attr']>();
  private medicines: ReturnType<typeof trainingMedicines> | null = null;
  private resetTimes = 0;

  override onRegister() {
    const { it } = SocketClient;
    it.on(CmdCode.TalentActiveBc, this, this.onActivated);
    it.on(CmdCode.TalentTrainingUpdateBc, this, this.onTrained);
    it.on(CmdCode.TalentOnBattleBc, this, this.onBattleChanged);
    it.on(CmdCode.TalentPowerBc, this, this.onPower);
    it.on(CmdCode.HourRefreshBc, this, this.onHour);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.TalentList, fn: (reply: CmdTalentListRspMsg) => this.onList(reply) },
      {
        cmdCode: CmdCode.TalentResetInfo,
        fn: (reply: CmdTalentResetInfoRspMsg) => {
          this.resetTimes = reply.resetTimes;
          this.sendNotification(CmdCode.TalentResetInfo);
        },
      },
    ];
  }

  override clear() {
    this.talents.clear();
    this.talentPowerDic.clear();
    this.talentAttrDic.clear();
    this.serverTotalPower = 0;
    this.onBattleTalentInfoList = [];
    this.downBattleTalentInfoList = [];
    this.medicines = null;
    this.resetTimes = 0;
    timer.clearAll(this);
  }

  // ---- the player's talents and battle team

  getTalentInfoVO(talentRefId: number) {
    return this.talents.get(talentRefId);
  }

  get talentInfoVOs() {
    return this.talents.values;
  }

  getTalentRefIds() {
    return this.talents.keys.map(Number);
  }

  /** Returns the talent's power from the server's latest message. */
  getTalentPower(talentRefId: number) {
    return this.talentPowerDic.get(talentRefId);
  }

  getAttrs(talentRefId: number, attrType: number) {
    return this.talentAttrDic.get(talentRefId)?.find((attr) => attr.attrType === attrType)?.value ?? 0;
  }

  /**
   * Returns the talents in the battle team, or all other talents if `onBattle` is false. Sorts them by quality, then by
   * the power that the server has sent.
   */
  getTypeTalentInfoVOs(onBattle: boolean) {
    const talents = this.getTypeTalentInfoVOs1(onBattle);
    for (const talent of talents) talent.power = this.getTalentPower(talent.talentRefId) ?? 0;
    return talents.sort((a, b) => b.ref.order - a.ref.order || b.power - a.power);
  }

  getTypeTalentInfoVOs1(onBattle: boolean) {
    return this.talents.filter((talent) => talent.onBattle === onBattle);
  }

  /** Returns how many talents are in the battle team. */
  getTalentNum() {
    return this.getTypeTalentInfoVOs1(true).length;
  }

  /**
   * Returns true if the battle team has at least one talent. Otherwise opens the screen where the player can add some.
   */
  isEnableToFight() {
    if (this.getTalentNum()) return true;
    callByName('GetWayMgr', 'pushMediatorOfId', eGetWay.TALENT, TalentProxy.NAME);
    UIHelper.showTips(Lang.p43);
    return false;
  }

  get isHasBattleTalentNoPet() {
    return this.getTypeTalentInfoVOs1(true).some((talent) => !talent.petUniqueId);
  }

  /** Lowest quality of the pets that belong to talents in the battle team, 999 if there are none. */
  get battlePetMinOrder(): number {
    const orders = this.getTypeTalentInfoVOs1(true).map(({ petUniqueId }) => {
      const pet = petUniqueId && PetProxy.re.getPetInfoByUniqueId(petUniqueId);
      return (pet && PetRefMgr.it.getPetRefById(pet.itemRefId)?.order) || 999;
    });
    return Math.min(999, ...orders);
  }

  /** Returns the battle team for type 0, and all talents for type 1. */
  getCarListByType(type: number) {
    if (type === 0) return this.getTypeTalentInfoVOs1(true);
    return type === 1 ? this.talentInfoVOs : [];
  }

  getTalentVOsByBuildRefId(buildingRefId: number) {
    return this.talents.filter((talent) => talent.buildingRefId === buildingRefId);
  }

  /** Updates `buildingRefId` of each talent: the shop in which the talent works. */
  isBuilding() {
    const shops = BuildingUtil.getBuildingRef();
    for (const talent of this.talentInfoVOs) {
      talent.buildingRefId = shops.find(({ refId }) => talent.isBuilding(refId))?.refId ?? 0;
      if (talent.buildingRefId) talent.oldCityIndex = 0;
    }
  }

  // ---- talents who suit a mission

  /** Returns the talents who can help a visitor of the council hall (议事堂), with their chances of success. */
  getDispatchScreen(eventId: number) {
    const event = eventRow(eventId);
    const talents = event ? this.getDispatchScreen1(event) : [];
    for (const talent of talents) talent.successRate = this.isTalentProbability(talent, eventId);
    return talents;
  }

  getDispatchScreen1(filter: DispatchFilter) {
    return this.talents.filter((talent) => fits(talent, filter));
  }

  isTalentProbability(talent: TalentInfoVO, eventId: number) {
    return this.isTalentProbability1(talent, eventRow(eventId)?.configType ?? 0);
  }

  isTalentProbability1(talent: TalentInfoVO, attrType: number) {
    return successRate(talent, attrType);
  }

  // ---- changes of vehicles, pets and power

  updateTalentVehicle(talentRefId: number, uniqueId: number) {
    const talent = this.getTalentInfoVO(talentRefId);
    if (!talent) return;
    talent.carUniqueId = uniqueId;
    this.reckonPower(talent);
  }

  updateTalentPet(talentRefId: number, uniqueId: number) {
    const talent = this.getTalentInfoVO(talentRefId);
    if (!talent) return;
    talent.petUniqueId = uniqueId;
    this.reckonPower(talent);
  }

  setTalentPower() {
    calculateTogether(() => {
      for (const talent of this.talentInfoVOs) this.reckonPower(talent);
    });
  }

  private reckonPower(talent: TalentInfoVO) {
    talent.power = FightUtil.getTalentPower(talent.talentRefId);
  }

  // ---- conditions for training and upgrades

  /** Ids of the medicines that train talents, by the type of the attribute that they raise. */
  get trainingVector() {
    this.medicines ??= trainingMedicines();
    return this.medicines;
  }

  get isFreeTalentReset() {
    const limit = ConstantRefMgr.it.getConstantRefById('TALENT_FREE_RESET_TIMES')?.value ?? '0';
    return this.resetTimes < Number.parseInt(limit, 10);
  }

  isPotentialEnable(talentRefId: number) {
    return (this.getTalentInfoVO(talentRefId)?.ref.order ?? 0) >= ITEM_QUALITY.ORANGE;
  }

  isAureoleEnable(talentRefId: number) {
    return this.isPotentialEnable(talentRefId);
  }

  isPotentialAllowUpgrade(talentRefId: number) {
    const talent = this.getTalentInfoVO(talentRefId);
    return !!talent && talent.star >= this.getPotentialOpenStar();
  }

  getPotentialOpenStar() {
    const stars = TalentStarMapRefMgr.it.getAllRefs().map((map) => map.unlockStar);
    return stars.length ? Math.min(...stars) : 0;
  }

  isAureoleLevelUp(talentRefId: number) {
    const level = this.getTalentInfoVO(talentRefId)?.level ?? 0;
    return level >= Number(ConstantRefMgr.it.getConstantRefById('AureoleUnlock')?.value ?? 0);
  }

  /** Finds the star with this `level`, and returns the data rows of all stars on the same star map. */
  getPotentialRefWithStarMapByLevel(level: number) {
    const row = TalentProficiencyRefMgr.it.getTalentProficiencyRefById(level);
    return row && TalentProficiencyRefMgr.it.getTalentProficiencyRefByMapId(row.starMap);
  }

  isTalendMaxStar(talentRefId: number) {
    const star = this.getTalentInfoVO(talentRefId)?.star ?? 0;
    return star >= TalentStarRefMgr.it.getTalentMaxStar(talentRefId);
  }

  // ---- requests

  async sendTalentActive(talentRefId: number) {
    await SocketClient.it.send(CmdCode.TalentActive, { talentRefId });
    this.sendNotification(CmdCode.TalentActive);
  }

  async sendTalentOnBattle(talentRefId: number, onBattle: boolean) {
    const { talent } = await SocketClient.it.send(CmdCode.TalentOnBattle, { talentRefId, onBattle });
    if (talent) this.updateTalentOnBattle(talent);
    this.sendNotification(CmdCode.TalentOnBattle);
  }

  async sendTalentLevelUp(talentRefId: number, targetLevel: number) {
    const { talentInfo } = await SocketClient.it.send(CmdCode.TalentLevelUp, { talentRefId, targetLevel });
    if (!talentInfo) return;
    this.change(() => this.setTalent(talentInfo));
    talentBadges()?.checkTalentLevelUpRP();
    // A higher level can raise the limits for training.
    talentBadges()?.checkAllTraining();
    this.sendNotification(CmdCode.TalentLevelUp, [talentRefId, talentInfo.order]);
  }

  async sendTalentStarUp(talentRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.TalentStarUp, { talentRefId });
    const { talentInfo } = reply;
    if (!talentInfo) return;
    const before = this.getTalentInfoVO(talentRefId)?.starRef;
    const reached = TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, reply.starRefId || talentInfo.starRefId);
    const figures = shownFigures(talentRefId);
    const talent = TalentInfoVO.from(talentInfo);
    if (before && reached && before.lv < reached.lv) {
      const { operationId } = reply as { operationId?: string };
      if (operationId) BeMgr.it.bindView(SUCCESS, BeTransVO.createById(operationId));
      ViewMgr.it.pushByName(SUCCESS, [talent, figures]);
    }
    this.change(() => this.talents.set(talentRefId, talent));
    TalentBookMgr.ins().updateServerData([talentInfo]);
    const badges = talentBadges();
    badges?.checkTalentStarRP();
    // More stars can raise the limits for skills.
    badges?.checkSkillRedPoint();
    badges?.checkTalentAureole();
    badges?.checkTalentProficiencyRP();
    this.sendNotification(CmdCode.TalentStarUp, talentRefId);
  }

  /**
   * Resets a talent and refunds the items spent on upgrades. The talent's stars stay, and their price isn't refunded.
   */
  async sendTalentReset(talentRefId: number) {
    if (talentRefId <= 0) return;
    const { talentInfo, reward, pet } = await SocketClient.it.send(CmdCode.TalentReset, { talentRefId });
    if (!talentInfo) return;
    this.resetTimes++;
    this.change(() => {
      this.setTalent(talentInfo);
      VehicleProxy.re.clearVehicleTalentId(talentRefId);
      if (pet) PetProxy.re.updatePet(pet);
    });
    showGains(reward);
    talentBadges()?.checkTalentLevelUpRP();
    this.sendNotification(CmdCode.TalentReset);
    EventCenter.eventAll(NotifyName.TALENT_ORDER_UPGRADE);
  }

  async sendTalentBookLevelUp(talentRefId: number) {
    const { bookLevel } = await SocketClient.it.send(CmdCode.TalentBookLevelUp, { talentRefId });
    TalentBookMgr.ins().updateBookLevel(talentRefId, bookLevel);
    this.setTalentPower();
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.TalentBookLevelUp, talentRefId);
  }

  async sendTalentSkillLevelUp(talentRefId: number, skillType: number) {
    const reply = await SocketClient.it.send(CmdCode.TalentSkillLevelUp, { talentRefId, skillType });
    const before = incomePerMinute();
    const talent = this.getTalentInfoVO(talentRefId);
    if (talent) {
      talent.setSkillLevel(reply.skillType, reply.level);
      UIHelper.showTips(Lang.p42);
      this.reckonPower(talent);
      EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    }
    talentBadges()?.checkSkillRedPoint();
    timer.frameOnce(FRAMES_TO_INCOME, this, tellIncome, [before]);
    this.sendNotification(CmdCode.TalentSkillLevelUp);
  }

  async sendTalentProficiencyLevelUp(talentRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.TalentProficiencyLevelUp, { talentRefId });
    const talent = this.getTalentInfoVO(talentRefId);
    if (!talent) return;
    talent.qualification = reply.qualification;
    talent.proficiencyLevel = reply.proficiencyLevel;
    this.reckonPower(talent);
    if (reply.order > talent.serverOrder) {
      talent.serverOrder = reply.order;
      EventCenter.eventAll(NotifyName.TALENT_ORDER_UPGRADE);
    }
    talentBadges()?.checkTalentProficiencyRP();
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.TalentProficiencyLevelUp, reply);
  }

  async sendTalentAureoleLevelUp(talentRefId: number, refId: number) {
    const { aureole } = await SocketClient.it.send(CmdCode.TalentAureoleLevelUp, { talentRefId, refId });
    const talent = this.getTalentInfoVO(talentRefId);
    if (!talent) return;
    talent.getData().aureole = aureole;
    this.reckonPower(talent);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.TalentAureoleLevelUp, [talentRefId, talent.getData().order]);
  }

  /**
   * Trains a talent with all suitable medicines that the player has. The result arrives as `TalentTrainingUpdateBc`.
   */
  async sendTalentOnceTraining(talentRefId: number) {
    await SocketClient.it.send(CmdCode.TalentOnceTraining, { talentRefId });
  }

  async sendTalentResetInfo() {
    const { resetTimes } = await SocketClient.it.send(CmdCode.TalentResetInfo);
    this.resetTimes = resetTimes;
  }

  // ---- data from the server

  private onList({ talentInfo }: CmdTalentListRspMsg) {
    this.talents.clear();
    for (const record of talentInfo.filter(isKnown)) {
      this.setTalent(record);
      this.talentPowerDic.set(record.talentRefId, longToNumber(record.power));
    }
    TalentBookMgr.ins().updateServerData(talentInfo);
    this.sendNotification(CmdCode.TalentList);
  }

  private onActivated({ newTalent }: CmdTalentActiveBC) {
    if (!newTalent || !isKnown(newTalent)) return;
    const { talentRefId } = newTalent;
    this.setTalent(newTalent);
    if (!this.isShownElsewhere()) {
      const { PriorityTalentActiveBC } = DialogViewManager;
      DialogViewManager.ins().pushWithPriority(PriorityTalentActiveBC, 'TalentGetDialog', [talentRefId]);
    }
    TalentBookMgr.ins().updateServerData([newTalent]);
    const badges = talentBadges();
    badges?.checkTalentRecruitRP();
    badges?.checkTalentFreeRP();
    badges?.checkTalentStarRP();
    this.sendNotification(CmdCode.TalentActiveBc, talentRefId);
  }

  /** Returns true if the current screen shows new talents by itself, so that no dialog is needed. */
  private isShownElsewhere() {
    if (callByName('MainlineProxy', 'isInMainline') || callByName('MainLineAutoFightMgr', 'isAnswering')) return true;
    return this.facade.hasMediator('TalentRecruitView') && !this.facade.hasMediator('ShopExchangeView');
  }

  private onTrained({ talentRefId, trainingInfo }: CmdTalentTrainingUpdateBC) {
    const talent = this.getTalentInfoVO(talentRefId);
    if (!talent) return;
    this.change(() => {
      talent.updateTrainingInfo(trainingInfo);
      this.reckonPower(talent);
    });
    talentBadges()?.checkAllTraining();
    this.sendNotification(CmdCode.TalentTrainingUpdateBc);
  }

  private onBattleChanged({ talentInfo }: CmdTalentOnBattleBC) {
    if (talentInfo && isKnown(talentInfo)) this.updateTalentOnBattle(talentInfo);
    this.sendNotification(CmdCode.TalentOnBattleBc);
  }

  private onPower({ power, talentPowers }: CmdTalentPowerBC) {
    this.serverTotalPower = longToNumber(power);
    for (const { talentRefId, power, attr } of talentPowers) {
      this.talentPowerDic.set(talentRefId, longToNumber(power));
      this.talentAttrDic.set(talentRefId, attr);
    }
    this.sendNotification(CmdCode.TalentPowerBc);
    EventCenter.event(CmdCode.TalentPowerBc, [talentPowers.map(({ talentRefId }) => talentRefId)]);
    calculateTogether(() => EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE));
  }

  private onHour({ hour }: { hour: number }) {
    // At midnight, the number of today's talent resets is 0 again.
    if (hour === 0) this.sendTalentResetInfo();
  }

  private updateTalentOnBattle(record: CmdTalentInfoVO) {
    this.change(() => this.reckonPower(this.setTalent(record)));
    ViewMgr.it.popByName('TalentBattleInfoDialog');
    const badges = talentBadges();
    badges?.checkTalentStarRP();
    badges?.checkAllTraining();
    badges?.checkTalentLevelUpRP();
    badges?.checkTalentFreeRP();
    badges?.checkSkillRedPoint();
    badges?.checkTalentAureole();
    badges?.checkTalentProficiencyRP();
  }

  private setTalent(record: CmdTalentInfoVO) {
    const talent = TalentInfoVO.from(record);
    this.talents.set(record.talentRefId, talent);
    return talent;
  }

  /** Runs `apply`, which changes attributes, and then notifies other screens of the new attributes and shop income. */
  private change(apply: () => void) {
    const before = incomePerMinute();
    apply();
    // Listeners don't change attributes, so the power of each talent only needs to be calculated once.
    calculateTogether(() => {
      EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
      tellIncome(before);
    });
  }
}

/**
 * Returns true if the data tables contain this talent. A newer server can send others, which would break many screens.
 */
function isKnown({ talentRefId }: CmdTalentInfoVO) {
  const isInTable = !!TalentRefMgr.it.getTalentRefById(talentRefId);
  if (!isInTable) SysLog.error(`TalentRef has no data row ${talentRefId}`);
  return isInTable;
}

function tellIncome(before: number) {
  EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, incomePerMinute()]);
}

/** Returns a talent's attributes as text. A dialog compares them before and after the talent gets a star. */
function shownFigures(talentRefId: number) {
  const [operate, minAtk, maxAtk, minHp, maxHp] = [1, 2, 3, 4, 5].map((type) =>
    FightUtil.getTalentFightValueWithBrief(talentRefId, type),
  );
  return [operate, `${minAtk}-${maxAtk}`, `${minHp}-${maxHp}`];
}

const eventRow = (eventId: number) => BuildingRandomEventRefMgr.it.getBuildingRandomEventRefById(eventId);
