/** What many screens ask about the shops: lists, workers' prices, and where the income comes from. */
import { INS } from '../../core/defs/classes';
import { eBUILDING_DIRECTION } from '../../core/defs/eBUILDING_DIRECTION';
import type { eBUILDING_INDUSTRY_STATE } from '../../core/defs/eBUILDING_INDUSTRY_STATE';
import { eBUILDING_TUPE } from '../../core/defs/eBUILDING_TUPE';
import { Lang } from '../../core/text/Lang';
import { MathUtil } from '../../core/util/MathUtil';
import { ItemVO } from '../item/ItemVO';
import { TalentRefMgr } from '../talent/config/TalentRefMgr';
import { BuildingProfit } from './BuildingProfit';
import { BuildingProxy } from './BuildingProxy';
import { BuildingRefMgr } from './config/BuildingRefMgr';
import { WorkerPriceRefMgr } from './config/WorkerPriceRefMgr';
import type { IndustryInfoVO } from './IndustryInfoVO';
import { IncomeGroup, type IncomeLine } from './shopIncome';

/** A line of the income's details. */
export interface ProfitRow {
  /** The group's number. */
  name: string;
  title: string;
  value: string;
}

export class BuildingUtil {
  /** In the table's order. */
  static getBuildingRef(type: eBUILDING_TUPE = eBUILDING_TUPE.shop) {
    return BuildingRefMgr.it.getAllRefs().filter((row) => row.type === type);
  }

  /** What the next workers cost; nothing at the end of the price list. */
  static getRecruitNumCost(industryRefId: number, workerNum: number, count: number): ItemVO[] {
    const cost = WorkerPriceRefMgr.it.getCost(industryRefId, workerNum, count);
    return cost ? [new ItemVO(cost.itemRefId, cost.count)] : [];
  }

  static cmdPositionVO(index: number, refId: number) {
    return { index, refId };
  }

  /** Lets the income roll from its old to its new value; one that stays says nothing. */
  static showMakeMoneySpeedUpper(before: number, after: number, title: string) {
    if (before === after) return;
    INS<{ setData(before: number, after: number, title: string): void }>('BuildingMakeSpeedItem')?.setData(
      before,
      after,
      title,
    );
  }

  /** What the seated talents add, in ten-thousandths. */
  static skillAddALLNum(info: IndustryInfoVO) {
    return BuildingProfit.talentRates(info);
  }

  /** The next shop of hers in a direction, round and round. */
  static getSwitchBuilding(buildingRefId: number, direction: eBUILDING_DIRECTION) {
    const rows = BuildingUtil.getBuildingRef().filter(
      ({ refId }) => BuildingProxy.re.getIndustryInfoVO(refId)?.isUnlock,
    );
    const index = rows.findIndex(({ refId }) => refId === buildingRefId);
    const step = direction === eBUILDING_DIRECTION.left ? -1 : 1;
    return index < 0 ? undefined : rows[(index + step + rows.length) % rows.length];
  }

  static getBuildUnlockNum(state: eBUILDING_INDUSTRY_STATE) {
    return BuildingProxy.re.industryInfoVOs.filter((info) => info.state === state).length;
  }

  static buildingBasicsProfit(buildingRefId: number): ProfitRow[] {
    return rowsOf(buildingRefId, ({ group }) => group === IncomeGroup.Workers);
  }

  static buildingIncreaseNum(buildingRefId: number): ProfitRow[] {
    return rowsOf(buildingRefId, ({ group }) => group !== IncomeGroup.Workers);
  }
}

function rowsOf(buildingRefId: number, isWanted: (line: IncomeLine) => boolean): ProfitRow[] {
  return BuildingProfit.lines(buildingRefId)
    .filter(isWanted)
    .map(({ group, source, profit, rate }) => ({
      name: String(group),
      title: titleOf(source) + (rate ? ` +${MathUtil.toFixed(rate / 100, 2)}%` : ''),
      value: `${MathUtil.brief(profit)}/${Lang.p159}`,
    }));
}

function titleOf(source: string | number) {
  if (typeof source === 'number') return TalentRefMgr.it.getTalentRefById(source)?.name ?? '';
  return source;
}
