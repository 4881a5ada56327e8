/** Flower baskets, which increase the income of the player's shops, and the other players who send or receive them. */
import { Second } from '../../core/defs/Constants';
import { ECommonState } from '../../core/defs/ECommonState';
import { TimerUtils } from '../../core/util/TimerUtils';
import type {
  CmdBuildingFlowerInfo,
  CmdFlowerAddVO,
  CmdFlowerPartnerVO,
  CmdFlowerRecordVO,
  CmdIndustryInfo,
} from '../../gen/proto/building_pb';
import { IndustryRefMgr } from './config/IndustryRefMgr';

type Effects = readonly Pick<CmdFlowerAddVO, 'buildingId' | 'effectRecord'>[];

export class FlowerInfoVO {
  private effects: CmdFlowerAddVO[] = [];
  private partners: CmdFlowerPartnerVO[] = [];
  private giveCount = 0;
  private freeLimit = 0;

  setData({ effectInfo, partners, giveCount, freeLimit }: CmdBuildingFlowerInfo) {
    this.effects = [...effectInfo];
    this.partners = [...partners];
    this.giveCount = giveCount;
    this.freeLimit = freeLimit;
  }

  clear() {
    this.effects = [];
    this.partners = [];
    this.giveCount = this.freeLimit = 0;
  }

  /** Resets the number of flower baskets that the player has sent today. Runs at midnight. */
  zeroClear() {
    this.giveCount = 0;
    for (const partner of this.partners) partner.isGiven = false;
  }

  // ---- flower baskets in shops

  getEffectInfo(): Effects {
    return this.effects;
  }

  /**
   * Returns a shop's flower baskets that haven't withered yet. For another player's shop, pass that player's `effects`.
   */
  getIndustryEffects(buildingRefId: number, effects: Effects = this.effects): CmdFlowerRecordVO[] {
    const records = effects.find(({ buildingId }) => buildingId === buildingRefId)?.effectRecord ?? [];
    return records.filter((record) => flowerEnd(record) > TimerUtils.serverTime);
  }

  /** Returns how much the flower baskets add to the shop's income, in ten-thousandths. */
  getIndustryEffect(buildingRefId: number, effects?: Effects) {
    return this.getIndustryEffects(buildingRefId, effects).reduce((sum, record) => sum + basketEffect(record), 0);
  }

  /** Returns the id of the first shop in `industries` that has room for a flower basket, or 0 if there is none. */
  getCanGiveflowerIndustry(effects: Effects, industries: readonly Pick<CmdIndustryInfo, 'baseInfo'>[]) {
    const hasRoom = (id: number) =>
      this.getIndustryEffects(id, effects).length < (IndustryRefMgr.it.getFlowerConfigRef(id)?.recLimit ?? 0);
    const shop = industries.find(({ baseInfo }) => !!baseInfo?.level && hasRoom(baseInfo.refId));
    return shop?.baseInfo?.refId ?? 0;
  }

  // ---- sending and receiving baskets

  flowerSend(_record: CmdFlowerRecordVO, partner: CmdFlowerPartnerVO | undefined) {
    this.giveCount++;
    this.setPartner(partner);
  }

  flowerGet(buildingId: number, record: CmdFlowerRecordVO, partner: CmdFlowerPartnerVO | undefined) {
    const entry = this.effects.find((effect) => effect.buildingId === buildingId);
    // The new flower basket replaces an older one from the same player.
    if (entry)
      entry.effectRecord = [...entry.effectRecord.filter(({ playerId }) => playerId !== record.playerId), record];
    else this.effects.push({ buildingId, effectRecord: [record] } as unknown as CmdFlowerAddVO);
    this.setPartner(partner);
  }

  private setPartner(partner: CmdFlowerPartnerVO | undefined) {
    if (!partner) return;
    this.partners = [partner, ...this.partners.filter(({ playerId }) => playerId !== partner.playerId)];
  }

  /**
   * Returns how many flower baskets the player can still send for free today. A negative number counts baskets that
   * were paid for.
   */
  getFreeTimer() {
    return this.freeLimit - this.giveCount;
  }

  giveTimer() {
    return this.giveCount;
  }

  isAlreadyGive(playerId: number) {
    return !!this.partnerOf(playerId)?.isGiven;
  }

  isGiveState(playerId: number): ECommonState {
    if (this.isAlreadyGive(playerId)) return ECommonState.Already;
    const limit = IndustryRefMgr.it.getFlowerRefs()[0]?.sendLimit ?? 0;
    const isOver = this.getFreeTimer() <= 0 && limit > 0 && this.giveCount >= limit;
    return isOver ? ECommonState.No : ECommonState.Can;
  }

  // ---- players who exchange baskets

  getRecords(): readonly CmdFlowerPartnerVO[] {
    return this.partners;
  }

  getAllSendTimer(playerId: number) {
    return this.partnerOf(playerId)?.sendCount ?? 0;
  }

  getAllGetTimer(playerId: number) {
    return this.partnerOf(playerId)?.getCount ?? 0;
  }

  private partnerOf(playerId: number) {
    return this.partners.find((partner) => partner.playerId === playerId);
  }
}

/** Returns when a flower basket withers, as server time in milliseconds. */
export function flowerEnd({ sendTime, flowerRefId }: CmdFlowerRecordVO) {
  return Number(sendTime) + Second * (IndustryRefMgr.it.getFlowerRef(flowerRefId)?.duration ?? 0);
}

function basketEffect({ flowerRefId }: CmdFlowerRecordVO) {
  return Number(IndustryRefMgr.it.getFlowerRef(flowerRefId)?.addEffect.split('_')[1] ?? 0);
}
