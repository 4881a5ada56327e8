/** Adds hints below locked buttons. They tell which VIP level or monthly card unlocks the button. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { MonthlyCardRefMgr } from '../../../core/config/MonthlyCardRefMgr';
import { INS, REQ } from '../../../core/defs/classes';
import type { Node } from '../../../engine';
import { callByName } from '../../../framework/callByName';

interface Hint extends Node {
  strFormat: string;
}

const GAP = 2;

export function addVipUnlockItem(button: Node | null | undefined, fnId: number, format = '') {
  if (!button?.visible || callByName('OpenMgr', 'checkOpenId', fnId)) return undefined;
  return hang(button, FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId), format);
}

export function addMonthCardUnlockItem(button: Node | null | undefined, cardId: number, format = '') {
  if (!button?.visible || callByName('ActivityProxy', 'isMonthCardEnable', cardId)) return undefined;
  return hang(button, MonthlyCardRefMgr.it.getMonthlyCardRefById(cardId), format);
}

function hang(button: Node, row: unknown, format: string): Node | undefined {
  // Nothing is sold while an app store reviews the game, so players couldn't follow the hint.
  if ((REQ('SdkUtils') as { hideRecharge?: boolean } | undefined)?.hideRecharge) return undefined;
  const hint = row ? INS<Hint>('VipUnlockItem') : undefined;
  if (!hint) return undefined;
  hint.strFormat = format;
  hint.dataSource = row;
  hint.y = button.height + GAP;
  hint.centerX = 0;
  return button.addChild(hint);
}
