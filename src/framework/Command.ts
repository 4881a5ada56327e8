/** A reaction to a notification; a new instance runs for each one. */
import { AppFacade } from './AppFacade';
import type { Notification } from './Notification';

export abstract class Command {
  get facade() {
    return AppFacade.it;
  }

  sendNotification(name: string, body?: unknown, type?: string) {
    this.facade.sendNotification(name, body, type);
  }

  abstract execute(notification: Notification): unknown;
}
