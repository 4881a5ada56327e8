/** The pictures by which lists tell stalls apart. */
import type { KfStallRef } from '../../../model/stall/KFStallMgr';
import type { StallRef } from '../../../model/stall/StallRefMgr';

export const stallPicture = ({ stallAreaRefId }: StallRef) => `ui/stall/stall_img_ic_0${stallAreaRefId}.png`;
export const marketPicture = (row: KfStallRef | null | undefined) => (row ? `single/stall/${row.icon}.png` : '');
