/** Streets are wider than the screen: they fit its height, and scroll from one end to the other. */
import { type Node, NodeEvent, type Panel, Tween } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';

/** Where the page takes another size, what she looks at stays in the middle. */
export function fitStreet(panel: Panel, street: Node) {
  cover(street);
  panel.on(NodeEvent.Resize, street, () => {
    const middle = (panel.hScrollBar.value + panel.width / 2) / street.scaleX;
    cover(street);
    panel.refresh();
    scrollStreet(panel, street, middle);
  });
}

function cover(street: Node) {
  ScreenAdapter.adjustBigMap(street);
  // The panel begins at its left end.
  street.x = 0;
}

/** Brings a place into the middle of the screen. `x` is a place of the street, in its own points; `shift` lets it stand a little aside. */
export function scrollStreet(panel: Panel, street: Node, x: number, shift = 0) {
  const bar = panel.hScrollBar;
  Tween.clearAll(bar);
  bar.value = Math.min(bar.max, Math.max(0, x * street.scaleX - panel.width / 2 + shift));
}

export const placeIn = (street: Node, node: Node) => street.toLocal({ x: 0, y: 0 }, node).x;
