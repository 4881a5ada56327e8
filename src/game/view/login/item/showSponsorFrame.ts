/** Animated frame around the list entry of a server or server group that the operator wants to highlight. */
import { SponsorshipRefMgr } from '../../../../core/config/SponsorshipRefMgr';
import { type Node, Skeleton } from '../../../../engine';

const NAME = 'frame';

/** Shows an animated frame in `box`, or hides the box if `style` is 0. Later calls reuse the frame. */
export function showSponsorFrame(box: Node, style: number, x: number, y: number) {
  box.visible = style > 0;
  const row = style > 0 && SponsorshipRefMgr.it.getSponsorshipRefById(style);
  let frame = box.getChildByName<Skeleton>(NAME);
  if (frame) frame.visible = !!row;
  if (!row) return;
  if (!frame) {
    frame = box.addChild(new Skeleton()).pos(x, y);
    frame.name = NAME;
  }
  frame.url = row.path;
}
