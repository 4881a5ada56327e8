/** Shows what she has gained: the records of a reply, or stacks that were put together here. */
import type { Callback } from '../../engine';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { RewardOrigin } from '../../mg/view/tips/rewards';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import type { Init } from '../../runtime/net/protocol/protocol';
import { ItemVO } from './ItemVO';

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

export function showGains(
  gains: readonly (Init<CmdItemVO> | ItemVO)[] | null | undefined,
  { closed, from, text, sort, queued }: GainsOptions = {},
) {
  const items = (gains ?? []).map((gain) => (gain instanceof ItemVO ? gain : new ItemVO().server2client(gain)));
  UIHelper.showRewardView(items, closed, from, sort, text, queued ?? true, queued);
}
