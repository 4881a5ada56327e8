/** Labels each node that accepts taps with the node's name in its layout, to help engineers who edit layouts. */
import { Node } from './Node';
import { Label } from './text/Label';

const TEXT_NAME = '$testTxt';

export function showTapNames() {
  Node.tapHeard = (node) => {
    const name = node.$varName ?? node.name;
    // Some controls add listeners for taps before the layout has given them a name.
    if (!name) return;
    const label = node.getChildByName<Label>(TEXT_NAME) ?? node.addChild(newLabel());
    label.text = name;
  };
}

function newLabel() {
  const label = new Label();
  return Object.assign(label, { name: TEXT_NAME, fontSize: 20 });
}
