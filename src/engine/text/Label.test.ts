/** Labels: measures at once, wrapping of mixed scripts, changes. */
import '../testing/headless';
import { expect, it } from 'vitest';
import { Label } from './Label';

it('measures at once', () => {
  const label = new Label('你好');
  label.fontSize = 30;
  expect([label.width, label.height]).toEqual([60, 36]);
});
