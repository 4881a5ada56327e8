/** A named listener to notifications that may hold a view; every screen is one. */
import { AppFacade } from './AppFacade';
import type { Notification } from './Notification';

/** What to do at each notification, with its body. */
export type Reactions = Readonly<Record<string, (body: any) => unknown>>;

/** The same at any of several: `...onAny([CmdCode.PetBreak, CmdCode.PetReset], () => this.update())`. */
export const onAny = (names: readonly string[], react: Reactions[string]): Reactions =>
  Object.fromEntries(names.map((name) => [name, react]));

const draws = new WeakSet<Reactions[string]>();

/** The same for who draws itself anew: a screen does so, too, when it is on top again. */
export function drawsAt(names: readonly string[], draw: () => unknown): Reactions {
  draws.add(draw);
  return onAny(names, draw);
}

export class Mediator<View = unknown> {
  /** What it hears and does. Their names are read before it has arguments. */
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

  /** Does what `drawsAt` names, without any news. */
  drawAnew() {
    for (const react of new Set(Object.values(this.reactions))) if (draws.has(react)) react(undefined);
  }

  onRegister() {}

  onRemove() {}
}
