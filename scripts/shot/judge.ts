/**
 * Checks an open screen as a player would: are all texts readable, can all controls be tapped, can the screen be
 * closed?
 */
import { sleep } from '../../src/core/util/sleep';
import type { Node } from '../../src/engine';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { badTexts } from './legible';
import { underNotch } from './notch';
import { coveredControls } from './reach';
import { passing } from './settle';
import { allSeen, nameOf } from './sight';

/** Milliseconds until a screen with faults is checked again. Faults that are gone by then only came from animations. */
const MOVING = 2000;

/** Something wrong with a node. `says` follows the node's name in the report, such as "is cut off". */
export interface Fault {
  node: Node;
  says: string;
}

/** Faults of a screen that are intended, and therefore not reported. */
export interface Meant {
  /** True if the player can't close the screen, for example because it is a tab page or closes by itself. */
  stays?: boolean;
  /** Names of controls that may be covered by others. "*" stands for all controls. */
  covered?: string[];
  /** Names of texts that may be cut off or covered. */
  texts?: string[];
}

/**
 * Returns the faults of the top screen. Ignores faults that disappear after a moment, because they only come from
 * animations.
 */
export async function judge(meant: readonly Meant[]): Promise<string[]> {
  // Some screens show a web page over the game, which can't be checked.
  if (!ViewMgr.it.getTop() || document.querySelector('iframe')) return [];
  let faults = faultsOf(meant);
  if (faults.length) {
    await passing(sleep(MOVING));
    const still = faultsOf(meant);
    faults = faults.filter((fault) => still.includes(fault));
  }
  if (!meant.some((one) => one.stays) && !ViewMgr.it.leaveTop()) faults.push('no tap closes it');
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
    // Skips tab pages. In the game, they are part of a screen that keeps them below the notch.
    ...(meant.some((one) => one.stays) ? [] : underNotch(seen)),
  ].map(({ node, says }) => `${nameOf(node, root)} ${says}`);
  return [...new Set(faults)];
}
