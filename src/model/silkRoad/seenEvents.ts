/** Saves on the server which of the caravan's events on the silk road the player has seen. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { CommonProxy } from '../common/CommonProxy';
import { SilkRoadProxy } from './SilkRoadProxy';

const KEY = 'SilkRoadEvent';

const seen = () => CommonProxy.re.getJson<number[]>(KEY, []);

export const isSeen = (eventUniqueId: number) => seen().includes(eventUniqueId);

/** Adds an event to the saved list of seen events. Also removes finished events from this list. */
export async function markSeen(eventUniqueId: number) {
  if (isSeen(eventUniqueId)) return;
  const waiting = SilkRoadProxy.re.getEvents().map((event) => event.eventUniqueId);
  const ids = [...seen().filter((id) => waiting.includes(id)), eventUniqueId];
  await CommonProxy.re.sendPlayerAppendInfoSave(KEY, JSON.stringify(ids), true);
  EventCenter.eventAll(NotifyName.RPSilkRoadEvent);
}
