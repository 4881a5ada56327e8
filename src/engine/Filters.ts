/** Filters that change how nodes look: grey, brighter, with a glow, or fading in. */
import { AlphaFilter, ColorMatrixFilter, type ColorSource, Filter } from 'pixi.js';
import { GlowFilter } from 'pixi-filters/glow';
import { Node } from './Node';
import { Tween } from './Tween';

// Use the resolution of the screen. With PixiJS's default, nodes with filters would be blurred on phones.
Filter.defaultOptions.resolution = 'inherit';

let gray: ColorMatrixFilter | undefined;

/** Returns the grey filter, which all grey nodes share. */
function grayFilter() {
  if (!gray) {
    gray = new ColorMatrixFilter();
    gray.desaturate();
  }
  return gray;
}

/** Adds a filter to a node, and keeps the filters that the node already has. */
export function addFilter(node: Node, filter: Filter) {
  if (node.destroyed) return;
  const filters = [...((node.filters as Filter[] | undefined) ?? [])];
  if (!filters.includes(filter)) node.filters = [...filters, filter];
}

export function removeFilter(node: Node, filter: Filter) {
  if (node.destroyed) return;
  node.filters = ((node.filters as Filter[] | undefined) ?? []).filter((other) => other !== filter);
}

const lights = new WeakMap<Node, ColorMatrixFilter>();

/** Makes a node brighter: adds an amount from 0 to 255 to each colour channel. 0 restores the original colours. */
export function lighten(node: Node, amount: number) {
  const known = lights.get(node);
  if (!amount) {
    if (known) removeFilter(node, known);
    lights.delete(node);
    return;
  }
  const light = known ?? new ColorMatrixFilter();
  const more = amount / 255;
  light.matrix = [1, 0, 0, 0, more, 0, 1, 0, 0, more, 0, 0, 1, 0, more, 0, 0, 0, 1, 0];
  lights.set(node, light);
  addFilter(node, light);
}

const glows = new WeakMap<Node, GlowFilter>();
/** Width of the glow around a pressed building, in pixels. */
export const PRESSED_GLOW = 40;

const glowFilter = (distance: number) => new GlowFilter({ distance, outerStrength: 3 });

/** Returns the filters that many screens need immediately after a tap. Their shaders are compiled in advance. */
export const frequentFilters = () => [grayFilter(), glowFilter(PRESSED_GLOW), new AlphaFilter()];

/** Adds a glow around a node. `width` is in pixels. If `color` is null, removes the glow. */
export function glow(node: Node, color: ColorSource | null = 0xffe9a8, width = 12) {
  const known = glows.get(node);
  // The shader of a glow filter is built for one width, so another width needs a new filter.
  const isKept = color !== null && known?.distance === width;
  if (known && !isKept) {
    removeFilter(node, known);
    glows.delete(node);
  }
  if (color === null) return;
  const light = isKept ? known : glowFilter(width);
  light.color = color;
  glows.set(node, light);
  addFilter(node, light);
}

const fades = new WeakMap<Node, AlphaFilter>();

/**
 * Fades in a node as one picture. If its `alpha` changed instead, things behind others would shine through, such as a
 * character's legs through the skirt.
 */
export function fadeIn(node: Node, ms: number) {
  const fade = fades.get(node) ?? new AlphaFilter();
  fades.set(node, fade);
  fade.alpha = 0;
  addFilter(node, fade);
  Tween.clearAll(fade);
  // The stage is drawn again only if a node has changed.
  const update = () => node.onViewUpdate();
  Tween.to(fade, { alpha: 1 }, ms, { update, complete: () => removeFilter(node, fade) });
}

Node.grayLook = (node, on) => (on ? addFilter : removeFilter)(node, grayFilter());
