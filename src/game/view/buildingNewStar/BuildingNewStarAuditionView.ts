/** Screen for the star tower's auditions, where players fight outfit duels for a role in this week's theatre play. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { BuildingNewStarAuditionViewUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarAuditionViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarNewRankRefMgr } from '../../../model/buildingStar/BuildingStarNewRankRefMgr';
import { AUDITION, BuildingStarNewTimeRefMgr, PLAY } from '../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { BuildingStarUtil } from '../../../model/buildingStar/BuildingStarUtil';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../model/dress/DressModelBox';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { VipProxy } from '../../../model/vip/VipProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { CommonAlertPurLogic } from '../common/item/CommonAlertPurLogic';
import { showTags } from '../dress/item/tags';
import { BuildingNewStarRankItem } from './item/BuildingNewStarRankItem';
import { RULES } from './rules';
import { PLATE_BADGE, starPaths } from './starPaths';

/**
 * Brings together the player's duel outfit, the ranks and the current phase, and starts duels from
 * there. Opening draws everything from data that the proxies already hold, then requests ranks and
 * play info, and the replies redraw their own parts through `reactions`. The phase depends on the
 * server's clock: once the auditions have ended, buttons turn gray, and duels and purchases are
 * refused with a tip. The constant below is the number of frames between the arrival of the ranks
 * and the check for the winners' pop-up.
 */
const POPUP_DELAY = 3;

export class BuildingNewStarAuditionView extends BaseMediator<BuildingNewStarAuditionViewUI> {
  static override readonly NAME = 'BuildingNewStarAuditionView';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarAuditionViewUI;

  /**
   * Stays null until the avatar has been created. From then on, `showScheme` changes the clothes
   * of this model instead of placing another one.
   */
  private model: DressModelBox | null = null;

  private get main() {
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO();
  }

  /**
   * Worked out anew at each read, so a tap handler sees the phase at the moment of the tap. The
   * end itself counts as over: with an end of 1000, a server time of 999 gives false and 1000
   * gives true.
   */
  private get isOver() {
    return TimerUtils.serverTime >= BuildingStarNewTimeRefMgr.it.windowOf(AUDITION).end;
  }

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.btnHelp];
    view.rules.sysId = RULES;
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.viewAttempts.dataSource = eItem.AUDITION_NUM;
    this.bindButtons();
    RPMgr.setNode(view.btnDrama, starPaths.show());
    RPMgr.setNode(view.btnScheme, starPaths.scheme());
    RPMgr.setNode(view.btnPK, starPaths.duel());
    RPMgr.setNode(view.btnRank, starPaths.rank());
    RPMgr.setNode(view.viewTitle, starPaths.fameInDrama(), null, PLATE_BADGE);
    view.viewTitle.setData();
    // `showScheme` also calls `showGoal`, so the next role needs no call of its own here.
    this.showScheme();
    this.showPhase();
    this.showRanks();
    void this.askForRanks();
    void BuildingStarNewProxy.re.sendBuildingStarNewPlayInfo();
  }

  override onClose() {
    super.onClose();
    this.model = null;
  }

  private bindButtons() {
    const { view } = this;
    opens(view.btnRank, 'BuildingNewStarAuditionRank');
    opens(view.btnReport, 'BuildingNewStarReportDialog');
    opens(view.boxServers, 'InvestServerList', () => BuildingNewStarAuditionView.NAME);
    view.btnPK.on(NodeEvent.Tap, this, this.duel);
    view.viewAttempts.btnAdd.on(NodeEvent.Tap, this, this.addAttempts);
    view.btnScheme.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // The button is only gray after the auditions, not disabled, so the phase has to be checked
      // at the tap.
      if (this.isOver) UIHelper.showTips(Lang.x170);
      else ViewMgr.it.pushFrom(event.target, 'BuildingNewStarSchemeDialog');
    });
    view.btnDrama.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // The gray state doubles as the condition here. `showPhase` sets it, so a change to that
      // rule applies to the look and to the tap alike.
      if (view.btnDrama.gray) UIHelper.showTips(Lang.m251);
      else ViewMgr.it.pushFrom(event.target, 'BuildingNewStarAuditionAction');
    });
  }

  /**
   * Waits for the ranks before the pop-up is considered, because the winners come from them.
   */
  private async askForRanks() {
    await BuildingStarNewProxy.re.sendBuildingStarNewHeatRankInfo();
    // The screen may have closed during the wait, and then nothing is scheduled.
    if (!this._isClose) timer.frameOnce(POPUP_DELAY, this, this.announce);
  }

  /** Opens a pop-up with the winners of the roles, unless the player has turned off pop-ups for today. */
  private announce() {
    if (BuildingStarUtil.isPlayTime() && !DynamicActivityProxy.re.isPumpMuted)
      EventCenter.eventAll(NotifyName.BuildingStarNewLoginPump);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.BuildingStarNewHeatRankInfo]: () => this.showRanks(),
    // Fame and heat are both counted as items, so any item change may affect the title plate and
    // the next role.
    [CmdCode.ItemBc]: () => {
      this.view.viewTitle.setData();
      this.showGoal();
    },
    [CmdCode.BuildingStarNewLineUpSave]: () => this.showScheme(),
    // The play info decides, together with the phase, whether the drama button is gray.
    [CmdCode.BuildingStarNewPlayInfo]: () => this.showPhase(),
    // The server sends this when a new season with a different play begins.
    [CmdCode.BuildingStarNewInfoBc]: () => {
      this.showScheme();
      this.showPhase();
      // Only the request is made here. Its reply draws the ranks through the first reaction above.
      void BuildingStarNewProxy.re.sendBuildingStarNewHeatRankInfo();
    },
  };

  // ---- current phase: auditions or theatre play

  private showPhase() {
    const { lblAuditionTitle, lblAuditionTime, lbDramaTime, btnDrama, btnScheme, viewAttempts, boxDrama, imgOver } =
      this.view;
    const { it } = BuildingStarNewTimeRefMgr;
    // Read once, so that all parts below agree even if the auditions end while this method runs.
    const { isOver } = this;
    const script = this.main.getCurBuildingStarNewStyleRef();
    viewAttempts.btnAdd.gray = btnScheme.gray = isOver;
    imgOver.visible = boxDrama.visible = isOver;
    // The drama button needs both the end of the auditions and a role. A difficulty of 0, or no
    // play info yet, counts as no role, so after the auditions 0 leaves the button gray and 3 does
    // not.
    btnDrama.gray = !isOver || !(BuildingStarNewProxy.re.getBuildingStarNewPlayVO()?.difficulty ?? 0);
    if (script) lblAuditionTitle.text = TextFormatUtil.format(isOver ? Lang.x167 : Lang.x166, script.scriptName);
    // The countdown has a different target in each phase: the end of the auditions first, and then
    // the start of next Monday.
    const end = isOver ? TimerUtils.getNextMondayZeroTime() : it.windowOf(AUDITION).end;
    const textOf = (left: number) => TextFormatUtil.format(isOver ? Lang.x169 : Lang.x168, TimerUtils.leftTime(left));
    // The callback runs this whole method again, which reads the phase anew. This lets an open
    // screen move from the auditions to the play without being reopened.
    countDown(lblAuditionTime, end, () => this.showPhase(), textOf);
    // While the auditions are still running, 0 is passed in place of the play's end.
    countDown(lbDramaTime, isOver ? it.windowOf(PLAY).end : 0, Lang.p181);
  }

  // ---- ranks and the next better role

  private showRanks() {
    const { listFront, lbOwnName, lbOwnRank, lbOwnRole, lbOwnHeat } = this.view;
    const front = BuildingStarNewRankRefMgr.it.getFrontRefs();
    listFront.itemRender = BuildingNewStarRankItem;
    // The index starts at 0 and ranks start at 1, so the first cell gets `front[0]` and rank 1.
    listFront.renderHandler = (cell: BuildingNewStarRankItem, index: number) => cell.setData(front[index], index + 1);
    listFront.array = [...front];
    const own = BuildingStarNewProxy.re.getMyRank();
    // A rank of 0 or less means unranked. It must not reach the lookup, which expects a real rank.
    const role = own && own.rank > 0 ? BuildingStarNewRankRefMgr.it.getRef(own.rank) : undefined;
    lbOwnName.text = GlobalData.player.nickname;
    lbOwnRank.text = own && role ? TextFormatUtil.format(Lang.p508, own.rank) : Lang.m250;
    lbOwnRole.text = role?.name ?? Lang.x183;
    // The score from the ranking is shown only if the rank also has a role. Otherwise the held
    // heat is shown: a player with rank 0 and 120 heat sees 120, while a ranked player with a role
    // and a score of 900 sees 900.
    lbOwnHeat.text = String(own && role ? own.score : ItemProxy.re.getCount(eItem.AUDITION_HEAT));
  }

  /** Shows the next better role, and the heat that it needs. Heat is the score that players win in outfit duels. */
  private showGoal() {
    // The lookup goes by held heat, not by rank. If it finds no role, both labels are left blank.
    const goal = BuildingStarNewRankRefMgr.it.getHeatRef(ItemProxy.re.getCount(eItem.AUDITION_HEAT));
    this.view.lbGoalHeat.text = String(goal?.heat ?? '');
    this.view.lbGoalRole.text = goal?.name ?? '';
  }

  // ---- clothes and partners

  /** Shows the clothes and partners with which the player fights duels. Partners are talents who add to the score. */
  private showScheme() {
    const { view, main } = this;
    const script = main.getCurBuildingStarNewStyleRef();
    const look = main.getStageLook();
    const names = main.getServerNames();
    this.showGoal();
    view.boxServers.visible = names.length > 0;
    view.lbServers.text = names.join('、');
    // Later calls, for example after the outfit is saved, take the first branch and keep the
    // avatar that is already there.
    if (this.model) DressHelper.setModelClothes(this.model, look);
    else
      DressHelper.putModelWithClothes(view.boxAvatar, look, (model: DressModelBox) => {
        // The callback can come after the screen has closed. Without the check, it would set the
        // field again after `onClose` has cleared it.
        if (!this._isClose) this.model = model;
      });
    const { suggestStyleRefIds = '', suggestLabelRefIds = '', partnerLables } = script ?? {};
    showTags(
      view.boxTaste,
      DressUtil.getStyleRefById(suggestStyleRefIds),
      DressUtil.getLabelRefById(suggestLabelRefIds),
    );
    view.viewLabels.setData(partnerLables);
    const [score, bonus] = [main.getClothingScore(), main.getTalentInfoTotal()];
    view.lbClothing.text = String(score);
    view.lbBonus.text = `+${bonus}%`;
    // The bonus is a percentage of the clothing score, and the result is rounded down. A score of
    // 1234 with a bonus of 15 gives 1419.1, shown as 1419.
    view.lbTotal.text = String(Math.floor(score * (1 + bonus / 100)));
    // `duel` tests the same condition, so the button is gray when a tap would be refused for lack
    // of clothes.
    view.btnPK.gray = !main.getSelectClothingRefIds().length;
  }

  // ---- fighting duels, and buying attempts

  private duel(event: PointerEvent) {
    // The checks run from the phase to the outfit to the attempts, and the first that fails
    // decides which tip appears.
    if (this.isOver) return UIHelper.showTips(Lang.x170);
    if (!this.main.getSelectClothingRefIds().length) return UIHelper.showTips(Lang.x171);
    // Without attempts, the tap leads to buying some if purchases are left, and ends with a tip if
    // not. No match is requested in either case, so the player has to tap again after buying.
    if (ItemProxy.re.getCount(eItem.AUDITION_NUM) <= 0) {
      if (VipProxy.re.getModuleLeftBuyCount(eItem.AUDITION_NUM).count <= 0) return UIHelper.showTips(Lang.x172);
      return this.addAttempts(event);
    }
    void BuildingStarNewProxy.re.sendBuildingStarNewPKMatch();
  }

  /**
   * Reached from the plus button as well as from `duel`, so it checks the phase and the remaining
   * purchases itself.
   */
  private addAttempts(event: PointerEvent) {
    const { count, cost } = VipProxy.re.getModuleLeftBuyCount(eItem.AUDITION_NUM);
    if (this.isOver) return UIHelper.showTips(Lang.x170);
    if (count <= 0) return UIHelper.showTips(Lang.p434);
    // The purchase starts only if the check of the cost succeeds.
    if (ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event))
      CommonAlertPurLogic.onClickAdd(eItem.AUDITION_NUM, event);
  }
}
