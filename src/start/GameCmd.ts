/** Answers what concerns the whole game: the server's hours, the guide, refused requests, web pages. */
import { ResultCodeRefMgr } from '../core/config/ResultCodeRefMgr';
import { REQ } from '../core/defs/classes';
import { MGNotifyName } from '../core/defs/MGNotifyName';
import { NotifyName } from '../core/defs/NotifyName';
import { Lang } from '../core/text/Lang';
import { escapeMarkup } from '../engine';
import { Command } from '../framework/Command';
import type { Mediator } from '../framework/Mediator';
import type { Notification } from '../framework/Notification';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { SysLog } from '../runtime/log/loggers';
import { CmdCode } from '../runtime/net/CmdCode';

/** Says only that the request was refused; its screen shows why. */
const SILENT_CODE = 1000;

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

  /** The server's midnight, and five in the morning. */
  private refresh(hour: number) {
    if (hour !== 0 && hour !== 5) return;
    for (const proxy of [...this.facade.model.proxyMap.values()]) {
      Promise.resolve()
        .then(() => (hour === 0 ? proxy.dealOClock() : proxy.deal5Clock()))
        .catch((error) => SysLog.error(`the refresh of ${proxy.getProxyName()} failed`, error));
    }
  }

  private startGuide() {
    const GuideMediator = REQ<Mediator>('GuideMediator');
    if (GuideMediator && LaunchConfig.url.guide !== '1') this.facade.registerMediator(new GuideMediator());
  }

  /** Shows the tip of a refusal; the server's own text where the tip would need one. */
  private onNetError(code: number, serverText = '') {
    if (code === SILENT_CODE) return;
    const tip = ResultCodeRefMgr.it.getResultCodeRefById(code)?.tip;
    const text = tip && !tip.includes('{0}') ? tip : escapeMarkup(serverText) || Lang.w70 + code;
    UIHelper.showTips(text);
  }
}
