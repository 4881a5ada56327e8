/** Lets what is no screen of its own hear notifications, under a name that nobody else has. */
import { AppFacade } from '../../../framework/AppFacade';
import { Mediator } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';

export interface Listening {
  listNotificationInterests(): string[];
  handleNotification(notification: Notification): unknown;
  onRegister(): void;
  onRemove(): void;
}

let ears = 0;

export class Ear extends Mediator {
  constructor(private readonly listener: Listening) {
    super(`ear${++ears}`);
  }

  /** Runs the listener's `onRegister`; one that fails there hears nothing and is taken back. */
  open(): this {
    try {
      AppFacade.it.registerMediator(this);
    } catch (error) {
      this.close();
      throw error;
    }
    return this;
  }

  /** Runs the listener's `onRemove`, once. */
  close() {
    AppFacade.it.removeMediator(this.mediatorName);
  }

  override listNotificationInterests() {
    return this.listener.listNotificationInterests();
  }

  override handleNotification(notification: Notification) {
    return this.listener.handleNotification(notification);
  }

  override onRegister() {
    this.listener.onRegister();
  }

  override onRemove() {
    this.listener.onRemove();
  }
}
