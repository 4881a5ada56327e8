/** The one button of a target: it leads to where the target is reached, then claims what that brings. */
import { Lang } from '../../../core/text/Lang';
import type { Button } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { TaskState } from '../../../runtime/net/protocol/enums';

const goOn = { text: 'b13', skin: '04', stroke: '#e9895f' } as const;
const looks = {
  [TaskState.UnAccepted]: goOn,
  [TaskState.Accepted]: goOn,
  [TaskState.Achieved]: { text: 'p200', skin: '05', stroke: '#ee685f' },
  [TaskState.Finished]: { text: 'p201', skin: '06', stroke: '#949494' },
} as const;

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
  const { text, skin, stroke } = looks[state];
  button.label = looks[state] === goOn ? go : Lang[text];
  button.skin = `ui/noCompress/scale9/scale9_com_btn_new_system_${skin}.png`;
  button.labelStroke = 4;
  button.labelStrokeColor = stroke;
  button.disabled = state === TaskState.Finished;
  RPMgr.setIcon(hasNews && state === TaskState.Achieved, button);
}
