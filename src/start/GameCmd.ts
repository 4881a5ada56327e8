/**
 * Handles notifications for the whole game: refreshes data at midnight and 5:00, starts the new-player guide, shows
 * error replies and opens web pages.
 */
import { ResultCodeRefMgr } from '../core/config/ResultCodeRefMgr';
import { Minute } from '../core/defs/Constants';
import { REQ } from '../core/defs/classes';
import { Global } from '../core/defs/Global';
import { MGNotifyName } from '../core/defs/MGNotifyName';
import { NotifyName } from '../core/defs/NotifyName';
import { Lang } from '../core/text/Lang';
import { escapeMarkup, timer } from '../engine';
import type { BaseProxy } from '../framework/BaseProxy';
import { Command } from '../framework/Command';
import type { Mediator } from '../framework/Mediator';
import type { Notification } from '../framework/Notification';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { SysLog } from '../runtime/log/loggers';
import { CmdCode } from '../runtime/net/CmdCode';
import { SocketClient } from '../runtime/net/SocketClient';

/** No message is shown for this error code, because the screen that sent the request shows the reason itself. */
const SILENT_CODE = 1000;
/** How often the client tries to update a proxy at midnight or at 5:00. */
const REFRESH_TRIES = 3;

export class GameCmd extends Command {
  override execute(notification: Notification) {
    const body = notification.getBody();
    switch (notification.getName()) {
      case CmdCode.HourRefreshBc:
        return this.refresh(Number(body));
      case NotifyName.GuideInit:
        return this.startGuide();
      case NotifyName.GuideClear:
        return this.facade.removeMediator('GuideMediator');
      case MGNotifyName.NetError:
        return this.onNetError(Number(body), notification.getType());
      case NotifyName.WebviewDialog:
        return ViewMgr.it.pushByName('WebviewDialog', body);
    }
  }

  /** Updates all proxies at midnight and at 5:00, server time. */
  private refresh(hour: number) {
    if (hour !== 0 && hour !== 5) return;
    for (const proxy of [...this.facade.model.proxyMap.values()]) this.refreshProxy(proxy, hour);
  }

  /** Updates a proxy. If the server refuses, tries again a minute later, and shows no more error messages. */
  private refreshProxy(proxy: BaseProxy, hour: number, triesLeft = REFRESH_TRIES) {
    const update = () => (hour === 0 ? proxy.dealOClock() : proxy.deal5Clock());
    Promise.resolve()
      .then(() => (triesLeft === REFRESH_TRIES ? update() : SocketClient.it.quietly(update)))
      .catch((error) => {
        SysLog.error(`the refresh of ${proxy.getProxyName()} failed`, error);
        if (triesLeft > 1)
          timer.once(Minute, {}, () => Global.isLogin && this.refreshProxy(proxy, hour, triesLeft - 1));
      });
  }

  private startGuide() {
    const GuideMediator = REQ<Mediator>('GuideMediator');
    if (GuideMediator && LaunchConfig.url.guide !== '1') this.facade.registerMediator(new GuideMediator());
  }

  /**
   * Shows a tip for an error code. Uses the server's text if the data tables have no tip for the code, or only one with
   * a gap such as `{0}`.
   */
  private onNetError(code: number, serverText = '') {
    if (code === SILENT_CODE) return;
    const tip = ResultCodeRefMgr.it.getResultCodeRefById(code)?.tip;
    const text = tip && !tip.includes('{0}') ? tip : escapeMarkup(serverText) || Lang.w70 + code;
    UIHelper.showTips(text);
  }
}
