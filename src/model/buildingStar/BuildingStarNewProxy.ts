/**
 * State and requests of the star tower (造星楼): players win a role by outfit duels, then act in the weekly theatre play.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { DynamicActivityState } from '../../core/defs/DynamicActivityState';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { TextFormatUtil } from '../../core/util/TextFormatUtil';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdBuildingStarNewHeatRankInfoRspMsg,
  CmdBuildingStarNewInfoBC,
  CmdBuildingStarNewInfoRspMsg,
  CmdBuildingStarNewPlayInfoRspMsg,
  CmdBuildingStarNewRankPlayer,
  CmdBuildingStarNewReport,
  CmdBuildingStarNewTarget,
  CmdBuildingStarNewTopHistory,
} from '../../gen/proto/buildingStarNew_pb';
import type { CmdClothingBattleInfo } from '../../gen/proto/clothing_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { DressUtil } from '../dress/DressUtil';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { showGains, showGainTips } from '../item/showGains';
import { BuildingNewStarMainVO } from './BuildingNewStarMainVO';
import { BuildingStarLevelRefMgr } from './BuildingStarLevelRefMgr';
import { BuildingStarNewPlayVO } from './BuildingStarNewPlayVO';

/**
 * Bodies of the notifications that carry data. The proxy doesn't keep these results, so a listener
 * has to take them from the body. Its other notifications have no body and mean that listeners
 * should read the state again.
 */
declare global {
  interface NewsBodies {
    [NotifyName.BuildingStarNewPlayBattle]: CmdClothingBattleInfo;
    [CmdCode.BuildingStarNewViewRankPlayer]: CmdBuildingStarNewTarget | undefined;
    [CmdCode.BuildingStarNewBattleReport]: CmdBuildingStarNewReport[];
    [CmdCode.BuildingStarNewViewReportTarget]: CmdBuildingStarNewTarget | undefined;
    [CmdCode.BuildingStarNewRankTopHistory]: CmdBuildingStarNewTopHistory[];
  }
}

type Ids = readonly number[];

const { BuildingStarNew } = CmdEnumActivityType;
/** Priority of the dialog about a lost rank. It appears before dialogs that offer something for sale. */
const EXCEEDED_PRIORITY = 1;

/**
 * Replies pass through here into `main`, `play` and the rank maps. Most requests store the reply
 * first and notify afterwards, so that a listener that reads the proxy at once finds the new
 * values. Keep that order when you add a request.
 */
export class BuildingStarNewProxy extends BaseProxy {
  static override readonly NAME = 'BuildingStarNewProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Stays the same object for as long as the proxy exists. `clear` resets its fields in place, so
   * references that others hold stay valid.
   */
  private readonly main = new BuildingNewStarMainVO();
  /**
   * Null until the first play info arrives. Each further play info creates a new object, while the
   * other play requests update the existing one. Fetch it again through the getter instead of
   * keeping a reference.
   */
  private play: BuildingStarNewPlayVO | null = null;
  /**
   * Leaderboards by season. The player with rank 1 has the index 0. If nobody holds a rank, its place in the list is
   * empty.
   */
  private readonly rankPlayers = new Map<number, CmdBuildingStarNewRankPlayer[]>();
  /**
   * The player's own entry by season. It is separate from `rankPlayers` because the initial
   * request fills only this map. A season without an entry means that no own rank is known.
   */
  private readonly myRanks = new Map<number, CmdBuildingStarNewRankPlayer>();
  /** True if somebody has overtaken the player, but the player hasn't been told yet. */
  private isExceeded = false;

  override onRegister() {
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ALL_REFRESH, this, () => {
      for (const activity of DynamicActivityProxy.re.getActivityVOs(BuildingStarNew)) this.onActivity(activity);
    });
    // `onActivity` checks the type of the activity itself, so this event needs no filter here.
    ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, this.onActivity);
    ED.on(NotifyName.BUILDING_STAR_OPEN_AUDITION, this, this.tellExceeded);
    SocketClient.it.on(CmdCode.BuildingStarNewHeatRankDownBc, this, this.onRankDown);
    SocketClient.it.on(CmdCode.BuildingStarNewInfoBc, this, this.onInfoBc);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.BuildingStarNewInfo, fn: (reply: CmdBuildingStarNewInfoRspMsg) => this.onInfo(reply) },
      {
        cmdCode: CmdCode.BuildingStarNewHeatRankInfo,
        // Takes only the player's own rank from the initial reply. The leaderboard of the season
        // stays empty until `sendBuildingStarNewHeatRankInfo` has run.
        fn: (reply: CmdBuildingStarNewHeatRankInfoRspMsg) => {
          this.takeOwnRank(reply);
          this.sendNotification(CmdCode.BuildingStarNewHeatRankInfo);
        },
      },
      {
        cmdCode: CmdCode.BuildingStarNewPlayInfo,
        fn: (reply: CmdBuildingStarNewPlayInfoRspMsg) => this.onPlayInfo(reply),
      },
    ];
  }

  /** Loads the audition ranks and the theatre play again at midnight, because the auditions may have ended. */
  override async dealOClock() {
    // The season is read from `main` when the call is made. The play is requested only after this
    // reply has been stored.
    await this.sendBuildingStarNewHeatRankInfo();
    await this.sendBuildingStarNewPlayInfo();
  }

  override clear() {
    this.main.clear();
    this.play = null;
    this.isExceeded = false;
    this.rankPlayers.clear();
    this.myRanks.clear();
  }

  /**
   * The activity that is passed in only decides whether to reload. `updateRefs` looks up the
   * current activity itself and reads the tables from that one. When the activity is closed, the
   * tables already loaded stay in use.
   */
  private onActivity(activity: DynamicActivityVO) {
    if (activity.activityType !== BuildingStarNew) return;
    const { state } = DynamicActivityProxy.re.getActivityState(activity);
    if (state !== DynamicActivityState.closed) this.main.updateRefs();
  }

  // ---- current state of the star tower

  getBuildingNewStarMainVO() {
    return this.main;
  }

  getBuildingStarNewPlayVO() {
    return this.play;
  }

  /** Returns the name of the player's fame level, or an empty text if the star tower isn't unlocked yet. */
  getLevelName() {
    if (!OpenMgr.checkOpenId(eFnId.BuildingStar)) return '';
    return BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(this.main.popularityLevel)?.name ?? '';
  }

  /**
   * Ranks begin with 1 and the list with 0, so rank 3 is read from index 2. The result is
   * undefined if nobody holds the rank or the season's leaderboard hasn't been loaded.
   */
  getCmdBuildingStarNewRankPlayer(rank: number, season = this.main.getSeason()) {
    return this.rankPlayers.get(season)?.[rank - 1];
  }

  /**
   * Returns the stored list itself, which can have gaps. With players on ranks 1, 2 and 5, its
   * length is 5 and the indexes 2 and 3 are empty, so check each entry before using it.
   */
  getCmdBuildingStarNewRankPlayers(season = this.main.getSeason()) {
    return this.rankPlayers.get(season) ?? [];
  }

  getMyRank(season = this.main.getSeason()) {
    return this.myRanks.get(season);
  }

  /**
   * Copies both lists, because the array of chosen partners in `main` can still be changed by a
   * screen after the request has been built.
   */
  getCmdBuildingStarNewPlayerInfo(clothingRefIds: Ids, partners: Ids, rankReward: boolean) {
    return { clothingRefIds: [...clothingRefIds], partners: [...partners], rankReward };
  }

  // ---- season and leaderboard

  async sendBuildingStarNewInfo() {
    this.onInfo(await SocketClient.it.send(CmdCode.BuildingStarNewInfo, {}));
  }

  /**
   * Storing the reply also resets the chosen clothes and partners to the saved ones, so unsaved
   * choices are lost.
   */
  private onInfo(reply: CmdBuildingStarNewInfoRspMsg) {
    this.main.setBuildingStarNewInfo(reply);
    this.sendNotification(CmdCode.BuildingStarNewInfo);
  }

  /**
   * The broadcast has no rank or fame data. Those values stay as they are, except that a change of
   * season resets the rank and its claimable reward. Unsaved clothes and partners are replaced
   * here too.
   */
  private onInfoBc(news: CmdBuildingStarNewInfoBC) {
    this.main.setBuildingStarNewInfoBC(news);
    this.sendNotification(CmdCode.BuildingStarNewInfoBc);
  }

  async sendBuildingStarNewHeatRankInfo(season = this.main.getSeason()) {
    const reply = await SocketClient.it.send(CmdCode.BuildingStarNewHeatRankInfo, { season });
    const players: CmdBuildingStarNewRankPlayer[] = [];
    // Places each player by rank and not by position in the reply, so the order of the reply
    // doesn't matter.
    for (const player of reply.players) players[player.rank - 1] = player;
    // Uses the season from the reply as the key. The leaderboards of other seasons stay loaded.
    this.rankPlayers.set(reply.season, players);
    this.takeOwnRank(reply);
    this.sendNotification(CmdCode.BuildingStarNewHeatRankInfo);
  }

  /**
   * Deletes the entry if the reply has none for the player, because otherwise a rank from an
   * earlier reply would still be shown.
   */
  private takeOwnRank({ season, myInfos }: CmdBuildingStarNewHeatRankInfoRspMsg) {
    if (myInfos) this.myRanks.set(season, myInfos);
    else this.myRanks.delete(season);
  }

  async sendBuildingStarNewGainRankReward() {
    const { playerInfo, reward } = await SocketClient.it.send(CmdCode.BuildingStarNewGainRankReward, {});
    // A reply without player info counts as claimed.
    this.main.rankReward = playerInfo?.rankReward ?? true;
    this.main.canRankReward = false;
    showGains(reward);
    this.sendNotification(CmdCode.BuildingStarNewGainRankReward);
  }

  async sendBuildingStarNewViewRankPlayer(playerId: number) {
    const { target } = await SocketClient.it.send(CmdCode.BuildingStarNewViewRankPlayer, { playerId });
    this.sendNotification(CmdCode.BuildingStarNewViewRankPlayer, target);
  }

  async sendBuildingStarNewRankTopHistory(season?: number) {
    const { infos } = await SocketClient.it.send(CmdCode.BuildingStarNewRankTopHistory, { season });
    this.sendNotification(CmdCode.BuildingStarNewRankTopHistory, infos);
  }

  // ---- auditions and outfit duels

  /** Saves the clothes and partners for the auditions. If the request fails, restores those that were saved before. */
  async sendBuildingStarNewLineUpSave(clothes: Ids, partners: Ids, rankReward: boolean) {
    const playerInfo = this.getCmdBuildingStarNewPlayerInfo(clothes, partners, rankReward);
    try {
      // The server's answer becomes the saved state, and the current choice is set from it.
      this.main.setBuildingStarNewLineUpSave(
        await SocketClient.it.send(CmdCode.BuildingStarNewLineUpSave, { playerInfo }),
      );
    } catch (error) {
      // The failed request hasn't touched the saved player info, so both calls can still restore
      // the choice from it.
      this.main.revertSelectBehindTalents();
      this.main.revertSelectClothingRefIds();
      EventCenter.eventAll(NotifyName.BUILDING_NEW_STAR_AUDITION_PRESERVE);
      // Passes the failure on to the caller and skips the notification below, which stands for a
      // successful save.
      throw error;
    }
    this.sendNotification(CmdCode.BuildingStarNewLineUpSave);
  }

  async sendBuildingStarNewPKMatch() {
    const duel = await SocketClient.it.send(CmdCode.BuildingStarNewPkMatch, {});
    // Opens before the ranks are reloaded, so that the player doesn't wait for a second reply.
    ViewMgr.it.pushByName('BuildingNewStarAuditionFightLoadingView', duel);
    await this.sendBuildingStarNewHeatRankInfo();
  }

  async sendBuildingStarNewBattleReport() {
    const { reports } = await SocketClient.it.send(CmdCode.BuildingStarNewBattleReport, {});
    this.sendNotification(CmdCode.BuildingStarNewBattleReport, reports);
  }

  async sendBuildingStarNewViewReportTarget(uniqueId: number) {
    const { target } = await SocketClient.it.send(CmdCode.BuildingStarNewViewReportTarget, { uniqueId });
    this.sendNotification(CmdCode.BuildingStarNewViewReportTarget, target);
  }

  private async onRankDown() {
    // Must be set before `tellExceeded`, which does nothing without it. If the main city view
    // isn't found, the flag waits for `BUILDING_STAR_OPEN_AUDITION`.
    this.isExceeded = true;
    if (ViewMgr.it.getMediator('MainCityView')) this.tellExceeded();
    await this.sendBuildingStarNewHeatRankInfo();
  }

  private tellExceeded() {
    if (!this.isExceeded) return;
    // Reset before the dialog is queued, so that being overtaken several times in the meantime
    // leads to one dialog.
    this.isExceeded = false;
    DialogViewManager.ins().pushWithPriority(EXCEEDED_PRIORITY, 'BuildingNewStarAuditionExceedDialog');
  }

  // ---- theatre play

  async sendBuildingStarNewPlayInfo() {
    this.onPlayInfo(await SocketClient.it.send(CmdCode.BuildingStarNewPlayInfo, {}));
  }

  private onPlayInfo({ play }: CmdBuildingStarNewPlayInfoRspMsg) {
    // `setData` ignores a missing play. Starting with a new object ensures that acts and scores
    // from an earlier play don't remain in that case.
    this.play = new BuildingStarNewPlayVO();
    this.play.setData(play);
    this.sendNotification(CmdCode.BuildingStarNewPlayInfo);
  }

  async sendBuildingStarNewPlayStart(stageId: number) {
    const { play } = await SocketClient.it.send(CmdCode.BuildingStarNewPlayStart, { stageId });
    // Does nothing if no play info has been loaded yet. A reply without a play leaves the state
    // unchanged.
    this.play?.setData(play);
    this.sendNotification(CmdCode.BuildingStarNewPlayStart);
  }

  /**
   * Tells the server that the player has chosen an answer in the dialogue of the current act, or has read the dialogue
   * to its end.
   */
  async sendBuildingStarNewPlayProcess(chooseId?: number) {
    const { play } = await SocketClient.it.send(CmdCode.BuildingStarNewPlayProcess, { chooseId });
    // Shows a tip for each buff in the reply. An effect of 5 is inserted into the description as
    // "5%", and ids without a row in the table are skipped.
    for (const buffId of play?.buffIds ?? []) {
      const buff = this.main.buildingStarNewPlayBuffRef(buffId);
      if (buff) UIHelper.showTips(TextFormatUtil.format(buff.desc, `${buff.effect}%`));
    }
    // Compares the old state with the reply, so it has to come before `setData`, which overwrites
    // `end`. The notification is therefore sent only on the change from unfinished to finished.
    if (this.play && !this.play.end && play?.end) this.sendNotification(NotifyName.BuildingStarNewPlayCompleted);
    this.play?.setData(play);
    this.sendNotification(CmdCode.BuildingStarNewPlayProcess);
  }

  async sendBuildingStarNewPlayBattle(clothes: Ids) {
    const reply = await SocketClient.it.send(CmdCode.BuildingStarNewPlayBattle, { clothingRefId: [...clothes] });
    const { play, clothesStageRefId, info } = reply;
    this.play?.setData(play);
    if (info) {
      // Handed to the result view as a callback, so the details of the duel are sent separately
      // from the plain notification below, which doesn't wait for it.
      const closed = () => this.sendNotification(NotifyName.BuildingStarNewPlayBattle, info);
      DressUtil.openDressResultView(clothesStageRefId, info, null, closed);
    }
    this.sendNotification(CmdCode.BuildingStarNewPlayBattle);
  }

  async sendBuildingStarNewPlayScoreReward(rewardId: number) {
    const { play, reward } = await SocketClient.it.send(CmdCode.BuildingStarNewPlayScoreReward, { rewardId });
    this.play?.setData(play);
    showGains(reward);
    this.sendNotification(CmdCode.BuildingStarNewPlayScoreReward);
  }

  // ---- fame levels

  async sendBuildingStarLevelUpReq() {
    const { popularityLevel } = await SocketClient.it.send(CmdCode.BuildingStarLevelUp, {});
    // Set before the dialog opens, because `getLevelName` derives the name from this level.
    this.main.popularityLevel = popularityLevel;
    ViewMgr.it.pushByName('BuildingStarCoffeeTablePromoteDialog');
    EventCenter.eventAll(CmdCode.BuildingStarLevelUp);
  }

  async sendBuildingStarLevelRewardReq(levelRewardRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.BuildingStarLevelReward, { levelRewardRefId });
    // Replaces the whole list with the server's, so nothing has to be added locally.
    this.main.levelRewardRefIds = reply.levelRewardRefIds;
    showGainTips(reply.reward);
    EventCenter.eventAll(CmdCode.BuildingStarLevelReward);
  }
}
