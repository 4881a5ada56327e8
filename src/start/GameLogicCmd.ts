/** Starts to update the badges (red dots on buttons) when the player enters the game, and stops at logout. */
import { REQ } from '../core/defs/classes';
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { timer } from '../engine';
import { Command } from '../framework/Command';
import type { Mediator } from '../framework/Mediator';
import type { Notification } from '../framework/Notification';

/** Name of the mediator that updates the badges. */
const DISPATCHER = 'QoRedPointMediator';
/** Proxies that check timed activities and deadlines in the background. The operator can turn these checks off. */
const TICKING_PROXIES = ['DynamicActivityProxy', 'ExpireTimerProxy', 'GuildNoctivagantProxy'];

export class GameLogicCmd extends Command {
  override execute(notification: Notification) {
    if (notification.getName() === NotifyName.GameRedPointClear) {
      this.facade.removeMediator(DISPATCHER);
      return;
    }
    const RPMediator = REQ<Mediator>('RPMediator');
    if (RPMediator && Global.rpMediatorEnable && !this.facade.hasMediator(DISPATCHER)) {
      this.facade.registerMediator(new RPMediator());
    }
    if (Global.tickEnable) return;
    for (const name of TICKING_PROXIES) {
      const proxy = this.facade.retrieveProxy(name);
      if (proxy) timer.clearAll(proxy);
    }
  }
}
