/** A named listener to notifications that may hold a view; every screen is one. */
import { AppFacade } from './AppFacade';
import type { Notification } from './Notification';
import type { BodyOf, Named, NewsName, Telling } from './news';

/** What to do at each notification, with its body. */
export type Reactions = { readonly [Name in NewsName]?: (body: BodyOf<Name>) => unknown };

/** The same at any of several: `...onAny([CmdCode.PetBreak, CmdCode.PetReset], () => this.update())`. */
export const onAny = <Name extends NewsName>(
  names: readonly Name[],
  react: (body: BodyOf<Name>) => unknown,
): Reactions => Object.fromEntries(names.map((name) => [name, react]));

/** Does what is to be done at a notification, if anything is. */
export const reactTo = (reactions: Reactions, notification: Notification) =>
  (reactions as { [name: string]: (body: unknown) => unknown })[notification.getName()]?.(notification.getBody());

const draws = new WeakSet<() => unknown>();

/** The same for who draws itself anew: a screen does so, too, when it is on top again. */
export function drawsAt(names: readonly NewsName[], draw: () => unknown): Reactions {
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

  sendNotification<Name extends string>(name: Named<Name>, ...told: Telling<Name>) {
    this.facade.sendNotification<string>(name, ...told);
  }

  listNotificationInterests(): string[] {
    return Object.keys(this.reactions);
  }

  handleNotification(notification: Notification): unknown {
    return reactTo(this.reactions, notification);
  }

  /** Does what `drawsAt` names, without any news. */
  drawAnew() {
    const reactions = Object.values(this.reactions as { [name: string]: () => unknown });
    for (const react of new Set(reactions)) if (draws.has(react)) react();
  }

  onRegister() {}

  onRemove() {}
}
