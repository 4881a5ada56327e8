/** Opens screens by name with their sample data, and checks that they show something. */
import type { Node } from '../../src/engine';
import type { ScreenFor } from '../../src/mg/view/common/screenArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import type { Meant } from './judge';
import { passing, settle } from './settle';

/**
 * Function in `sandbox/samples/` that prepares data and returns the arguments of a screen. If its name isn't the name
 * of a screen, the function shows something by itself.
 */
type Sample = () => unknown;

interface SampleFile {
  /** Faults that are intended, by the name of a screen or sample. */
  meant?: Record<string, Meant>;
  [name: string]: unknown;
}

const files = Object.values(import.meta.glob<SampleFile>('../../sandbox/samples/*.ts', { eager: true }));

/** Samples by name. A screen can have several: `TaskView$many` is another sample for `TaskView`. */
export const samples: Record<string, Sample> = Object.assign({}, ...files.map(({ meant, ...own }) => own));

/** Returns the intended faults of a sample: its own, and those that are intended for all samples of its screen. */
export function meantOf(name: string): Meant[] {
  return files.flatMap(({ meant }) => [meant?.[screenOf(name)], meant?.[name]]).filter((one) => one !== undefined);
}

const screenOf = (name: string) => name.replace(/\$.*/, '');

/** Opens a screen. Resolves to an error text, or to an empty text if the screen shows something. */
export async function openScreen(name: string): Promise<string> {
  const sample = samples[name];
  const screen = screenOf(name);
  const args = await passing(sample?.());
  const isScreen = ViewMgr.it.isRegistered(screen);
  if (!isScreen && !sample) throw new Error(`there is no screen or sample ${name}`);
  if (isScreen) ViewMgr.it.pushByName(screen as ScreenFor<unknown>, args);
  await settle();
  return isScreen ? judge(screen) : '';
}

function judge(name: string) {
  const screen = ViewMgr.it.getMediator(name);
  // Some screens have nothing to show and close by themselves. Others show a web page over the game.
  if (!screen || document.querySelector('iframe')) return '';
  return draws(screen.getViewComponent()) ? '' : 'it shows nothing';
}

function draws(node: Node | null): boolean {
  if (!node?.visible || !node.alpha) return false;
  return !!node.renderPipeId || node.children.some(draws);
}
