/**
 * State and requests of the guild war (商会争锋): players send teams to six cities, earn items for the guild, and fight
 * rivals.
 */
import type { EInvestLogType } from '../../core/defs/EInvestLogType';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdInvestCityStateBC,
  CmdInvestCityVO,
  CmdInvestGuildInfoRspMsg,
  CmdInvestGuildPointBC,
  CmdInvestGuildPointVO,
  CmdInvestInfoRspMsg,
  CmdInvestLastWeekRankRspMsg,
  CmdInvestPointBC,
  CmdInvestPointVO,
  CmdInvestShopChargeBC,
  CmdInvestStateBC,
} from '../../gen/proto/invest_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { isMember } from '../guild/isMember';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { InvestCityInfoVO } from './InvestCityInfoVO';
import { InvestGuildPointVO } from './InvestGuildPointVO';
import { InvestInfoVO } from './InvestInfoVO';
import { InvestPointInfoVO } from './InvestPointInfoVO';
import { InvestRankMgr } from './InvestRankMgr';
import { InvestRefMgr } from './InvestRefMgr';

/**
 * The body of this news is the bare list of changed locations, not the whole push, because
 * `onPoints` forwards only `vos`.
 */
declare global {
  interface NewsBodies {
    [CmdCode.InvestPointBc]: CmdInvestPointVO[];
  }
}

const PAGE = 20;
/**
 * Same values as the default arguments of `sendInvestLastWeekRank`, so the initial request and a
 * later reload fetch the same page.
 */
const firstPage = { index: 1, pageSize: PAGE };

/**
 * Holds the only maps of locations, cities and buildings. The VO classes call back into this proxy
 * through `re`, so the order in which `info` and the maps are filled matters.
 */
export class InvestProxy extends BaseProxy {
  static override readonly NAME = 'InvestProxy';

  static get re() {
    return registered(this);
  }

  /**
   * `postInfo` puts a new object here on each load. Read it through `getInvestInfoVO` each time,
   * because a reference kept across a load goes stale.
   */
  private info: InvestInfoVO | null = null;
  private readonly cities = new Map<number, InvestCityInfoVO>();
  /**
   * Locations by `refId`, those of other players included. An entry may have no holder, so readers
   * have to check `playerInfo`.
   */
  private readonly points = new Map<number, InvestPointInfoVO>();
  private readonly buildings = new Map<number, InvestGuildPointVO>();

  override onRegister() {
    const { it } = SocketClient;
    it.on(CmdCode.InvestStateBc, this, this.onState);
    it.on(CmdCode.InvestPointBc, this, this.onPoints);
    it.on(CmdCode.InvestCityStateBc, this, this.onCities);
    it.on(CmdCode.InvestShopChargeBc, this, this.onBought);
    it.on(CmdCode.InvestGuildPointBc, this, this.onBuilding);
    const { ED } = EventCenter;
    // `InvestInfoVO` schedules this event when a talent has no attacks left. The arrow function
    // looks up `info` only when the event fires, so it reaches the current object even if the data
    // was reloaded meanwhile. `atkCountRecovery` checks the time again, so an outdated event
    // changes nothing.
    ED.on(NotifyName.InvestAtkCountRecovery, this, (talentId: number) => this.info?.atkCountRecovery(talentId));
    ED.on(CmdCode.GuildExit, this, () => {
      this.removeGuildPoint();
      InvestRankMgr.it.leaveGuild();
    });
    // The default value covers an event that is sent without a list of IDs.
    ED.on(NotifyName.FUC_OPEN_NEW, this, (ids: readonly number[] = []) => {
      if (ids.includes(eFnId.Invest)) void this.sendInvestInfo();
    });
  }

  /**
   * The replies go through the same `post…` methods as later reloads, so both paths store data and
   * notify views alike. Membership is checked when this method is called; players without a guild
   * don't request buildings.
   */
  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.InvestInfo, fn: (reply: CmdInvestInfoRspMsg) => this.postInfo(reply) },
      {
        cmdCode: CmdCode.InvestLastWeekRank,
        req: firstPage,
        fn: (reply: CmdInvestLastWeekRankRspMsg) => this.postLastWeekRank(reply),
      },
      ...(isMember()
        ? [{ cmdCode: CmdCode.InvestGuildInfo, fn: (reply: CmdInvestGuildInfoRspMsg) => this.postBuildings(reply) }]
        : []),
    ];
  }

  /** Loads the leaderboards again at midnight, so that last week's ranks don't stay on this week's leaderboards. */
  override async dealOClock() {
    // Emptied before the first request, so that old ranks are gone while the replies are still on
    // their way. The requests then run one after another.
    InvestRankMgr.it.clear();
    if (isMember()) {
      await this.sendInvestGuildRankInfo();
      await this.sendInvestLastWeekGuildRank();
      // Loads the guild's buildings again, because they return to the lowest level each week.
      await this.sendInvestGuildInfo();
    }
    await this.sendInvestRankInfo();
    await this.sendInvestLastWeekRank();
  }

  override clear() {
    // Empties the object before dropping it, so that code which still holds a reference no longer
    // finds teams or talents in it. With `info` at null, `onPoints` ignores pushes until
    // `postInfo` has run again.
    this.info?.clear();
    this.info = null;
    this.cities.clear();
    this.points.clear();
    this.buildings.clear();
    InvestRankMgr.it.clear();
  }

  // ---- stored data of locations and cities

  /** Returns null until the server has sent the player's data. */
  getInvestInfoVO() {
    return this.info;
  }

  getShopItemCount(refId: number) {
    return this.info?.getShopItemCount(refId) ?? 0;
  }

  /**
   * Returns a new array on each call, so callers may filter or sort it freely. The elements are
   * the stored objects themselves.
   */
  getPointInfoVOs() {
    return [...this.points.values()];
  }

  getPointInfoVO(pointRefId: number) {
    return this.points.get(pointRefId) ?? null;
  }

  /** Returns the location that a team holds, or null. */
  getPointInfoVOById(teamId: number) {
    return this.getPointInfoVOs().find(({ teamInfo }) => teamInfo?.id === teamId) ?? null;
  }

  getPointInfoVOByPlayerId(playerId: number) {
    return this.getPointInfoVOs().filter(({ playerInfo }) => playerInfo?.playerId === playerId);
  }

  getCityInfoVO(cityId: number) {
    return this.cities.get(cityId) ?? null;
  }

  getGuildPointVO(pointRefId: number) {
    return this.buildings.get(pointRefId) ?? null;
  }

  removeGuildPoint() {
    this.buildings.clear();
  }

  /**
   * The holder has to be looked up before the entry is deleted. If the player holds the location,
   * the talents stationed there become free; otherwise they are left alone.
   */
  removePointInfoVO(pointRefId: number) {
    const point = this.points.get(pointRefId);
    if (point?.playerInfo?.playerId === GlobalData.player.playerId) this.info?.resetTalentPointId(pointRefId);
    this.points.delete(pointRefId);
  }

  /**
   * Updates only the listed locations and reuses their objects, so references to a location stay
   * current. The order of the records doesn't matter: if a team moves from location 3 to 5, the
   * record for 3 releases only talents still at 3, and the one for 5 stations them at 5. They end
   * up at 5 either way.
   */
  setPointInfoVOs(records: readonly CmdInvestPointVO[]) {
    for (const record of records) {
      const point = this.points.get(record.refId) ?? new InvestPointInfoVO();
      this.points.set(record.refId, point);
      point.clear();
      point.setData(record);
    }
  }

  setCityInfoVOs(records: readonly CmdInvestCityVO[]) {
    for (const record of records) {
      const city = this.cities.get(record.cityId) ?? new InvestCityInfoVO();
      this.cities.set(record.cityId, city.setData(record));
    }
  }

  /**
   * Merges the records into the stored buildings. Callers that have the full list empty the map
   * first, as `postBuildings` does.
   */
  setGuildPointVOs(records: readonly CmdInvestGuildPointVO[]) {
    for (const record of records) {
      const building = this.buildings.get(record.pointRefId) ?? new InvestGuildPointVO();
      this.buildings.set(record.pointRefId, building.setData(record));
    }
  }

  // ---- loading current data and logs

  async sendInvestInfo() {
    this.postInfo(await SocketClient.it.send(CmdCode.InvestInfo));
  }

  postInfo(reply: CmdInvestInfoRspMsg) {
    // Has to be assigned before the locations are stored, because `InvestPointInfoVO.setData`
    // fetches this object through `getInvestInfoVO` to station talents.
    this.info = new InvestInfoVO();
    this.info.setData(reply);
    // Comes after `setData`, because `station` changes only talents that are already known. The
    // setter passes the records to `setPointInfoVOs`, which keeps locations that the reply doesn't
    // list.
    this.info.pointInfo = reply.pointInfo;
    this.sendNotification(CmdCode.InvestInfo);
  }

  async sendInvestAllCity() {
    const { cityInfo } = await SocketClient.it.send(CmdCode.InvestAllCity);
    this.setCityInfoVOs(cityInfo);
    this.sendNotification(CmdCode.InvestAllCity);
  }

  async sendInvestCityPointInfo() {
    const { points } = await SocketClient.it.send(CmdCode.InvestCityPointInfo);
    this.setPointInfoVOs(points);
    this.sendNotification(CmdCode.InvestCityPointInfo);
  }

  /**
   * The result isn't stored here; only listeners to the notification get it.
   */
  async sendInvestSearch(playerId: number) {
    const { playerInfo } = await SocketClient.it.send(CmdCode.InvestSearch, { playerId });
    this.sendNotification(CmdCode.InvestSearch, playerInfo);
  }

  async sendInvestLog(type: EInvestLogType) {
    const reply = await SocketClient.it.send(CmdCode.InvestLog, { type });
    this.sendNotification(CmdCode.InvestLog, reply);
    return reply;
  }

  async sendInvestRead() {
    await SocketClient.it.send(CmdCode.InvestRead);
    this.sendNotification(CmdCode.InvestRead);
  }

  /**
   * Loads the player's locations and what the teams have earned there. The server sends no push when only the earnings
   * change.
   */
  async sendInvestOwnPoints() {
    const { pointInfo, outputInfos } = await SocketClient.it.send(CmdCode.InvestInfo);
    // Treats the reply like a push without battles: `info` stays the same object, no attack is
    // counted again, and views get the news about locations instead of a full reload. Without
    // `info`, the reply is dropped.
    this.onPoints({ vos: pointInfo, battleLogs: [], outputInfos });
  }

  // ---- forming and sending teams

  /** Forms a team, or changes which talents (staff members) are in it. Removed talents can join another team. */
  async sendInvestSaveTeam(teamId: number, talentIds: readonly number[]) {
    const request = { id: BigInt(teamId), talentId: [...talentIds] };
    const { teamInfos } = await SocketClient.it.send(CmdCode.InvestSaveTeam, request);
    // The setter first takes all talents out of their teams and then replaces the whole list, so
    // it needs every team, not just the changed one.
    if (this.info) this.info.teamInfos = teamInfos;
    this.sendNotification(CmdCode.InvestSaveTeam);
  }

  async sendInvestBreakupTeam(teamId: number) {
    await SocketClient.it.send(CmdCode.InvestBreakupTeam, { teamId: BigInt(teamId) });
    // Also sets the team of its members to 0, so that they can join another one.
    this.info?.removeTeamInfo(teamId);
    this.sendNotification(CmdCode.InvestBreakupTeam);
  }

  async sendInvestBuyAtkCount() {
    const { talentInfos, buyCount } = await SocketClient.it.send(CmdCode.InvestBuyAtkCount);
    // `Object.assign` runs the setter of `talentInfos`, which also schedules the recovery of
    // attacks. The number of purchases is taken from the server, not counted up here.
    if (this.info) Object.assign(this.info, { talentInfos, atkBuyCount: buyCount });
    this.sendNotification(CmdCode.InvestBuyAtkCount);
  }

  /** Sends a team to a free location. `coin` is the number of coins that it takes along. */
  async sendInvestOccupy(pointId: number, teamId: number, coin: number) {
    const request = { pointId, teamId: BigInt(teamId), coin: whole(coin) };
    const { talentInfos, vo, outputInfo } = await SocketClient.it.send(CmdCode.InvestOccupy, request);
    if (this.info) {
      // Talents come first, because this setter replaces their stored objects. The location then
      // stations the team on the new objects; in the reverse order, that change would be lost with
      // the old ones.
      this.info.talentInfos = talentInfos;
      if (outputInfo) this.info.outputInfos = [outputInfo];
      if (vo) this.info.pointInfo = [vo];
    }
    this.sendNotification(CmdCode.InvestOccupy);
    UIHelper.showTips(Lang.m152);
  }

  /** Lets a team attack the team that holds a location. */
  async sendInvestRepel(pointId: number, teamId: number, coin: number) {
    const request = { pointId, teamId: BigInt(teamId), coin: whole(coin) };
    const reply = await SocketClient.it.send(CmdCode.InvestRepel, request);
    // Called before the stored talents and the location are updated. The class and the method are
    // given as strings, so renaming them means changing this line too.
    callByName('InvestFightUtils', 'repelFight', reply);
    if (this.info) {
      this.info.talentInfos = reply.talentInfos;
      if (reply.vo) this.info.pointInfo = [reply.vo];
    }
    this.sendNotification(CmdCode.InvestRepel);
  }

  /** Calls the player's team back from a location. */
  async sendInvestEvacuation(pointId: number) {
    await SocketClient.it.send(CmdCode.InvestEvacuation, { pointId });
    // Frees the talents from the location, but the team itself stays in the player's list of
    // teams.
    this.removePointInfoVO(pointId);
    this.sendNotification(CmdCode.InvestEvacuation);
  }

  // ---- guild buildings

  async sendInvestGuildInfo() {
    this.postBuildings(await SocketClient.it.send(CmdCode.InvestGuildInfo));
  }

  private postBuildings({ vo }: CmdInvestGuildInfoRspMsg) {
    // Emptied first, so that buildings missing from the reply don't keep their old level.
    this.removeGuildPoint();
    this.setGuildPointVOs(vo);
    this.sendNotification(CmdCode.InvestGuildInfo);
  }

  /**
   * Donates items to a building. Then shows how many levels the building has gained, and how many points the guild and
   * the player get.
   */
  async sendInvestDonate(pointRefId: number, itemRefId: number, count: number) {
    // Reads the level as a number both times. `setGuildPointVOs` changes the stored object in
    // place, so a kept reference to the building would show the new level in both cases. An
    // unknown building counts as level 0.
    const levelNow = () => this.getGuildPointVO(pointRefId)?.level ?? 0;
    const before = levelNow();
    const { vo } = await SocketClient.it.send(CmdCode.InvestDonate, { pointRefId, itemRefId, count });
    if (vo) this.setGuildPointVOs([vo]);
    this.sendNotification(CmdCode.InvestDonate);
    const level = levelNow();
    if (level !== before) {
      tellLevel(pointRefId, level - before);
      // The table's values are subtracted as totals per level. If level 2 had 100 and level 4 had
      // 250, the tips would show +2 levels and +150.
      tellGain(Lang.c79, prosperityOf(pointRefId, level) - prosperityOf(pointRefId, before));
    }
    // Shows how many points the player gets for the donated items.
    const score = InvestRefMgr.it.getItemDonateRef(itemRefId)?.personalScore ?? 0;
    if (score) tellGain(Lang.c76, score * count);
  }

  /**
   * `currentScore` is the player's score before the donation, because the reply contains the new
   * total. With 120 before and 150 in the reply, the tip shows +30.
   */
  async sendInvestDonateAll(currentScore: number) {
    const { vo, selfScore } = await SocketClient.it.send(CmdCode.InvestDonateAll);
    // Compares levels before the records are stored, since storing overwrites the old ones in
    // place. Buildings that aren't stored yet are left out, whereas `sendInvestDonate` counts them
    // from level 0.
    const risen = vo.flatMap(({ pointRefId, level }) => {
      const before = this.buildings.get(pointRefId)?.level;
      return before === undefined || before === level ? [] : [{ pointRefId, before, level }];
    });
    this.setGuildPointVOs(vo);
    for (const { pointRefId, before, level } of risen) tellLevel(pointRefId, level - before);
    // Adds up the gains of all buildings for a single tip, while levels are shown for each
    // building. Gains of 50 and 30 give one tip with +80.
    const prosperity = risen.reduce(
      (sum, { pointRefId, before, level }) => sum + prosperityOf(pointRefId, level) - prosperityOf(pointRefId, before),
      0,
    );
    if (prosperity) tellGain(Lang.c79, prosperity);
    // Converted before comparing, because a bigint is never strictly equal to a number.
    if (Number(selfScore) !== currentScore) tellGain(Lang.c76, Number(selfScore) - currentScore);
    UIHelper.showTips(Lang.zz118);
    this.sendNotification(CmdCode.InvestDonateAll);
  }

  // ---- leaderboards, rewards and packs

  async sendInvestRankInfo(index = 1, pageSize = PAGE) {
    const reply = await SocketClient.it.send(CmdCode.InvestRankInfo, { index, pageSize });
    InvestRankMgr.it.parseInvestPersonalRank(reply);
    this.sendNotification(CmdCode.InvestRankInfo);
  }

  async sendInvestGuildRankInfo(index = 1, pageSize = PAGE) {
    const reply = await SocketClient.it.send(CmdCode.InvestGuildRankInfo, { index, pageSize });
    InvestRankMgr.it.parseInvestGuildRank(reply);
    this.sendNotification(CmdCode.InvestGuildRankInfo);
  }

  async sendInvestLastWeekRank(index = 1, pageSize = PAGE) {
    this.postLastWeekRank(await SocketClient.it.send(CmdCode.InvestLastWeekRank, { index, pageSize }));
  }

  private postLastWeekRank(reply: CmdInvestLastWeekRankRspMsg) {
    // `true` marks the ranks as last week's; the same parser also takes this week's.
    InvestRankMgr.it.parseInvestPersonalRank(reply, true);
    this.sendNotification(CmdCode.InvestLastWeekRank);
  }

  async sendInvestLastWeekGuildRank(index = 1, pageSize = PAGE) {
    const reply = await SocketClient.it.send(CmdCode.InvestLastWeekGuildRank, { index, pageSize });
    InvestRankMgr.it.parseInvestGuildRank(reply, true);
    this.sendNotification(CmdCode.InvestLastWeekGuildRank);
  }

  async sendInvestRankReward() {
    const { rewards } = await SocketClient.it.send(CmdCode.InvestRankReward);
    showGains(rewards);
    // True means that the reward has been collected, not that one is waiting.
    if (this.info) this.info.rankReward = true;
    this.sendNotification(CmdCode.InvestRankReward);
  }

  async sendInvestGuildRankReward() {
    const { rewards } = await SocketClient.it.send(CmdCode.InvestGuildRankReward);
    showGains(rewards);
    if (this.info) this.info.guildRankReward = true;
    this.sendNotification(CmdCode.InvestGuildRankReward);
  }

  async sendInvestShopBuy(refId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.InvestShopBuy, { refId, count });
    this.takeGoods(reply);
    this.sendNotification(CmdCode.InvestShopBuy);
  }

  /**
   * Shared by the reply to a purchase and the push about one. `count` overwrites the stored
   * number, so it has to be the total: with 2 stored and 3 received, the result is 3, not 5.
   */
  private takeGoods({ refId, count, rewards }: Pick<CmdInvestShopChargeBC, 'refId' | 'count' | 'rewards'>) {
    this.info?.setShopInfo(refId, count);
    showGains(rewards);
  }

  // ---- pushes from the server

  /**
   * Loads the player's data again when the guild war enters its next phase, because the server may have reset attacks,
   * purchases and rewards.
   */
  private onState({ state }: CmdInvestStateBC) {
    // Stored and announced at once, so that views can change phase without waiting for the reload.
    // The reload then replaces `info` and sends its own notification.
    if (this.info) this.info.state = state;
    this.sendNotification(CmdCode.InvestStateBc);
    void this.sendInvestInfo();
  }

  private onPoints({ vos, battleLogs, outputInfos }: Pick<CmdInvestPointBC, 'vos' | 'battleLogs' | 'outputInfos'>) {
    if (!this.info) return;
    this.info.outputInfos = outputInfos;
    this.setPointInfoVOs(vos);
    this.info.addHostility(battleLogs);
    const { playerId } = GlobalData.player;
    // Same condition as in `addHostility`: only battles in which the player was the defender
    // count, not the player's own attacks.
    if (battleLogs.some(({ defInfo }) => defInfo?.playerId === playerId)) {
      this.sendNotification(NotifyName.InvestMyLogUpdate);
    }
    this.sendNotification(CmdCode.InvestPointBc, vos);
  }

  private onCities({ cityInfo }: CmdInvestCityStateBC) {
    // Deleting first makes `setCityInfoVOs` create new objects, unlike for locations. Code that
    // keeps a city has to fetch it again after this push. Cities that aren't listed stay as they
    // are.
    for (const { cityId } of cityInfo) this.cities.delete(cityId);
    this.setCityInfoVOs(cityInfo);
    this.sendNotification(CmdCode.InvestCityStateBc);
  }

  private onBought(push: CmdInvestShopChargeBC) {
    this.takeGoods(push);
    this.sendNotification(CmdCode.InvestShopChargeBc);
  }

  private onBuilding({ vo }: CmdInvestGuildPointBC) {
    if (vo) this.setGuildPointVOs([vo]);
    this.sendNotification(CmdCode.InvestGuildPointBc);
  }
}

/**
 * `BigInt` throws an error for fractions, so the amount is rounded down first, and negative
 * amounts become 0: 12.7 gives 12n, and -3 gives 0n.
 */
const whole = (coins: number) => BigInt(Math.max(0, Math.floor(coins)));

/**
 * Returns 0 if the table has no row for the level, so a rise from such a level counts the new
 * level's value in full.
 */
const prosperityOf = (pointId: number, level: number) =>
  InvestRefMgr.it.getGuildPointLevelRef(pointId, level)?.prosperity ?? 0;

/**
 * The plus sign is fixed text, so `amount` should be positive. Callers skip the tip when nothing
 * has changed.
 */
const tellGain = (what: string, amount: number) => UIHelper.showTips(`${what}+${amount}`);

const tellLevel = (pointId: number, levels: number) =>
  tellGain(`${InvestRefMgr.it.getGuildPointRef(pointId)?.name ?? ''}${Lang.p445}`, levels);
