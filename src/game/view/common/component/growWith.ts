/** Keeps a dialog as high as what it says. */
import { type Node, NodeEvent } from '../../../../engine';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';

const BELOW = 40;

/** The box that holds its parts, such as a VBox, may change its height at any time. */
export function growWith(dialog: Node, parts: Node) {
  const adjust = () => {
    dialog.height = parts.y + parts.height + BELOW;
    ViewMgr.it.center();
  };
  parts.on(NodeEvent.Resize, dialog, adjust);
  adjust();
}
