/**
 * State and requests of the pets (灵宠): players hatch them from eggs, raise them and give them to talents (staff
 * members).
 */
import { eFnId } from '../../core/defs/eFnId';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { eItem } from '../../core/defs/eItem';
import { Country } from '../../core/defs/Labels';
import { NotifyName } from '../../core/defs/NotifyName';
import { WishType } from '../../core/defs/WishType';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { PointerEvent } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdPetCreateBC,
  CmdPetInfoRspMsg,
  CmdPetInfoVO,
  CmdPetPutOnOrTakeOffRspMsg,
} from '../../gen/proto/pet_pb';
import type { CmdWishTreeInfo } from '../../gen/proto/wishTree_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { NetLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { WishTreeCostType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { showGains, showGainTips } from '../item/showGains';
import { PoolInfoRefMgr } from '../lottery/PoolInfoRefMgr';
import { TalentRefMgr } from '../talent/config/TalentRefMgr';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import type { TalentInfoVO } from '../talent/TalentInfoVO';
import { TalentProxy } from '../talent/TalentProxy';
import { PetBookRefMgr } from './config/PetBookRefMgr';
import { PetRefMgr } from './config/PetRefMgr';
import type { PetSkillRef } from './config/PetSkillRefMgr';
import { PetSoulRefMgr } from './config/PetSoulRefMgr';
import { PetStarRefMgr } from './config/PetStarRefMgr';
import { capOf, petsOf, targetsOf } from './PetStrength';
import { petBadges } from './petBadges';
import { byPower, getCommonSortResult, getPetAttribution, getPetPower, ownerOf, type Pet } from './petPower';
import { petRules } from './petRules';

declare global {
  interface NewsBodies {
    [CmdCode.PetPutOnOrTakeOff]: CmdPetPutOnOrTakeOffRspMsg;
  }
}

const SALE = 'ItemRecoveryDialog';
const POOL = WishType.PET;
/** ID of the prize pool that guarantees one of its pets after a certain number of draws. */
const SURE = 407;
const DRAWS_AT_ONCE = 10;
const [ANYBODY, TALENTS, COUNTRIES] = [1, 2, 3];

export interface SkillState {
  /** True if the skill strengthens the talent (staff member) who has the pet. */
  effect: boolean;
  ref?: PetSkillRef;
  /**
   * Text that says whom the skill can strengthen. Empty if the skill is active, or can strengthen all talents (staff
   * members).
   */
  tips: string;
}

export class PetProxy extends BaseProxy {
  static override readonly NAME = 'PetProxy';

  static get re() {
    return registered(this);
  }

  private petList: Pet[] = [];
  private takenGiftPetIds: number[] = [];
  private activedBookIds: number[] = [];
  private allPetIds: number[] = [];
  private lotteryFreeTime = 0;
  private lotteryCount = 0;
  private lotteryBoxId = 0;
  private lotteryBoxCount = 0;
  private diamondNum = 0;

  override onRegister() {
    SocketClient.it.on(CmdCode.PetCreateBc, this, this.onCreated);
  }

  override getInitReqFns() {
    return [{ cmdCode: CmdCode.PetInfo, fn: (reply: CmdPetInfoRspMsg) => this.onInfo(reply) }];
  }

  override clear() {
    this.petList = [];
    this.takenGiftPetIds = [];
    this.activedBookIds = [];
    this.allPetIds = [];
    this.lotteryFreeTime = this.lotteryCount = this.lotteryBoxId = this.lotteryBoxCount = this.diamondNum = 0;
  }

  // ---- the player's pets

  getAllPet() {
    return this.petList;
  }

  getPetInfoByUniqueId(uniqueId: number) {
    return this.petList.find((pet) => pet.uniqueId === uniqueId);
  }

  getPetInfoByTalentId(talentRefId: number) {
    return this.petList.find((pet) => pet.talentRefId === talentRefId);
  }

  getPetOwner(uniqueId: number) {
    const talentRefId = this.getPetInfoByUniqueId(uniqueId)?.talentRefId;
    return (talentRefId && TalentProxy.re.getTalentInfoVO(talentRefId)) || null;
  }

  /**
   * Returns the pets that belong to a talent (staff member) if `isWorn` is true, otherwise the other pets. The
   * strongest come first.
   */
  getWearPet(isWorn = false) {
    return byPower(this.petList.filter(({ talentRefId }) => talentRefId > 0 === isWorn));
  }

  getUnclaimedPetList() {
    return this.petList.filter(({ talentRefId }) => talentRefId === 0);
  }

  /** Returns all pets except the one that belongs to this talent (staff member). */
  getPetList(talentRefId: number) {
    return this.petList.filter((pet) => pet.talentRefId !== talentRefId);
  }

  hasUnclaimedPet() {
    return this.petList.some(({ talentRefId }) => talentRefId === 0);
  }

  getAllIdlePet() {
    return this.petList.filter(this.isIdlePet);
  }

  /**
   * Returns true if the pet has never been strengthened, and belongs to no talent (staff member). Only such pets can be
   * sold, or used up to give another pet a star.
   */
  isIdlePet({ level, injectionInfo, breakLevel, talentRefId }: Pet) {
    return !level && !injectionInfo?.cost.length && !breakLevel && !talentRefId;
  }

  getIdlePetNum(itemRefId: number) {
    return this.getAllIdlePet().filter((pet) => pet.itemRefId === itemRefId).length;
  }

  /**
   * Returns the pet that is `step` entries after this one in the list. If `isWorn` is true, the list contains only pets
   * that belong to a talent (staff member), otherwise only the other pets.
   */
  getNearbyPet(pet: Pet, step = 0, isWorn = false): Pet {
    const pets = this.petList.filter(({ talentRefId }) => talentRefId > 0 === isWorn);
    const index = pets.findIndex(({ uniqueId }) => uniqueId === pet.uniqueId);
    return index < 0 ? pet : (pets.at((index + step) % pets.length) ?? pet);
  }

  isHaveStrongerPet(uniqueId: number) {
    const own = this.getPetInfoByUniqueId(uniqueId);
    const power = own ? getPetPower(own.itemRefId, own) : 0;
    return this.getUnclaimedPetList().some(
      (other) => other.uniqueId !== uniqueId && getPetPower(other.itemRefId, other) > power,
    );
  }

  hasAnyPetFragmentCanCombine() {
    return ItemProxy.re.getTypeItemVOs(eITEM_TYPE.petFragment).some(({ itemRefId, count }) => {
      const [need] = ItemUtils.design2itemList(ItemProxy.re.getItemComposeRef({ refId: itemRefId })?.consumeGoods);
      return !!need && count >= need.count;
    });
  }

  // ---- attributes and skills

  getPetAttributionVO(talentRefId: number) {
    const pet = talentRefId ? this.getPetInfoByTalentId(talentRefId) : undefined;
    return pet ? getPetAttribution(pet.itemRefId, pet) : new FightAttributionVO();
  }

  getSkillEffect(pet?: Pet | null): SkillState {
    const skill = pet && petRules().skill(pet.itemRefId, pet.breakLevel);
    if (!skill) return { effect: false, tips: '' };
    if (petRules().isInForce(skill, ownerOf(pet))) return { effect: true, ref: skill, tips: '' };
    const [target] = targetsOf(skill);
    const names: Record<number, string | undefined> = {
      [ANYBODY]: undefined,
      [TALENTS]: TalentRefMgr.it.getTalentRefById(target)?.name,
      [COUNTRIES]: Country[target],
    };
    const name = names[skill.type];
    return { effect: false, tips: name ? StringUtil.format(Lang.languagePet.petSkillEffect, name) : '' };
  }

  /** Returns true if the pet's skill would strengthen this talent (staff member). */
  isSkillFor({ itemRefId, breakLevel }: Pet, { talentRefId, ref }: TalentInfoVO) {
    const skill = petRules().skill(itemRefId, breakLevel);
    return !!skill && petRules().isInForce(skill, { talentRefId, country: ref.country });
  }

  getPetSkillAttrVO(pet?: Pet | null) {
    return FightAttributionVO.parseByArr(this.getSkillEffect(pet).ref?.effect);
  }

  // ---- limits of injections and stars

  /**
   * Returns the data row for the pet's injection level. Injections (附灵) are upgrades that raise the pet's attributes.
   */
  private stage({ itemRefId, injectionInfo }: Pet) {
    return PetSoulRefMgr.it.getPetSoulRef(itemRefId, injectionInfo?.level ?? 0);
  }

  /**
   * Returns true if injections (附灵) can't raise any attribute further until the pet reaches the next injection level.
   */
  isInjectNeedAttrFull(pet: Pet) {
    const row = this.stage(pet);
    if (!row) return true;
    const types = PetRefMgr.it.getPetRefById(pet.itemRefId)?.attrId.split(',').map(Number) ?? [];
    return types.every((type) => {
      const cap = capOf[type];
      const value = pet.injectionInfo?.attrs.find((attr) => attr.type === type)?.value ?? 0;
      return !cap || value >= row[cap];
    });
  }

  /** Returns true if the pet's level is high enough for the next injection level. */
  isInjectUpNeedUpgradeLevelEnough(pet: Pet) {
    const row = this.stage(pet);
    return !!row && pet.level >= row.needLevel;
  }

  isInjectLevelMax({ itemRefId, injectionInfo }: Pet) {
    return (injectionInfo?.level ?? 0) >= PetSoulRefMgr.it.getPetMaxSoul(itemRefId);
  }

  isBreakLevelMax({ itemRefId, breakLevel }: Pet) {
    return breakLevel >= PetStarRefMgr.it.getPetMaxStar(itemRefId);
  }

  // ---- pet handbook and its rewards

  getPetIsActive(itemRefId: number) {
    return itemRefId > 0 && this.getPetIsGet(itemRefId);
  }

  /** Returns true if the player has ever had this kind of pet. */
  getPetIsGet(itemRefId: number) {
    return this.allPetIds.includes(itemRefId);
  }

  /** Returns true if the player has claimed the handbook's reward for this kind of pet. */
  getPetIsGetActiveGift(itemRefId: number) {
    return this.takenGiftPetIds.includes(itemRefId);
  }

  /** Returns true if the player can claim the handbook's reward for this kind of pet. */
  isPetCanActive(itemRefId: number) {
    return this.getPetIsActive(itemRefId) && !this.getPetIsGetActiveGift(itemRefId);
  }

  hasAnyPetCanActive() {
    return this.allPetIds.some((id) => this.isPetCanActive(id) && PetBookRefMgr.it.inPetBook(id));
  }

  /** Returns true if the player has activated this set of pets. */
  getBookIsActive(refId: number) {
    return this.activedBookIds.includes(refId);
  }

  /** Returns true if the player has ever had all pets of this set. */
  getBookCanActive(refId: number) {
    const row = PetBookRefMgr.it.getPetRefById(refId);
    return !!row && petsOf(row).every((id) => this.getPetIsGet(id));
  }

  /** Returns true if the player can activate this set of pets now. */
  isBookCanActive(refId: number) {
    return !this.getBookIsActive(refId) && this.getBookCanActive(refId);
  }

  hasAnyBookCanActive() {
    return PetBookRefMgr.it.getAllRefs().some(({ refId }) => this.isBookCanActive(refId));
  }

  /** Returns the attributes that all talents (staff members) get from the activated sets of pets. */
  getBookAttributionVO() {
    const rows = this.activedBookIds.map((id) => PetBookRefMgr.it.getPetRefById(id));
    return FightAttributionVO.sum(rows.map((row) => FightAttributionVO.parseByArr(row?.effect)));
  }

  // ---- hatching pets from eggs

  getLotteryFreeTime() {
    return this.lotteryFreeTime;
  }

  getLotteryCount() {
    return this.lotteryCount;
  }

  getLotteryBoxId() {
    return this.lotteryBoxId;
  }

  getLotteryBoxCount() {
    return this.lotteryBoxCount;
  }

  getDiamondNum() {
    return this.diamondNum;
  }

  hasTenTicket() {
    return ItemProxy.re.getCount(eItem.PET_TICKET) >= DRAWS_AT_ONCE;
  }

  hasPetFreeLottery() {
    return this.lotteryFreeTime <= TimerUtils.serverTime;
  }

  // ---- paths that identify the badges of buttons

  getRPPathLottery() {
    return RPPathMgr.prePath(eFnId.petLottery);
  }

  getRPPathLotteryOne() {
    return RPPathMgr.p2(this.getRPPathLottery(), 'btnOne');
  }

  getRPPathLotteryTen() {
    return RPPathMgr.p2(this.getRPPathLottery(), 'btnTen');
  }

  /**
   * Returns the path of the handbook's badge. Doesn't use `RPPathMgr.p2`, because the button for hatching pets would
   * then show this badge, too.
   */
  getRPPathLotteryBook() {
    return `${this.getRPPathLottery()}btnBook`;
  }

  getRPPathLotteryBag() {
    return RPPathMgr.p2(this.getRPPathLottery(), 'Item');
  }

  getRPPathLotteryBagItem(uniqueId: number) {
    return RPPathMgr.p2(this.getRPPathLotteryBag(), uniqueId);
  }

  // ---- requests

  async requestPetInfo() {
    this.onInfo(await SocketClient.it.send(CmdCode.PetInfo));
  }

  async requestPetLevelUp(uniqueId: number, targetLevel: number) {
    const reply = await SocketClient.it.send(CmdCode.PetLevelUp, { uniqueId, targetLevel });
    NetLog.info('PetLevelUp', reply);
    const pet = this.getPetInfoByUniqueId(reply.uniqueId);
    if (pet) {
      pet.level = reply.level;
      this.strengthenOwner(pet);
    }
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.PetLevelUp, reply);
  }

  async requestPetPutOnOrTakeOff(talentRefId: number, uniqueId: number, operatorType: boolean) {
    if (talentRefId <= 0 || uniqueId < 0) return;
    const reply = await SocketClient.it.send(CmdCode.PetPutOnOrTakeOff, { talentRefId, uniqueId, operatorType });
    const old = this.getPetInfoByTalentId(reply.talentRefId);
    if (old) old.talentRefId = 0;
    const pet = reply.operatorType ? this.getPetInfoByUniqueId(reply.uniqueId) : undefined;
    if (pet) {
      const formerOwner = pet.talentRefId;
      // `updateTalentPet` calculates a talent's power with the pet that they own, so the pet's owner must change first.
      pet.talentRefId = reply.talentRefId;
      TalentProxy.re.updateTalentPet(formerOwner, 0);
    }
    TalentProxy.re.updateTalentPet(reply.talentRefId, reply.operatorType ? reply.uniqueId : 0);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.PetPutOnOrTakeOff, reply);
  }

  async requestPetSale(uniqueIds: readonly number[]) {
    const reply = await SocketClient.it.send(CmdCode.PetSale, { uniqueId: [...uniqueIds] });
    showGains(reply.reward);
    this.removePets(reply.uniqueId);
    this.sendNotification(CmdCode.PetSale);
  }

  async requestPetReset(uniqueId: number) {
    const reply = await SocketClient.it.send(CmdCode.PetReset, { uniqueId });
    const { petInfo, reward } = reply;
    const pet = petInfo && this.getPetInfoByUniqueId(petInfo.uniqueId);
    if (pet) {
      const { level, injectionInfo, breakLevel } = petInfo;
      Object.assign(pet, { level, injectionInfo, breakLevel });
    }
    showGains(reward);
    this.sendNotification(CmdCode.PetReset, reply);
  }

  async requestPetInject(uniqueId: number, count = 1) {
    const reply = await SocketClient.it.send(CmdCode.PetInject, { uniqueId, count });
    const pet = this.getPetInfoByUniqueId(reply.uniqueId);
    if (pet) {
      const before = pet.injectionInfo?.level ?? 0;
      pet.injectionInfo = reply.injectionInfo;
      if ((reply.injectionInfo?.level ?? 0) > before) {
        this.strengthenOwner(pet);
        this.celebrate('PetInjectSucView', reply);
      }
      EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    }
    this.sendNotification(CmdCode.PetInject, reply);
  }

  async requestPetBreak(uniqueId: number) {
    const reply = await SocketClient.it.send(CmdCode.PetBreak, { uniqueId });
    const pet = this.getPetInfoByUniqueId(reply.uniqueId);
    if (pet) {
      pet.breakLevel = reply.breakLevel;
      this.strengthenOwner(pet);
      EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
      this.celebrate('PetBreakSucView', reply);
    }
    this.removePets(reply.deletePets);
    this.sendNotification(CmdCode.PetBreak, reply);
  }

  async requestPetActive(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.PetActive, { refId });
    if (!this.getBookIsActive(reply.refId)) {
      this.activedBookIds.push(reply.refId);
      TalentProxy.re.setTalentPower();
      EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    }
    petBadges()?.updateBook();
    this.sendNotification(CmdCode.PetActive, reply);
  }

  async requestPetGift(itemRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.PetGift, { refId: itemRefId });
    if (!this.getPetIsGetActiveGift(reply.refId)) this.takenGiftPetIds.push(reply.refId);
    showGainTips(reply.reward);
    petBadges()?.updateBook();
    this.sendNotification(CmdCode.PetGift, reply);
  }

  async requestPetLotteryInfo() {
    const { infos } = await SocketClient.it.send(CmdCode.WishTreeInfo, { refId: POOL });
    this.postPetLotteryInfo(infos[0]);
  }

  async requestPetLottery(costType: WishTreeCostType) {
    const reply = await SocketClient.it.send(CmdCode.WishTree, { refId: POOL, costType });
    this.takeState(reply);
    this.lotteryBoxCount += costType === WishTreeCostType.TenSummon ? DRAWS_AT_ONCE : 1;
    const points = ItemUtils.design2itemList(PoolInfoRefMgr.it.getPoolInfoRefById(POOL)?.point);
    const hatched = ItemUtils.server2itemList(reply.reward).filter(
      ({ itemRefId }) => !points.some((point) => point.itemRefId === itemRefId),
    );
    this.sendNotification(CmdCode.WishTree, [reply.costType, hatched]);
    petBadges()?.updateFreeLottery();
  }

  // ---- selling pets

  handleSellPet(pets: readonly Pet[], { target }: PointerEvent) {
    if (!pets.length) return;
    const { Sell } = Lang.BtnText;
    const sell = () => this.requestPetSale(pets.map(({ uniqueId }) => uniqueId));
    const items = pets.map(({ itemRefId }) => new ItemVO(itemRefId, 1));
    ViewMgr.it.pushFrom(target, SALE, [items, sell, Sell, Lang.languagePet.petSellMsg, Sell + Lang.p825 + Lang.p548]);
  }

  /**
   * Sells all pets with one of these qualities (`PetRef.order`) after the player has confirmed it. Keeps pets that have
   * been strengthened, or that belong to a talent (staff member).
   */
  handleSellPetByOrder(orders: readonly number[], click: PointerEvent) {
    const orderOf = ({ itemRefId }: Pet) => PetRefMgr.it.getPetRefById(itemRefId)?.order ?? 0;
    this.handleSellPet(
      this.getAllIdlePet().filter((pet) => orders.includes(orderOf(pet))),
      click,
    );
  }

  // ---- data from the server

  private onInfo({ petInfo, takenGiftPetIds, activedBookIds, allPetIds }: CmdPetInfoRspMsg) {
    this.petList = [...petInfo].sort(getCommonSortResult);
    this.takenGiftPetIds = [...takenGiftPetIds];
    this.activedBookIds = [...activedBookIds];
    this.allPetIds = [...allPetIds];
    petBadges()?.updateBook();
    this.sendNotification(CmdCode.PetInfo);
  }

  private onCreated({ petInfo }: CmdPetCreateBC) {
    this.petList = [...this.petList, ...petInfo].sort(getCommonSortResult);
    for (const { itemRefId } of petInfo) if (!this.getPetIsGet(itemRefId)) this.allPetIds.push(itemRefId);
    this.sendNotification(CmdCode.PetCreateBc);
    petBadges()?.updateBook();
  }

  /**
   * Stores the state of the prize draw for pets, such as when the next draw is free. `WishTreeProxy` also calls this at
   * login.
   */
  postPetLotteryInfo(info?: CmdWishTreeInfo) {
    if (!info) return;
    this.takeState(info);
    this.lotteryBoxId = info.box?.boxRefId ?? 0;
    this.lotteryBoxCount = info.box?.showScore ?? 0;
    this.sendNotification(CmdCode.WishTreeInfo);
    petBadges()?.updateFreeLottery();
  }

  private takeState({ freeTime, times, diamondNum }: Pick<CmdWishTreeInfo, 'freeTime' | 'times' | 'diamondNum'>) {
    this.lotteryFreeTime = longToNumber(freeTime);
    this.lotteryCount = times.find(({ refId }) => refId === SURE)?.times ?? 0;
    this.diamondNum = diamondNum;
  }

  /** Stores the new data of a pet. Called after the player has reset the talent (staff member) who had the pet. */
  updatePet({ uniqueId, level, injectionInfo, breakLevel, talentRefId }: CmdPetInfoVO) {
    const pet = this.getPetInfoByUniqueId(uniqueId);
    if (pet) Object.assign(pet, { level, injectionInfo, breakLevel, talentRefId });
  }

  private strengthenOwner({ talentRefId, uniqueId }: Pet) {
    TalentProxy.re.updateTalentPet(talentRefId, uniqueId);
  }

  private celebrate(screen: 'PetInjectSucView' | 'PetBreakSucView', reply: { uniqueId: number }) {
    const { operationId } = reply as { operationId?: string };
    if (operationId) BeMgr.it.bindView(screen, BeTransVO.createById(operationId));
    ViewMgr.it.pushByName(screen, reply.uniqueId);
  }

  private removePets(uniqueIds: readonly number[]) {
    this.petList = this.petList.filter(({ uniqueId }) => !uniqueIds.includes(uniqueId));
  }
}
