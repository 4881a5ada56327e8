/** Tests of the leaderboards (排行), and of the player card that opens from them. */
import { expect, it, vi } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { Lang } from '../../../core/text/Lang';
import type { Button, List } from '../../../engine';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import type { CommonRankVO } from '../../../model/common/CommonRankVO';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';

/**
 * Plays through the leaderboard screens with a simulated player and server, and compares what the
 * player sees at chosen moments. Several tests record states along the way and check them together
 * at the end, so a failure shows the sequence and not just one value. The expectations depend on
 * the tables and on the answers of the test server, for example on which board comes first and
 * which rewards are still unclaimed.
 */
const { makeMoney, power, clothingCount } = CmdRankType;

it('opens the leaderboards from the city screen, and a player card after a tap on a portrait', async () => {
  const { player } = await game({
    open: 'MainCityView',
    args: TabArgs.create({ tabIndex: MainCityTab.Building }),
    player: { level: 8 },
  });
  await player.tap(`MainCityIconItem${eFnId.WeekendFrenzy}`);
  await player.tap(`MainCitySmallIconItem${eFnId.rank}`);
  // Skips two entries, so `third` is the entry at index 2, the same row that is tapped next.
  const [, , third] = player.find<List>('listRank').array as CommonRankVO[];
  await player.tap('head', { list: 'listRank', row: 2 });
  expect([player.screen, player.text('lbName'), player.sees('btnChat')]).toEqual([
    'OtherPlayerDescDialog',
    third.getNickname(),
    false,
  ]);
  await player.tap('btnAdd');
  expect([player.tip(), player.sees('lbApplied')]).toEqual([Lang.languageFriend.friendApplySent, true]);
  // The leaderboard behind this player card requests another player's data. The card must not change.
  FriendProxy.re.sendOtherPlayerDesc(103);
  // Gives the reply time to arrive. Without this pause, the check could pass before the other
  // player's data had a chance to replace the name.
  await player.wait(400);
  expect(player.text('lbName')).toBe(third.getNickname());
});

it('opens the next leaderboard with a reward after the player has claimed one', async () => {
  const { player, server } = await game({ open: 'RankMain', args: { subArgs: power } });
  // The screen isn't asked for its board. The type of the first entry tells it, and an empty list
  // gives undefined.
  const board = () => player.find<List>('listRank').array[0]?.getType();
  const seen = [board(), player.sees('boxWorship')];
  await player.choose('listRank', 1);
  // Meanwhile, a timed activity requests another leaderboard.
  await RankProxy.re.send2203(clothingCount);
  // The box is expected to be hidden since the second entry was chosen. The reply about the other
  // board must not bring it back.
  seen.push(player.sees('boxWorship'));
  await player.choose('listRank', 0);
  await player.tap('btnWorship');
  seen.push(player.screen);
  await player.close();
  // The first three values were recorded on the way. The last one is read now, after the dialog
  // has closed, when the screen should have moved on from `power` to `makeMoney`.
  expect([...seen, board()]).toEqual([power, true, false, 'RankWorshipDialog', makeMoney]);
  await player.choose('listTab', 2);
  expect(board()).toBe(clothingCount);
  // On the next day, the reward can be claimed again, even if the leaderboard stays on the screen.
  await player.choose('listTab', 1);
  const isPaid = player.find<Button>('btnWorship').gray;
  // Has to be set before the day changes, so that the request that follows the change receives a
  // reward that can be claimed.
  server.answer(CmdCode.RankInfo, { type: power, myRank: { dailyReward: true } });
  await RankProxy.re.dealOClock();
  await player.wait(20);
  expect([isPaid, player.find<Button>('btnWorship').gray]).toEqual([true, false]);
});

it('marks the tabs of leaderboards whose reward the player can claim', async () => {
  const { player } = await game({ open: 'RankMain', args: { subArgs: makeMoney } });
  const badges = () => [0, 1, 2].map((row) => player.hasBadge('btnTab', { list: 'listTab', row }));
  const before = badges();
  await player.tap('btnWorship');
  // The badges are updated with a throttle after a reward is claimed, so they need a moment before
  // they are read again.
  await player.wait(1000);
  await player.close();
  expect([before, badges()]).toEqual([
    [true, true, true],
    [false, true, true],
  ]);
});

it('marks cross-server leaderboards on the next day even if the server names their rewards late', async () => {
  const { player } = await game({ open: 'RankMain', args: { tabIndex: 1 } });
  const hasBadge = () => player.hasBadge('btnTab', { list: 'listTab', row: 0 });
  await player.tap('btnWorship');
  await player.wait(1000);
  await player.close();
  const before = hasBadge();
  // The request now succeeds without delivering anything, so the day changes while the reward data
  // is still missing. The real request runs only after the mock is restored.
  const load = vi.spyOn(RankProxy.re, 'send2240').mockResolvedValue();
  await player.wait(Day);
  load.mockRestore();
  await RankProxy.re.send2240();
  await player.wait(1000);
  expect([before, hasBadge()]).toEqual([false, true]);
});

it('shows a message instead of the cross-server leaderboards if they are closed', async () => {
  const { player, server } = await game();
  server.answer(CmdCode.ServerGroup, { groups: [{ funcType: 2, serverId: [1], isOpen: false }] });
  // The player enters again so that the game starts with the changed server groups.
  await player.leave();
  await player.enter('tester');
  await player.open('RankMain', { tabIndex: 0 });
  await player.tap('item1');
  // The list is still visible, which shows that the refused tab left the first page in place.
  expect([player.tip(), player.sees('listRank')]).toEqual([Lang.l6, true]);
});
