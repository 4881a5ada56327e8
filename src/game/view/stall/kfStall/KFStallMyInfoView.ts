/**
 * Dialog for a slot that the player holds at a stall in the cross-server market. Shows the team in this slot, what it
 * earns, and how long it may stay. The player can buy more time.
 */
import { ConstantRefMgr } from '../../../../core/config/ConstantRefMgr';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { KFStallMyInfoViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallMyInfoViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { perMinute } from '../../../../model/stall/stallIncome';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { KFStallTalentItem } from '../kfItem/KFStallTalentItem';
import { countSeat } from '../kfItem/marketLook';

/**
 * The dialog joins two sources: the slot in the stall's data (myInfo) and the player's team from
 * StallProxy, which knows the bonus and the number of extensions bought. Both are read through
 * getters, so each redraw and each button works with current data. Buying time leads to a request
 * for new battle info, and the StallBattleInfo message then either redraws the dialog or closes
 * it. Ending the stay early needs a confirmation and closes the dialog at once.
 */
declare global {
  interface ScreenArgs {
    KFStallMyInfoView: { stallVo: KFStallVO };
  }
}

const DIAMOND_DELAY = 1;
const settingOf = (key: string) => ConstantRefMgr.it.getConstantRefById(key)?.value ?? '';

export class KFStallMyInfoView extends BaseMediator<KFStallMyInfoViewUI> {
  static override readonly NAME = 'KFStallMyInfoView';
  static override readonly fnId = eFnId.kfStall;
  override readonly layout = KFStallMyInfoViewUI;
  override readonly opensAnew = true;

  private get stallVo() {
    return KFStallMgr.it.present(this.getArgs<'KFStallMyInfoView'>().stallVo);
  }

  /** The player's team at this stall. */
  private get team() {
    // If several teams carry this stall's ID, the last one in the list is taken. The result is
    // undefined if there is none, and callers must handle that.
    return StallProxy.re.teams.findLast(({ stallRefId }) => stallRefId === this.stallVo.refId);
  }

  override onInitUI() {
    const { view, stallVo } = this;
    view.lbTitle.text = stallVo.ref.name;
    view.viewIcon.setData(stallVo);
    view.viewRes1.dataSource = eItem.STALL_STRENGTH;
    view.viewRes2.dataSource = eItem.DIAMONDS;
    view.viewRes3.dataSource = eItem.STALL_ITEM;
    view.btnAddStrength.on(NodeEvent.Tap, this, (event: PointerEvent) => StallProxy.re.buyStallStrength(event));
    view.btnAdd.on(NodeEvent.Tap, this, this.buyDelay);
    view.btnFinish.on(NodeEvent.Tap, this, this.askToEnd);
    // Only the first item of the configured cost is shown. If the setting is missing or empty, the
    // icon is cleared and the cost reads as 0.
    const [cost] = ItemUtils.design2itemList(settingOf('stallOvertime1Consume'));
    view.imgCost.skin = cost?.getItemIcon() ?? '';
    view.lbCost.text = MathUtil.brief(cost?.count ?? 0);
    this.show();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.KfStallReward]: () => this.destroy(),
    // The purchase message itself redraws nothing. It asks for the battle info, and the
    // StallBattleInfo reaction below then shows the new state.
    [CmdCode.KfStallDelayBuy]: () => StallProxy.re.sendCmdStallBattleInfoReqMsg(GlobalData.player.playerId),
    // Closes the dialog if the team's time is over, or if another player has taken the slot.
    [CmdCode.StallBattleInfo]: () => (this.team || this.stallVo.myInfo ? this.show() : this.destroy()),
  };

  private show() {
    const { view, stallVo, team } = this;
    const seat = stallVo.myInfo;
    const most = Number(settingOf('stallOvertime1BuyMax'));
    const rate = perMinute(stallVo.getRankIncome(seat?.rank), team?.addition);
    // The total is the rate per minute times the slot's minutes: a rate of 12 and a totalMin of 90
    // give 1080. Without a slot it is 0.
    view.lbTotal.text = MathUtil.brief(seat ? rate * seat.totalMin : 0);
    // This shows the extensions that are left. With a maximum of 5 and 2 bought it reads 3/5;
    // without a team the maximum counts as used up, which gives 0/5.
    view.lbDelays.text = `${most - (team?.diamondDelayCount ?? most)}/${most}`;
    // The dialog stays open while the team exists, even if the slot is already gone. The texts
    // below need the slot, so they then keep what was drawn last.
    if (!seat) return;
    view.lbOwner.text = seat.playerName;
    view.lbGuild.text = seat.guildName;
    view.lbIncome.text = `${rate}/${Lang.p150}`;
    view.imgIncome.skin = stallVo.incomeIcon;
    view.lbPower.text = `${Lang.p411}:${MathUtil.brief(seat.power)}`;
    GameUtil.setList(view.list, seat.talents, KFStallTalentItem);
    // The slot can disappear while the countdown runs, so the function looks it up again and gives
    // 0 if there is none.
    countSeat(view.lbTime, () => this.stallVo.myInfo?.endTime ?? 0);
  }

  private buyDelay() {
    const { team } = this;
    // The request needs the team's teamRefId, so a tap without a team does nothing.
    if (!team) return;
    void KFStallProxy.re.sendKFStallDelayBuy(DIAMOND_DELAY, team.teamRefId);
  }

  private askToEnd() {
    // The question contains the remaining time as the countdown label shows it at the tap. That
    // text does not count on while the question is open.
    UIHelper.showConfirmView(StringUtil.format(Lang.y141, this.view.lbTime.text), () => {
      void KFStallProxy.re.sendKFStallReward(this.stallVo.refId);
      this.destroy();
    });
  }
}
