/** Strip above a list of search results, with a button that ends the search. */
import { type Callback, type Node, NodeEvent, runCallback } from '../../../../engine';

export class SearchEnd {
  private closed: Callback | null = null;

  constructor(private readonly strip: Node & { btnClose: Node }) {
    strip.btnClose.on(NodeEvent.Tap, this, () => {
      strip.visible = false;
      runCallback(this.closed);
    });
  }

  /** Shows the strip until the player ends the search, then calls `closed`. */
  await(closed: Callback | null) {
    this.closed = closed;
    this.strip.visible = true;
  }
}
