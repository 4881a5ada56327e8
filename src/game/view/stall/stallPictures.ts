/** Paths of the pictures for stalls (摆摊) in lists: on the player's own server, and in the cross-server market. */
import type { KFStallRef } from '../../../model/stall/KFStallMgr';
import type { StallRef } from '../../../model/stall/StallRefMgr';

export const stallPicture = ({ stallAreaRefId }: StallRef) => `ui/stall/stall_img_ic_0${stallAreaRefId}.png`;
export const marketPicture = (row: KFStallRef | null | undefined) => (row ? `single/stall/${row.icon}.png` : '');
