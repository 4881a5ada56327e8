/**
 * Closes the screens of a timed activity when the activity ends, together with the dialogs above them.
 *
 * The next activity round has other data, which these screens couldn't show.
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

/**
 * Closes the screen when this activity ends. Needed if the screen has no `getActivityId`, or if `getActivityId` may
 * already return the next activity round by then.
 */
export function closeWithActivity(screen: BaseMediator<any>, activityId: string) {
  shown.set(screen, activityId);
}

interface Showing {
  readonly outlasts?: boolean;
  getActivityId?(): string;
}

/** Returns the id of the activity whose end closes the screen, or '' if there is none. */
const activityOf = (screen: BaseMediator & Showing) =>
  shown.get(screen) || (screen.outlasts ? '' : (screen.getActivityId?.() ?? ''));

/** Runs `tell`, which announces the end of an activity. Then closes all screens that showed the activity. */
export function endActivity(activityId: string, tell: () => void) {
  // These screens must be found first, because `tell` may close some of them.
  const over = ViewMgr.it.openScreens.filter((screen) => activityOf(screen) === activityId).map(withDialogs);
  tell();
  for (const group of over) {
    const [screen] = group;
    // A screen that already shows the next activity round stays open.
    const isNext = ViewMgr.it.openScreens.includes(screen) && ![activityId, ''].includes(activityOf(screen));
    if (!isNext) close(group);
  }
  if (over.length) UIHelper.showTips(Lang.p510);
}

/**
 * Closes a screen and the dialogs above it, for example when its activity has ended. Also works while the screen is
 * being built.
 */
export function closeWithDialogs(screen: BaseMediator) {
  if (ViewMgr.it.openScreens.includes(screen)) close(withDialogs(screen));
  else screen.destroy();
}

/** Returns the screen and the dialogs above it, without pop-ups that have nothing to do with the screen. */
function withDialogs(screen: BaseMediator) {
  const above = ViewMgr.it.openScreens.slice(ViewMgr.it.getIndexByMediator(screen) + 1);
  const page = above.findIndex((one) => !one.isDialog());
  return [screen, ...above.slice(0, page < 0 ? undefined : page).filter((one) => !isNews(one))];
}

/** Returns true if the dialog is a pop-up that can appear over any screen, such as a reward. */
function isNews(dialog: BaseMediator) {
  const name = dialog.getMediatorName();
  const isQueued = DialogViewManager.ins().isDialogInWaiting([name as ScreenName]);
  return isQueued || name === REWARD || dialog.getLayerType() === ELayerType.Top;
}

function close(screens: readonly BaseMediator[]) {
  for (const screen of [...screens].reverse()) if (ViewMgr.it.openScreens.includes(screen)) screen.destroy();
}
