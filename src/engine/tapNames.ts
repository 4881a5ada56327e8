/** Writes its layout name on every node that takes taps, for layout work. */
import { Node } from './Node';
import { Label } from './text/Label';

const TEXT_NAME = '$testTxt';

export function showTapNames() {
  Node.tapHeard = (node) => {
    const name = node.$varName ?? node.name;
    // Controls listen to themselves before the layout has named them.
    if (!name) return;
    const label = node.getChildByName<Label>(TEXT_NAME) ?? node.addChild(newLabel());
    label.text = name;
  };
}

function newLabel() {
  const label = new Label();
  return Object.assign(label, { name: TEXT_NAME, fontSize: 20 });
}
