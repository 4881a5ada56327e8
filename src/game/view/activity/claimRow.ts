/**
 * Fills list entries for tasks and rewards of timed activities. Each entry has a name, the progress, the reward and one
 * button.
 */
import { ColorConsts } from '../../../core/defs/Colors';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { readJson } from '../../../core/util/readJson';
import { RPMgr } from '../../../framework/RPMgr';
import type { PackRowUI } from '../../../gen/ui/ui/activity/PackRowUI';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';
import { listGoods } from '../item/item/listGoods';

/** Controls of a list entry that these functions fill. The layout `ui/activity/PackRow` contains all of them. */
export type Row = Pick<PackRowUI, 'imgBg' | 'lbName' | 'lbVip' | 'listReward' | 'btnTake' | 'btnGo' | 'imgDone'>;

/** Returns how much progress a task needs. `condition` is JSON text from a data table. */
export const targetOf = (condition: string) => Number(readJson(condition, { target: 0 }).target) || 0;

export function showReward(row: Row, title: string, reward: string) {
  row.lbName.text = title;
  listGoods(row.listReward, reward);
}

/** Shows progress as "3/10", in green once the required number is reached. */
export function showProgress({ lbVip }: Row, progress: number, target: number) {
  lbVip.text = `${MathUtil.brief(Math.min(progress, target))}/${MathUtil.brief(target)}`;
  lbVip.color = progress >= target ? ColorConsts.GREEN1 : ColorConsts.QUALITY_RED;
}

/** Returns the state of a reward that can be claimed once. */
export const tierState = (isReached: boolean, isClaimed: boolean) =>
  isClaimed ? TaskState.Finished : isReached ? TaskState.Achieved : TaskState.Accepted;

/**
 * Returns true while an activity is running. After that, tasks no longer link to the screen where they are done,
 * because progress doesn't count any more.
 */
export const stillCounts = (activityId: string) => DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);

/**
 * Shows whether the reward of a task can be claimed, is already claimed, or isn't earned yet. `words` can replace the
 * button's texts.
 */
export function showState(row: Row, state: TaskState, canGo = false, words: { claim?: string; waits?: string } = {}) {
  const { claim = Lang.p793, waits = Lang.p703 } = words;
  const [canClaim, isDone] = [state === TaskState.Achieved, state === TaskState.Finished];
  row.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
  row.imgDone.skin = 'ui/common/seal_got.png';
  row.imgDone.visible = isDone;
  row.btnGo.visible = canGo && !canClaim && !isDone;
  row.btnTake.visible = !isDone && !row.btnGo.visible;
  row.btnTake.disabled = row.btnTake.gray = !canClaim;
  dressButton(row.btnTake, 'main', canClaim ? claim : waits);
  RPMgr.setIcon(canClaim, row.btnTake);
}

/**
 * Sorts tasks: first those whose reward can be claimed, then unfinished tasks by id, and last those whose reward is
 * claimed.
 */
export function inOrder<Task extends { refId: number }>(rows: readonly Task[], stateOf: (row: Task) => TaskState) {
  const place = (row: Task) => {
    const state = stateOf(row);
    return state === TaskState.Achieved ? 0 : state === TaskState.Finished ? 2 : 1;
  };
  return [...rows].sort((a, b) => place(a) - place(b) || (place(a) === 1 ? a.refId - b.refId : 0));
}
