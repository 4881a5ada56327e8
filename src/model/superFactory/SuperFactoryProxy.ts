/**
 * State and requests of the factories (百味坊), where the player's talents (staff members) make items. Players can also
 * steal items from their rivals' factories.
 */
import { FightType } from '../../core/defs/FightType';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdSuperFactoryInfo,
  CmdSuperFactoryInfoRspMsg,
  CmdSuperFactoryPlunderBC,
  CmdSuperFactoryPlunderInfo,
  CmdTalentPlunderInfo,
} from '../../gen/proto/superFactory_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SuperFactoryState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { FightProxy } from '../fight/FightProxy';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import type { Team } from '../talent/teams';
import { SuperFactoryInfoVO } from './SuperFactoryInfoVO';
import { SuperFactoryPlunderInfoVO } from './SuperFactoryPlunderInfoVO';
import { type SuperFactoryRef, SuperFactoryRefMgr } from './SuperFactoryRefMgr';
import { TalentPlunderInfoVO } from './TalentPlunderInfoVO';

/**
 * Name under which `sendSuperFactoryStart` closes the dialog.
 */
const DIALOG = 'SuperFactoryProductionDialog';

/**
 * Finds the controller at the time of the call, and does nothing if none is registered.
 */
const checkBadge = () => (badgeControllers.get('superFactoryCtrlFn') as { checkRP(): void } | undefined)?.checkRP();

/**
 * Replies are saved first and announced through `EventCenter` afterwards, so listeners can read
 * the new state from the getters. A running production also sets a timer whose event leads back to
 * `sendSuperFactoryInfo`, which keeps the factories current without polling.
 */
export class SuperFactoryProxy extends BaseProxy {
  static override readonly NAME = 'SuperFactoryProxy';

  static get re() {
    return registered(this);
  }

  private readonly factories = new Dictionary<SuperFactoryInfoVO>();
  /** Rivals that the player can rob, by player id. */
  private readonly targets = new Dictionary<SuperFactoryPlunderInfoVO>();
  /**
   * Keyed by talent id. A talent without a record counts as having the full number of robberies
   * left, see `SuperFactoryUtil.plundersLeft`.
   */
  private readonly talents = new Dictionary<TalentPlunderInfoVO>();
  /** How often the player has strengthened the team for the next robbery. This is also the bonus in percent. */
  private addAtkCount = 0;
  /** How often the player has robbed rivals today. */
  private plunderedCount = 0;

  override onRegister() {
    const { it } = SocketClient;
    // Only passes the signal on. The list of rivals stays as it is until
    // `sendSuperFactoryPlunderList` runs.
    it.on(CmdCode.SuperFactoryPlunderRefreshBc, this, () => EventCenter.eventAll(CmdCode.SuperFactoryPlunderRefreshBc));
    it.on(CmdCode.SuperFactoryPlunderBc, this, this.onTarget);
    // Fired by the timer that `keep` sets for the end of a production.
    EventCenter.ED.on(NotifyName.SuperFactoryEndTime, this, this.sendSuperFactoryInfo);
    EventCenter.ED.on(NotifyName.PlayerLevelUpdate, this, this.followLevel);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.SuperFactoryInfo, fn: (reply: CmdSuperFactoryInfoRspMsg) => this.keepAll(reply) };
  }

  /** Reloads the factories at midnight, when the player can rob rivals again. */
  override async dealOClock() {
    // The day's robbery count isn't reset here: `keepAll` takes it over from the reply.
    await this.sendSuperFactoryInfo();
  }

  override clear() {
    this.factories.clear();
    this.targets.clear();
    this.talents.clear();
    this.addAtkCount = 0;
    this.plunderedCount = 0;
  }

  getSuperFactoryInfoVO(refId: number) {
    return this.factories.get(refId);
  }

  getSuperFactoryInfoVOs() {
    return this.factories.values();
  }

  getSuperFactoryPlunderInfos() {
    return this.targets.values();
  }

  getTalentPlunderInfo(talentRefId: number) {
    return this.talents.get(talentRefId);
  }

  getAddAtkCount() {
    return this.addAtkCount;
  }

  getPlunderedCount() {
    return this.plunderedCount;
  }

  // ---- the player's factories

  async sendSuperFactoryInfo() {
    this.keepAll(await SocketClient.it.send(CmdCode.SuperFactoryInfo, {}));
  }

  /**
   * Replaces the whole state. Clearing the factories first drops those that the reply no longer
   * lists. The event comes once, at the end, so listeners don't see a half-filled dictionary.
   */
  private keepAll({ addAtkCount, plunderedCount, talentInfo, info }: CmdSuperFactoryInfoRspMsg) {
    this.addAtkCount = addAtkCount;
    this.plunderedCount = plunderedCount;
    this.keepTalents(talentInfo);
    this.factories.clear();
    for (const record of info) this.keep(record);
    EventCenter.eventAll(CmdCode.SuperFactoryInfo);
  }

  /** Saves a factory's data, and reloads all factories when its items are ready. */
  private keep(info: CmdSuperFactoryInfo | undefined) {
    // Message fields in a reply can be absent. The earlier record then stays.
    if (!info) return;
    const record = new SuperFactoryInfoVO().setSuperFactoryInfoVO(info);
    const { refId, state, lastTime } = record;
    this.factories.set(refId, record);
    // An end time that equals the server time or has passed sets no timer. The timer's event
    // reloads the factories and so leads back here; a timer for a past time could therefore repeat
    // the request again and again.
    if (state === SuperFactoryState.producing && lastTime > TimerUtils.serverTime)
      ExpireTimerProxy.re.add(lastTime, { name: NotifyName.SuperFactoryEndTime });
  }

  /**
   * Clears before it fills, so callers must pass the records of all talents concerned, not just
   * the changed ones. A talent left out would count as having all its robberies left.
   */
  private keepTalents(records: readonly CmdTalentPlunderInfo[]) {
    this.talents.clear();
    for (const record of records)
      this.talents.set(record.talentRefId, new TalentPlunderInfoVO().setTalentPlunderInfoVO(record));
  }

  /** Loads the factories again if the player's new level unlocks a factory, or raises the production of an idle one. */
  private followLevel() {
    // At player level 30, a factory that unlocks at 30 and has no record yet counts, and so does
    // an idle one that unlocked at 10. A producing one doesn't, because its yield depends on the
    // level at which the production began.
    const isNews = ({ refId, level }: SuperFactoryRef) => {
      const factory = this.factories.get(refId);
      return level <= GlobalData.player.level && (!factory || factory.state === SuperFactoryState.free);
    };
    // One match is enough, since a single request reloads every factory.
    if (SuperFactoryRefMgr.it.getAllRefs().some(isNews)) void this.sendSuperFactoryInfo();
  }

  async sendSuperFactoryStart(refId: number, talentRefIds: Team, productId: number) {
    const request = { refId, talentRefId: [...talentRefIds], productId };
    // If the request fails, the `await` throws, so the dialog stays open and no event is sent.
    this.keep((await SocketClient.it.send(CmdCode.SuperFactoryStart, request)).info);
    ViewMgr.it.popByName(DIALOG);
    EventCenter.eventAll(CmdCode.SuperFactoryStart);
  }

  async sendSuperFactoryComplete(refId: number, fastComplete: boolean) {
    // The reply decides which items the player gets; nothing is calculated here, even when
    // `fastComplete` ends the production early.
    const { info, reward } = await SocketClient.it.send(CmdCode.SuperFactoryComplete, { refId, fastComplete });
    this.keep(info);
    // An empty reward opens no window, but the event below is still sent.
    if (reward.length) showGains(reward);
    EventCenter.eventAll(CmdCode.SuperFactoryComplete);
  }

  // ---- robbing rivals' factories

  async sendSuperFactoryPlunderList(refId: number) {
    const { info } = await SocketClient.it.send(CmdCode.SuperFactoryPlunderList, { refId });
    // Cleared only once the reply is here, so the old list stays readable during the wait.
    this.targets.clear();
    for (const record of info) this.keepTarget(record);
    EventCenter.eventAll(CmdCode.SuperFactoryPlunderList);
  }

  private keepTarget(record: CmdSuperFactoryPlunderInfo) {
    const target = new SuperFactoryPlunderInfoVO().setSuperFactoryPlunderInfo(record);
    this.targets.set(target.playerId, target);
  }

  /**
   * Updates rivals already on the list and ignores others; otherwise a broadcast would add rivals
   * that the last list didn't contain. `playerInfo` must be present because the dictionary key
   * comes from it.
   */
  private onTarget({ info }: CmdSuperFactoryPlunderBC) {
    if (!info?.playerInfo || !this.targets.has(info.playerInfo.playerId)) return;
    this.keepTarget(info);
    EventCenter.eventAll(CmdCode.SuperFactoryPlunderBc);
  }

  async sendSuperFactoryPlunder(targetPlayerId: number, refId: number, talentRefIds: Team) {
    const request = { targetPlayerId, refId, talentRefId: [...talentRefIds] };
    const reply = await SocketClient.it.send(CmdCode.SuperFactoryPlunder, request);
    // The reply's talent records are used below, but the player's own count is raised locally
    // until the next full load replaces it. With a daily limit of 10, going from 3 to 4 leaves 6
    // robberies.
    this.plunderedCount++;
    // The bonus lasts for one robbery, so strengthening starts again from 0.
    this.addAtkCount = 0;
    FightProxy.re.hand(FightType.superFactory, reply, reply.reward);
    this.keepTalents(reply.talentPlunder);
    // Comes after the counts and talent records are updated, so that the badge check can use the
    // new values.
    checkBadge();
    EventCenter.eventAll(CmdCode.SuperFactoryPlunder);
  }

  async sendSuperFactoryAddAtk() {
    // Takes the server's total instead of adding 1. In `boosted`, a count of 3 turns a summed
    // power of 1000 into 1030.
    this.addAtkCount = (await SocketClient.it.send(CmdCode.SuperFactoryAddAtk, {})).addAtkCount;
    EventCenter.eventAll(CmdCode.SuperFactoryAddAtk);
  }

  async sendSuperFactoryPlunderBuyCount() {
    // Buying changes what the talents have left. The player's own `plunderedCount` isn't touched.
    this.keepTalents((await SocketClient.it.send(CmdCode.SuperFactoryPlunderBuyCount, {})).talentInfo);
    checkBadge();
    EventCenter.eventAll(CmdCode.SuperFactoryPlunderBuyCount);
  }
}
