/** The badge of the glazed pagoda. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPServerCtrl } from '../../../redpoint/RPServerCtrl';
import { CmdRedPointType } from '../../../runtime/net/protocol/enums';

export const glazedPagodaCtrl = new RPServerCtrl(eFnId.GlazedPagoda, CmdRedPointType.GlazedPagodaRed);
