/** Screen of the guild trial (试炼塔): each week, all members of a guild fight the same bosses, one after another. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { GuildDungeonViewUI } from '../../../gen/ui/ui/guild/GuildDungeonViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonRankVO } from '../../../model/common/CommonRankVO';
import { FightProxy } from '../../../model/fight/FightProxy';
import { type GuildBossRef, GuildBossRefMgr } from '../../../model/guild/config/GuildBossRefMgr';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { RankProxy } from '../../../model/rank/RankProxy';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { VipProxy } from '../../../model/vip/VipProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';
import { countWeek } from './countWeek';
import { GuildBossItem } from './item/GuildBossItem';
import { GuildBossRankItem } from './item/GuildBossRankItem';

const { GUILD_TRIAL_CHALLENGE, GUILD_TRIAL_CARD } = eItem;
const { guildBossDamage } = CmdRankType;
const { GuildBossBattle, RankInfo, GuildBossTips, GuildExit } = CmdCode;
/**
 * Number of rows in the small leaderboard. Free places are filled with placeholders.
 */
const TOP = 3;
/**
 * Width of the health bar when the boss has full health.
 */
const BAR = 265;

/**
 * GuildProxy holds the trial's progress, and this screen adds only the selection. Messages lead to
 * one of two paths: _update chooses a boss anew and then draws, while draw keeps the selection. A
 * handler that takes the wrong path either moves the player away from the boss they are looking at
 * or leaves them on an outdated one.
 */
export class GuildDungeonView extends BaseMediator<GuildDungeonViewUI> {
  static override readonly NAME = 'GuildDungeonView';
  static override readonly fnId = eFnId.guildTrial;
  override readonly layout = GuildDungeonViewUI;

  /**
   * The selection, the rows and the taps all use positions in this list, while progress is
   * compared by refId.
   */
  private readonly bosses = GuildBossRefMgr.it.bossRefList;
  /**
   * Position of the selected boss in bosses, not its refId. Set by _update and select, and read by
   * everything that draws or acts on the selected boss.
   */
  private _preIndex = 0;
  /** Id of the boss that the guild was fighting the last time `_update` ran. */
  private reached = 0;

  override onInitUI() {
    const { view } = this;
    // Registers a tap handler by the name of the view's member. The cast is needed because the
    // type of view[button] would otherwise be a union of all the view's members.
    const on = (button: keyof GuildDungeonViewUI & string, run: (event: PointerEvent) => unknown) =>
      (view[button] as typeof view.btnAdd).on(NodeEvent.Tap, this, run);
    on('btnChanllenge', (event) => this.battle(false, event));
    on('btnSweep', (event) => this.battle(true, event));
    on('btnAdd', (event) => this.buy(event));
    on('btnGet', () => this.take());
    on('btnDesc', ({ target }) => {
      BeMgr.it.bindView('CommonHelpDialog', BeTransVO.create(target));
      UIHelper.showSysDescView(eSysType.guildTrial);
    });
    on('rankHitBox', ({ target }) => ViewMgr.it.pushFrom(target, 'GuildTrialDialog', TabArgs.create({ tabIndex: 0 })));
    this.askRanks();
    this._update();
    countWeek(view.lblLessTime);
  }

  /**
   * Only sends the request. The rows are drawn by _updateRank when RankInfo arrives.
   */
  private askRanks() {
    RankProxy.re.send2203(guildBossDamage);
  }

  /**
   * A battle changes both the ranks and the bosses, so it requests both, and the replies do the
   * drawing. GuildBossList goes through _update, so after beating a boss the player lands on the
   * one whose reward is waiting. Changes to items or purchases affect only counts and buttons, so
   * they just redraw.
   */
  protected override readonly reactions: Reactions = {
    [GuildExit]: () => this.destroy(),
    [CmdCode.HourRefreshBc]: (hour) => hour === 0 && this.beginDay(),
    [GuildBossBattle]: () => {
      this.askRanks();
      return GuildProxy.re.sendGuildBossListReqMsg();
    },
    ...onAny([RankInfo, GuildBossTips], () => this._updateRank()),
    ...onAny([CmdCode.GuildBossList, CmdCode.GuildBossKillReward], () => this._update()),
    // After another member's fight, keeps the selected boss, unless the guild has reached the next boss.
    [CmdCode.GuildBossUpdateBc]: () => (this.state?.refId === this.reached ? this.draw() : this._update()),
    ...onAny([CmdCode.ItemBc, CmdCode.VipBuyModuleChallengeCount, CmdCode.VipModuleChallengeCountList], () =>
      this.draw(),
    ),
  };

  // ---- list of bosses

  private get state() {
    return GuildProxy.re.guildTrialInfoData;
  }

  private isDead({ refId }: GuildBossRef) {
    return !!this.state?.guildBossDeadIds.includes(refId);
  }

  /**
   * True for a beaten boss whose reward the player hasn't claimed. It drives the selection, the
   * news marks and the claim button, so these agree with each other.
   */
  private waits(boss: GuildBossRef) {
    return this.isDead(boss) && !GuildProxy.re.bossRewardIds.includes(boss.refId);
  }

  /** Selects the first boss whose reward the player can claim. If there is none, selects the guild's current boss. */
  private _update() {
    const current = this.state?.refId ?? 0;
    // Both conditions are tested in one search, so the earlier position wins. If the guild is at
    // boss 3 and only the reward of boss 1 has been claimed, boss 2 is selected, at index 1.
    const index = this.bosses.findIndex((boss) => this.waits(boss) || boss.refId === current);
    this.reached = current;
    // The search gives -1 if nothing matches, for example before the trial info is loaded. The
    // first boss is selected then.
    this._preIndex = Math.max(0, index);
    this.draw();
    this.view.listZj.tweenTo(this._preIndex, 300);
  }

  private draw() {
    this.drawChain();
    this._updateBoss();
  }

  /**
   * All rows are rebuilt on each draw, because the selection and the news marks are stored in
   * them. The current boss is marked as news only while it is alive and the player has a fight
   * left, and a beaten one only while its reward waits.
   */
  private drawChain() {
    const rows = this.bosses.map((boss, index) => ({
      boss,
      isLocked: boss.refId > (this.state?.refId ?? 0),
      isDead: this.isDead(boss),
      isSelected: index === this._preIndex,
      hasNews: this.waits(boss) || (boss.refId === this.state?.refId && !this.isDead(boss) && this.challenges > 0),
    }));
    GameUtil.setMouseHandlerList(this.view.listZj, rows, GuildBossItem, (index: number) => this.select(index));
  }

  /**
   * Bosses beyond the guild's current one can't be selected. Without trial info the current id
   * counts as 0, so any boss with a positive id is locked.
   */
  private select(index: number) {
    if (this.bosses[index].refId > (this.state?.refId ?? 0)) return UIHelper.showTips(Lang.c34);
    this._preIndex = index;
    this.draw();
    const { imgTalent } = this.view;
    // The picture is made transparent after draw has set the new one, so it is the new picture
    // that fades in.
    imgTalent.alpha = 0;
    Tween.to(imgTalent, { alpha: 1 }, 300);
  }

  private get challenges() {
    return ItemProxy.re.getCount(GUILD_TRIAL_CHALLENGE);
  }

  // ---- selected boss

  private _updateBoss() {
    const { view } = this;
    const boss = this.bosses[this._preIndex];
    // Without a boss or an enemy for it, enemy is undefined and the method ends before it touches
    // the view.
    const [enemy] = (boss && FightProxy.re.getEnemyList(boss.enemyId)) ?? [];
    if (!enemy) return;
    const talent = TalentRefMgr.it.getTalentRefById(enemy.talentId);
    view.lblFBName.text = talent?.name ?? '';
    view.imgTalent.skin = view.imgMask.skin = PathUtil.getPaintingLargeBg(talent);
    view.imgTalent.hideOld();
    view.imgMask.hideOld();
    const percent = this.bloodOf(boss, enemy.hp);
    view.lblValue.text = `${percent}%`;
    // Hidden at 0 percent. Otherwise the width is a share of BAR: 50 percent gives 132.5.
    view.imgPro.visible = percent > 0;
    view.imgPro.width = (BAR * percent) / 100;
    listGoods(view.listReward, boss.battleReward);
    listGoods(view.listReward1, boss.reward);
    view.lblBuyTimes.text = String(VipProxy.re.getModuleLeftBuyCount(GUILD_TRIAL_CHALLENGE).count);
    view.lblTimes.text = String(this.challenges);
    this.showButtons(boss);
  }

  /** Returns the remaining health of a boss in percent. */
  private bloodOf({ refId }: GuildBossRef, hp: number) {
    const { refId: current = 0, addRate = 0, totalDamage } = this.state ?? {};
    // The guild fights in the order of the ids, so bosses before the current one are at 0 and
    // later ones at 100. Only the current boss needs the damage total.
    if (refId !== current) return refId < current ? 0 : 100;
    // The addRate is in ten-thousandths. With 1000 health and a rate of 2500, full is 1000 + 250 =
    // 1250.
    const full = hp + Math.ceil((hp * addRate) / 10_000);
    // At 500 damage of 1250, 60 percent is left. Rounding up keeps a boss with little health above
    // 0: 1249 damage still shows 1 percent. Damage beyond the full health would give a negative
    // value, which the clamp turns into 0.
    return GameUtil.clamp(Math.ceil(100 * (1 - longToNumber(totalDamage) / full)), 0, 100);
  }

  /**
   * While the boss lives, the claim button is visible but gray. Once it is dead, the button is
   * active until the reward is claimed, and then imgGot takes its place. The buttons are only
   * grayed here, not disabled, so battle and take check the same conditions again and answer with
   * a tip.
   */
  private showButtons(boss: GuildBossRef) {
    const { btnChanllenge, btnSweep, btnGet, imgGot, imgDead } = this.view;
    const [isDead, canFight] = [this.isDead(boss), this.challenges > 0];
    btnChanllenge.gray = !canFight;
    btnChanllenge.visible = !isDead;
    btnSweep.gray = !canFight || !GuildProxy.re.bossMaxDamage || isDead;
    btnGet.gray = !isDead;
    btnGet.visible = !isDead || this.waits(boss);
    imgGot.visible = isDead && !this.waits(boss);
    imgDead.visible = isDead;
    RPMgr.setIcon(this.waits(boss), btnGet);
    RPMgr.setIcon(canFight, btnChanllenge);
  }

  /**
   * Without a token, the tap leads to the purchase if one is still possible, and otherwise to a
   * tip. The request carries no boss id, only whether to skip the battle.
   */
  private battle(isFast: boolean, event: PointerEvent) {
    if (!this.challenges) {
      if (VipProxy.re.getModuleLeftBuyCount(GUILD_TRIAL_CHALLENGE).count > 0) return this.buy(event);
      return UIHelper.showTips(Lang.c39);
    }
    if (isFast && !GuildProxy.re.bossMaxDamage) return UIHelper.showTips(Lang.c38);
    // Checked only for skipping, because the normal fight button is hidden when the selected boss
    // is dead.
    if (isFast && this.isDead(this.bosses[this._preIndex])) return UIHelper.showTips(Lang.c37);
    GuildProxy.re.sendGuildBossBattleReqMsg(isFast);
  }

  private buy(event: PointerEvent) {
    const { count, cost } = VipProxy.re.getModuleLeftBuyCount(GUILD_TRIAL_CHALLENGE);
    if (count <= 0) return UIHelper.showTips(Lang.p121);
    // If no cost is listed, the check is passed over and the purchase dialog opens.
    if (cost[0] && !cost[0].isEnough) return UIHelper.showTips(cost[0].itemName + Lang.p169);
    UIHelper.commonBuySelectDialog(GUILD_TRIAL_CHALLENGE, GUILD_TRIAL_CARD, event);
  }

  /**
   * Covers only the boss that is still alive. For a claimed reward the button is hidden by
   * showButtons.
   */
  private take() {
    const boss = this.bosses[this._preIndex];
    if (!this.isDead(boss)) return UIHelper.showTips(Lang.c36);
    GuildProxy.re.sendGuildBossKillReward(boss.refId);
  }

  // ---- leaderboard, and updates at midnight

  private _updateRank() {
    // Places with a value of 0 are dropped, so members without damage don't appear as ranked.
    const ranks = (RankProxy.re.getRanks(guildBossDamage) ?? []).filter((place) => place.getValue() > 0);
    // Always yields TOP rows. With one ranked member, the second and third rows are empty
    // CommonRankVO objects that get their own index.
    const rows = Array.from(
      { length: TOP },
      (_, index) => ranks[index] ?? new CommonRankVO({}, guildBossDamage, index),
    );
    GameUtil.setList(this.view.listRank, rows, GuildBossRankItem);
  }

  /** At midnight, reloads the leaderboard and the player's remaining fights. The proxies reload everything else. */
  private beginDay() {
    ItemProxy.re.sendItemTarget(GUILD_TRIAL_CHALLENGE);
    this.askRanks();
  }
}
