/** Sends events inside the client to listeners, and optionally to screens. */
import { EventDispatcher, type Listener } from '../engine';
import { AppFacade } from './AppFacade';
import type { Telling } from './news';

export class EventCenter {
  /** Dispatcher for the events of this class. Listeners use its methods `on`, `once`, `off` and `offAllCaller`. */
  static readonly ED = new EventDispatcher();

  /**
   * Sends an event to listeners only. If the only value is an array, listeners get its elements as separate arguments.
   */
  static event(name: string, ...values: unknown[]) {
    EventCenter.ED.event(name, values.length === 1 ? values[0] : values);
  }

  /**
   * Sends an event to listeners like `event`, then to commands and screens. Commands and screens get only the first
   * value, unchanged.
   */
  static eventAll<Name extends string>(name: Name, ...values: Telling<Name, unknown[]>) {
    EventCenter.event(name, ...values);
    AppFacade.it.sendNotification<string>(name, values[0]);
  }

  /** Waits for the first event with this name whose value passes the test, and returns that value. */
  static wait<T>(name: string, caller: unknown, test: (value: T) => boolean = () => true): Promise<T> {
    return new Promise((resolve) => {
      const listener: Listener = (value: T) => {
        if (!test.call(caller, value)) return;
        EventCenter.ED.off(name, caller, listener);
        resolve(value);
      };
      EventCenter.ED.on(name, caller, listener);
    });
  }
}
