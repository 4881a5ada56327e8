/** A tap on a city icon: the way that the function's row names. */
import type { PointerEvent } from '../../../engine';
import { callByName } from '../../../framework/callByName';

const CITY = 'MainCityView';

export function jumpFromCity(getWayRefId: number, event: PointerEvent, extra?: unknown) {
  callByName('GetWayMgr', 'pushMediatorOfId', getWayRefId, CITY, event, extra);
}
