/**
 * Base class of proxies. Each feature has a proxy that holds its state, sends its requests, and receives messages that
 * the server sends without a request (pushes).
 */
import { AppFacade } from './AppFacade';
import type { Named, Telling } from './news';

/** Request that is sent when the player enters the game, with the function that handles the reply. */
export interface InitRequest {
  cmdCode: string;
  fn: (reply: any) => unknown;
  /** Fields of the request, if it has any. */
  req?: object;
}

export abstract class BaseProxy {
  /** Unique name under which the proxy is registered. */
  static readonly NAME: string;

  getProxyName() {
    return (this.constructor as typeof BaseProxy).NAME;
  }

  get facade() {
    return AppFacade.it;
  }

  sendNotification<Name extends string>(name: Named<Name>, ...told: Telling<Name>) {
    this.facade.sendNotification<string>(name, ...told);
  }

  /** Runs when the proxy is registered. Override this to subscribe to pushes and events. */
  onRegister() {}

  onRemove() {}

  /** Runs at logout. Must delete all data of the player. */
  clear() {}

  /** Returns the requests to send when the player enters the game. */
  getInitReqFns(): InitRequest | InitRequest[] | null {
    return null;
  }

  /** Runs every day at midnight, server time. */
  async dealOClock(): Promise<void> {}

  /** Runs every day at 5:00, server time. */
  deal5Clock(): unknown {
    return undefined;
  }
}
