/**
 * Tests the preview of features that open later: its button in the city, the conditions of features, and their gifts.
 */
import { expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import { eItem } from '../../../core/defs/eItem';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';

// Follows one player through two level-ups. After 150 renown the button appears without a badge,
// and the previewed feature still asks for level 3. After 300 more its gift can be claimed, which
// adds 200 gold and removes the badge. Each step builds on the previous one, so their order
// matters.
it('previews features from level 2 on, and gives a gift for each feature that has opened', async () => {
  const { player, server } = await game({ open: 'MainCityView' });
  expect(player.sees('boxFuncForeshow')).toBe(false);
  const her = player.record;
  server.give(her, [[eItem.RENOWN, 150]]);
  await player.wait(1000);
  // Whatever opened on top of the city after the level-up is closed first, because the checks
  // below need the city in front.
  while (player.screen !== 'MainCityView') await player.close();
  expect([player.sees('boxFuncForeshow'), player.hasBadge('boxFuncForeshow')]).toEqual([true, false]);
  await player.tap('boxFuncForeshow');
  expect([player.text('lbCondition'), player.text('lbState')]).toEqual(['角色等级3级', '(当前2级)']);
  await player.tap('boxReward');
  expect([player.tip(), player.screen]).toEqual(['角色等级3级开启', 'FuncForeshowDialog']);
  await player.close();

  server.give(her, [[eItem.RENOWN, 300]]);
  await player.wait(1000);
  while (player.screen !== 'MainCityView') await player.close();
  expect(player.hasBadge('boxFuncForeshow')).toBe(true);
  await player.tap('boxFuncForeshow');
  const before = player.owns(eItem.GOLD);
  // The first claim is refused, and the gift must not look claimed afterwards. The `null` below
  // ends the forced error, so the next tap succeeds.
  server.answer(CmdCode.FuncForeShowReward, error(1));
  await player.tap('boxReward');
  server.answer(CmdCode.FuncForeShowReward, null);
  expect(player.sees('imgGot')).toBe(false);
  await player.tap('boxReward');
  // A second tap on a claimed gift only shows a tip: the gold rises by 200, not 400.
  await player.tap('boxReward');
  expect([player.owns(eItem.GOLD) - before, player.sees('imgGot'), player.tip(), player.hasBadge('boxReward')]).toEqual(
    [200, true, '已领取奖励', false],
  );
  await player.tap('lbCondition');
  expect([player.screen, player.hasBadge('boxFuncForeshow')]).toEqual(['MainCityView', false]);
  await player.tap('boxFuncForeshow');
  expect(player.text('lbCondition')).toBe('角色等级4级');
});
