/** Badge of the glazed pagoda (琉璃宝塔), which the server switches on and off. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPServerCtrl } from '../../../redpoint/RPServerCtrl';
import { CmdRedPointType } from '../../../runtime/net/protocol/enums';

export const glazedPagodaCtrl = new RPServerCtrl(eFnId.GlazedPagoda, CmdRedPointType.GlazedPagodaRed);
