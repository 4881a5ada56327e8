/** Shows the items that the player has received, in a dialog or as short messages. */
import type { Callback } from '../../engine';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { type RewardOrigin, showReward } from '../../mg/view/tips/rewards';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import type { Init } from '../../runtime/net/protocol/protocol';
import { ItemVO } from './ItemVO';

type Gains = readonly (Init<CmdItemVO> | ItemVO)[] | null | undefined;

interface GainsOptions {
  /** Called when all dialogs about the received items have closed. */
  closed?: Callback;
  from?: RewardOrigin;
  /** Text below the items. */
  text?: string;
  /** True to show the best items first, which is the default. False keeps their order. */
  sort?: boolean;
  /**
   * If true, the items are shown after other dialogs have closed. If false, they are shown at once. If undefined,
   * only new clothes wait.
   */
  queued?: boolean;
}

export function showGains(gains: Gains, { closed, from, text, sort, queued }: GainsOptions = {}) {
  const options = { closeHandler: closed, from, sort, extraText: text, clothesViaQueue: queued, viaQueue: queued };
  showReward(itemsOf(gains), options);
}

/** Shows a short message for each item. */
export function showGainTips(gains: Gains) {
  UIHelper.showTipsItemRewards(itemsOf(gains));
}

const itemsOf = (gains: Gains) =>
  (gains ?? []).map((gain) => (gain instanceof ItemVO ? gain : new ItemVO().server2client(gain)));
