/** Looks at an open screen as a player does: can she read it, reach its controls, and leave again? */
import { sleep } from '../../src/core/util/sleep';
import type { Node } from '../../src/engine';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { badTexts } from './legible';
import { underNotch } from './notch';
import { coveredControls } from './reach';
import { passing } from './settle';
import { allSeen, nameOf } from './sight';

const MOVING = 2000;

export interface Fault {
  node: Node;
  says: string;
}

/** What is so on purpose on a screen. */
export interface Meant {
  /** It goes on by itself, or only with her answer. */
  stays?: boolean;
  /** Controls, by name, that something else may lie over: all of them ("*") while a part of the screen asks first. */
  covered?: string[];
  /** Texts, by name, that may be cut or covered. */
  texts?: string[];
}

/** What a player would stumble over on the top screen, and go on stumbling over: what still moves may be anywhere. */
export async function judge(meant: readonly Meant[]): Promise<string[]> {
  // Some lay a web page over the game.
  if (!ViewMgr.it.getTop() || document.querySelector('iframe')) return [];
  let faults = faultsOf(meant);
  if (faults.length) {
    await passing(sleep(MOVING));
    const still = faultsOf(meant);
    faults = faults.filter((fault) => still.includes(fault));
  }
  if (!meant.some((one) => one.stays) && !ViewMgr.it.leaveTop()) faults.push('it has no way out that can be tapped');
  return faults;
}

function faultsOf(meant: readonly Meant[]): string[] {
  const root = ViewMgr.it.getTop()?.getViewComponent();
  if (!root) return [];
  const seen = allSeen(root);
  const unless = (kind: 'covered' | 'texts') => {
    const names = meant.flatMap((one) => one[kind] ?? []);
    return ({ node }: Fault) => !['*', node.$varName, node.name].some((name) => name && names.includes(name));
  };
  const faults = [
    ...coveredControls(root, seen).filter(unless('covered')),
    ...badTexts(root, seen).filter(unless('texts')),
    // A page on its own stands below a frame in the game.
    ...(meant.some((one) => one.stays) ? [] : underNotch(seen)),
  ].map(({ node, says }) => `${nameOf(node, root)} ${says}`);
  return [...new Set(faults)];
}
