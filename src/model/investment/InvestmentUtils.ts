/** What the screens of investments share: rewards, unlocking, room for products, and whether a quick run may start. */
import { eDestinyPrivigeEffect } from '../../core/defs/eDestinyPrivigeEffect';
import { eItem } from '../../core/defs/eItem';
import { eState } from '../../core/defs/eState';
import { TASK_TYPE } from '../../core/defs/TASK_TYPE';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { StringUtil } from '../../core/util/StringUtil';
import type { PointerEvent } from '../../engine';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { DestinyProxy } from '../destiny/DestinyProxy';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { GlobalData } from '../player/GlobalData';
import type { FinishCondition } from '../task/MainTaskRefMgr';
import type { InvestmentBaseInfoVO } from './InvestmentBaseInfoVO';
import type { InvestmentInfoVO } from './InvestmentInfoVO';
import { InvestmentProxy } from './InvestmentProxy';
import { InvestmentRefMgr } from './InvestmentRefMgr';
import { partOf } from './projectRewards';

const { INJECTION_NUM, INJECTION_CARD, PROJECT_CARD } = eItem;
const REWARD_GROUP = '2_';

export class InvestmentUtils {
  /** How far she is on the way to a kind of product. */
  static investmentTask({ type, target, condition }: FinishCondition): {
    name: string;
    totalNum: number;
    currNum: number;
  } {
    if (type === TASK_TYPE.listingInvestment) {
      const currNum = InvestmentUtils.getTotalInvestmentHistoryInfoVONum();
      return { name: StringUtil.format(Lang.p126, target), totalNum: target, currNum };
    }
    if (type === TASK_TYPE.listingTargetInvestment) {
      const kind = Number(condition);
      const name = StringUtil.format(Lang.p127, InvestmentRefMgr.it.getRef(kind)?.name, target);
      return { name, totalNum: target, currNum: InvestmentProxy.re.getInvestmentHistoryInfoVO(kind)?.count ?? 0 };
    }
    return { name: '', totalNum: target, currNum: 0 };
  }

  static getTotalInvestmentHistoryInfoVONum() {
    return InvestmentProxy.re.verInvestmentHistoryInfoVOs.reduce((sum, { count }) => sum + count, 0);
  }

  /** A quality's part of a column, without what is drawn by chance. */
  static getItemReward(column: string | undefined, order: number): ItemVO[] {
    const entries = partOf(column, order).split(',');
    return ItemUtils.design2itemList(entries.filter((entry) => !entry.startsWith(REWARD_GROUP)).join(','));
  }

  /** All that a product brings. */
  static rewardsOf(product: InvestmentBaseInfoVO): ItemVO[] {
    const { investmentRewardRef, investmentOrder, characteristicReward } = product;
    return [...InvestmentUtils.getItemReward(investmentRewardRef?.reward, investmentOrder), ...characteristicReward];
  }

  // ---- room for products

  static get capacity() {
    const more = DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige14);
    return GameUtil.getConstantRefNumber('investmentCapacity') + more;
  }

  /** Listed ones first. */
  static get products() {
    const { re } = InvestmentProxy;
    return [eState.listing, eState.endOfProject].flatMap((state) => re.getTypeInvestmentInfoVOs1(state));
  }

  /** Nobody has joined it so far. */
  static isFree({ baseInfo }: InvestmentInfoVO) {
    return baseInfo.state === eState.endOfProject;
  }

  /** Says so if there is none. */
  static checkTipsRoom() {
    const hasRoom = InvestmentUtils.products.length < InvestmentUtils.capacity;
    if (!hasRoom) UIHelper.showTips(Lang.Lang.lb31);
    return hasRoom;
  }

  /** Without any left it leads to more. */
  static checkTipsCounts(click?: PointerEvent) {
    if (ItemUtils.getResItemNum(INJECTION_NUM) > 0) return true;
    InvestmentUtils.buyCounts(click);
    UIHelper.showTips(Lang.w90);
    return false;
  }

  static buyCounts(click?: PointerEvent) {
    UIHelper.commonBuySelectAdDialog(INJECTION_NUM, INJECTION_CARD, click);
  }

  /** What a partner's relation adds, in percent. */
  static bonus(relation: 'Friend' | 'Guild') {
    return GameUtil.getConstantRefNumber(`investment${relation}Buff`) / 100;
  }

  // ---- the quick run

  /** Whether one may start; says what is missing. */
  static investmentJudge(): boolean {
    return (
      InvestmentUtils.checkTipsCounts() &&
      InvestmentUtils.checkTipsRoom() &&
      InvestmentUtils.checkTipsMoney() &&
      InvestmentUtils.checkTipsChoice()
    );
  }

  private static checkTipsMoney() {
    const row = InvestmentRefMgr.it.getRewardRef(GlobalData.player.identityRefId);
    const [cost] = ItemUtils.design2itemList(row?.onceCost);
    const times = InvestmentRefMgr.it.getRef(1)?.times ?? 1;
    if (!cost || cost.getBagCount() >= cost.count * times) return true;
    UIHelper.showTips(Lang.m240);
    ItemUtils.moneyNotEnough();
    return false;
  }

  /** Where only a good project will do, one must be there or be had for a card. */
  private static checkTipsChoice() {
    const { re } = InvestmentProxy;
    const config = re.getQuickConfig();
    if (!config?.autoRefresh || config.autoNotFit || ItemUtils.getResItemNum(PROJECT_CARD) > 0) return true;
    if (re.isInvestmentInfoVO(eState.notAccepted, config.autoChooseOrder)) return true;
    UIHelper.showItemGetWay(new ItemVO(PROJECT_CARD, 1));
    UIHelper.showTips(Lang.m241);
    return false;
  }
}
