/** Receives notifications for an object that isn't a registered screen, such as a script or a page inside a screen. */
import { AppFacade } from '../../../framework/AppFacade';
import { Mediator, type Reactions } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';

export interface Listening {
  onRegister(): void;
  onRemove(): void;
  /** Names of the notifications to receive. Not needed if the constructor of `Ear` gets `reactions`. */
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

  /**
   * Starts to receive notifications, and runs the listener's `onRegister`. If `onRegister` fails, stops receiving them.
   */
  open(): this {
    try {
      AppFacade.it.registerMediator(this);
    } catch (error) {
      this.close();
      throw error;
    }
    return this;
  }

  /** Stops receiving notifications, and runs the listener's `onRemove` once. */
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
