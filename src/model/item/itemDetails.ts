/** Opens the detail screen that fits an item. */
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
  /** The screen, as the behaviour log names it. */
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

export function showCommonItemDetail(
  item: ItemVO,
  _type = -1,
  flag = false,
  showsSources = true,
  fromPage: unknown = null,
) {
  ViewMgr.it.pushByName('ItemInfoDialog', [item, flag, showsSources, fromPage]);
}
