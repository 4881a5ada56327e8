/** Helper functions for the wish tree (许愿树), where players win clothes from several prize pools. */
import { NotifyName } from '../../core/defs/NotifyName';
import type { WishType } from '../../core/defs/WishType';
import { Lang } from '../../core/text/Lang';
import { Compare } from '../../core/util/Compare';
import type { PointerEvent } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { type PoolInfoRef, PoolInfoRefMgr } from '../lottery/PoolInfoRefMgr';

const SCREEN = 'WishTreeView';
const inOrder = Compare.start(({ sort }: PoolInfoRef) => sort).end();

export class WishTreeUtils {
  /** Returns the prize pools that have a page on the wish tree's screen, in the order of the pages. */
  static getPoolRefs(): PoolInfoRef[] {
    const rows = [...PoolInfoRefMgr.it.getAllRefs()];
    return rows.filter(({ sort, poolTimeEnd }) => sort && !poolTimeEnd).sort(inOrder);
  }

  /** Returns true if the player has enough of an item. If not, shows a message and returns false. */
  static checkItemEnough(item: ItemVO) {
    if (ItemUtils.getResItemNum(item.itemRefId) >= item.count) return true;
    UIHelper.showTips(item.itemName + Lang.p169);
    AppFacade.it.sendNotification(NotifyName.ITEM_NOT_ENOUGH, item.itemRefId);
    return false;
  }

  static jumpToWish(type: WishType, click?: PointerEvent | null) {
    if (!WishTreeUtils.getPoolRefs().some((pool) => pool.type === type)) return UIHelper.showTips(Lang.p171);
    ViewMgr.it.pushFrom(click?.target, SCREEN, [type]);
  }
}
