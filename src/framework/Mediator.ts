/** Base class of screens and other objects that react to notifications. */
import { AppFacade } from './AppFacade';
import type { Notification } from './Notification';
import type { BodyOf, Named, NewsName, Telling } from './news';

/**
 * Functions that run when a notification is sent, by the notification's name. Each function gets the notification's
 * data.
 */
export type Reactions = { readonly [Name in NewsName]?: (body: BodyOf<Name>) => unknown };

/**
 * Runs one function for several notifications: `...onAny([CmdCode.PetBreak, CmdCode.PetReset], () => this.update())`.
 */
export const onAny = <Name extends NewsName>(
  names: readonly Name[],
  react: (body: BodyOf<Name>) => unknown,
): Reactions => Object.fromEntries(names.map((name) => [name, react]));

/** Runs the function for this notification, if there is one. */
export const reactTo = (reactions: Reactions, notification: Notification) =>
  (reactions as { [name: string]: (body: unknown) => unknown })[notification.getName()]?.(notification.getBody());

const draws = new WeakSet<() => unknown>();

/** Runs `draw` after each of these notifications, and when the screen is on top again. */
export function drawsAt(names: readonly NewsName[], draw: () => unknown): Reactions {
  draws.add(draw);
  return onAny(names, draw);
}

export class Mediator<View = unknown> {
  /**
   * Functions to run for notifications. Read the screen's arguments only inside these functions, because they aren't
   * set earlier.
   */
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

  sendNotification<Name extends string>(name: Named<Name>, ...told: Telling<Name>) {
    this.facade.sendNotification<string>(name, ...told);
  }

  listNotificationInterests(): string[] {
    return Object.keys(this.reactions);
  }

  handleNotification(notification: Notification): unknown {
    return reactTo(this.reactions, notification);
  }

  /** Called when the screen is on top again. Runs the functions that were passed to `drawsAt`. */
  drawAnew() {
    const reactions = Object.values(this.reactions as { [name: string]: () => unknown });
    for (const react of new Set(reactions)) if (draws.has(react)) react();
  }

  onRegister() {}

  onRemove() {}
}
