/** Functions for rewards and conditions in product development (研制坊), where players make products and sell them. */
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
  /** Returns the text of a condition that unlocks a type of product, and the player's progress towards it. */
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

  /** Reads the rewards for one quality from a column of `InvestmentRewardRef`. Leaves out random rewards. */
  static getItemReward(column: string | undefined, order: number): ItemVO[] {
    const entries = partOf(column, order).split(',');
    return ItemUtils.design2itemList(entries.filter((entry) => !entry.startsWith(REWARD_GROUP)).join(','));
  }

  /** Returns what the player gets for selling this product. */
  static rewardsOf(product: InvestmentBaseInfoVO): ItemVO[] {
    const { investmentRewardRef, investmentOrder, characteristicReward } = product;
    return [...InvestmentUtils.getItemReward(investmentRewardRef?.reward, investmentOrder), ...characteristicReward];
  }

  // ---- finished products, attempts and bonuses

  /** How many finished products the player can have at the same time. */
  static get capacity() {
    const more = DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige14);
    return GameUtil.getConstantRefNumber('investmentCapacity') + more;
  }

  /** The player's finished products. Products that a partner already helps to sell come first. */
  static get products() {
    const { re } = InvestmentProxy;
    return [eState.listing, eState.endOfProject].flatMap((state) => re.getTypeInvestmentInfoVOs1(state));
  }

  /** Returns true if the player still needs a partner to sell this product. */
  static isFree({ baseInfo }: InvestmentInfoVO) {
    return baseInfo.state === eState.endOfProject;
  }

  /** Returns true if there is room for another finished product. Otherwise shows a message. */
  static checkTipsRoom() {
    const hasRoom = InvestmentUtils.products.length < InvestmentUtils.capacity;
    if (!hasRoom) UIHelper.showTips(Lang.Lang.lb31);
    return hasRoom;
  }

  /** Returns true if the player has an attempt left to develop a product. Otherwise offers more attempts. */
  static checkTipsCounts(click?: PointerEvent) {
    if (ItemUtils.getResItemNum(INJECTION_NUM) > 0) return true;
    InvestmentUtils.buyCounts(click);
    UIHelper.showTips(Lang.w90);
    return false;
  }

  static buyCounts(click?: PointerEvent) {
    UIHelper.commonBuySelectAdDialog(INJECTION_NUM, INJECTION_CARD, click);
  }

  /** Returns how much more a sale with a friend or a guild member earns, in percent. */
  static bonus(relation: 'Friend' | 'Guild') {
    return GameUtil.getConstantRefNumber(`investment${relation}Buff`) / 100;
  }

  // ---- conditions for quick development

  /** Returns true if the player can develop a whole product at once. Otherwise tells them what is missing. */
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

  /** Returns false if the player needs a refresh card (刷新券) to get a product of the chosen quality, but has none. */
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
