/**
 * Tests fonts when the client runs as a mini-game. The host app loads them, and they may arrive late and in any order.
 */
import { afterEach, expect, it } from 'vitest';
import { gameContext } from '../../core/util/gameContext';
import { clock, fontFamilies, stage } from '../../engine';
import { host } from '../../framework/host';
import { loadTextFont } from './loadTextFont';

type Answer = (font: { code: number; family: string }) => void;

afterEach(() => {
  clock.release();
  host.isMiniGame = false;
});

it('uses the font with all letters as soon as it has loaded, even if the smaller font loads later', async () => {
  // Stops the clock, so that the waiting time in `loadTextFont` passes only when the test moves
  // it.
  clock.hold();
  host.isMiniGame = true;
  const answers: (() => void)[] = [];
  // Stores the answers instead of giving them, so the test decides when each font arrives. Code 1
  // counts as loaded, because only codes of 0 or less are refused.
  const loadFont = (family: string, _: string, answer: Answer) => answers.push(() => answer({ code: 1, family }));
  gameContext.channel = () => ({ loadFont });
  const loads = ['font/first/hky.ttf', 'font/hky.ttf'].map((path) => loadTextFont('hky', path));
  // Exactly the waiting time of `loadTextFont`, so both promises resolve although no font has
  // arrived.
  clock.move(10_000);
  stage.step();
  await Promise.all(loads);
  expect(fontFamilies.has('hky')).toBe(false);
  const [first, full] = answers;
  // The full font was requested second and arrives first. The small font then has the lower
  // request number, 1 against 2, and is ignored.
  for (const comes of [full, first]) {
    comes();
    await new Promise((done) => setTimeout(done));
    expect(fontFamilies.get('hky')).toBe('font-hky-ttf');
  }
});
