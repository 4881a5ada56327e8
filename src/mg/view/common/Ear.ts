/** Lets what is no screen of its own hear notifications, under a name that nobody else has. */
import { AppFacade } from '../../../framework/AppFacade';
import { Mediator, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';

export interface Listening {
  onRegister(): void;
  onRemove(): void;
  /** These two only where it has no reactions to hand over. */
  listNotificationInterests?(): string[];
  handleNotification?(notification: Notification): unknown;
}

let ears = 0;

export class Ear extends Mediator {
  constructor(
    private readonly listener: Listening,
    protected override readonly reactions: Reactions = {},
  ) {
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
    return this.listener.listNotificationInterests?.() ?? super.listNotificationInterests();
  }

  override handleNotification(notification: Notification) {
    const { listener } = this;
    return listener.handleNotification
      ? listener.handleNotification(notification)
      : super.handleNotification(notification);
  }

  override onRegister() {
    this.listener.onRegister();
  }

  override onRemove() {
    this.listener.onRemove();
  }
}
