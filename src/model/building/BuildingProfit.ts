/** The income of the player's shops, in coins a minute: gathers what the common formula asks for. */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { eDestinyPrivigeEffect } from '../../core/defs/eDestinyPrivigeEffect';
import { AppFacade } from '../../framework/AppFacade';
import { attempt } from '../../framework/attempt';
import { DestinyProxy } from '../destiny/DestinyProxy';
import { FightUtil } from '../talent/FightUtil';
import { calculateTogether } from '../talent/strengthOf';
import { TalentProxy } from '../talent/TalentProxy';
import { talentRules } from '../talent/talentRules';
import { BuildingProxy } from './BuildingProxy';
import { BuildingRefMgr } from './config/BuildingRefMgr';
import { IndustryLevelRefMgr } from './config/IndustryLevelRefMgr';
import type { IndustryInfoVO } from './IndustryInfoVO';
import { type IncomeLine, incomeLines, type ShopBonus, type ShopFigures } from './shopIncome';

/** A proxy whose feature adds something to the shops' income. */
export interface BringsIncome {
  shopBonuses(buildingRefId: number): ShopBonus[];
}

export class BuildingProfit {
  static total(): number {
    const shops = BuildingProxy.re?.industryInfoVOs ?? [];
    return calculateTogether(() => shops.reduce((sum, { refId }) => sum + BuildingProfit.ofBuilding(refId), 0));
  }

  static ofBuilding(buildingRefId: number): number {
    return BuildingProfit.lines(buildingRefId).reduce((sum, { profit }) => sum + profit, 0);
  }

  /** What a talent adds there, or would add. */
  static ofTalent(buildingRefId: number, talentRefId: number): number {
    const info = BuildingProxy.re?.getIndustryInfoVO(buildingRefId);
    if (!info?.isUnlock || talentRefId <= 0) return 0;
    const talents = [{ refId: talentRefId, rate: rateOf(talentRefId, buildingRefId) }];
    const line = incomeLines({ ...figuresOf(info), talents }).find(({ source }) => source === talentRefId);
    return line?.profit ?? 0;
  }

  /** Nothing before the shop is bought. */
  static lines(buildingRefId: number): IncomeLine[] {
    const info = BuildingProxy.re?.getIndustryInfoVO(buildingRefId);
    return info?.isUnlock ? calculateTogether(() => incomeLines(figuresOf(info))) : [];
  }

  /** The seated talents' share, in ten-thousandths. */
  static talentRates(info: IndustryInfoVO): number {
    return seated(info).reduce((sum, { rate }) => sum + rate, 0);
  }
}

function figuresOf(info: IndustryInfoVO): ShopFigures {
  const { refId, level, workerNum } = info;
  const multiple = IndustryLevelRefMgr.it.getIndustryLevelRefById(level)?.buffMultiple ?? 1;
  const privilege = DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige15) || 1;
  return {
    workerNum,
    workerProfit: BuildingRefMgr.it.getBuildingRefById(refId)?.workerProfit ?? 0,
    multiple: multiple * privilege,
    talents: seated(info),
    bonuses: bonusesOf(refId),
  };
}

/** Of all features whose proxies have some. */
function bonusesOf(buildingRefId: number) {
  const proxies = [...AppFacade.it.model.proxyMap.values()] as Partial<BringsIncome>[];
  return proxies.flatMap((proxy) => attempt(() => proxy.shopBonuses?.(buildingRefId)) ?? []);
}

const seated = (info: IndustryInfoVO) =>
  info.talentInfo.filter(({ refId }) => refId > 0).map(({ refId }) => ({ refId, rate: rateOf(refId, info.refId) }));

function rateOf(talentRefId: number, buildingRefId: number) {
  const talent = TalentProxy.re?.getTalentInfoVO(talentRefId)?.getData();
  const operate = FightUtil.getTalentFightValue(talentRefId, eAttributeType.operate);
  return talent ? talentRules().inShop(talent, operate, buildingRefId) : 0;
}
