/** The main task that the player is at, as strip and dialog show it. */
import { MathUtil } from '../../../core/util/MathUtil';
import type { CmdTaskVO } from '../../../gen/proto/task_pb';
import { type MainTaskRef, MainTaskRefMgr } from '../../../model/task/MainTaskRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';

export interface MainTask {
  task: CmdTaskVO;
  ref: MainTaskRef;
}

/** Nothing once all are done. */
export function currentMainTask(): MainTask | null {
  const task = TaskProxy.re.getFirstMainTask();
  const ref = task && MainTaskRefMgr.it.getMainTaskRefById(task.taskRefId);
  return ref ? { task, ref } : null;
}

export function progressOf({ task, ref }: MainTask) {
  return `${MathUtil.brief(task.progress)}/${MathUtil.brief(ref.finishCondition.target)}`;
}

/** A text that needs two lines breaks at the pause nearest to its middle: a last character alone would be read as a fault. */
export function brokenAtPause(text: string) {
  const middle = text.length / 2;
  const pauses = [...text.matchAll(/[，：；]/g)].map(({ index }) => index + 1);
  const [best] = pauses.sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  return best ? `${text.slice(0, best)}\n${text.slice(best)}` : text;
}
