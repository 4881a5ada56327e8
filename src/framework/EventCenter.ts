/** In-process events with arguments, heard by whoever subscribed, and by screens too when broadcast. */
import { EventDispatcher, type Listener } from '../engine';
import { AppFacade } from './AppFacade';
import type { Telling } from './news';

export class EventCenter {
  /** The dispatcher: `on`, `once`, `off`, `offAllCaller`, `event`. */
  static readonly ED = new EventDispatcher();

  /** Reaches listeners only: one list is spread into their arguments, several values are the arguments. */
  static event(name: string, ...values: unknown[]) {
    EventCenter.ED.event(name, values.length === 1 ? values[0] : values);
  }

  /** Reaches listeners as `event` does, then commands and screens with the first value whole. */
  static eventAll<Name extends string>(name: Name, ...values: Telling<Name, unknown[]>) {
    EventCenter.event(name, ...values);
    AppFacade.it.sendNotification<string>(name, values[0]);
  }

  /** Resolves at the first event of that name whose value passes the test. */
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
