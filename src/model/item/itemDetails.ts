/** Opens the screen with the details of an item. The type of the item decides which screen that is. */
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import type { PointerEvent } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { DressUtil } from '../dress/DressUtil';
import { PetUtil } from '../pet/PetUtil';
import { VehicleUtil } from '../vehicle/VehicleUtil';
import type { ItemVO } from './ItemVO';

export type Click = PointerEvent | null;

interface Detail {
  /** Name of the screen in the log of the player's taps. */
  view: string;
  open(item: ItemVO): unknown;
}

const details: Record<number, Detail> = {
  [eITEM_TYPE.clothes]: {
    view: 'DressDetailView',
    open: ({ itemRefId }) => DressUtil.openDressDetailView(itemRefId),
  },
  [eITEM_TYPE.suit]: {
    view: 'DressSuitUpgradeView',
    open: ({ itemRefId, fromPage }) => DressUtil.openDressSuitDetailViewByItemId(itemRefId, fromPage),
  },
  [eITEM_TYPE.vehicle]: {
    view: 'VehicleDetailView',
    open: ({ itemRefId }) => VehicleUtil.showVehicleDetailViewByItemId(itemRefId),
  },
  [eITEM_TYPE.talent]: {
    view: 'TalentDetailedView',
    open: ({ itemRefId, fromPage }) => ViewMgr.it.pushByName('TalentDetailedView', [itemRefId, fromPage]),
  },
  [eITEM_TYPE.pet]: {
    view: 'ItemInfoDialog',
    open: ({ itemRefId }) => PetUtil.showPetPreviewView(itemRefId),
  },
};

/**
 * Opens the details of an item. `flag` adds buttons to use or sell it, and `showsSources` adds links to its sources.
 */
export function showCustomItemDetail(
  item: ItemVO | null | undefined,
  type = -1,
  flag = false,
  showsSources = true,
  fromPage?: unknown,
  click?: Click,
) {
  if (!item) return;
  if (!showsSources) return showCommonItemDetail(item, type, flag, showsSources, fromPage);
  if (!item.getItemConfig()) return;
  const detail = details[item.type];
  if (click?.target) {
    const body = { target: click.target, views: [detail?.view ?? 'ItemInfoDialog'] };
    AppFacade.it.sendNotification(MGNotifyName.SEND_BE_NET_BIND_VIEW_CMD, body);
  }
  if (detail) detail.open(item);
  else showCommonItemDetail(item, type, flag, showsSources, fromPage);
}

/** Opens the dialog about an item, even if items of this type have a screen of their own. */
export function showCommonItemDetail(
  item: ItemVO,
  _type = -1,
  flag = false,
  showsSources = true,
  fromPage: unknown = null,
) {
  ViewMgr.it.pushByName('ItemInfoDialog', [item, flag, showsSources, fromPage]);
}
