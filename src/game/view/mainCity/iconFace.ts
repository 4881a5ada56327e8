/** Picture and name of an icon on the city screen. They belong to a feature, but a timed activity can replace them. */
import type { FunctionOpenRef } from '../../../core/config/FunctionOpenRefMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

interface IconFace {
  skin: string;
  name: string;
  activity: DynamicActivityVO | null | undefined;
}

interface BigGiftRef {
  fnId: number;
  icon: string;
  name: string;
}

export function iconFace(row: FunctionOpenRef, activityId?: string): IconFace {
  const activity = DynamicActivityProxy.re.getActivityVOByOpenId(row.refId, activityId);
  const own = bigGiftFace(row.refId);
  const icon = own?.icon || activity?.mainIcon;
  return {
    skin: icon ? PathUtil.getMainIcon(icon) : PathUtil.getMainIcon2(row),
    name: own?.name || activity?.activityName || row.name,
    activity,
  };
}

/**
 * If the feature `fnId` sells a large pack of items, returns the pack's picture and name. Otherwise returns undefined.
 */
function bigGiftFace(fnId: number): BigGiftRef | undefined {
  const activities = DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.BigGift);
  return activities
    ?.map(({ refs }) => (refs as { bigConfigRef?: BigGiftRef[] }).bigConfigRef?.[0])
    .find((row) => Number(row?.fnId) === fnId);
}
