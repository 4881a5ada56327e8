/**
 * Base class of scripts that are attached to a node and receive notifications.
 *
 * Attach a script with `ViewTipsHelper.regScriptFlush(node, XScript)`, which also runs its `flush`.
 */
import { Component, type Node, timer } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { EventCenter } from '../../../framework/EventCenter';
import { type Reactions, reactTo } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import type { Named, Telling } from '../../../framework/news';
import { Ear } from './Ear';

export abstract class SMediator<View extends Node = Node> extends Component {
  static readonly NAME: string;

  /**
   * True if the node was destroyed or the script was removed. Check it when a reply from the server arrives, before you
   * change the node.
   */
  destroyed = false;
  /** Functions by the name of the notification that runs them. */
  protected readonly reactions: Reactions = {};
  private ear: Ear | null = null;

  /** Node to which the script is attached. Its `dataSource` says what to show. */
  get view(): View {
    return this.owner as View;
  }

  get facade() {
    return AppFacade.it;
  }

  sendNotification<Name extends string>(name: Named<Name>, ...told: Telling<Name>) {
    this.facade.sendNotification<string>(name, ...told);
  }

  /** Runs once, before all other methods. */
  onRegister(): unknown {
    return undefined;
  }

  /** Updates what the node shows. Subclasses can take arguments. */
  flush(..._args: any[]): unknown {
    return undefined;
  }

  listNotificationInterests(): string[] {
    return Object.keys(this.reactions);
  }

  handleNotification(notification: Notification): unknown {
    return reactTo(this.reactions, notification);
  }

  /** Runs when the script ends, while the node still exists. */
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
