/** Shows what she has gained: the records of a reply, or stacks that were put together here. */
import type { Callback } from '../../engine';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { type RewardOrigin, showReward } from '../../mg/view/tips/rewards';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import type { Init } from '../../runtime/net/protocol/protocol';
import { ItemVO } from './ItemVO';

type Gains = readonly (Init<CmdItemVO> | ItemVO)[] | null | undefined;

interface GainsOptions {
  /** Runs when the last dialog of it closes. */
  closed?: Callback;
  from?: RewardOrigin;
  /** A line below the items. */
  text?: string;
  /** By the items' own order; false leaves them as they came. */
  sort?: boolean;
  /** Whether it waits its turn among the dialogs. Unless told, new clothes do, and the rest opens at once. */
  queued?: boolean;
}

export function showGains(gains: Gains, { closed, from, text, sort, queued }: GainsOptions = {}) {
  const options = { closeHandler: closed, from, sort, extraText: text, clothesViaQueue: queued, viaQueue: queued };
  showReward(itemsOf(gains), options);
}

/** In passing: a tip for each. */
export function showGainTips(gains: Gains) {
  UIHelper.showTipsItemRewards(itemsOf(gains));
}

const itemsOf = (gains: Gains) =>
  (gains ?? []).map((gain) => (gain instanceof ItemVO ? gain : new ItemVO().server2client(gain)));
