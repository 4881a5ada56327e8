/**
 * Dialog for one stall (摆摊) on the player's own server. If the player holds the stall, the dialog shows the income and
 * offers more time. Otherwise it shows the defenders and lets the player attack them.
 */
import { ConstantRefMgr } from '../../../core/config/ConstantRefMgr';
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type List, NodeEvent, type PointerEvent, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdStallDetails, CmdStallInfoRspMsg } from '../../../gen/proto/stall_pb';
import { StallDetailsViewUI } from '../../../gen/ui/ui/stall/StallDetailsViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FightProxy } from '../../../model/fight/FightProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { StallProxy } from '../../../model/stall/StallProxy';
import { StallRefMgr } from '../../../model/stall/StallRefMgr';
import { earnedSince, lootOf, perMinute } from '../../../model/stall/stallIncome';
import { FightUtil } from '../../../model/talent/FightUtil';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { drawTeam } from '../common/team/TeamSlots';
import { ItemTalentBox } from '../item/item/ItemTalentBox';
import { StallAttack } from './StallAttack';

declare global {
  interface ScreenArgs {
    StallDetailsView: readonly [stallRefId: number];
  }
}

/** Height of the dialog for a stall to attack, and for the player's own. */
const [ATTACKED, OWN] = [770, 610];
/** Value of `type` in the request for more time at a stall: payment with diamonds. */
const DIAMOND_DELAY = 1;
/**
 * Colors of the number of extensions left: the first while none has been bought, the second from
 * the first purchase on.
 */
const [FRESH, USED] = ['#1f8a3c', '#b23a22'];

/**
 * Returns the setting as text. Callers turn it into a number or read it as a list of items,
 * depending on the key.
 */
const settingOf = (key: string) => ConstantRefMgr.it.getConstantRefById(key)?.value ?? '';

/**
 * The dialog opens with its boxes hidden and asks for the stall. Each `StallInfo` reply goes to
 * `show`, which picks one of three forms: guards, another player, or the player's own stall. For
 * the last two, `tick` then keeps the amounts current.
 */
export class StallDetailsView extends BaseMediator<StallDetailsViewUI> {
  static override readonly NAME = 'StallDetailsView';
  static override readonly fnId = eFnId.stall;
  override readonly layout = StallDetailsViewUI;
  override readonly opensAnew = true;

  /**
   * Latest reply about this stall, or undefined until it arrives. Code that runs on a tap reads it
   * at that moment, so it sees the current holder.
   */
  private info: CmdStallDetails | undefined;
  /**
   * Amount drawn last, so that `tick` can skip equal ones. The value -1 means that nothing has
   * been drawn for the current reply.
   */
  private counted = -1;

  private get stallRefId() {
    return this.getArgs<'StallDetailsView'>()[0];
  }

  private get row() {
    return StallRefMgr.it.getStallRefById(this.stallRefId);
  }

  /**
   * First item of the stall's reward in the table. It gives the icon for the income, and its count
   * is the basis of the rate per minute.
   */
  private get base() {
    return ItemUtils.design2itemList(this.row?.reward)[0];
  }

  override onInitUI() {
    const { view, row } = this;
    const level = StringUtil.format(Lang.y131, row?.stallLevel ?? 0);
    view.lbTitle.text = `${row?.stallPageName ?? ''}-${level}`;
    view.btnDelay.on(NodeEvent.Tap, this, this.buyDelay);
    view.btnEnd.on(NodeEvent.Tap, this, this.askToEnd);
    view.btnCard.on(NodeEvent.Tap, this, () => FriendUtil.showPlayerDetailView(this.info?.playerId ?? 0));
    view.imgDelayCost.skin = new ItemVO(eItem.DIAMONDS).getItemIcon();
    view.imgIncome.skin = view.imgCounted.skin = this.base?.getItemIcon() ?? '';
    view.imgStall.skin = PathUtil.getStallImg(this.stallRefId);
    view.lbLevel.text = StringUtil.format(Lang.p37, row?.stallLevel ?? 0);
    // Which of these boxes belong on the dialog depends on the holder, who is known only after the
    // reply.
    for (const part of [view.boxEnemy, view.boxAttack, view.boxOwn, view.boxCounted]) part.visible = false;
    // Created before the holder is known, and also for the player's own stall. That is why
    // `refusal` is a function that checks `isOwn` only when the player taps to attack.
    new StallAttack(view, {
      refusal: () => (this.isOwn ? Lang.p719 : undefined),
      attack: (talents) => {
        void StallProxy.re.sendCmdStallBattleReqMsg(this.stallRefId, talents);
        // Closes the dialog without waiting for the outcome of the battle.
        this.destroy();
      },
    });
    void this.ask();
  }

  /**
   * The answer is handled by the `StallInfo` reaction, which also receives replies to requests
   * made elsewhere.
   */
  private ask() {
    return StallProxy.re.sendCmdStallInfoReqMsg(this.stallRefId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.StallInfo]: (info) => this.show(info),
    [CmdCode.StallDelayBuy]: () => {
      UIHelper.showTips(Lang.y146);
      // Extra time changes the end of the stay, so the stall is loaded again and `show` redraws
      // the dialog.
      return this.ask();
    },
    [CmdCode.StallStreetUpdateBc]: () => this.ask(),
  };

  // ---- holder or guards of the stall

  private get isOwn() {
    // A stall without a holder has player ID 0, and before the first reply there is no ID at all.
    // Neither counts as the player's own.
    return !!this.info?.playerId && this.info.playerId === GlobalData.player.playerId;
  }

  private show({ info }: CmdStallInfoRspMsg) {
    // Replies about other stalls are ignored, because this reaction gets every `StallInfo` reply.
    if (!info || info.stallRefId !== this.stallRefId) return;
    this.info = info;
    const { view, isOwn } = this;
    const isHeld = info.playerId > 0;
    // Ends the countdown of the previous reply. If the stall has lost its holder since then, no
    // new one starts below, and the old one would write over the guards' income.
    timer.clear(this, this.tick);
    view.boxOwn.visible = isOwn;
    view.boxAttack.visible = view.boxEnemy.visible = !isOwn;
    view.height = isOwn ? OWN : ATTACKED;
    view.btnCard.visible = isHeld && !isOwn;
    view.boxCounted.visible = view.lbTime.visible = view.lbGuild.visible = isHeld;
    // Guards from the table have no end time and no loot to count, so neither `tick` nor its timer
    // is needed.
    if (!isHeld) return this.showGuards();
    view.lbOwner.text = info.playerName;
    view.lbGuild.text = info.GuildName || Lang.p176;
    view.lbCountedName.text = isOwn ? Lang.y144 : Lang.y145;
    const power = MathUtil.brief(longToNumber(info.power));
    if (isOwn) {
      drawTeam(view.listOwn, info.talentRefId);
      view.lbOwnPower.text = `${Lang.p715}:${power}`;
      this.showDelays();
    } else {
      this.showEnemies(info.talents.map(({ talentRefId }) => talentRefId));
      view.lbEnemyPower.text = `${Lang.p411}:${power}`;
    }
    this.counted = -1;
    // Called once directly, because the loop makes its first call only after a second and the
    // labels would show old values until then.
    this.tick();
    timer.loop(Second, this, this.tick);
  }

  /**
   * Fills the dialog for a stall that nobody holds. The first guard's title stands where the
   * holder's name would be, and the income is the plain amount from the table without bonuses.
   */
  private showGuards() {
    const { view, row } = this;
    const guards = FightProxy.re.getEnemyList(row?.groupId ?? 0) ?? [];
    view.lbOwner.text = guards[0]?.title ?? '';
    this.showEnemies(guards.map(({ talentId }) => talentId));
    view.lbEnemyPower.text = `${Lang.p411}:${MathUtil.brief(FightUtil.getEnemyPower(row?.groupId ?? 0))}`;
    view.lbIncome.text = `${Math.floor(this.base?.count ?? 0)}/${Lang.p150}`;
  }

  private showEnemies(talentRefIds: readonly number[]) {
    const list: List = this.view.listEnemy;
    list.itemRender = ItemTalentBox;
    // Each cell finds its talent by index in the list given to this call, so the handler has to be
    // set again together with the array.
    list.renderHandler = (cell: ItemTalentBox, index: number) => cell.setSuperFactory(talentRefIds[index]);
    list.array = [...talentRefIds];
  }

  /** Updates the income and the time left. Called every second. */
  private tick() {
    const { view, info } = this;
    if (!info) return;
    const now = TimerUtils.serverTime;
    // Never below zero, so a stay that has ended shows no negative time. The timer stops at that
    // point, but this last call still draws the final values.
    const left = Math.max(0, longToNumber(info.endTime) - now);
    if (!left) timer.clear(this, this.tick);
    view.lbTime.text = TimerUtils.leftTime(left);
    // The rate includes the stall's own addition, and the player's bonus is shown apart from it. A
    // rate of 100 with a bonus of 12.5 reads "100+(12.5)".
    const rate = perMinute(this.base?.count ?? 0, info.addition);
    const bonus = StallProxy.re.bonusOf(rate);
    view.lbIncome.text = `${rate}+(${MathUtil.toFixed(bonus, 1)})/${Lang.p150}`;
    // Income stops when the stay ends. If it ended at 10:00 and it is now 10:05, the amount is
    // counted up to 10:00.
    const until = Math.min(now, longToNumber(info.endTime));
    const earned = earnedSince(rate + bonus, longToNumber(info.showTime), until, longToNumber(info.reward?.count ?? 0));
    // The holder sees everything earned so far, while others see only the share that they would
    // win by a successful attack.
    const counted = this.isOwn ? earned : lootOf(earned, Number(settingOf('successLootPercent')));
    if (counted === this.counted) return;
    this.counted = counted;
    view.lbCounted.text = MathUtil.brief(counted);
  }

  // ---- the player's own stall

  private get team() {
    // The player's team at this stall, or undefined if none is there. The reply about the stall
    // isn't enough, because the team's ID and its number of extensions are read from here.
    return StallProxy.re.teams.find(({ stallRefId }) => stallRefId === this.stallRefId);
  }

  private showDelays() {
    const { view, team } = this;
    const most = Number(settingOf('stallOvertime1BuyMax'));
    const used = team?.diamondDelayCount ?? 0;
    // With a limit of 3 and one extension bought, this shows "2/3" in the second color.
    view.lbDelays.text = `${most - used}/${most}`;
    view.lbDelays.color = used ? USED : FRESH;
    const [cost] = ItemUtils.design2itemList(settingOf('stallOvertime1Consume'));
    view.lbDelayCost.text = MathUtil.brief(cost?.count ?? 0);
  }

  private buyDelay(event: PointerEvent) {
    const { team } = this;
    if (!team) return;
    // The limit is checked before the cost, so a player who has used up all extensions is told
    // that, even if they also lack diamonds.
    if (team.diamondDelayCount >= Number(settingOf('stallOvertime1BuyMax'))) return UIHelper.showTips(Lang.p728);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(settingOf('stallOvertime1Consume'), event)) return;
    void StallProxy.re.sendCmdStallDelayBuyReqMsg(DIAMOND_DELAY, team.teamRefId);
  }

  private askToEnd({ target }: PointerEvent) {
    // Worked out once at the tap, so the time in the question doesn't count down while the dialog
    // is open.
    const left = TimerUtils.leftTime(Math.max(0, longToNumber(this.info?.endTime ?? 0) - TimerUtils.serverTime));
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(StringUtil.format(Lang.y141, left), () => {
      void StallProxy.re.sendCmdStallRewardReqMsg(this.stallRefId, true);
      this.destroy();
    });
  }
}
