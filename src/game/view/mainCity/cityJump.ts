/** Opens the screen to which a tapped icon on the city screen leads. */
import type { PointerEvent } from '../../../engine';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';

const CITY = 'MainCityView';

export function jumpFromCity(getWayRefId: number, event: PointerEvent, extra?: unknown) {
  GetWayMgr.it.pushMediatorOfId(getWayRefId, CITY, event, extra);
}
