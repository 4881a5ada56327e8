/** Visible part of a scroll bar: a track, and a thumb that shows which part of the content is visible. */
import { Image } from '../Image';
import { Node } from '../Node';
import { partOf } from './parts';

/** Minimum length of the thumb in layout pixels. */
const shortest = 40;

export class ScrollFace extends Node {
  private readonly track = this.addChild(new Image());
  private readonly thumb = this.addChild(new Image());

  get skin() {
    return this.track.skin;
  }

  set skin(skin: string) {
    this.track.skin = skin;
    this.thumb.skin = partOf(skin, 'bar');
  }

  /**
   * Places the track at the right or bottom edge of `window`. `part` is the share of the content that is visible, and
   * `at` is the scroll position from 0 to 1.
   */
  fit(window: Node, isVertical: boolean, part: number, at: number) {
    const { track, thumb } = this;
    this.visible = part < 1;
    const length = isVertical ? window.height : window.width;
    const inSight = Math.min(length, Math.max(shortest, length * part));
    const place = (length - inSight) * Math.max(0, Math.min(at, 1));
    // Stretch only the middle of the pictures, not their ends.
    for (const picture of [track, thumb]) {
      const end = isVertical ? picture.width : picture.height;
      const grid = isVertical ? `${end},0,${end},0` : `0,${end},0,${end}`;
      if (picture.sizeGrid !== grid) picture.sizeGrid = grid;
    }
    if (isVertical) {
      this.pos(window.width - track.width, 0);
      track.height = length;
      thumb.pos((track.width - thumb.width) / 2, place).height = inSight;
    } else {
      this.pos(0, window.height - track.height);
      track.width = length;
      thumb.pos(place, (track.height - thumb.height) / 2).width = inSight;
    }
  }
}
