/** What a scroll bar shows, where it shows anything: a track along the edge and a thumb as long as the part in sight. */
import { Image } from '../Image';
import { Node } from '../Node';
import { partOf } from './parts';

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

  /** Lies along the far edge of a window; `part` is how much of the content that shows, `at` how far it is scrolled. */
  fit(window: Node, isVertical: boolean, part: number, at: number) {
    const { track, thumb } = this;
    this.visible = part < 1;
    const length = isVertical ? window.height : window.width;
    const inSight = Math.min(length, Math.max(shortest, length * part));
    const place = (length - inSight) * Math.max(0, Math.min(at, 1));
    // The ends keep their shape.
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
