/** Base class of badge controllers. Each feature has one, which turns the feature's badges (red dots) on and off. */
import { callByName } from '../framework/callByName';
import { type BadgeExtra, RPMgr } from '../framework/RPMgr';
import { rpLog } from '../runtime/log/loggers';
import type { Follows } from './follows';
import type { RPCtrlCollectVO } from './RPCtrlCollectVO';

export abstract class RPBaseCtrl {
  /** Methods of this controller, each with the notifications after which it runs. */
  readonly follows: Follows<any> = {};

  /** Checks the feature's badges for the first time. Called after the login, when the player's data has loaded. */
  init(): unknown {
    return undefined;
  }

  /** Checks the badges again on a new day, at a new level, or when a feature is unlocked. */
  recheck(): unknown {
    return this.init();
  }

  /**
   * Returns callbacks that run when a feature is unlocked, and when its screen opens or closes. Called before `init`.
   */
  collect(): RPCtrlCollectVO | null {
    return null;
  }

  /** Returns true if the feature is open for the player, and shown on this platform. */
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
