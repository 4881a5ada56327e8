/** The encore takes over the icons of the activities behind it, and gives them back when it ends. */
import { beforeEach, expect, it } from 'vitest';
import { encore } from '../../../../sandbox/samples/clothingReturn';
import { eFnId } from '../../../core/defs/eFnId';
import { RPMgr } from '../../../framework/RPMgr';
import { ClothingReturnProxy } from '../../../model/clothingReturn/ClothingReturnProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { clothingReturnCtrl } from './clothingReturnCtrl';

let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game({ open: 'MainCityView', player: { level: 12 } }));
  encore();
});

const isOpen = (fnId: number) => ClothingReturnProxy.re.isOpen(fnId);

it('keeps the icons of what it took over hidden until it ends', () => {
  const during = [eFnId.Observatory1, 3702, 3710].map(isOpen);
  SocketClient.it.event(CmdCode.DynamicActivityDelete, { activityId: 'encore' });
  expect([during, isOpen(eFnId.Observatory1)]).toEqual([[false, false, true], true]);
});

it('leads to its activities, and lights up as one of them does', async () => {
  const badge = RPPathMgr.prePath(eFnId.EncoreActivity);
  RPMgr.show('normalClothing.term1.gift');
  clothingReturnCtrl.showRPMain();
  const isOn = RPMgr.isShow(badge);
  await player.open('ClothingReturnMainView');
  await player.tap('view3');
  const words = player.screen;
  await player.close();
  await player.tap('view2');
  const first = [player.text('labName'), player.sees('btnLeft'), player.hasBadge('btnGo')];
  await player.tap('btnRight');
  const second = [player.text('labName'), player.sees('btnLeft'), player.hasBadge('btnGo')];
  expect([isOn, words, first, second]).toEqual([true, 'CollectWordMain', ['枫信', false, false], ['雪霁', true, true]]);
});
