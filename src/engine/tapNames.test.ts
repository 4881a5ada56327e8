/** Test of `showTapNames`, which labels each node that accepts taps with the node's name in its layout. */
import { expect, it } from 'vitest';
import { Button } from './controls/Button';
import { Node } from './Node';
import { NodeEvent } from './NodeEvent';
import { showTapNames } from './tapNames';
import type { Label } from './text/Label';

it('writes the name on a button once, even if it has several listeners for taps', () => {
  showTapNames();
  const button = new Button();
  button.$varName = 'btnClose';
  for (const owner of [{}, {}]) button.on(NodeEvent.Tap, owner, () => {});
  Node.tapHeard = undefined;
  expect(button.children.map((child) => (child as Label).text)).toEqual(['btnClose']);
});
