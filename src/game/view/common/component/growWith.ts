/** Fits the height of a dialog to its content. */
import { type Node, NodeEvent } from '../../../../engine';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';

const BELOW = 40;

/** Fits the dialog's height to `parts`, the box with its content: now, and whenever the height of `parts` changes. */
export function growWith(dialog: Node, parts: Node) {
  const adjust = () => {
    dialog.height = parts.y + parts.height + BELOW;
    ViewMgr.it.center();
  };
  parts.on(NodeEvent.Resize, dialog, adjust);
  adjust();
}
