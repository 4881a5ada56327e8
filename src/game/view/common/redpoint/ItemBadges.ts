/**
 * Decides which badges to check when the player gets or spends an item. Many badges show that the player can pay for
 * something, such as an upgrade.
 */
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { Minute } from '../../../../core/defs/Constants';
import type { eFUNCTION_TYPE } from '../../../../core/defs/eFUNCTION_TYPE';
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { callNamed } from '../../../../framework/callByName';
import { EventCenter } from '../../../../framework/EventCenter';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { badgeControllers } from '../../../../redpoint/badgeControllers';
import { itemCount, itemKind, itemUse } from '../../../../redpoint/follows';
import type { CmdItemType } from '../../../../runtime/net/protocol/enums';
import { nameOf, type Operation, run, runAll } from './badgeOperations';
import { followers } from './badgeRoutes';

/** The fields of an item that matter here. */
interface Stack {
  itemRefId: number;
  itemType: CmdItemType;
  functionType?: eFUNCTION_TYPE;
}

/** Recommendation letters: items with which players buy talents (staff members) in the item shop. */
const SHOP_ITEMS = [eItem.item200003, eItem.item200004, eItem.item200005];

/**
 * Badge check to run when the player gets or uses an item that is listed in a data table.
 * `accessor` is the data table's class, `rows` its method that returns the data rows. `columns` contain the item ids.
 */
type Watch = [accessor: string, rows: string, columns: string[], operation: Operation];

const costsOfOne: Watch[] = [
  ['TempleRefMgr', 'getRefs', ['consumeResources'], 'RPTempleCtrl.checkTemple'],
  ['ManorRefMgr', 'getFormulaRefs', ['unlockCost'], 'manorCtrl.chechMake'],
  ['ManorRefMgr', 'getHomeAreaRefs', ['cost'], 'manorCtrl.throttleUnlock'],
];
const soulmateCosts: Watch[] = [
  ['SoulmateRefMgr', 'getAllRefs', ['skillBaseCost'], 'soulmateCtrl.soulmateSkill'],
  ['SoulmateGiftRefMgr', 'getAllRefs', ['refId'], 'soulmateCtrl.soulmateGift'],
];
const recipes: Watch[] = [
  ['ItemComposeRefMgr', 'getItemComposeRefByShow', ['targetGoods', 'consumeGoods'], 'RPBagCtrl.throttle'],
];

const PROFICIENCY: Operation = 'talentCtrlFn.checkTalentProficiencyRP';
/**
 * Badge checks for talents (staff members). `items` returns item ids. `check` runs when one of these items has changed.
 */
const talentItems: [items: Operation, check: Operation][] = [
  ['talentCtrlFn.getLevelUpItemRefIds', 'talentCtrlFn.checkTalentLevelUpRP'],
  ['talentCtrlFn.getStarItemRefIds', 'talentCtrlFn.checkTalentStarRP'],
  ['talentCtrlFn.recruitItemRefIds', 'talentCtrlFn.checkTalentRecruitRP'],
  ['talentCtrlFn.getTrainingItemRefIds', 'talentCtrlFn.checkAllTraining'],
  ['talentCtrlFn.getAureoleItemRefIds', 'talentCtrlFn.checkTalentAureole'],
  ['talentCtrlFn.getProficiencyItemRefIds', PROFICIENCY],
];

const INCOME_PACE = Minute;

export class ItemBadges {
  /** For each `Watch` (a badge check), the ids of the items that trigger it, read from a data table on first use. */
  private readonly watched = new Map<Watch, ReadonlySet<number>>();
  private incomeAt = 0;

  /** Checks badges after the number of one item has changed. */
  onItem({ itemRefId, itemType, functionType }: Stack) {
    runAll(followers(itemCount(itemRefId)));
    if (SHOP_ITEMS.includes(itemRefId)) run('shopCtrl.checkCanBuy', true);
    this.checkTables(costsOfOne, [itemRefId]);
    runAll(followers(itemKind(itemType)));
    if (functionType) runAll(followers(itemUse(functionType)));
  }

  /** Runs badge checks after coins change, but limits how often: the player's shops earn coins every second. */
  onIncome() {
    const coins = ItemProxy.re.getItemVO(eItem.DOLLAR);
    if (!coins || TimerUtils.serverTime - this.incomeAt < INCOME_PACE) return;
    this.incomeAt = TimerUtils.serverTime;
    this.onItem(coins);
  }

  /** Runs badge checks after several items have changed. Each check runs once, not once for each item. */
  onItems(ids: readonly number[]) {
    const types = ids.map((id) => ItemRefMgr.it.getItemRef(id)?.type);
    if (types.includes(eITEM_TYPE.soulmateCard)) EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.checkTables(soulmateCosts, ids);
    this.checkTalents(ids, types.includes(eITEM_TYPE.talentFragment));
    run('RPForwardRankCtrl.throttle');
    this.checkTables(recipes, ids);
  }

  private checkTalents(ids: readonly number[], hasFragment: boolean) {
    for (const [items, check] of talentItems) {
      const watched: readonly number[] = run(items) ?? [];
      if ((hasFragment && check === PROFICIENCY) || ids.some((id) => watched.includes(id))) run(check);
    }
  }

  private checkTables(watches: readonly Watch[], ids: readonly number[]) {
    for (const watch of watches) {
      const operation = watch[3];
      if (badgeControllers.has(nameOf(operation)) && ids.some((id) => this.itemsOf(watch).has(id))) run(operation);
    }
  }

  private itemsOf(watch: Watch) {
    const known = this.watched.get(watch);
    if (known) return known;
    const [accessor, rows, columns] = watch;
    const all = (callNamed(accessor, rows) as Record<string, unknown>[] | undefined) ?? [];
    const items = new Set(all.flatMap((row) => columns.flatMap((column) => itemsIn(row[column]))));
    this.watched.set(watch, items);
    return items;
  }
}

/**
 * Returns the item ids in a cell of a data table. From a text such as "1_100002_50,1_200118_5", returns only the first
 * id, 100002.
 */
function itemsIn(value: unknown): number[] {
  if (typeof value !== 'string') return [value].flat().map(Number);
  return [Number(value.split(',')[0].split('_')[1])];
}
