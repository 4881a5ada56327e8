/** What the guide asks of nodes: whether it may point at them, and whether a tap on them is its own. */
import type { Node } from '../engine';
import { nodeAt } from '../engine';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import type { GuideMainScript } from './GuideMainScript';
import { GuideMgr } from './GuideMgr';

export class GuideNodeUtils {
  /** A tap on the node's middle would reach it, if the guide's own view weren't there. */
  static isTop(node: Node): boolean {
    if (!isShown(node)) return false;
    const middle = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
    const touched = nodeAt(middle, LayerMgr.it.guideLayer);
    if (touched?.isWithin(node)) return true;
    // Pictures and texts take no taps themselves: what holds them does, or nothing.
    const isOpen = !node.isInteractive() && node.eventMode !== 'none';
    return isOpen && (!touched || node.isWithin(touched));
  }

  /** The guide's script when a tap on the node concerns it. */
  static getGuideScript(node: Node): GuideMainScript | null {
    const script = GuideMgr.it.script;
    return script?.isGuided(node) ? script : null;
  }
}

function isShown(node: Node) {
  if (!node.onStage) return false;
  for (let at: Node | null = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}
