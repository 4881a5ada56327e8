/**
 * Tab page for the day of the guild feast: shows when it begins and which dishes there are, and lets members enter. The
 * host can choose the time.
 */
import { Hour, Minute } from '../../../../core/defs/Constants';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { Button, NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import type { GuildFeastBanquetUI } from '../../../../gen/ui/ui/guildFeast/GuildFeastBanquetUI';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildFeastRefMgr } from '../../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdGuildFeastStatus } from '../../../../runtime/net/protocol/enums';
import { countDown, stopCountDown } from '../../common/countDown';
import { feastHours, weekdayName } from '../feastHours';
import { GuildFeastDishItem } from '../item/GuildFeastDishItem';

/**
 * Draws the page for the feast itself: the host, the dishes, the opening time, the entrance and
 * the host's choice of hours. `flush` redraws all of it when one of the listed server messages
 * arrives, and also when a countdown ends, which takes the page from waiting to open and from open
 * to over. Taps on the entrance and on the hours only check and send requests.
 */
const { Guild_Feast_Task, Guild_Feast_Open } = CmdGuildFeastStatus;
/** Hours on Sunday that the host can choose for the beginning of the feast. */
const hours = [12, 18, 19, 20, 21];

export class GuildFeastBanquetScript extends SMediator<GuildFeastBanquetUI> {
  static override readonly NAME = 'GuildFeastBanquetScript';

  override onRegister() {
    this.view.btnEnter.on(NodeEvent.Tap, this, this.enter);
  }

  protected override readonly reactions = onAny(
    [
      CmdCode.GuildFeastSetTimeBc,
      CmdCode.GuildFeastSetOpenTime,
      CmdCode.GuildFeastHostChangeBc,
      CmdCode.GuildFeastTaskBc,
    ],
    () => this.flush(),
  );

  private get feast() {
    return GuildFeastProxy.re.getGuildFeastVO();
  }

  override flush() {
    const { imgNobody, boxFeast, boxHost, listDish, lbOpenTime } = this.view;
    const { feast } = this;
    // Missing feast data counts as no unlocked manor, so the notice shows in that case too.
    imgNobody.visible = !feast?.anyMemberHomeAreaUnlock;
    boxFeast.visible = !imgNobody.visible;
    if (!feast || !boxFeast.visible) return;
    boxHost.showHost();
    GameUtil.setList(listDish, GuildFeastRefMgr.it.getTaskRefs(), GuildFeastDishItem);
    lbOpenTime.text = `${weekdayName(feast.openTime)} ${TimerUtils.timeFormat(feast.openTime, 'hh:mm')} 开席`;
    this.showState();
    this.showHours();
  }

  // ---- countdown and entrance

  private showState() {
    const { lbLeft, lbState, btnEnter } = this.view;
    const { start, end } = feastHours();
    const now = TimerUtils.serverTime;
    // The start belongs to the feast and the end doesn't, so a redraw exactly at either moment
    // already shows the next state.
    const isOpen = now >= start && now < end;
    btnEnter.gray = !isOpen;
    lbState.text = isOpen
      ? '宴席正酣，快来入座'
      : now < start
        ? '到了时辰，会友们齐聚东道主的家园'
        : '本周的宴席已经散了';
    // A countdown from an earlier redraw may still be running. Once the feast is over no new one
    // replaces it, so without this call it would go on writing to the label.
    stopCountDown(lbLeft);
    lbLeft.text = '';
    if (now >= end) return;
    const words = isOpen ? '剩余' : '还有';
    const next = () => this.flush();
    // Before the feast this counts towards its start; the redraw at zero then begins a second
    // countdown towards its end.
    countDown(lbLeft, isOpen ? end : start, next, (left) => `${words} ${TimerUtils.leftTime(left)}`);
  }

  private enter() {
    // The grey set by `showState` doubles as the flag for a closed entrance, and the state label
    // gives the reason, so both must be set before a tap.
    if (this.view.btnEnter.gray) return UIHelper.showTips(this.view.lbState.text);
    GuildFeastProxy.re.sendGuildFeastEnter();
  }

  // ---- choosing the time of the feast

  private showHours() {
    const { boxTime, boxHours } = this.view;
    const { feast } = this;
    const isHost = feast?.host?.playerId === GlobalData.player.playerId;
    const now = TimerUtils.serverTime;
    // The host can move the opening only until it arrives, and only in these two phases.
    const isFree = !!feast && [Guild_Feast_Task, Guild_Feast_Open].includes(feast.status) && now < feast.openTime;
    boxTime.visible = isHost && isFree;
    // The buttons are built anew on each redraw. Clearing them before the check below also removes
    // them when the choice is no longer offered.
    boxHours.destroyChildren();
    if (!boxTime.visible || !feast) return;
    // The end of the donation phase serves as hour 0 of the feast's day, so 18:00 is this time
    // plus 18 hours.
    const day = GuildFeastProxy.re.timeOf(GuildFeastRefMgr.it.getTimeRef(Guild_Feast_Task)?.endTime ?? 0);
    // Opening at once is offered only after the feast's day has begun.
    if (now >= day) this.addHour('即刻', now, false);
    for (const hour of hours) {
      const time = day + hour * Hour;
      // Hours that are past or at most a minute away are left out: at 18:59:30 the choice 19:00 is
      // gone, and 20:00 remains.
      if (time > now + Minute) this.addHour(`${hour}:00`, time, time === feast.openTime);
    }
  }

  private addHour(label: string, time: number, isChosen: boolean) {
    const button = new Button('ui/common/tab.png', label);
    Object.assign(button, { stateNum: 2, sizeGrid: '20,24,20,24', labelSize: 26, labelColors: '#5a3a22,#fff3d6' });
    button.size(104, 72).selected = isChosen;
    button.on(NodeEvent.Tap, this, () => {
      // This is decided at the tap, not when the button was drawn: a 19:00 button drawn at 18:50
      // but tapped at 19:01 asks about opening now. For such a choice the time sent is read once
      // more when the player confirms.
      const isNow = time <= TimerUtils.serverTime;
      UIHelper.showConfirmView(isNow ? '现在就开席吗？' : `定在${weekdayName(time)} ${label} 开席吗？`, () =>
        GuildFeastProxy.re.sendGuildFeastSetOpenTime(isNow ? TimerUtils.serverTime : time),
      );
    });
    this.view.boxHours.addChild(button);
  }
}
