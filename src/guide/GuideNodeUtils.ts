/** Checks whether the new-player guide can point at a given control, and whether it points at that control now. */
import type { Node } from '../engine';
import { nodeAt } from '../engine';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import type { GuideMainScript } from './GuideMainScript';
import { GuideMgr } from './GuideMgr';

export class GuideNodeUtils {
  /**
   * Returns true if a tap on the node's centre would reach the node. Ignores the guide itself, which covers the screen.
   */
  static isTop(node: Node): boolean {
    if (!isShown(node)) return false;
    const middle = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
    const touched = nodeAt(middle, LayerMgr.it.guideLayer);
    if (touched?.isWithin(node)) return true;
    // Taps pass through pictures and texts. Nothing covers such a node if `touched` is one of its parents, or null.
    const isOpen = !node.isInteractive() && node.eventMode !== 'none';
    return isOpen && (!touched || node.isWithin(touched));
  }

  /** Returns the guide's script if the guide points at this node, otherwise null. */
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
