/** Shows what the player has received: new clothes on a screen each, then all items together in a dialog. */
import { REQ } from '../../../core/defs/classes';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import type { Long } from '../../../core/util/longToNumber';
import { type Callback, runCallback } from '../../../engine';
import { callByName } from '../../../framework/callByName';
import { EventCenter } from '../../../framework/EventCenter';
import { DialogViewManager } from '../common/DialogViewManager';
import { ViewMgr } from '../common/ViewMgr';

/** Item of a reward. */
export interface Reward {
  itemRefId: number;
  count: Long;
  /** Value of `eITEM_TYPE`. */
  type: number;
  /** Only for gift codes: returns true if the code is still valid. */
  isValidity?(): boolean;
}

/**
 * Feature that gives a reward: `name` is its proxy class, such as "MainlineProxy". `give` lists the ids of items that
 * are marked as extra gifts.
 */
export interface RewardOrigin {
  name?: string;
  give?: readonly number[];
}

interface RewardOptions {
  closeHandler?: Callback | null;
  from?: RewardOrigin | null;
  sort?: boolean;
  extraText?: string;
  clothesViaQueue?: boolean;
  viaQueue?: boolean;
}

/** Items that are never shown as rewards. */
export const OVER_USE_ITEM_REFID: number[] = [eItem.EDGE];
/**
 * Maximum number of garments that get a screen each. If there are more, all of them appear only in the reward dialog.
 */
const MOST_PAGES = 3;

/**
 * Clothes that were taken out of the list of rewards, because each first appears on a screen of its own. The reward
 * dialog then shows them again, with all other items.
 */
export const excludedClothes: Reward[] = [];

export function showReward(items: Reward[], options: RewardOptions) {
  const { closeHandler = null, from = null, sort = true, extraText, clothesViaQueue = true, viaQueue } = options;
  const kept = items.filter(({ itemRefId }) => !OVER_USE_ITEM_REFID.includes(itemRefId));
  items.splice(0, items.length, ...kept);
  takeFirst(items, eITEM_TYPE.redpacket);
  const code = takeFirst(items, eITEM_TYPE.cdk);
  const count = excludedClothes.length + items.filter(({ type }) => type === eITEM_TYPE.clothes).length;
  const clothes = count > MOST_PAGES ? undefined : takeFirst(items, eITEM_TYPE.clothes);
  if (clothes) {
    excludedClothes.push(clothes);
    showClothes(clothes, clothesViaQueue, () => showReward(items, { closeHandler, from, sort, extraText }));
  } else if (items.length || excludedClothes.length) {
    items.push(...excludedClothes.splice(0));
    const args: ScreenArgs['ItemRewardDialog'] = [items, closeHandler, from, sort, extraText];
    if (viaQueue) DialogViewManager.ins().push('ItemRewardDialog', args);
    else ViewMgr.it.pushByName('ItemRewardDialog', args);
  } else {
    runCallback(closeHandler);
    EventCenter.event(NotifyName.MAIN_TASK_SHOW_TIPS);
  }
  if (code?.isValidity?.()) DialogViewManager.ins().push('CdkDialog', code as unknown as ScreenArgs['CdkDialog']);
}

/** Removes the first item of a type from the list, and returns it. */
function takeFirst(items: Reward[], type: eITEM_TYPE): Reward | undefined {
  const index = items.findIndex((item) => item.type === type);
  return index < 0 ? undefined : items.splice(index, 1)[0];
}

function showClothes({ itemRefId }: Reward, viaQueue: boolean, next: () => void) {
  if (REQ('DressUtil')) callByName('DressUtil', 'openDressClothesNewGetView', itemRefId, next, viaQueue);
  else next();
}
