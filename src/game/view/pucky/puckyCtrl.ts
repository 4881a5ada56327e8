/** The badge of the boxes. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPServerCtrl } from '../../../redpoint/RPServerCtrl';
import { CmdRedPointType } from '../../../runtime/net/protocol/enums';

export const puckyCtrl = new RPServerCtrl(eFnId.Pucky, CmdRedPointType.PuckyRed);
