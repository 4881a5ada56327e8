/** A named listener to notifications that may hold a view; every screen is one. */
import { AppFacade } from './AppFacade';
import type { Notification } from './Notification';

/** What to do at each notification, with its body. */
export type Reactions = Readonly<Record<string, (body: any) => unknown>>;

/** The same at any of several: `...onAny([CmdCode.PetBreak, CmdCode.PetReset], () => this.update())`. */
export const onAny = (names: readonly string[], react: Reactions[string]): Reactions =>
  Object.fromEntries(names.map((name) => [name, react]));

export class Mediator<View = unknown> {
  /** What it hears and does, unless it overrides the two operations that read this. */
  protected readonly reactions: Reactions = {};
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
    return Object.keys(this.reactions);
  }

  handleNotification(notification: Notification): unknown {
    return this.reactions[notification.getName()]?.(notification.getBody());
  }

  onRegister() {}

  onRemove() {}
}
