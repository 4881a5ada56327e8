/** Shows the items that a team has earned at a location in the guild war (商会争锋). */
import type { Image, Label } from '../../../../engine';
import type { CmdItemVO } from '../../../../gen/proto/item_pb';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { productOf } from './perMinute';

/** Returns the earned items. If there are none yet, returns the location's product with a count of 0. */
function gainedAt(pointId: number, output: readonly CmdItemVO[] = []) {
  const [gained] = ItemUtils.server2itemList(output);
  if (gained) return gained;
  const point = InvestRefMgr.it.getPointRef(pointId);
  return point ? productOf(point) : null;
}

export function showGain(
  row: { imgReward: Image; lblReward: Label },
  pointId: number,
  output: readonly CmdItemVO[] | undefined,
  textOf: (count: number) => string = String,
) {
  const gained = gainedAt(pointId, output);
  row.imgReward.skin = gained?.getItemIcon() ?? '';
  row.lblReward.text = textOf(gained?.count ?? 0);
}
