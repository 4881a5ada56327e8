/** Opens screens by name with their sample arguments, and judges whether anything came of it. */
import type { Node } from '../../src/engine';
import type { ScreenFor } from '../../src/mg/view/common/screenArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import type { Meant } from './judge';
import { passing, settle } from './settle';

/** Gives a screen's arguments, and may prepare what it reads; under a name that is no screen's it shows something itself. */
type Sample = () => unknown;

interface SampleFile {
  /** What is so on purpose, by screen or by sample. */
  meant?: Record<string, Meant>;
  [name: string]: unknown;
}

const files = Object.values(import.meta.glob<SampleFile>('../../sandbox/samples/*.ts', { eager: true }));

/** By screen; what follows a "$" tells several samples of one screen apart. */
export const samples: Record<string, Sample> = Object.assign({}, ...files.map(({ meant, ...own }) => own));

/** What holds for a screen holds for all its samples. */
export function meantOf(name: string): Meant[] {
  return files.flatMap(({ meant }) => [meant?.[screenOf(name)], meant?.[name]]).filter((one) => one !== undefined);
}

const screenOf = (name: string) => name.replace(/\$.*/, '');

/** Resolves to what is wrong, or to nothing. */
export async function openScreen(name: string): Promise<string> {
  const sample = samples[name];
  const screen = screenOf(name);
  const args = await passing(sample?.());
  const isScreen = ViewMgr.it.isRegistered(screen);
  if (!isScreen && !sample) throw new Error(`no screen and no sample is called ${name}`);
  if (isScreen) ViewMgr.it.pushByName(screen as ScreenFor<unknown>, args);
  await settle();
  return isScreen ? judge(screen) : '';
}

function judge(name: string) {
  const screen = ViewMgr.it.getMediator(name);
  // Some have nothing to show and close themselves, others lay a web page over the game.
  if (!screen || document.querySelector('iframe')) return '';
  return draws(screen.getViewComponent()) ? '' : 'it shows nothing';
}

function draws(node: Node | null): boolean {
  if (!node?.visible || !node.alpha) return false;
  return !!node.renderPipeId || node.children.some(draws);
}
