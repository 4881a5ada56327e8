/**
 * What shows a timed activity closes as soon as that has left the list: what follows it is another one, with other rows.
 * The dialogs that were opened over it go, too.
 */
import { Lang } from '../../../core/text/Lang';
import type { ScreenName } from '../../../gen/screens';
import { UIHelper } from '../tips/UIHelper';
import type { BaseMediator } from './BaseMediator';
import { DialogViewManager } from './DialogViewManager';
import { ELayerType } from './ELayerType';
import { ViewMgr } from './ViewMgr';

const REWARD = 'ItemRewardDialog';
const shown = new WeakMap<BaseMediator, string>();

/** For a screen that doesn't tell by itself which activity it shows, or would tell the next one as soon as that is listed. */
export function closeWithActivity(screen: BaseMediator<any>, activityId: string) {
  shown.set(screen, activityId);
}

interface Showing {
  readonly outlasts?: boolean;
  getActivityId?(): string;
}

const activityOf = (screen: BaseMediator & Showing) =>
  shown.get(screen) || (screen.outlasts ? '' : (screen.getActivityId?.() ?? ''));

/** Tells everybody that an activity is over. */
export function endActivity(activityId: string, tell: () => void) {
  // Asked while all that they show still stands.
  const over = ViewMgr.it.openScreens.filter((screen) => activityOf(screen) === activityId).map(withDialogs);
  tell();
  for (const group of over) {
    const [screen] = group;
    const isNext = ViewMgr.it.openScreens.includes(screen) && ![activityId, ''].includes(activityOf(screen));
    if (!isNext) close(group);
  }
  if (over.length) UIHelper.showTips(Lang.p510);
}

/** Closes a screen whose time is over; where it was over before, that may be while the screen is being built. */
export function closeWithDialogs(screen: BaseMediator) {
  if (ViewMgr.it.openScreens.includes(screen)) close(withDialogs(screen));
  else screen.destroy();
}

function withDialogs(screen: BaseMediator) {
  const above = ViewMgr.it.openScreens.slice(ViewMgr.it.getIndexByMediator(screen) + 1);
  const page = above.findIndex((one) => !one.isDialog());
  return [screen, ...above.slice(0, page < 0 ? undefined : page).filter((one) => !isNews(one))];
}

/** It comes by itself, wherever she is. */
function isNews(dialog: BaseMediator) {
  const name = dialog.getMediatorName();
  const isQueued = DialogViewManager.ins().isDialogInWaiting([name as ScreenName]);
  return isQueued || name === REWARD || dialog.getLayerType() === ELayerType.Top;
}

function close(screens: readonly BaseMediator[]) {
  for (const screen of [...screens].reverse()) if (ViewMgr.it.openScreens.includes(screen)) screen.destroy();
}
