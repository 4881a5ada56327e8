/** The animated frame around a server, or an area, that the operator dresses up. */
import { SponsorshipRefMgr } from '../../../../core/config/SponsorshipRefMgr';
import { type Node, Skeleton } from '../../../../engine';

const NAME = 'frame';

/** Shows the frame of a style in its box; without a style the box hides. A box keeps one frame for all. */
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
