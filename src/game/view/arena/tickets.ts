/** Battles in the arena cost a ticket each; without one she is offered more. */
import { eItem } from '../../../core/defs/eItem';
import type { PointerEvent } from '../../../engine';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonAlertPurLogic } from '../common/item/CommonAlertPurLogic';

const MOST = 5;

export const buyTickets = (event?: PointerEvent) => CommonAlertPurLogic.onClickAdd(eItem.HOUSE_CONTRACT, event);

export function challenge(playerId: number, event: PointerEvent) {
  if (!ItemUtils.getResItemNum(eItem.HOUSE_CONTRACT)) return buyTickets(event);
  BeMgr.it.bindCode(event.target, CmdCode.ArenaChallenge);
  ArenaProxy.re.send2106(playerId);
}

export function sweep(playerId: number, event: PointerEvent) {
  const count = Math.min(MOST, ItemUtils.getResItemNum(eItem.HOUSE_CONTRACT));
  if (!count) return buyTickets(event);
  BeMgr.it.bindCode(event.target, CmdCode.ArenaFastChallenge);
  ArenaProxy.re.send2108(playerId, count);
}
