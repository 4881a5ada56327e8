/** Sample data with which `npm run shot` draws the screens of the farm, where players grow trees. */
import { create } from '@bufbuild/protobuf';
import { Hour, Minute } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { sleep } from '../../src/core/util/sleep';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { NodeEvent } from '../../src/engine';
import { CmdFarmInfoRspMsgSchema } from '../../src/gen/proto/farm_pb';
import type { FarmViewUI } from '../../src/gen/ui/ui/farm/FarmViewUI';
import type { BaseMediator } from '../../src/mg/view/common/BaseMediator';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { FarmProxy } from '../../src/model/farm/FarmProxy';
import { ItemVO } from '../../src/model/item/ItemVO';
import { GlobalData } from '../../src/model/player/GlobalData';

/**
 * Shows a farm with one empty plot of land, and with trees of different ages on other plots. The remaining plots are
 * locked.
 */
const grown = () => {
  const now = TimerUtils.serverTime;
  const plots: [seedRefId: number, left: number][] = [
    [0, 0],
    [205103, 50 * Minute],
    [205104, 2 * Hour],
    [205105, Hour],
    [205101, -1],
    [205102, 9 * Minute],
  ];
  const farmland = plots.map(([seedRefId, left], index) => {
    return { index: index + 1, seedRefId, harvestTime: BigInt(now + left) };
  });
  const reply = create(CmdFarmInfoRspMsgSchema, { playerId: GlobalData.player.playerId, farmland });
  FarmProxy.re.cmdFarmInfoReqMsg = async () => (FarmProxy.re as any).postInfo(reply);
};

export const FarmView = grown;
/** Opens the farm, and taps this button to open its list of seeds or fertilisers. */
const withList = (button: 'imgPlant' | 'imgFertilize') => async () => {
  grown();
  ViewMgr.it.pushByName('FarmView');
  await sleep(500);
  const { view } = ViewMgr.it.getMediator('FarmView') as BaseMediator<FarmViewUI>;
  view[button].event(NodeEvent.Tap, { target: view[button] });
  await sleep(500);
};
export const FarmView$seeds = withList('imgPlant');
export const FarmView$food = withList('imgFertilize');
export const FarmUnlockView = () => [new ItemVO(eItem.GOLD, 500), () => {}];
