/** The base of every feature's proxy: its state, its requests, its pushes. */
import { AppFacade } from './AppFacade';
import type { Named, Telling } from './news';

/** A request of the start-up batch and what takes its reply. */
export interface InitRequest {
  cmdCode: string;
  fn: (reply: any) => unknown;
  /** The request's fields, where it has any. */
  req?: object;
}

export abstract class BaseProxy {
  /** The name of registration; every proxy class has its own. */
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

  /** Subscribes to pushes and events. */
  onRegister() {}

  onRemove() {}

  /** Forgets all that belongs to the account, at logout. */
  clear() {}

  /** What to ask for once the player is in. */
  getInitReqFns(): InitRequest | InitRequest[] | null {
    return null;
  }

  /** The server's midnight. */
  async dealOClock(): Promise<void> {}

  /** Five in the morning on the server. */
  deal5Clock(): unknown {
    return undefined;
  }
}
