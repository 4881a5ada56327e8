/** The one button of a target: it leads to where the target is reached, then claims what that brings. */
import { Lang } from '../../../core/text/Lang';
import type { Button } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';

interface Own {
  /** What it reads as long as it leads to the place. */
  go?: string;
  /** False for one that can't be claimed yet, though it is reached. */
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
