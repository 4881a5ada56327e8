/** Income of the player's shops in coins per minute. Collects the values that the formula in `shopIncome.ts` needs. */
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

/** Proxy of a feature that increases the shops' income. */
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

  /** Returns how much a talent (staff member) adds to a shop's income, or would add if they worked there. */
  static ofTalent(buildingRefId: number, talentRefId: number): number {
    const info = BuildingProxy.re?.getIndustryInfoVO(buildingRefId);
    if (!info?.isUnlock || talentRefId <= 0) return 0;
    const talents = [{ refId: talentRefId, rate: rateOf(talentRefId, buildingRefId) }];
    const line = incomeLines({ ...workersOf(info), talents, bonuses: [] }).find(({ source }) => source === talentRefId);
    return line?.profit ?? 0;
  }

  /** Returns the parts of a shop's income. The list is empty if the player doesn't own the shop. */
  static lines(buildingRefId: number): IncomeLine[] {
    const info = BuildingProxy.re?.getIndustryInfoVO(buildingRefId);
    if (!info?.isUnlock) return [];
    return calculateTogether(() =>
      incomeLines({ ...workersOf(info), talents: seated(info), bonuses: bonusesOf(buildingRefId) }),
    );
  }

  /** Returns the total bonus of the talents who work in the shop, in ten-thousandths. */
  static talentRates(info: IndustryInfoVO): number {
    return seated(info).reduce((sum, { rate }) => sum + rate, 0);
  }
}

function workersOf({ refId, level, workerNum }: IndustryInfoVO): Omit<ShopFigures, 'talents' | 'bonuses'> {
  const multiple = IndustryLevelRefMgr.it.getIndustryLevelRefById(level)?.buffMultiple ?? 1;
  const privilege = DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige15) || 1;
  return {
    workerNum,
    workerProfit: BuildingRefMgr.it.getBuildingRefById(refId)?.workerProfit ?? 0,
    multiple: multiple * privilege,
  };
}

/** Returns the bonuses that all features add to a shop's income. */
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
