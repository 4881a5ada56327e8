/** Advertisements that she watches for one more use of something, or before a free gift; the server pays for those watched to the end. */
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
  /** One could be loaded. */
  isAdReady: boolean;
  /** She watched it to the end. */
  success: boolean;
  msg: string;
}

interface Watch {
  adId: number;
  callback: Callback | null;
  showReward: boolean;
}

/** Then whoever never heard of her advertisement may start another. */
const PATIENCE = 2 * Minute;

const isOn = (value: unknown) => value === true || String(value) === '1';

export class ADProxy extends BaseProxy {
  static override readonly NAME = 'ADProxy';
  static readonly ADInvestmentCount = 2;
  static readonly CUOSHANGMENGPIAO = 7;

  static get re() {
    return registered(this);
  }

  readonly adInfo = new Map<number, CmdAdRewardVO>();
  private watch: Watch | null = null;
  /** Answers belong to the login that asked for them. */
  private session = {};

  /** What an item's additional use can be watched for; 0 for none. */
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

  /** What plays, or waits for its reward; 0 for nothing. */
  get lastADWatchId() {
    return this.watch?.adId ?? 0;
  }

  // ---- what can be watched

  hasAD(adId: number) {
    const row = ADRewardRefMgr.it.getADRewardRefById(adId);
    const watched = this.adInfo.get(adId)?.dailyCount ?? 0;
    return SdkPlatform.instance.isOpenAD() && row?.open === 1 && watched < row.countLimit;
  }

  canWatchAD(adId: number) {
    return this.hasAD(adId) && this.getADCoolDown(adId) <= 0;
  }

  /** In whole seconds, 0 or less for none; it never ends where there are no advertisements. */
  getADCoolDown(adId: number) {
    const row = ADRewardRefMgr.it.getADRewardRefById(adId);
    if (!row || !SdkPlatform.instance.isOpenAD()) return Number.MAX_SAFE_INTEGER;
    const last = Number(this.adInfo.get(adId)?.lastReward ?? 0);
    return Math.floor((last + Second * row.rewardCd - TimerUtils.serverTime) / Second);
  }

  // ---- watching

  /** Plays one; what comes of it is told once, as of the tap that began it, and to nobody after a logout. */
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

  /** Plays the advertisement for a counted use, and has the server pay for it. */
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

  /** Plays one for a feature that pays by itself, once it was watched to the end. */
  watchAD2(callback: Callback) {
    this.play((answer) => {
      if (answer.isAdReady && answer.success) runCallback(callback);
      else tellWhy(answer);
    });
  }

  private async claim(watch: Watch) {
    const { session } = this;
    // A refusal has been told.
    const reply = await SocketClient.it.send(CmdCode.AdRewardWatch, { refId: watch.adId }).catch(() => null);
    if (session !== this.session) return;
    this.end(watch);
    if (!reply?.vo) return;
    this.adInfo.set(reply.vo.refId, reply.vo);
    if (reply.vo.refId !== watch.adId) return;
    if (watch.showReward) showGains(reply.reward);
    if (watch.callback) runCallback(watch.callback);
  }

  /** One that took too long leaves alone what plays by now. */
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

/** One closed early needs no word. */
export function tellWhy({ isAdReady, msg }: AdAnswer) {
  if (msg) UIHelper.showTips(escapeMarkup(msg));
  else if (!isAdReady) UIHelper.showTips(Lang.languageAD.adNotReady);
}
