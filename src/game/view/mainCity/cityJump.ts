/** A tap on a city icon: the way that the function's row names. */
import { REQ } from '../../../core/defs/classes';
import { eGetWay } from '../../../core/defs/eGetWay';
import type { PointerEvent } from '../../../engine';
import { callByName } from '../../../framework/callByName';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';

const CITY = 'MainCityView';

export function jumpFromCity(getWayRefId: number, event: PointerEvent, extra?: unknown) {
  // The only icon that leads somewhere already; the line goes once the jump hub stands.
  if (getWayRefId === eGetWay.Email && !REQ('GetWayMgr')) ViewMgr.it.pushByName('EmailView');
  else callByName('GetWayMgr', 'pushMediatorOfId', getWayRefId, CITY, event, extra);
}
