/** The names that layout work asks for. */
import { expect, it } from 'vitest';
import { Button } from './controls/Button';
import { Node } from './Node';
import { NodeEvent } from './NodeEvent';
import { showTapNames } from './tapNames';
import type { Label } from './text/Label';

it('names a node that takes taps, once however many listen', () => {
  showTapNames();
  const button = new Button();
  button.$varName = 'btnClose';
  for (const owner of [{}, {}]) button.on(NodeEvent.Tap, owner, () => {});
  Node.tapHeard = undefined;
  expect(button.children.map((child) => (child as Label).text)).toEqual(['btnClose']);
});
