/**
 * Badges of the observatory (观星), an activity where players collect stars to win suits. They appear while the player
 * can claim or do something there.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { through } from '../../../model/jump/ways';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import type { ObservatoryVO } from '../../../model/observatory/ObservatoryVO';
import { activityEnd, type Follows, itemCount, itemKind } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType, CmdItemType, TaskState } from '../../../runtime/net/protocol/enums';

const functions = [eFnId.Observatory1, ...through(eFnId.Observatory2, eFnId.Observatory12)];

export const ObservatoryBadge = {
  Welfare: 'Welfare',
  /** Switched on by `dyRankActivityCtrl`, because this badge belongs to a ranking contest. */
  Rank: 'Rank',
  Building: 'Building',
  EasyPass: 'EasyPass',
  Seek: 'Seek',
  Astrology: 'Astrology',
} as const;

const { Welfare, Rank, Building, EasyPass, Seek, Astrology } = ObservatoryBadge;
/** Tabs of the dialog `ObservatoryWelfare`. */
export const [SIGN, TASKS] = [0, 1];
export const SIGN_DAYS = 7;

export const observatoryPath = (vo: ObservatoryVO) => RPPathMgr.p2(RPPathMgr.prePath(vo.getFnId()), vo.activityId);
const pathOf = (vo: ObservatoryVO, parts: readonly (string | number)[]) =>
  [observatoryPath(vo), ...parts].join(RPPathMgr.SPLIT);

class ObservatoryCtrl extends RPBaseCtrl {
  override readonly follows: Follows<ObservatoryCtrl> = {
    throttle: ['ObservatoryInfo'],
    throttleSign: ['ObservatorySign'],
    throttleTask: ['ObservatoryTaskBc', 'ObservatoryTaskReward'],
    throttleEasyPass: ['ObservatoryEasyPassReward', 'ObservatoryEasyPassActiveBc'],
    throttleSeek: ['ObservatoryStageBattle'],
    throttleAstrology: ['ObservatoryAstrology', 'ObservatoryAstrologyBuyCount'],
    throttleBuildings: ['ObservatoryFeastList'],
    throttleBuilding: [
      'ObservatoryFeastOpenTips',
      'ObservatoryFeastStart',
      'ObservatoryFeastGetGift',
      'ObservatoryFeastGetBc',
      'ObservatoryFeastStartBc',
      'ObservatoryFeastEnd',
    ],
    throttleSeekAll: [itemCount(eItem.ObservatoryTicket)],
    throttleEasyPassAll: [itemKind(CmdItemType.observatoryStar)],
    putOut: [activityEnd(CmdEnumActivityType.observatory)],
  };

  private get activityIds() {
    return DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.observatory).map(({ activityId }) => activityId);
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    for (const fnId of functions) wishes.uiFnOpen?.set(fnId, () => this.init());
    return wishes;
  }

  /** Updates all badges. Also called when the player's level unlocks an observatory. */
  override init() {
    this.throttle(this.activityIds);
    this.throttleBuildings(this.activityIds);
  }

  throttle(activityIds: readonly string[]) {
    for (const id of activityIds) {
      this.throttleTask(id);
      this.throttleSign(id);
      this.throttleEasyPass(id);
      this.throttleSeek(id);
      this.throttleAstrology(id);
    }
  }

  throttleSign(activityId: string) {
    this.check(activityId, [Welfare, SIGN], (vo) => vo.isActivity() && vo.sign && vo.signDays < SIGN_DAYS);
  }

  throttleTask(activityId: string) {
    const isOn = (vo: ObservatoryVO) => vo.getTasks().some(({ state }) => state === TaskState.Achieved);
    this.check(activityId, [Welfare, TASKS], (vo) => vo.isActivity() && isOn(vo));
  }

  throttleEasyPass(activityId: string) {
    this.check(activityId, [EasyPass], (vo) => vo.refMgr.getEasyPassRefs().some(({ level }) => canClaim(vo, level)));
  }

  throttleSeek(activityId: string) {
    this.check(activityId, [Seek], (vo) => vo.isActivity() && challengesOf(vo) > 0);
  }

  throttleAstrology(activityId: string) {
    this.check(activityId, [Astrology], (vo) => vo.isActivity() && vo.astrologyCount > 0);
  }

  throttleBuilding(activityId: string) {
    this.check(activityId, [Building], (vo) => !vo.refMgr.getConfigRef()?.feedback && vo.isActivity() && hasFeast(vo));
  }

  throttleBuildings(activityIds: readonly string[]) {
    for (const id of activityIds) this.throttleBuilding(id);
  }

  throttleEasyPassAll() {
    for (const id of this.activityIds) this.throttleEasyPass(id);
  }

  throttleSeekAll() {
    for (const id of this.activityIds) this.throttleSeek(id);
  }

  /** Hides all badges of an observatory that has closed, even if there are unclaimed rewards. */
  putOut(activityId: string) {
    const vo = ObservatoryProxy.re.getObservatoryVO(activityId);
    if (!vo) return;
    const badges = [[Welfare, SIGN], [Welfare, TASKS], [Rank], [Building], [EasyPass], [Seek], [Astrology]];
    for (const parts of badges) this.toggle(false, pathOf(vo, parts));
  }

  private check(activityId: string, parts: readonly (string | number)[], isOn: (vo: ObservatoryVO) => boolean) {
    const vo = ObservatoryProxy.re.getObservatoryVO(activityId);
    if (!vo?.activityId || !this.isUse(vo.getFnId())) return;
    this.toggle(isOn(vo), pathOf(vo, parts));
  }
}

/** Returns true if the player has collected enough stars for the reward of this level, and can claim it now. */
export function canClaim(vo: ObservatoryVO, level: number) {
  const row = vo.refMgr.getEasyPassRefs().find((ref) => ref.level === level);
  const stars = ItemUtils.getResItemNum(vo.refMgr.getConfigRef()?.itemRefId ?? 0);
  return !!row && !vo.isReceive(level) && stars >= row.needExp && (!row.active || vo.easyPassActive);
}

/** Returns what an attempt at a stage costs when no free attempts are left. */
export const ticketOf = ({ refMgr }: ObservatoryVO) => ItemUtils.design2itemList(refMgr.getStageRefs()[1]?.cost).at(0);

/** Returns how many attempts the player has: free ones, and those that they can pay with tickets. */
export function challengesOf(vo: ObservatoryVO) {
  const ticket = ticketOf(vo);
  return Math.max(vo.stageCount, 0) + (ticket ? ItemUtils.getResItemNum(ticket.itemRefId) : 0);
}

/** Returns true if the player can hold a feast, or take a gift at the feast of another player. */
function hasFeast(vo: ObservatoryVO) {
  const { re } = ObservatoryProxy;
  if (!vo.feastOpen && re.isCanOpenFeast(vo)) return true;
  const isWelcome = (vo.refMgr.getConfigRef()?.giftGetCount ?? 0) > vo.feastGiftCount;
  return (
    isWelcome && re.getFeastVOs(vo.activityId, true).some((feast) => feast.canReward && feast.getSurplusGift() > 0)
  );
}

export const RPObservatoryCtrl = new ObservatoryCtrl();
