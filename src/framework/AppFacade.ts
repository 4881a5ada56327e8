/**
 * Registry of all proxies (state of features), mediators (code of screens) and commands. Sends notifications to
 * mediators and commands.
 */
import { comesOfTap, EventDispatcher } from '../engine';
import { attempt } from './attempt';
import type { BaseProxy } from './BaseProxy';
import type { Command } from './Command';
import { EventCenter } from './EventCenter';
import type { Mediator } from './Mediator';
import { Notification } from './Notification';
import type { Telling } from './news';
import { single } from './single';

type CommandClass = new () => Command;

/** Notification that runs the startup command. */
export const STARTUP = 'Startup';
/** Notification that opens a screen by its feature id. */
const JUMP = 'JumpEvent';

export class AppFacade {
  static get it() {
    return single(this);
  }

  /** Dispatcher for events of the whole client, such as taps on any control and low memory. */
  static readonly dsp = new EventDispatcher();

  /** All registered proxies by name, in the order of registration. */
  readonly model = { proxyMap: new Map<string, BaseProxy>() };
  private readonly commands = new Map<string, CommandClass>();
  private readonly mediators = new Map<string, Mediator>();
  private readonly interested = new Map<string, Mediator[]>();
  private isQuiet = false;

  sendNotification<Name extends string>(name: Name, ...[body, type]: Telling<Name>) {
    const command = this.commands.get(name);
    const mediators = this.interested.get(name);
    if (!command && !mediators) return;
    const notification = new Notification(name, body, type);
    if (command) attempt(() => new command().execute(notification));
    if (this.isQuiet) return;
    for (const mediator of [...(this.interested.get(name) ?? [])]) {
      // A mediator that was notified earlier may have removed this one.
      if (this.mediators.get(mediator.getMediatorName()) !== mediator) continue;
      attempt(() => mediator.handleNotification(notification));
    }
  }

  /** Runs a function. Until it ends, notifications reach only commands, not screens. */
  quietly(run: () => void) {
    this.isQuiet = true;
    try {
      run();
    } finally {
      this.isQuiet = false;
    }
  }

  eventAll<Name extends string>(name: Name, ...values: Telling<Name, unknown[]>) {
    EventCenter.eventAll(name, ...values);
  }

  startup() {
    this.sendNotification(STARTUP);
  }

  /** Opens the screen that has this id in `EMGFnId`, such as the login or a tooltip. */
  sendJumpByFnId(fnId: number, args?: unknown) {
    this.sendNotification(JUMP, { fnId, args });
  }

  registerCommand(name: string, command: CommandClass) {
    this.commands.set(name, command);
  }

  /** Names of the notifications that run a command. */
  get answered() {
    return [...this.commands.keys()];
  }

  removeCommand(name: string) {
    this.commands.delete(name);
  }

  registerProxy(proxy: BaseProxy) {
    this.model.proxyMap.set(proxy.getProxyName(), proxy);
    proxy.onRegister();
  }

  retrieveProxy<T extends BaseProxy>(name: string): T | null {
    return (this.model.proxyMap.get(name) as T | undefined) ?? null;
  }

  hasProxy(name: string) {
    return this.model.proxyMap.has(name);
  }

  /**
   * Adds a mediator, unless its name is taken. `onRegister` runs last, when the mediator already gets notifications.
   */
  registerMediator(mediator: Mediator) {
    const name = mediator.getMediatorName();
    if (this.mediators.has(name)) return;
    this.mediators.set(name, mediator);
    for (const interest of new Set(mediator.listNotificationInterests())) {
      const list = this.interested.get(interest);
      if (list) list.push(mediator);
      else this.interested.set(interest, [mediator]);
    }
    // Requests that a screen sends while it opens are not logged as results of the player's tap.
    comesOfTap(null, () => mediator.onRegister());
  }

  removeMediator(name: string): Mediator | null {
    const mediator = this.mediators.get(name);
    if (!mediator) return null;
    this.mediators.delete(name);
    this.silence(mediator);
    mediator.onRemove();
    return mediator;
  }

  /** Stops sending notifications to a mediator. */
  private silence(mediator: Mediator) {
    for (const [interest, list] of this.interested) {
      const rest = list.filter((other) => other !== mediator);
      if (rest.length === list.length) continue;
      if (rest.length) this.interested.set(interest, rest);
      else this.interested.delete(interest);
    }
  }

  retrieveMediator<T extends Mediator>(name: string): T | null {
    return (this.mediators.get(name) as T | undefined) ?? null;
  }

  hasMediator(name: string) {
    return this.mediators.has(name);
  }
}
