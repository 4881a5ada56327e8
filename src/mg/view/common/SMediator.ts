/** The base of a node's script that hears notifications: `ViewTipsHelper.regScriptFlush(node, XScript)` attaches and draws it. */
import { Component, type Node, timer } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { EventCenter } from '../../../framework/EventCenter';
import { type Reactions, reactTo } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import type { Named, Telling } from '../../../framework/news';
import { Ear } from './Ear';

export abstract class SMediator<View extends Node = Node> extends Component {
  static readonly NAME: string;

  /** The node has gone, or has given the script up: what comes late finds nothing to draw on. */
  destroyed = false;
  /** As every mediator's. */
  protected readonly reactions: Reactions = {};
  private ear: Ear | null = null;

  /** The node it stands on, whose `dataSource` tells it what to show. */
  get view(): View {
    return this.owner as View;
  }

  get facade() {
    return AppFacade.it;
  }

  sendNotification<Name extends string>(name: Named<Name>, ...told: Telling<Name>) {
    this.facade.sendNotification<string>(name, ...told);
  }

  /** Once, before anything else. */
  onRegister(): unknown {
    return undefined;
  }

  /** Draws it, with whatever its callers give. */
  flush(..._args: any[]): unknown {
    return undefined;
  }

  listNotificationInterests(): string[] {
    return Object.keys(this.reactions);
  }

  handleNotification(notification: Notification): unknown {
    return reactTo(this.reactions, notification);
  }

  /** The node is about to go, and still whole. */
  onRemove() {}

  override awaken() {
    if (this.ear || this.destroyed) return;
    super.awaken();
    this.ear = new Ear(this);
    this.ear.open();
  }

  override end() {
    this.destroyed = true;
    try {
      this.ear?.close();
    } finally {
      timer.clearAll(this);
      EventCenter.ED.offAllCaller(this);
      super.end();
    }
  }
}
