/** Sample data with which `npm run shot` draws the screens of the player's shops. */
import { sleep } from '../../src/core/util/sleep';
import { NodeEvent } from '../../src/engine';
import type { IndustryMainUI } from '../../src/gen/ui/ui/building/IndustryMainUI';
import type { BaseMediator } from '../../src/mg/view/common/BaseMediator';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { IndustryRefMgr } from '../../src/model/building/config/IndustryRefMgr';

const bottomRow = ['btnSettle', 'btnDecorate', 'btnRank', 'btnLuckyCat', 'btnExtend', 'btnExtension', 'imgTen'];
const withItsPanel = { covered: [...bottomRow, 'viewRes', 'ChatPreviewView', 'lbLine'] };

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // The open panel covers the buttons at the bottom of the screen.
  IndustryMain$decorating: withItsPanel,
  IndustryMain$settling: withItsPanel,
};

export const BuildingBuildlDialog = () => [2];
export const BuildingBuildlDialog$locked = () => [3];
export const BuildingBuySucDialog = () => [1];
export const BuildingExtensionDialog = () => [1];
export const BuildingExtensionSucDialog = () => [1, 1, 60];
export const IndustryUnlockTips = () => 2;
export const BuildingProfitDetailsDialog = () => [1];
export const IndustryMain = () => [1];
export const IndustryRankDialog = () => 51;
export const MakeMoneyView = () => undefined;
export const TalentAppointmentDialog = () => [1, 0];
export const IndustryFurnitureInfo = () => IndustryRefMgr.it.getFurnitureRef(311063) ?? null;
/** Opens the screen of a shop, and taps `button`, which opens a panel on this screen. */
const withPanel = (button: 'btnDecorate' | 'btnSettle') => async () => {
  ViewMgr.it.pushByName('IndustryMain', [1]);
  const { view } = ViewMgr.it.getMediator('IndustryMain') as BaseMediator<IndustryMainUI>;
  view[button].event(NodeEvent.Tap, { target: view[button] });
  await sleep(1500);
  return [1];
};
export const IndustryMain$decorating = withPanel('btnDecorate');
export const IndustryMain$settling = withPanel('btnSettle');
