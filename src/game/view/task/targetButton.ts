/** Sets the label and look of a task's button: "Go there" until the task is done, then "Claim", then "Claimed". */
import { Lang } from '../../../core/text/Lang';
import type { Button } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';

interface Own {
  /** Text of the button until the goal is reached. */
  go?: string;
  /** False if the player can't claim the reward yet, although the goal is reached. The button then has no badge. */
  hasNews?: boolean;
}

export function showTargetButton(
  button: Button,
  state: TaskState = TaskState.UnAccepted,
  { go = Lang.b13, hasNews = true }: Own = {},
) {
  if (state === TaskState.Achieved) dressButton(button, 'main', Lang.p200);
  else if (state === TaskState.Finished) dressButton(button, 'off', Lang.p201);
  else dressButton(button, 'way', go);
  button.disabled = state === TaskState.Finished;
  RPMgr.setIcon(hasNews && state === TaskState.Achieved, button);
}
