/** The contests' hub, from its door in the city. */
import { expect, it } from 'vitest';
import { eGetWay } from '../../../core/defs/eGetWay';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { AppFacade } from '../../../framework/AppFacade';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { game } from '../../../testing/game';

const HUB = 'DyRankActivityNewView';

it('opens from the city once she is far enough, and on the page that a jump means', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 9 } });
  AppFacade.it.sendNotification(NotifyName.MAIN_CITY_CHANGE_TAB, [MainCityTab.Building]);
  await player.wait(500);
  await player.tap('btnChongb');
  expect([player.screen, player.text('titleName')]).toEqual([HUB, '有奖冲榜']);
  await player.close();
  GetWayMgr.it.pushMediatorOfId(eGetWay.BigFour2, '', null);
  await player.wait(300);
  expect([player.screen, player.text('titleName'), player.sees('btnHelp')]).toEqual([HUB, '名人雅士', false]);
});
