/**
 * List entry for a stall (摆摊) that an opponent holds: shows the defending team and the income, and has a button to
 * attack.
 */
import { Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type PointerEvent, timer } from '../../../../engine';
import type { CmdKFStallTeamInfo } from '../../../../gen/proto/kfStall_pb';
import type { CmdStallBattleInfo } from '../../../../gen/proto/stall_pb';
import { StallcounterattackItemUI } from '../../../../gen/ui/ui/stall/item/StallcounterattackItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { StallRefMgr } from '../../../../model/stall/StallRefMgr';
import { ItemTalentBox } from '../../item/item/ItemTalentBox';
import { marketPicture, stallPicture } from '../stallPictures';

/**
 * Shows an opponent's team from either of two messages, one for local stalls and one for the
 * cross-server market. setData draws the stall, the power and the talents, then tick updates time
 * and income once a second until the end time is reached. Two different tests are used: the local
 * table row decides on picture, name and icon, while isMarket decides how talents are read and
 * which view attack opens.
 */
type Team = CmdStallBattleInfo | CmdKFStallTeamInfo;

/**
 * Tells the two messages apart by a field that only the market one declares. As a type guard it
 * lets the compiler accept `talents` and `index` on one side and `talentRefId` on the other.
 */
const isMarket = (team: Team): team is CmdKFStallTeamInfo => 'talents' in team;

export class StallcounterattackItem extends StallcounterattackItemUI {
  private team: Team | undefined;
  /**
   * Last count drawn, -1 before the first. It can outlive a change of team, because an equal count
   * gives the same text.
   */
  private counted = -1;

  constructor() {
    super();
    ClickEffect.onTap(this.btnAttack, this, this.attack);
  }

  setData(team: Team) {
    this.team = team;
    const { stallRefId, power } = team;
    const row = StallRefMgr.it.getStallRefById(stallRefId);
    const market = KFStallMgr.it.getKFStallRef(stallRefId);
    this.imgStall.skin = row ? stallPicture(row) : marketPicture(market);
    this.lbName.text = row ? `${row.stallPageName}*${row.stallLevel}${Lang.hx22}` : (market?.name ?? '');
    this.lbPower.text = MathUtil.brief(longToNumber(power));
    this.lbIncome.text = `${MathUtil.brief(StallProxy.re.getARPM(team))}/${Lang.p150}`;
    this.imgIncome.skin = row
      ? (ItemUtils.design2itemList(row.reward)[0]?.getItemIcon() ?? '')
      : (KFStallMgr.it.getStallVOByRefId(stallRefId)?.incomeIcon ?? '');
    // Brings both messages to one plain list of talent ids.
    const talents = isMarket(team) ? team.talents.map(({ talentRefId }) => talentRefId) : team.talentRefId;
    this.list.itemRender = ItemTalentBox;
    // The cells read from the `talents` captured here and not from the list's own data, so the
    // handler has to be set again for a new team.
    this.list.renderHandler = (cell: ItemTalentBox, index: number) => cell.setSuperFactory(talents[index]);
    this.list.array = [...talents];
    this.tick();
    timer.loop(Second, this, this.tick);
  }

  private tick() {
    const { team } = this;
    if (!team) return;
    const left = Math.max(0, longToNumber(team.endTime) - TimerUtils.serverTime);
    // Stops the loop but carries on, so the last run still draws zero time and the final count.
    if (!left) timer.clear(this, this.tick);
    this.lbTime.text = TimerUtils.leftTime(left);
    const counted = StallProxy.re.getCurRewardCount(team);
    if (counted === this.counted) return;
    this.counted = counted;
    this.lbCounted.text = MathUtil.brief(counted);
  }

  private async attack({ target }: PointerEvent) {
    // Taken before the await below, so a new setData during the search does not change the target.
    const { team } = this;
    if (!team) return;
    if (!isMarket(team)) {
      ViewMgr.it.pushFrom(target, 'StallDetailsView', [team.stallRefId]);
    } else {
      const { stallRefId, index } = team;
      const stallVo = await KFStallProxy.re.findStall(stallRefId);
      const stallPointVO = stallVo?.getInfo(index);
      // Opens the challenge only if both the stall and the slot at `index` were found.
      if (stallVo && stallPointVO) ViewMgr.it.pushByName('KFStallChallengeView', { stallVo, stallPointVO });
    }
    // Comes last, so for a market stall the team view stays open until the search has answered.
    ViewMgr.it.popByName('StallTeamView');
  }
}
