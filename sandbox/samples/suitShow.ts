/**
 * Sample data with which `npm run shot` draws the screens of the suit show (服饰展), where players exhibit whole suits to
 * earn items.
 */
import { sleep } from '../../src/core/util/sleep';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ClothingSuitShowProxy } from '../../src/model/suitShow/ClothingSuitShowProxy';
import { ClothingSuitShowRefMgr } from '../../src/model/suitShow/ClothingSuitShowRefMgr';

const theme = () => ClothingSuitShowRefMgr.it.getRefs()[0];

export const ClothingSuitShowView = () => undefined;
export const ClothingSuitShowThemeDialog = () => [1, theme()];
export const ClothingSuitShowThemeFreeDialog = () => [2, theme()];
export const ClothingSuitShowHelpDialog = () => undefined;
export const ClothingSuitShowRankDialog = () => undefined;
export const ClothingSuitShowTarPlayerView = () => [110];

/** Shows another player's suits in all slots of the exhibition. */
export const ClothingSuitShowView$full = async () => {
  const show = ClothingSuitShowProxy.re.getClothingSuitShowBO();
  const { type } = show.getGlobalInfo();
  ViewMgr.it.pushByName('ClothingSuitShowView');
  await sleep(500);
  const seats = show.getCmdClothingSuitShowSeatInfos(type);
  for (const [index, seat] of seats.entries())
    Object.assign(seat, { playerId: 110, playerName: '容半弦', suitRefId: [121, 124, 127][index] });
  ClothingSuitShowProxy.re.sendNotification('3121');
  await sleep(2500);
};
