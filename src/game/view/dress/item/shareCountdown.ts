/** Shows the time until the player can share an outfit again, in place of the button that shares it. */
import type { Label, Node } from '../../../../engine';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { countDown } from '../../common/countDown';

export function showWait(button: Node, box: Node, label: Label) {
  const show = (isWaiting: boolean) => {
    button.visible = !isWaiting;
    box.visible = isWaiting;
  };
  show(true);
  countDown(label, DressProxy.re.shareTime, () => show(false));
}
