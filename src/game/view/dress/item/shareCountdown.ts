/** The time until a look can be shared again, in place of the button for it. */
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { Label, Node } from '../../../../engine';
import { DressProxy } from '../../../../model/dress/DressProxy';

const shareWait = () => TimerUtils.getLackTimeFromServerTime(DressProxy.re.shareTime);

/** Answers whether she has to wait. */
export function showWait(button: Node, box: Node, label: Label): boolean {
  const left = shareWait();
  const isWaiting = left > 0;
  button.visible = !isWaiting;
  box.visible = isWaiting;
  if (isWaiting) label.text = TimerUtils.leftTime(left);
  return isWaiting;
}
