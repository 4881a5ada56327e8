/** Plays advertisements that the player watches for a reward, such as a free pack. */
import { Minute, Second } from '../../core/defs/Constants';
import { eItem } from '../../core/defs/eItem';
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { type Callback, comesOfTap, escapeMarkup, runCallback, runningTap, timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdAdRewardBC, CmdAdRewardInfoRspMsg, CmdAdRewardVO } from '../../gen/proto/adReward_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { showGains } from '../item/showGains';
import { readAnswer } from '../session/readAnswer';
import { ADRewardRefMgr } from './ADRewardRefMgr';

export interface AdAnswer {
  /** True if an advertisement could be loaded. */
  isAdReady: boolean;
  /** True if the player has watched the advertisement to the end. */
  success: boolean;
  msg: string;
}

interface Watch {
  adId: number;
  callback: Callback | null;
  showReward: boolean;
}

/** If an advertisement doesn't report its end within this time, the player can start another one. */
const PATIENCE = 2 * Minute;

const isOn = (value: unknown) => value === true || String(value) === '1';

export class ADProxy extends BaseProxy {
  static override readonly NAME = 'ADProxy';
  /** Id of the advertisement that gives one more attempt in product development. */
  static readonly ADInvestmentCount = 2;
  /** Id of the advertisement that gives one more attempt in bargaining. */
  static readonly CUOSHANGMENGPIAO = 7;

  static get re() {
    return registered(this);
  }

  readonly adInfo = new Map<number, CmdAdRewardVO>();
  private watch: Watch | null = null;
  /** This object is replaced at each logout, so that the results of earlier advertisements can be ignored. */
  private session = {};

  /** Returns the advertisement that the player can watch in place of using an item, or 0 if there is none. */
  static idOfItem(itemRefId: number) {
    if (itemRefId === eItem.INJECTION_CARD) return ADProxy.ADInvestmentCount;
    return itemRefId === eItem.CUOSHANGMENGPIAO ? ADProxy.CUOSHANGMENGPIAO : 0;
  }

  override onRegister() {
    SocketClient.it.on(CmdCode.AdRewardBc, this, this.onReward);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.AdRewardInfo,
      fn: ({ list }: CmdAdRewardInfoRspMsg) => {
        for (const record of list) this.adInfo.set(record.refId, record);
      },
    };
  }

  override clear() {
    this.adInfo.clear();
    this.session = {};
    this.free();
  }

  /** Id of the advertisement that is playing or waiting for its reward, 0 for none. */
  get lastADWatchId() {
    return this.watch?.adId ?? 0;
  }

  // ---- which advertisements are available

  hasAD(adId: number) {
    const row = ADRewardRefMgr.it.getADRewardRefById(adId);
    const watched = this.adInfo.get(adId)?.dailyCount ?? 0;
    return SdkPlatform.instance.isOpenAD() && row?.open === 1 && watched < row.countLimit;
  }

  canWatchAD(adId: number) {
    return this.hasAD(adId) && this.getADCoolDown(adId) <= 0;
  }

  /**
   * Returns the seconds until the player can watch the advertisement again; 0 or less means now.
   * If the platform has no advertisements, returns a very large number.
   */
  getADCoolDown(adId: number) {
    const row = ADRewardRefMgr.it.getADRewardRefById(adId);
    if (!row || !SdkPlatform.instance.isOpenAD()) return Number.MAX_SAFE_INTEGER;
    const last = Number(this.adInfo.get(adId)?.lastReward ?? 0);
    return Math.floor((last + Second * row.rewardCd - TimerUtils.serverTime) / Second);
  }

  // ---- watching advertisements

  /** Plays an advertisement, and then calls `answered` once with the result. Doesn't call it after a logout. */
  play(answered: (answer: AdAnswer) => void) {
    const { session } = this;
    const tapped = runningTap()?.node ?? null;
    let isAnswered = false;
    SdkPlatform.instance.watchAD((answer) => {
      if (isAnswered || session !== this.session) return;
      isAnswered = true;
      const { isAdReady, success, msg } = readAnswer(answer) ?? {};
      const outcome = { isAdReady: isOn(isAdReady), success: isOn(success), msg: msg ? String(msg) : '' };
      comesOfTap(tapped, () => answered(outcome));
    });
  }

  /** Plays an advertisement, and then requests its reward from the server, such as one more attempt in bargaining. */
  watchAD(adId: number, callback?: Callback | null, showReward = true) {
    if (!this.canWatchAD(adId) || this.lastADWatchId) return;
    const watch = { adId, callback: callback ?? null, showReward };
    this.watch = watch;
    timer.once(PATIENCE, this, this.free);
    this.play((answer) => {
      if (answer.isAdReady && answer.success) {
        this.claim(watch);
        return;
      }
      tellWhy(answer);
      this.end(watch);
    });
  }

  /** Plays an advertisement. If the player watches it to the end, runs the callback, which requests the reward. */
  watchAD2(callback: Callback) {
    this.play((answer) => {
      if (answer.isAdReady && answer.success) runCallback(callback);
      else tellWhy(answer);
    });
  }

  private async claim(watch: Watch) {
    const { session } = this;
    // The client shows error replies to the player, so a refused request needs no handling here.
    const reply = await SocketClient.it.send(CmdCode.AdRewardWatch, { refId: watch.adId }).catch(() => null);
    if (session !== this.session) return;
    this.end(watch);
    if (!reply?.vo) return;
    this.adInfo.set(reply.vo.refId, reply.vo);
    if (reply.vo.refId !== watch.adId) return;
    if (watch.showReward) showGains(reply.reward);
    if (watch.callback) runCallback(watch.callback);
  }

  /** Stops waiting for the advertisement, unless another one has started in the meantime. */
  private end(watch: Watch) {
    if (watch === this.watch) this.free();
  }

  private free() {
    timer.clear(this, this.free);
    this.watch = null;
  }

  private onReward({ vo }: CmdAdRewardBC) {
    if (vo) this.adInfo.set(vo.refId, vo);
    EventCenter.eventAll(CmdCode.AdRewardBc);
  }
}

/** Tells the player why no advertisement was played. Shows nothing if they only closed the advertisement early. */
export function tellWhy({ isAdReady, msg }: AdAnswer) {
  if (msg) UIHelper.showTips(escapeMarkup(msg));
  else if (!isAdReady) UIHelper.showTips(Lang.languageAD.adNotReady);
}
