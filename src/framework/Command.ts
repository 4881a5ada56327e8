/** Base class of commands. A command runs when its notification is sent, each time as a new instance. */
import { AppFacade } from './AppFacade';
import type { Notification } from './Notification';
import type { Named, Telling } from './news';

export abstract class Command {
  get facade() {
    return AppFacade.it;
  }

  sendNotification<Name extends string>(name: Named<Name>, ...told: Telling<Name>) {
    this.facade.sendNotification<string>(name, ...told);
  }

  abstract execute(notification: Notification): unknown;
}
