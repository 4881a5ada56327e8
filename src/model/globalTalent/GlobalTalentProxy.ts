/**
 * Stores the player's progress with famous talents (君山会), characters whom players visit for rewards. Also sends the
 * requests to visit them.
 */
import { VipLevelRefMgr } from '../../core/config/VipLevelRefMgr';
import { eActivityCopyPrice } from '../../core/defs/eActivityCopyPrice';
import { eItem } from '../../core/defs/eItem';
import { ePrivilegeEffectRefId } from '../../core/defs/ePrivilegeEffectRefId';
import { Lang } from '../../core/text/Lang';
import { CommonUtils } from '../../core/util/CommonUtils';
import { StringUtil } from '../../core/util/StringUtil';
import type { PointerEvent } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdGlobalTalentCityListRspMsg,
  CmdGlobalTalentCityUnlockBC,
  CmdGlobalTalentCityVO,
  CmdGlobalTalentGiftRspMsg,
  CmdGlobalTalentListRspMsg,
  CmdGlobalTalentUnlockBC,
  CmdGlobalTalentVO,
} from '../../gen/proto/globalTalent_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { LwLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemUtils } from '../item/ItemUtils';
import { showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { PrivilegeProxy } from '../privilege/PrivilegeProxy';
import { SoulmateProxy } from '../soulmate/SoulmateProxy';
import { TalentRefMgr } from '../talent/config/TalentRefMgr';
import { VipProxy } from '../vip/VipProxy';
import { GlobalTalentCityRefMgr } from './config/GlobalTalentCityRefMgr';
import { GlobalTalentRefMgr } from './config/GlobalTalentRefMgr';

const { Privige4, Privige6 } = ePrivilegeEffectRefId;
/**
 * Asks the privilege proxy on each call instead of keeping the number, so a privilege gained
 * during the session counts at once.
 */
const privilege = (effect: ePrivilegeEffectRefId) => PrivilegeProxy.re.getPrivigeNum(effect);

/**
 * Keeps two stores, cities and unlocked characters, which replies and server messages fill and the
 * getters read. Each request updates its store first and then sends an event named after its
 * command, so a listener can read the new data straight away. Claiming a level reward is
 * different: it reloads the whole list, and the event comes from that reload.
 */
export class GlobalTalentProxy extends BaseProxy {
  static override readonly NAME = 'GlobalTalentProxy';

  static get re() {
    return registered(this);
  }

  private readonly cities = new Map<number, CmdGlobalTalentCityVO>();
  /**
   * Holds only characters that the server has reported. `isUnlock` relies on this: presence in the
   * list is enough to count as unlocked.
   */
  private talents: CmdGlobalTalentVO[] = [];

  override onRegister() {
    const { it } = SocketClient;
    it.on(CmdCode.GlobalTalentCityUnlockBc, this, this.onCities);
    it.on(CmdCode.GlobalTalentUnlockBc, this, this.onUnlocked);
    it.on(CmdCode.HourRefreshBc, this, this.onHour);
  }

  /**
   * These replies go through the same handlers as `sendGlobalTalentList` and
   * `sendGlobalTalentCityList`, so the first load and a later reload store data in the same way.
   */
  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.GlobalTalentList, fn: (reply: CmdGlobalTalentListRspMsg) => this.onList(reply) },
      { cmdCode: CmdCode.GlobalTalentCityList, fn: (reply: CmdGlobalTalentCityListRspMsg) => this.onCityList(reply) },
    ];
  }

  override clear() {
    this.cities.clear();
    // Assigns a new array, so a list that a caller got earlier from `getTalentList` isn't emptied.
    this.talents = [];
  }

  // ---- famous talents and their cities

  getTalentList(): readonly CmdGlobalTalentVO[] {
    return this.talents;
  }

  getTalent(talentRefId: number) {
    return this.talents.find(({ refId }) => refId === talentRefId) ?? null;
  }

  /**
   * Replaces an existing record in place, which keeps the order of the list. It never adds: an
   * unknown character is logged and dropped. New characters come in through `onList` and
   * `onUnlocked`.
   */
  setTalent(record: CmdGlobalTalentVO) {
    const at = this.talents.findIndex(({ refId }) => refId === record.refId);
    if (at < 0) LwLog.error(`The list of famous talents doesn't contain talent ${record.refId}`);
    else this.talents[at] = record;
  }

  getCity(cityRefId: number) {
    return this.cities.get(cityRefId);
  }

  isUnlock(talentRefId: number) {
    if (this.getTalent(talentRefId)) return true;
    // For a character that isn't in the list yet, the unlock is worked out from the tables:
    // character to city, city to soulmate, then the soulmate's intimacy. If a character needs 300,
    // then 299 gives false and 300 gives true. A missing row or soulmate at any step gives false.
    const row = GlobalTalentRefMgr.it.getGlobalTalentRefById(talentRefId);
    const city = row && GlobalTalentCityRefMgr.it.getGlobalTalentCityRefById(row.cityRefId);
    const soulmate = city && SoulmateProxy.re.getSoulmateInfo(city.soulMateRefId);
    return !!soulmate && soulmate.soulmateIntimacyInfoVO.intimacy >= row.soulMateIntimacy;
  }

  // ---- requests

  async sendGlobalTalentCityList() {
    this.onCityList(await SocketClient.it.send(CmdCode.GlobalTalentCityList));
  }

  async sendGlobalTalentList() {
    this.onList(await SocketClient.it.send(CmdCode.GlobalTalentList));
  }

  /**
   * Visits the character with this ID. If no ID is given, visits all characters that the player has marked with
   * `sendGlobalTalentFocus`.
   */
  async sendGlobalTalentGift(talentRefId?: number) {
    const reply = await SocketClient.it.send(CmdCode.GlobalTalentGift, { refId: talentRefId });
    this.onVisited(reply);
    EventCenter.eventAll(CmdCode.GlobalTalentGift);
  }

  async sendGlobalTalentFocus(talentRefId: number, focus: boolean) {
    const reply = await SocketClient.it.send(CmdCode.GlobalTalentFocus, { refId: talentRefId, focus });
    const talent = this.getTalent(reply.refId);
    // Changes the stored record itself, so whoever holds that record sees the new mark too.
    if (talent) talent.focus = reply.focus;
    EventCenter.eventAll(CmdCode.GlobalTalentFocus);
  }

  async sendGlobalTalentBuyGiftStrength(talentRefId: number, count = 1) {
    const reply = await SocketClient.it.send(CmdCode.GlobalTalentBuyGiftStrength, { refId: talentRefId, count });
    const talent = this.getTalent(reply.refId);
    if (talent) talent.giftVO = reply.giftVO;
    EventCenter.eventAll(CmdCode.GlobalTalentBuyGiftStrength);
  }

  async sendGlobalTalentLevelReward(talentRefId: number, level: number) {
    const { reward } = await SocketClient.it.send(CmdCode.GlobalTalentLevelReward, { refId: talentRefId, level });
    // Loads the list of characters again, because it also says which rewards the player has claimed.
    this.sendGlobalTalentList();
    // Doesn't wait for the reload started above, so the list may still show the reward as
    // unclaimed at this moment.
    showGainTips(reward);
  }

  async sendGlobalTalentChangeSoulMate(cityRefId: number, soulMateRefId: number) {
    const { city } = await SocketClient.it.send(CmdCode.GlobalTalentChangeSoulMate, { cityRefId, soulMateRefId });
    if (city) this.cities.set(city.refId, city);
    EventCenter.eventAll(CmdCode.GlobalTalentChangeSoulMate);
  }

  // ---- postcards and additional visits

  /** Lets the player buy postcards after a tap on "+". Each visit to a character costs one postcard. */
  btnBuyClickHandler(click: PointerEvent) {
    const { count, cost } = VipProxy.re.getModuleLeftBuyCount(eItem.POSTCARD);
    // The limit is checked before the price. The privilege adds to the purchases left: with 0 left
    // and a privilege of 2, the player can go on, while 0 and 0 ends here with a tip.
    if (count + privilege(Privige6) <= 0) return UIHelper.showTips(Lang.p434);
    if (ItemUtils.checkAndShowConsumeEnoughWithLog(cost, click)) this.openPostcards(click);
  }

  openPostcards(click: PointerEvent) {
    callByName('CommonAlertPurLogic', 'onClickAdd', eItem.POSTCARD, click);
  }

  /** Returns how many more visits to this character the player can buy today, and the price of the next visit. */
  visitsToBuy(talentRefId: number) {
    // A character without a record or without visit data counts as 0 purchases.
    const bought = this.getTalent(talentRefId)?.giftVO?.buyGiftCount ?? 0;
    const { cost } = CommonUtils.getActivityCopyPrice(eActivityCopyPrice.globalTalentStrength, bought);
    const limit = VipLevelRefMgr.it.getVipLevelRefById(GlobalData.player.vipLevel)?.globalTalentBuyLimit ?? 0;
    // With a VIP limit of 3, a privilege of 2 and 4 visits bought, 3 + 2 - 4 leaves 1. The price
    // was looked up with the same 4, so it changes as purchases add up.
    return { left: limit + privilege(Privige4) - bought, price: ItemUtils.design2itemList(cost)[0] };
  }

  // ---- messages from the server

  private onList({ talents }: CmdGlobalTalentListRspMsg) {
    // Copied because `setTalent` and `onUnlocked` change this array later.
    this.talents = [...talents];
    EventCenter.eventAll(CmdCode.GlobalTalentList);
  }

  private onCityList({ cities }: CmdGlobalTalentCityListRspMsg) {
    for (const city of cities) this.cities.set(city.refId, city);
    EventCenter.eventAll(CmdCode.GlobalTalentCityList);
  }

  private onCities({ cities }: CmdGlobalTalentCityUnlockBC) {
    for (const city of cities) this.cities.set(city.refId, city);
    EventCenter.eventAll(CmdCode.GlobalTalentUnlockBc);
  }

  private onUnlocked({ talents }: CmdGlobalTalentUnlockBC) {
    // Skips characters already in the list. A second record would never be found, because
    // `getTalent` and `setTalent` stop at the first match, and it would show up twice in
    // `getTalentList`.
    this.talents.push(...talents.filter(({ refId }) => !this.getTalent(refId)));
    EventCenter.eventAll(CmdCode.GlobalTalentUnlockBc);
  }

  /** Loads the list of famous talents (characters) at midnight, because the player can then visit them again. */
  private onHour({ hour }: { hour: number }) {
    if (hour === 0) this.sendGlobalTalentList();
  }

  /**
   * Stores the visited characters' new records, then tells the player what the visits brought. The
   * message has only new totals, so the gain is the difference from the stored record: 120 before
   * and 150 now gives 30.
   */
  private onVisited({ talents, refId: visited, reward }: CmdGlobalTalentGiftRspMsg) {
    const gains = new Map<number, number>();
    for (const record of talents) {
      // Must be read before `setTalent` below replaces the record, or the gain would be 0 and a
      // level-up would go unnoticed.
      const before = this.getTalent(record.refId)?.levelVO;
      // Without an earlier level record there is nothing to compare, so no gain is noted and
      // `tellGain` stays silent for this character.
      if (before) gains.set(record.refId, (record.levelVO?.intimacy ?? 0) - before.intimacy);
      this.setTalent(record);
      if (before && before.level !== record.levelVO?.level)
        ViewMgr.it.pushByName('GlobalTalentIntimacyUpgradeDialog', [record]);
    }
    const tellReward = () => showGainTips(reward);
    const tellGain = (id: number) => {
      const name = TalentRefMgr.it.getTalentRefById(id)?.name ?? '';
      if (gains.has(id)) UIHelper.showTips(StringUtil.format(Lang.y118, name, gains.get(id)));
    };
    // Several visits at once skip the visit dialog and show tips directly: each gain, then the
    // reward. An empty list also comes here and shows just the reward.
    if (visited.length !== 1) {
      for (const id of visited) tellGain(id);
      tellReward();
      return;
    }
    const [id] = visited;
    // For a single visit, the tips are handed to the dialog as a callback, so they don't appear
    // until the dialog calls it. The reward then comes before the gain.
    const ended = () => {
      tellReward();
      tellGain(id);
    };
    ViewMgr.it.pushByName('GlobalTalentGiveDialog', [id, ended]);
  }
}
