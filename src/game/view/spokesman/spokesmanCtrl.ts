/**
 * Badges (red dots) on the screen of the spokesman (代言人), the wealthiest player: for red packets (gifts) to give out or
 * to open, for a like to give, and for rewards to claim.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { GlobalData } from '../../../model/player/GlobalData';
import { SpokesmanCountRefMgr } from '../../../model/spokesman/SpokesmanCountRefMgr';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

export type SpokesmanBadge = 'reward' | 'rp' | 'global' | 'guild' | 'rp2' | 'wish';

export const spokesmanPath = (badge: SpokesmanBadge) => RPPathMgr.p2(RPPathMgr.prePath(eFnId.spokesman), badge);

/** Checks all badges together, because most of them change when the player wins or loses the title. */
class SpokesmanFn extends RPBaseFn<SpokesmanCtrl> {
  protected override onCheck() {
    const { owner } = this;
    owner.checkReward();
    owner.checkRP();
    owner.checkGlobalRP();
    owner.checkGuildRP();
    owner.checkRP2();
    owner.checkWish();
    return true;
  }
}

class SpokesmanCtrl extends RPFnCtrl {
  override readonly follows: Follows<SpokesmanCtrl> = {
    throttle: ['SpokesmanInfo', 'SpokesmanHistory'],
    checkReward: ['SpokesmanReward'],
    checkWish: ['SpokesmanWish'],
    checkRP: ['SpokesmanRedPackage'],
    checkGlobalRP: ['SpokesmanGlobalRedPackage'],
    checkGuildRP: [
      'SpokesmanGuildRedPackage',
      ...(['GuildApply', 'GuildCreate', 'GuildMemberTypeBc', 'GuildExit', 'GuildExitBc'] as const),
    ],
    checkRP2: ['SpokesmanRedPacketBc', 'SpokesmanRedPacketGet'],
  };
  protected readonly fn = new SpokesmanFn(this, eFnId.spokesman);

  /**
   * Shows or hides a badge. While nobody is spokesman, all are hidden, because the spokesman's screen can't be opened.
   */
  private set(isLit: boolean, badge: SpokesmanBadge) {
    if (this.fn.isUse()) this.fn.toggle(isLit && !!SpokesmanProxy.re.curVO, spokesmanPath(badge));
  }

  /** Updates the badge for rewards that current and former spokesmen can claim. */
  checkReward() {
    const { infoVO } = SpokesmanProxy.re;
    const isWaiting = SpokesmanCountRefMgr.it
      .getAllRefs()
      .some(({ refId, count }) => count <= infoVO.serveCount && !infoVO.getIsGetReward(refId));
    this.set(isWaiting, 'reward');
  }

  checkRP() {
    this.set(SpokesmanProxy.re.isSpokesman && SpokesmanProxy.re.infoVO.dailyRPCount > 0, 'rp');
  }

  checkGlobalRP() {
    this.set(SpokesmanProxy.re.isSpokesman && SpokesmanProxy.re.infoVO.dailyGlobalCount > 0, 'global');
  }

  checkGuildRP() {
    const { isSpokesman, infoVO } = SpokesmanProxy.re;
    this.set(isSpokesman && infoVO.dailyGuildCount > 0 && GlobalData.player.guildId > 0, 'guild');
  }

  checkRP2() {
    this.set(!SpokesmanProxy.re.isSpokesman && SpokesmanProxy.re.rpNum > 0, 'rp2');
  }

  checkWish() {
    const { isSpokesman, infoVO } = SpokesmanProxy.re;
    this.set(!isSpokesman && !infoVO.wish, 'wish');
  }
}

export const spokesmanCtrl = new SpokesmanCtrl();
