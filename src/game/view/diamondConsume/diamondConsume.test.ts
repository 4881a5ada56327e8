/** Tests the diamond spending rewards (千金散尽), which players claim for the diamonds that they spend. */
import { expect, it } from 'vitest';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { DiamondConsumeProxy } from '../../../model/diamondConsume/DiamondConsumeProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';

it('counts spent diamonds, and gives each reward once', async () => {
  const her = { level: 12, items: { [eItem.DIAMONDS]: 1000 } };
  const { player, server } = await game({ open: 'MainCityView', player: her });
  GetWayMgr.it.pushMediatorOfId(eGetWay.DiamondConsume, '', null);
  await player.wait(500);
  expect([player.text('lbCount', { row: 0, list: 'list' }), player.text('btnGet', { row: 0, list: 'list' })]).toEqual([
    '(0/100)',
    Lang.m6,
  ]);
  server.take(player.record, [[eItem.DIAMONDS, 600]]);
  await player.wait(300);
  expect(player.text('lbCount', { row: 1, list: 'list' })).toBe('(500/500)');
  await player.tap('btnGet', { row: 0, list: 'list' });
  for (let count = 0; player.screen !== 'DiamondConsumeMain' && count < 4; count++) await player.close();
  // The claimed reward has moved to the end of the list, so the reward for 500 diamonds is the first one now.
  expect(player.text('lbDesc', { row: 0, list: 'list' })).toContain('500');
  const { activityId } = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.DiamondConsume)!;
  for (const refId of [1, 3, 99])
    await expect(DiamondConsumeProxy.re.sendDiamondConsumeProcessReward(activityId, refId)).rejects.toBeTruthy();
});
