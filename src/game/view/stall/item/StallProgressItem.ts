/** Round gauge that fills up while one of the player's teams earns items at a stall (摆摊). */
import { Minute, Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, Shape, timer } from '../../../../engine';
import { StallProgressItemUI } from '../../../../gen/ui/ui/stall/item/StallProgressItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemVO } from '../../../../model/item/ItemVO';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { StallAreaRefMgr } from '../../../../model/stall/StallAreaRefMgr';
import type { StallBattleInfoVO } from '../../../../model/stall/StallBattleInfoVO';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { StallRefMgr } from '../../../../model/stall/StallRefMgr';

/**
 * Fills a round gauge with the share of a team's income that has been earned so far. setData
 * stores the team, picks the icon and starts tick once a second; tick redraws when the count
 * changes and stops its own loop when the time is up. The tap tip and tick share timeLeft.
 */
const TOP = -90;

export class StallProgressItem extends StallProgressItemUI {
  private team: StallBattleInfoVO | undefined;
  private counted = -1;

  constructor() {
    super();
    const radius = this.boxGauge.width / 2;
    const disc = (color: string) => new Shape().pos(radius, radius).drawCircle(0, 0, radius, { fill: color });
    // The dark disc is a child of the item, so it needs the offset of the box; the light one sits
    // inside the box and is cut by its mask.
    this.addChildAt(disc('#5a1a12').pos(this.boxGauge.x + radius, this.boxGauge.y + radius), 0);
    this.boxGauge.addChild(disc('#ffd977'));
    this.on(NodeEvent.Tap, this, this.tellTime);
  }

  private get timeLeft() {
    // Without a team the end time counts as 0, so the result is 0 and not negative.
    return Math.max(0, (this.team?.endTime ?? 0) - TimerUtils.serverTime);
  }

  setData(team: StallBattleInfoVO) {
    this.team = team;
    // Forces a redraw: another team may have the same count but a different share of its total.
    this.counted = -1;
    const row = StallRefMgr.it.getStallRefById(team.stallRefId);
    const area = row && StallAreaRefMgr.it.getStallAreaRefById(row.stallAreaRefId);
    this.imgIncome.skin = area
      ? new ItemVO(area.itemRefId).getItemIcon()
      : (KFStallMgr.it.getStallVOByRefId(team.stallRefId)?.incomeIcon ?? '');
    // The loop starts before the first tick, so that a tick for a finished team can stop it at
    // once.
    timer.loop(Second, this, this.tick);
    this.tick();
  }

  private tick() {
    const { team, timeLeft: left } = this;
    if (!team) return;
    if (!left) timer.clear(this, this.tick);
    const rate = StallProxy.re.getARPM(team);
    const counted = StallProxy.re.getCurRewardCount(team, rate);
    if (counted === this.counted) return;
    this.counted = counted;
    this.lbCount.text = MathUtil.brief(counted);
    // Expected total, counting full minutes only. Example: counted 30, rate 2 and 10.5 minutes
    // left give 30 + 2 * 10 = 50, so the gauge shows 0.6. A total of 0 would divide by zero, hence
    // the check below.
    const whole = counted + rate * Math.floor(left / Minute);
    GameUtil.setCircleMask(this.boxGauge, whole ? counted / whole : 0, TOP);
  }

  private tellTime() {
    UIHelper.showTips(StringUtil.format(Lang.p711, TimerUtils.leftTime3(this.timeLeft)));
  }
}
