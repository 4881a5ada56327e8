/** Nodes that are drawn once into a picture of their own, and again only when something in them changes. */
import type { RenderGroup } from 'pixi.js';
import type { Node } from './Node';

type CachedGroup = RenderGroup & { textureOptions: { resolution?: number } };

/** Those on the stage. */
const cachedNodes = new Set<Node>();

export function keepCached(node: Node, cached: boolean) {
  if (!cached) return void cachedNodes.delete(node);
  cachedNodes.add(node);
  // While it was away, its picture may have been lost.
  forget(node);
}

/** Their pictures are lost: the next redraw makes them anew. */
export function forgetCached() {
  cachedNodes.forEach(forget);
}

function forget(node: Node) {
  delete (node.renderGroup as CachedGroup | null)?.textureOptions.resolution;
}

/** To be called before every redraw, with the pixels that the screen has for each design unit. */
export function refreshCached(resolution: number) {
  for (const node of cachedNodes) {
    const group = node.renderGroup as CachedGroup | null;
    if (!group || (!hasChanged(group) && group.textureOptions.resolution === resolution)) continue;
    group.textureOptions.resolution = resolution;
    group.updateCacheTexture();
  }
}

/** Whether anything changed since the last redraw, in cached nodes within too: a page at rest needs no new picture. */
export function needsRedraw(group: RenderGroup): boolean {
  return hasChanged(group) || group.renderGroupChildren.some(needsRedraw);
}

/** Whether anything was noted since the last redraw; a cached node within tells for itself. */
function hasChanged({ structureDidChange, childrenRenderablesToUpdate, childrenToUpdate }: RenderGroup): boolean {
  if (structureDidChange || childrenRenderablesToUpdate.index) return true;
  for (const depth in childrenToUpdate) if (childrenToUpdate[depth].index) return true;
  return false;
}
