/**
 * Button on the city screen that opens the guild feast. It counts down to the beginning of the feast, then to its end.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { WidgetGuildFeastUI } from '../../../gen/ui/ui/guildFeast/WidgetGuildFeastUI';
import { Ear } from '../../../mg/view/common/Ear';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { isMember } from '../../../model/guild/isMember';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown, stopCountDown } from '../common/countDown';
import { feastHours, weekdayName } from './feastHours';

interface Plan {
  /**
   * From this time until `to`, a tap opens the feast's screen. At other times, a tap only tells the player when the
   * feast takes place.
   */
  from: number;
  to: number;
  /** Time to which the button counts down. */
  end?: number;
  /** Text above the countdown. */
  words?: string;
  isOn?: boolean;
}

export class WidgetGuildFeast extends WidgetGuildFeastUI {
  override $varName = 'WidgetGuildFeast';
  private readonly ear = new Ear(
    this,
    onAny(
      [
        CmdCode.GuildFeastSetTimeBc,
        NotifyName.GuildFeastBanquet,
        CmdCode.GuildFeastSetOpenTime,
        CmdCode.GuildFeastInfo,
        CmdCode.GuildExit,
      ],
      () => this.show(),
    ),
  );
  private plan: Plan = { from: 0, to: 0 };

  constructor() {
    super();
    this.visible = false;
    this.ear.open();
  }

  dispose() {
    this.ear.close();
  }

  protected override onDestroy() {
    this.dispose();
    super.onDestroy();
  }

  onRegister() {
    this.on(NodeEvent.Tap, this, this.open);
    this.show();
  }

  onRemove() {
    stopCountDown(this.lbTime);
  }

  private show() {
    const { end: over } = feastHours();
    stopCountDown(this.lbTime);
    this.visible = isMember() && OpenMgr.checkOpenId(eFnId.guildFeast) && TimerUtils.serverTime < over;
    if (!this.visible) return;
    this.plan = this.makePlan();
    const { end, words = '', isOn = false } = this.plan;
    RPMgr.setIcon(isOn, this);
    this.boxTime.visible = !!end;
    this.lbDesc.text = words;
    if (end)
      countDown(this.lbTime, end, () => {
        this.visible = false;
        this.show();
      });
  }

  private makePlan(): Plan {
    const now = TimerUtils.serverTime;
    const { start, end } = feastHours();
    if (GuildFeastProxy.re.getGuildFeastVO()?.setOpen) {
      const isOn = now >= start;
      return { from: start, to: end, end: isOn ? end : start, words: isOn ? '开启中' : '等待开启', isOn };
    }
    // The host hasn't chosen a time, so the default time applies. The countdown is shown only on the day of the feast.
    const from = TimerUtils.zeroPoint(start);
    const isEarly = now < start;
    const plan = { from, to: isEarly ? start : end };
    return now < from ? plan : { ...plan, end: plan.to, words: isEarly ? Lang.m125 : '开启中' };
  }

  private open() {
    const { from, to } = this.plan;
    const now = TimerUtils.serverTime;
    if (now < from || now >= to) {
      const { start, end } = feastHours();
      const clock = (time: number) => TimerUtils.timeFormat(time, 'hh:mm');
      const day = TimerUtils.isSameDay(start) ? '' : `${weekdayName(start)} `;
      return UIHelper.showTips(StringUtil.format('宴会开启时间：{0}~{1}', day + clock(start), clock(end)));
    }
    if (!isMember()) return UIHelper.showTips(Lang.p496);
    AppFacade.it.sendNotification(NotifyName.Open_GuildFeastMain);
  }
}
