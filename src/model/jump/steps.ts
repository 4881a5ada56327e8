/**
 * Functions that run when the player taps an in-game link. Only links that do more than open one screen need such a
 * function.
 */
import { eItem } from '../../core/defs/eItem';
import type { PointerEvent } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BargainProxy } from '../bargain/BargainProxy';
import { InvestmentProxy } from '../investment/InvestmentProxy';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { SoulmateRefMgr } from '../soulmate/config/SoulmateRefMgr';
import { SoulmateProxy } from '../soulmate/SoulmateProxy';
import { SoulmateUtil } from '../soulmate/SoulmateUtil';
import { closeFrontDialog, type Jump, open, recorded, run } from './ways';

/** State of a product while the player pays for its development, from `eState`. */
const CAPITAL_INJECTION = 2;

export function showRenown({ click }: Jump) {
  const renown = new ItemVO(eItem.RENOWN, ItemProxy.re.getCount(eItem.RENOWN));
  ItemUtils.showCustomItemDetail(renown, -1, false, true, null, click);
}

/** Opens the bargaining screen, or the player's current stage if they have begun one. */
export async function openBargain() {
  closeFrontDialog();
  const stage = BargainProxy.re.getCurStage();
  if (stage > 0) await BargainProxy.re.send3603(stage);
  ViewMgr.it.pushByName(stage > 0 ? 'BargainBattleView' : 'BargainMainView');
}

export function openHoneyClub({ id }: Jump) {
  const soulmateId = SoulmateUtil.getSoulmateIdByGetWay(id);
  if (checkTipsMet(soulmateId)) ViewMgr.it.pushByName('SoulmateHoneyClubDialog', soulmateId);
}

/** Opens a soulmate's screen, and on top of it the dialog where the player gives them presents. */
export function soulMateAndGiftJump(soulmateId: number, source: unknown, click?: PointerEvent | null) {
  if (!checkTipsMet(soulmateId)) return;
  const screens = ['SoulmatePlayerMainDialog', 'SoulmateGiftgivingDialog'] as const;
  const openBoth = () => {
    for (const screen of screens) ViewMgr.it.pushByName(screen, [soulmateId, source]);
  };
  recorded(screens, run(openBoth))({ id: 0, fnId: 0, click });
}

/** Returns true if the player has met this soulmate. Otherwise shows a message that says how to meet them. */
function checkTipsMet(soulmateId: number) {
  if (SoulmateProxy.re.isHasSoulmate(soulmateId)) return true;
  UIHelper.showTips(SoulmateRefMgr.it.getSoulmateRefById(soulmateId)?.unlockDesc);
  return false;
}

export function openManorWorkshop({ extra }: Jump) {
  ViewMgr.it.pushByName('ManorMain', [null, false], () => {
    ViewMgr.it.popByName('ManorBookMain');
    ViewMgr.it.pushByName('MakeView', Number(extra) || null);
  });
}

/** Opens the product that the player is developing, or otherwise the main screen of product development (研制坊). */
export function openInvestments(jump: Jump) {
  closeFrontDialog();
  const waiting = InvestmentProxy.re.getTypeInvestmentInfoVOs1(CAPITAL_INJECTION);
  return open(waiting.length ? 'InvestmentStepMainMediator' : 'InvestmentMainView')(jump);
}
