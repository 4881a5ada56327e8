/** A reaction to a notification; a new instance runs for each one. */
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
