/** Tests which dialogs a reward opens, and in which order. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { classRegistry } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { DialogViewManager } from '../common/DialogViewManager';
import { ViewMgr } from '../common/ViewMgr';
import type { Reward } from './rewards';
import { UIHelper } from './UIHelper';

/**
 * Log of everything that opens or runs, in order. It is also the caller under which the event
 * listener is registered, so it is emptied in place and never replaced.
 */
const shown: string[] = [];
const ids = (items: readonly Reward[]) => items.map(({ itemRefId }) => itemRefId).join();

classRegistry.add(
  'DressUtil',
  class {
    static openDressClothesNewGetView(id: number, next: () => void) {
      shown.push(`clothes ${id}`);
      // Continues at once, so `showReward` has gone through all clothes and opened the last dialog
      // before the test reads the log.
      next();
    }
  },
);
beforeEach(() => {
  shown.length = 0;
  vi.spyOn(ViewMgr.it, 'pushByName').mockImplementation((name, args) => {
    shown.push(`${name} ${ids((args as [Reward[]])[0])}`);
    return true;
  });
  // Reads the id from the argument itself, because `CdkDialog` gets the gift code directly, while
  // `ItemRewardDialog` gets a list whose first entry is the items.
  vi.spyOn(DialogViewManager.ins(), 'push').mockImplementation((name, item) => {
    shown.push(`${name} ${(item as Reward).itemRefId}`);
  });
  EventCenter.ED.on(NotifyName.MAIN_TASK_SHOW_TIPS, shown, () => shown.push('task tips'));
});
afterEach(() => {
  vi.restoreAllMocks();
  // Restoring the mocks doesn't remove this listener. Left in place, it would log "task tips" once
  // more in each later test.
  EventCenter.ED.offAllCaller(shown);
});

const coins = { itemRefId: 1, count: 5, type: eITEM_TYPE.item };
const edge = { itemRefId: eItem.EDGE, count: 1, type: eITEM_TYPE.item };
const packet = (itemRefId: number) => ({ itemRefId, count: 1, type: eITEM_TYPE.redpacket });
const clothes = (itemRefId: number) => ({ itemRefId, count: 1, type: eITEM_TYPE.clothes });
const code = (valid: boolean) => ({ itemRefId: 9, count: 1, type: eITEM_TYPE.cdk, isValidity: () => valid });

// Clothes taken out for their own screens return at the end of the list, hence "1,7,8". Four
// garments exceed the limit of three, so none gets a screen. Only the first red packet is dropped,
// which leaves 4. A valid gift code opens its dialog last, after the close handler and the event.
it.each([
  ['coins', [coins, edge], ['ItemRewardDialog 1']],
  ['only items that are never shown', [edge], ['closed', 'task tips']],
  ['two new clothes and coins', [clothes(7), coins, clothes(8)], ['clothes 7', 'clothes 8', 'ItemRewardDialog 1,7,8']],
  ['many new clothes at once', [7, 8, 9, 10].map(clothes), ['ItemRewardDialog 7,8,9,10']],
  ['two red packets', [packet(3), packet(4)], ['ItemRewardDialog 4']],
  ['nothing but a red packet', [packet(3)], ['closed', 'task tips']],
  ['nothing but a gift code', [code(true)], ['closed', 'task tips', 'CdkDialog 9']],
  ['an outdated gift code', [coins, code(false)], ['ItemRewardDialog 1']],
])('opens the right dialogs for %s', (_, items, expected) => {
  // Passes a copy, because `showReward` removes and adds items in the list it is given.
  UIHelper.showRewardView([...items], () => shown.push('closed'));
  expect(shown).toEqual(expected);
});
