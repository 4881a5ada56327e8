/*
 * Joins three buttons into a group through one shared `reset`, which unselects them all, and
 * compares the selection before and after taps.
 */
import { expect, it } from 'vitest';
import { Button, stage } from '../../../../engine';
import { tap } from '../../../../engine/testing/pointer';
import { ToggleButtonScript } from './ToggleButtonScript';

it('selects one button of a group, first the default one and then the tapped one', () => {
  const scripts = [0, 1, 2].map((index) => {
    const button = stage.addChild(new Button().size(50, 50).pos(index * 60, 0)) as Button;
    return button.addComponent(ToggleButtonScript);
  });
  const reset = () => {
    for (const script of scripts) script.unselect();
  };
  for (const [index, script] of scripts.entries()) script.setDefault(index === 1, reset);
  const selected = () => scripts.map((script) => script.selected);
  const before = selected();
  // The second tap hits the button that is already selected. It must stay selected, because a tap
  // resets the group before it selects its own button.
  for (const index of [2, 2]) tap(scripts[index].owner);
  expect([before, selected()]).toEqual([
    [false, true, false],
    [false, false, true],
  ]);
  stage.destroyChildren();
});
