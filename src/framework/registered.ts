/** The proxy registered under a class's name; `static get re()` of every proxy ends here. */
import { AppFacade } from './AppFacade';
import type { BaseProxy } from './BaseProxy';

export function registered<T extends BaseProxy>(type: { readonly NAME: string; prototype: T }): T {
  // Callers run after start-up, when all stand; who may run before checks for null.
  return AppFacade.it.retrieveProxy<T>(type.NAME) as T;
}
