/**
 * Updates the textures of cached nodes. A cached node is drawn into a texture, and drawn again only if something in it
 * has changed.
 */
import type { RenderGroup } from 'pixi.js';
import type { Node } from './Node';

type CachedGroup = RenderGroup & { textureOptions: { resolution?: number } };

/** Nodes on the stage that are drawn from a cached texture. */
const cachedNodes = new Set<Node>();

/**
 * Starts or stops updating the texture of a cached node. Call this when the node enters or leaves the stage, and when
 * its caching is switched on or off.
 */
export function keepCached(node: Node, cached: boolean) {
  if (!cached) return void cachedNodes.delete(node);
  cachedNodes.add(node);
  // The texture may have been lost while the node was not on the stage.
  forget(node);
}

/** Makes all cached nodes draw their textures again. Call this when the textures were lost. */
export function forgetCached() {
  cachedNodes.forEach(forget);
}

function forget(node: Node) {
  delete (node.renderGroup as CachedGroup | null)?.textureOptions.resolution;
}

/**
 * Updates the textures of cached nodes that have changed. Called before every redraw.
 * `resolution` is the number of screen pixels per layout pixel.
 */
export function refreshCached(resolution: number) {
  for (const node of cachedNodes) {
    const group = node.renderGroup as CachedGroup | null;
    if (!group || (!hasChanged(group) && group.textureOptions.resolution === resolution)) continue;
    group.textureOptions.resolution = resolution;
    group.updateCacheTexture();
  }
}

/** Returns true if anything has changed since the last redraw, including the content of cached nodes. */
export function needsRedraw(group: RenderGroup): boolean {
  return hasChanged(group) || group.renderGroupChildren.some(needsRedraw);
}

/**
 * Returns true if this group of nodes has changed since the last redraw. Ignores cached nodes inside the group, because
 * PixiJS treats them as groups of their own.
 */
function hasChanged({ structureDidChange, childrenRenderablesToUpdate, childrenToUpdate }: RenderGroup): boolean {
  if (structureDidChange || childrenRenderablesToUpdate.index) return true;
  for (const depth in childrenToUpdate) if (childrenToUpdate[depth].index) return true;
  return false;
}
