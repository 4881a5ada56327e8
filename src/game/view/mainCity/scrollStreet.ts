/** Scrolling of the city's streets and of the home. They are as high as the screen, but wider. */
import { type Node, NodeEvent, type Panel, Tween } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { drawStreet } from './drawInTurn';

/** Scales the street to the height of the screen. After a resize, the middle of the view stays the same. */
export function fitStreet(panel: Panel, street: Node) {
  // The player can't pull a street beyond its ends, because there is only plain paper.
  panel.hScrollBar.elasticDistance = 0;
  cover(panel, street);
  drawStreet(panel, street);
  panel.on(NodeEvent.Resize, street, () => {
    const middle = (panel.hScrollBar.value + panel.width / 2) / street.scaleX;
    cover(panel, street);
    panel.refresh();
    scrollStreet(panel, street, middle);
  });
}

function cover(panel: Panel, street: Node) {
  panel.bottom = Math.min(panel.bottom ?? 0, -ScreenAdapter.footH);
  ScreenAdapter.adjustBigMap(street);
  // `adjustBigMap` has centred the street, but the panel scrolls from its left end.
  street.x = 0;
}

/**
 * Scrolls until `x` is in the middle of the screen, and then `shift` pixels further to the right. `x` is a position in
 * the street before the street is scaled to the height of the screen.
 */
export function scrollStreet(panel: Panel, street: Node, x: number, shift = 0) {
  const bar = panel.hScrollBar;
  Tween.clearAll(bar);
  bar.value = Math.min(bar.max, Math.max(0, x * street.scaleX - panel.width / 2 + shift));
}

/** Returns the horizontal position of a node in the street, before the street is scaled to the height of the screen. */
export const placeIn = (street: Node, node: Node) => street.toLocal({ x: 0, y: 0 }, node).x;
