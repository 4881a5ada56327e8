/** The looks laid over nodes: grey, colour matrix, glow. */
import { ColorMatrixFilter, type ColorSource, Filter } from 'pixi.js';
import { GlowFilter } from 'pixi-filters/glow';
import { Node } from './Node';

// As sharp as the screen: else all that has a look is drawn with one pixel for each point, and blurred on phones.
Filter.defaultOptions.resolution = 'inherit';

let gray: ColorMatrixFilter | undefined;

/** One filter serves all grey nodes. */
function grayFilter() {
  if (!gray) {
    gray = new ColorMatrixFilter();
    gray.desaturate();
  }
  return gray;
}

/** Lays a filter over a node, beside those it has. */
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

/** Adds so much of 255 to every colour of a node; 0 gives it its own colours back. */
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

/** Lets a node glow around its edges, so many points wide; null puts the light out. */
export function glow(node: Node, color: ColorSource | null = 0xffe9a8, width = 12) {
  const known = glows.get(node);
  // A light keeps its width for good.
  const isKept = color !== null && known?.distance === width;
  if (known && !isKept) {
    removeFilter(node, known);
    glows.delete(node);
  }
  if (color === null) return;
  const light = isKept ? known : new GlowFilter({ distance: width, outerStrength: 3 });
  light.color = color;
  glows.set(node, light);
  addFilter(node, light);
}

Node.grayLook = (node, on) => (on ? addFilter : removeFilter)(node, grayFilter());
