/** The player's current main task (主线任务), and its texts for the city screen and the dialog. */
import { MathUtil } from '../../../core/util/MathUtil';
import type { CmdTaskVO } from '../../../gen/proto/task_pb';
import { type MainTaskRef, MainTaskRefMgr } from '../../../model/task/MainTaskRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';

export interface MainTask {
  task: CmdTaskVO;
  ref: MainTaskRef;
}

/** Returns the player's current main task, or null when all main tasks are done. */
export function currentMainTask(): MainTask | null {
  const task = TaskProxy.re.getFirstMainTask();
  const ref = task && MainTaskRefMgr.it.getMainTaskRefById(task.taskRefId);
  return ref ? { task, ref } : null;
}

export function progressOf({ task, ref }: MainTask) {
  return `${MathUtil.brief(task.progress)}/${MathUtil.brief(ref.finishCondition.target)}`;
}

/**
 * Breaks a long text into two lines at the punctuation mark nearest to its middle. Otherwise, the second line could
 * have only one character.
 */
export function brokenAtPause(text: string) {
  const middle = text.length / 2;
  const pauses = [...text.matchAll(/[，：；]/g)].map(({ index }) => index + 1);
  const [best] = pauses.sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  return best ? `${text.slice(0, best)}\n${text.slice(best)}` : text;
}
