/** Tests the screen where players exchange items for talents (staff members), or for fragments that upgrade them. */
import { expect, it } from 'vitest';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

// Starts with 8 items, enough for two exchanges at 4 each. The first brings the talent, the second
// its fragments, and the third attempt opens `ItemInfoDialog` because nothing is left. The badge
// must show at 8 items and be gone at 0.
it.each([
  [1, eItem.BigFour1, 900016, eFnId.bigFour],
  [2, eItem.BigFour2, 900007, eFnId.bigFour1],
])('exchanges items for a talent, then for its fragments: list %i', async (type, currency, talentId, fnId) => {
  const { player } = await game({ open: 'BigFourView', args: type, player: { level: 9, items: { [currency]: 8 } } });
  await player.wait(1000);
  expect(RPMgr.isShow(RPPathMgr.prePath(fnId))).toBe(true);
  await player.tap('btnExchange', { row: 0 });
  expect([!!TalentProxy.re.getTalentInfoVO(talentId), player.owns(currency)]).toEqual([true, 4]);
  await player.wait(3000);
  // Closes whatever the exchange has opened, however many screens that is, until the list is in
  // front again.
  while (player.screen !== 'BigFourView') await player.close();
  await player.tap('btnExchange', { row: 0 });
  // A talent's fragments have its id plus 10,000, for example 910016 for talent 900016.
  expect([player.owns(talentId + 10000) > 0, player.owns(currency)]).toEqual([true, 0]);
  await player.wait(3000);
  while (player.screen !== 'BigFourView') await player.close();
  expect(RPMgr.isShow(RPPathMgr.prePath(fnId))).toBe(false);
  await player.tap('btnExchange', { row: 0 });
  expect(player.screen).toBe('ItemInfoDialog');
});
