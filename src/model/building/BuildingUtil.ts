/** Functions that several screens use to show the player's shops, the prices of workers, and the sources of income. */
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

/** Line in the details of a shop's income. */
export interface ProfitRow {
  /** Kind of income: a value of `IncomeGroup` as text. */
  name: string;
  title: string;
  value: string;
}

export class BuildingUtil {
  /** Returns all buildings of a type, in the order of the data table. */
  static getBuildingRef(type: eBUILDING_TUPE = eBUILDING_TUPE.shop) {
    return BuildingRefMgr.it.getAllRefs().filter((row) => row.type === type);
  }

  /**
   * Returns the price of hiring `count` more workers, as a list with one item. The list is empty if the shop can't take
   * that many workers.
   */
  static getRecruitNumCost(industryRefId: number, workerNum: number, count: number): ItemVO[] {
    const cost = WorkerPriceRefMgr.it.getCost(industryRefId, workerNum, count);
    return cost ? [new ItemVO(cost.itemRefId, cost.count)] : [];
  }

  static cmdPositionVO(index: number, refId: number) {
    return { index, refId };
  }

  /** Shows a message in which the income rolls from the old to the new value. Shows nothing if they are equal. */
  static showMakeMoneySpeedUpper(before: number, after: number, title: string) {
    if (before === after) return;
    INS<{ setData(before: number, after: number, title: string): void }>('BuildingMakeSpeedItem')?.setData(
      before,
      after,
      title,
    );
  }

  /** Returns the total bonus of the talents who work in the shop, in ten-thousandths. */
  static skillAddALLNum(info: IndustryInfoVO) {
    return BuildingProfit.talentRates(info);
  }

  /** Returns the player's next shop to the left or right. After the last one, begins again with the first. */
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

  /** Returns the income from the shop's workers. */
  static buildingBasicsProfit(buildingRefId: number): ProfitRow[] {
    return rowsOf(buildingRefId, ({ group }) => group === IncomeGroup.Workers);
  }

  /** Returns all parts of the shop's income that don't come from workers. */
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
