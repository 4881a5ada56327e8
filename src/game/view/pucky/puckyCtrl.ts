/** Badge of the mystery boxes (奇趣盲盒). The server decides when it shows. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPServerCtrl } from '../../../redpoint/RPServerCtrl';
import { CmdRedPointType } from '../../../runtime/net/protocol/enums';

export const puckyCtrl = new RPServerCtrl(eFnId.Pucky, CmdRedPointType.PuckyRed);
