/** The base of every feature's badge controller: it turns the feature's badges on and off, and lives as long as the client. */
import { callByName } from '../framework/callByName';
import { type BadgeExtra, RPMgr } from '../framework/RPMgr';
import { rpLog } from '../runtime/log/loggers';
import type { Follows } from './follows';
import type { RPCtrlCollectVO } from './RPCtrlCollectVO';

export abstract class RPBaseCtrl {
  /** Its operations with the news after which they run. */
  readonly follows: Follows<any> = {};

  /** The player's data is in: starts the first check. */
  init(): unknown {
    return undefined;
  }

  /** A day has begun, or she has risen to a level or a function: what it judges may be otherwise. */
  recheck(): unknown {
    return this.init();
  }

  /** What the controller wants to hear of functions; asked once, before `init`. */
  collect(): RPCtrlCollectVO | null {
    return null;
  }

  /** The function is open for the player, and the channel shows it. */
  isUse(fnId: number) {
    return !!callByName('OpenMgr', 'checkOpenId', fnId);
  }

  toggle(show: boolean, path: string, extra?: BadgeExtra) {
    rpLog.debug('红点刷新，UI路径：', path, ' 是否有红点：', show);
    if (show) RPMgr.show(path, extra);
    else RPMgr.hide(path, true, extra);
    return show;
  }

  toggleFn(
    show: boolean,
    path: string,
    extra?: BadgeExtra,
    shown?: (() => unknown) | null,
    hidden?: (() => unknown) | null,
  ) {
    if (this.toggle(show, path, extra)) shown?.();
    else hidden?.();
  }
}
