/** Holds the registered proxies, mediators and commands, and carries named notifications between them. */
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

/** The notification that runs the start-up command. */
export const STARTUP = 'Startup';
/** The notification that asks for the window behind one of the framework's functions. */
const JUMP = 'JumpEvent';

export class AppFacade {
  static get it() {
    return single(this);
  }

  /** Plain events that concern neither proxies nor screens: the global click, memory warnings and the like. */
  static readonly dsp = new EventDispatcher();

  /** The registered proxies by name, in the order of registration. */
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
      // One that an earlier one removed no longer hears.
      if (this.mediators.get(mediator.getMediatorName()) !== mediator) continue;
      attempt(() => mediator.handleNotification(notification));
    }
  }

  /** While this runs, only commands hear notifications. */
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

  /** Opens the window behind one of the framework's functions. */
  sendJumpByFnId(fnId: number, args?: unknown) {
    this.sendNotification(JUMP, { fnId, args });
  }

  registerCommand(name: string, command: CommandClass) {
    this.commands.set(name, command);
  }

  /** The notifications that commands answer. */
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

  /** Registers a mediator once; `onRegister` runs when it can already be found and hears notifications. */
  registerMediator(mediator: Mediator) {
    const name = mediator.getMediatorName();
    if (this.mediators.has(name)) return;
    this.mediators.set(name, mediator);
    for (const interest of new Set(mediator.listNotificationInterests())) {
      const list = this.interested.get(interest);
      if (list) list.push(mediator);
      else this.interested.set(interest, [mediator]);
    }
    // What it asks for now, it asks for by itself.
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

  /** From now on a mediator hears no notifications. */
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
