/** The wish tree's open pools, and the way to them. */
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
  /** Each has a page. */
  static getPoolRefs(): PoolInfoRef[] {
    const rows = [...PoolInfoRefMgr.it.getAllRefs()];
    return rows.filter(({ sort, poolTimeEnd }) => sort && !poolTimeEnd).sort(inOrder);
  }

  /** Tells the player what is missing. */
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
