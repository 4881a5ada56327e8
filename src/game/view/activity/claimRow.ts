/** Rows of timed activities that give something once it is reached: its name, how far she is, the reward, and one button. */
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

/** The layout `ui/activity/PackRow`, wherever it is embedded. */
export type Row = Pick<PackRowUI, 'imgBg' | 'lbName' | 'lbVip' | 'listReward' | 'btnTake' | 'btnGo' | 'imgDone'>;

/** A condition's target, from the JSON text that tables have. */
export const targetOf = (condition: string) => Number(readJson(condition, { target: 0 }).target) || 0;

export function showReward(row: Row, title: string, reward: string) {
  row.lbName.text = title;
  listGoods(row.listReward, reward);
}

/** "3/10", never beyond the target; green once it is reached. */
export function showProgress({ lbVip }: Row, progress: number, target: number) {
  lbVip.text = `${MathUtil.brief(Math.min(progress, target))}/${MathUtil.brief(target)}`;
  lbVip.color = progress >= target ? ColorConsts.GREEN1 : ColorConsts.QUALITY_RED;
}

/** Of what is given once, as soon as enough has come together. */
export const tierState = (isReached: boolean, isClaimed: boolean) =>
  isClaimed ? TaskState.Finished : isReached ? TaskState.Achieved : TaskState.Accepted;

/** Whether a task may lead to where it is done: once the round is over, nothing counts there any more. */
export const stillCounts = (activityId: string) => DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);

/** What is under way leads to where it is done, if it can; else the button waits. Some have words of their own on it. */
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

/** What can be claimed first, what is done last; the others by their number. */
export function inOrder<Task extends { refId: number }>(rows: readonly Task[], stateOf: (row: Task) => TaskState) {
  const place = (row: Task) => {
    const state = stateOf(row);
    return state === TaskState.Achieved ? 0 : state === TaskState.Finished ? 2 : 1;
  };
  return [...rows].sort((a, b) => place(a) - place(b) || (place(a) === 1 ? a.refId - b.refId : 0));
}
