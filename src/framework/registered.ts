/** The proxy registered under a class's name, or null as long as there is none; `static get re()` of every proxy ends here. */
import { AppFacade } from './AppFacade';
import type { BaseProxy } from './BaseProxy';

export function registered<T extends BaseProxy>(type: { readonly NAME: string; prototype: T }): T {
  // Callers run after start-up, when every built proxy stands; code that may meet a missing one checks for null.
  return AppFacade.it.retrieveProxy<T>(type.NAME) as T;
}
