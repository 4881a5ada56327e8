/** A named listener to notifications that may hold a view; every screen is one. */
import { AppFacade } from './AppFacade';
import type { Notification } from './Notification';

export class Mediator<View = unknown> {
  protected viewComponent: View | null = null;

  constructor(protected readonly mediatorName: string) {}

  get facade() {
    return AppFacade.it;
  }

  getMediatorName() {
    return this.mediatorName;
  }

  setViewComponent(view: View | null) {
    this.viewComponent = view;
  }

  getViewComponent() {
    return this.viewComponent;
  }

  sendNotification(name: string, body?: unknown, type?: string) {
    this.facade.sendNotification(name, body, type);
  }

  listNotificationInterests(): string[] {
    return [];
  }

  handleNotification(_notification: Notification): unknown {
    return undefined;
  }

  onRegister() {}

  onRemove() {}
}
