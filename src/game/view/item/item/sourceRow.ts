/** Helpers for list entries that link to a source of an item or to another feature. */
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

/** Id of a link to a feature. For a recommended link, "_1" follows the id, as in "12_1". */
export type Source = number | string;

export function readSource(source: Source) {
  const [id, advised] = String(source).split('_').map(Number);
  return { id, isAdvised: advised === 1, row: GetAwayRefMgr.it.getGetAwayRefById(id) };
}

export const isShut = (row: GetAwayRef | null) => !!row?.jumpClass && !OpenMgr.checkOpenId(row.jumpClass);

/** Opens a link. If its feature is locked, shows what unlocks it, and returns undefined. */
export function go(row: GetAwayRef | null, click: PointerEvent, itemRefId?: number): boolean | undefined {
  if (!row) return undefined;
  if (!isShut(row)) return GetWayMgr.it.pushMediatorOfIdWithoutArgs(row.id, click, itemRefId);
  UIHelper.showTips(OpenMgr.checkOpen(row.jumpClass));
  return undefined;
}

/** Closes the dialog about an item, and the screen with the name `target`. */
export function closeBehind(target?: string) {
  ViewMgr.it.popByName('ItemInfoDialog');
  if (target) EventCenter.eventAll(NotifyName.CLOSE_TARGET, target);
}
