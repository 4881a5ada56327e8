/** What the rows share that lead to where something is to be had. */
import { type GetAwayRef, GetAwayRefMgr } from '../../../../core/config/GetAwayRefMgr';
import { NotifyName } from '../../../../core/defs/NotifyName';
import type { PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';

declare global {
  interface NewsBodies {
    [NotifyName.CLOSE_TARGET]: string;
  }
}

/** A jump id; as the text "id_1" a recommended one. */
export type Source = number | string;

export function readSource(source: Source) {
  const [id, advised] = String(source).split('_').map(Number);
  return { id, isAdvised: advised === 1, row: GetAwayRefMgr.it.getGetAwayRefById(id) };
}

export const isShut = (row: GetAwayRef | null) => !!row?.jumpClass && !OpenMgr.checkOpenId(row.jumpClass);

/** Goes there, or tells what opens the way. Nothing where it is shut. */
export function go(row: GetAwayRef | null, click: PointerEvent, itemRefId?: number): boolean | undefined {
  if (!row) return undefined;
  if (!isShut(row)) return GetWayMgr.it.pushMediatorOfIdWithoutArgs(row.id, click, itemRefId);
  UIHelper.showTips(OpenMgr.checkOpen(row.jumpClass));
  return undefined;
}

/** The screens on the way make room: the item's dialog, and the one that the row was told of. */
export function closeBehind(target?: string) {
  ViewMgr.it.popByName('ItemInfoDialog');
  if (target) EventCenter.eventAll(NotifyName.CLOSE_TARGET, target);
}
