/** The looks laid over nodes: grey, colour matrix, glow. */
import { ColorMatrixFilter, type Filter } from 'pixi.js';
import { Node } from './Node';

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

Node.grayLook = (node, on) => (on ? addFilter : removeFilter)(node, grayFilter());
