/** Returns the registered proxy of a class. Every proxy class uses it in `static get re()`. */
import { AppFacade } from './AppFacade';
import type { BaseProxy } from './BaseProxy';

export function registered<T extends BaseProxy>(type: { readonly NAME: string; prototype: T }): T {
  // Null until all proxies are registered. Only code that can run before that must check for null.
  return AppFacade.it.retrieveProxy<T>(type.NAME) as T;
}
