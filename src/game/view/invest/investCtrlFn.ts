/**
 * Badges (red dots) of the guild war (商会争锋), for example for rewards to claim and items to donate to guild buildings.
 */
import { EnumRp } from '../../../core/defs/EnumRp';
import { eFnId } from '../../../core/defs/eFnId';
import { eFUNCTION_TYPE } from '../../../core/defs/eFUNCTION_TYPE';
import { TEMP_DATA_KEY } from '../../../core/defs/TEMP_DATA_KEY';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { isMember } from '../../../model/guild/isMember';
import { giftsFor } from '../../../model/invest/donations';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRankMgr } from '../../../model/invest/InvestRankMgr';
import type { InvestRankVO } from '../../../model/invest/InvestRankVO';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { type Follows, itemUse } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';
import { InvestState } from '../../../runtime/net/protocol/enums';
import { GUILD, PERSONAL, RPInvestGuild, RPInvestPath } from './RPInvestPath';

const { fight, show, truce } = InvestState;
/** Index of the log's tab with the player's own battles. */
const MY_BATTLES = 1;

class InvestFn extends RPBaseFn<InvestCtrl> {
  protected override onCheck() {
    this.owner.checkRankReward();
    this.owner.checkGift();
    this.owner.checkBuilding();
    this.owner.throttleTeam();
    this.owner.followGuild();
    return true;
  }
}

class InvestCtrl extends RPBaseCtrl {
  override readonly follows: Follows<InvestCtrl> = {
    throttle: ['InvestInfo', 'GuildInfo', 'GuildExit'],
    checkBuilding: ['InvestGuildInfo', 'InvestDonate', 'InvestStateBc', itemUse(eFUNCTION_TYPE.GuildInvestBuild)],
    checkRankReward: [
      'InvestRankInfo',
      'InvestGuildRankInfo',
      'InvestLastWeekRank',
      'InvestLastWeekGuildRank',
      'InvestRankReward',
      'InvestGuildRankReward',
      'InvestStateBc',
    ],
    throttleMyLog: ['InvestMyLogUpdate'],
    throttleTeam: ['InvestSaveTeam', 'InvestBreakupTeam', 'InvestStateBc'],
    throttleLogin: ['InvestStateBc'],
    checkGift: ['InvestStateBc'],
  };
  private readonly fn = new InvestFn(this, eFnId.Invest);
  /** True if last week's rank has been requested, for the guild and for the player. Prevents repeated requests. */
  private hasAsked = [false, false];
  /** True if the player was in a guild at the last check. */
  private isCalled = false;

  override init() {
    this.isCalled = false;
    this.recheck();
  }

  /**
   * Checks the badges again. The badges of the map and the battle log keep their state (see `followGuild`), because the
   * player may have turned them off by opening these screens.
   */
  override recheck() {
    this.hasAsked = [false, false];
    this.throttle();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.Invest, () => this.init());
    wishes.uiSwitch?.set(eFnId.Invest, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  throttle() {
    this.fn.throttle();
  }

  private get info() {
    return this.isUse(eFnId.Invest) ? InvestProxy.re.getInvestInfoVO() : null;
  }

  /** Turns a guild war badge on or off. While it is on, the button of the player's guild shows a badge, too. */
  private both(isOn: boolean, pathOf: (paths: typeof RPInvestPath) => string) {
    this.toggle(isOn, pathOf(RPInvestPath));
    this.toggle(isOn && isMember(), pathOf(RPInvestGuild));
  }

  checkRankReward() {
    const { info } = this;
    if (!info) return;
    const { guildLastInfo, myLastInfo } = InvestRankMgr.it;
    const lights = (place: InvestRankVO | null, isTaken: boolean) =>
      info.state === show && !!place?.getRankIsReward() && !isTaken;
    this.both(lights(guildLastInfo, info.guildRankReward), (paths) => paths.rankRewardTypePath(GUILD));
    this.both(lights(myLastInfo, info.rankReward), (paths) => paths.rankRewardTypePath(PERSONAL));
    if (info.state !== show) return;
    if (!guildLastInfo && isMember()) this.askOnce(GUILD, () => InvestProxy.re.sendInvestLastWeekGuildRank());
    if (!myLastInfo) this.askOnce(PERSONAL, () => InvestProxy.re.sendInvestLastWeekRank());
  }

  private askOnce(kind: number, ask: () => Promise<void>) {
    if (this.hasAsked[kind]) return;
    this.hasAsked[kind] = true;
    void ask();
  }

  /** Shows the badge for guild war packs each day until the player has looked at the packs. */
  checkGift() {
    const { info } = this;
    if (!info) return;
    const seen = Number(PlayerProxy.re.getTempData(TEMP_DATA_KEY.INVEST_GIFT) ?? 0);
    const isOpen = info.state === fight || info.state === truce;
    this.both(isOpen && !TimerUtils.isToday(seen), (paths) => paths.giftPath());
  }

  /** Shows badges for guild buildings to which the player can donate. This is only possible in the fighting phase. */
  checkBuilding() {
    const { info } = this;
    if (!info) return;
    const canGive = info.state === fight && isMember();
    let all = 0;
    for (const { pointId } of InvestRefMgr.it.getGuildPointRefs()) {
      const gifts = canGive ? giftsFor(pointId) : 0;
      all += gifts;
      this.toggle(gifts > 0, RPInvestPath.buildingItemPath(pointId));
    }
    this.toggle(all > 0 && RpRefMgr.it.greaterEqual(all, EnumRp.KfInvest), RPInvestGuild.buildingPath());
  }

  /** Updates the badges after the player has joined or left a guild. */
  followGuild() {
    if (!this.info || (this.isCalled && isMember())) return;
    this.isCalled = isMember();
    this.throttleLogin();
    if (!this.isCalled) this.throttleMyLog();
  }

  /** Shows the badge of the guild war's map in the fighting phase. Only guild members can take part. */
  throttleLogin() {
    const { info } = this;
    if (!info) return;
    this.both(info.state === fight && isMember(), (paths) => paths.actionLeaf());
    // Turns off the badge of the battle log, because players can't open the log after the fight.
    if (info.state !== fight) this.throttleMyLog();
  }

  throttleMyLog() {
    const { info } = this;
    if (info) this.both(info.state === fight && isMember(), (paths) => paths.reportTabPath(MY_BATTLES));
  }

  throttleTeam() {
    const { info } = this;
    if (!info) return;
    const isMissing = info.state === fight && isMember() && !info.getTeamInfos().length;
    this.both(isMissing, (paths) => paths.teamPath());
  }
}

export const investCtrlFn = new InvestCtrl();
