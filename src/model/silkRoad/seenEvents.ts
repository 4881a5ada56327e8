/** Which of the road's events she has looked at, on all her devices. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { CommonProxy } from '../common/CommonProxy';
import { SilkRoadProxy } from './SilkRoadProxy';

const KEY = 'SilkRoadEvent';

const seen = () => CommonProxy.re.getJson<number[]>(KEY, []);

export const isSeen = (eventUniqueId: number) => seen().includes(eventUniqueId);

/** Those that are over are forgotten on the way. */
export async function markSeen(eventUniqueId: number) {
  if (isSeen(eventUniqueId)) return;
  const waiting = SilkRoadProxy.re.getEvents().map((event) => event.eventUniqueId);
  const ids = [...seen().filter((id) => waiting.includes(id)), eventUniqueId];
  await CommonProxy.re.sendPlayerAppendInfoSave(KEY, JSON.stringify(ids), true);
  EventCenter.eventAll(NotifyName.RPSilkRoadEvent);
}
