/** Badge (red dot) of the glazed pagoda (琉璃宝塔), a prize draw. The server switches the badge on and off. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPServerCtrl } from '../../../redpoint/RPServerCtrl';
import { CmdRedPointType } from '../../../runtime/net/protocol/enums';

export const glazedPagodaCtrl = new RPServerCtrl(eFnId.GlazedPagoda, CmdRedPointType.GlazedPagodaRed);
