/** Tests of leaderboards: the players' ranks, and the daily reward for greeting the best player. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../sandbox/game/GameServer';
import type { Player } from '../../../sandbox/game/Player';
import { Hour } from '../../core/defs/Constants';
import { eFnId } from '../../core/defs/eFnId';
import { eItem } from '../../core/defs/eItem';
import { RPMgr } from '../../framework/RPMgr';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdRankType, CmdRemoteSystemRankType } from '../../runtime/net/protocol/enums';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { GlobalData } from '../player/GlobalData';
import { RankProxy } from './RankProxy';

const { makeMoney, charmRank, clothingCount } = CmdRankType;
/** How many ranks the server sends at a time. */
const PAGE = 100;

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game());
});

/**
 * Tells whether the badge of one leaderboard is shown. Tab 0 holds the leaderboards of the
 * player's own server, tab 1 the cross-server ones.
 */
const badge = (tab: number, board: number) => RPMgr.isShow(RPPathMgr.p3(RPPathMgr.prePath(eFnId.rank), tab, board));

it('ranks the player among many others, by the same income that other screens show', async () => {
  await RankProxy.re.send2203(makeMoney);
  const ranks = RankProxy.re.getRanks(makeMoney) ?? [];
  const own = RankProxy.re.myRankVO(makeMoney);
  const scores = ranks.map((rank) => rank.getValue());
  // Keeps the order check below from passing on an empty or very short list.
  expect(ranks.length).toBeGreaterThan(50);
  // Sorts a copy, because `sort` works in place and would otherwise compare the array with itself.
  expect(scores).toEqual([...scores].sort((a, b) => b - a));
  expect(own?.getValue()).toBe(Number(GlobalData.player.makeMoneySpeed));
  const place = own?.getRank() ?? 0;
  // Loads the page with the player's own rank, which replaces the saved one. Place 250 is on page
  // 3 at index 49, and place 200 is on page 2 at index 99. Subtracting 1 before the remainder
  // keeps the last place of a page from wrapping to index 0.
  await RankProxy.re.send2203(makeMoney, Math.ceil(place / PAGE));
  expect(RankProxy.re.getRanks(makeMoney)?.[(place - 1) % PAGE].getPlayerId()).toBe(player.id);
});

it('lists players of other servers only on cross-server leaderboards, and nobody without a score', async () => {
  await RankProxy.re.send2203(charmRank);
  await RankProxy.re.send2242(charmRank);
  const isGuest = (rank: { getNickname(): string }) => rank.getNickname() === '阮青秤';
  expect(RankProxy.re.getRanks(charmRank)?.some(isGuest)).toBe(false);
  expect(RankProxy.re.getKfRanks(charmRank)?.find(isGuest)?.getServerName()).toBe('望月城');
  // The player has no score here, and -1 stands for having no rank.
  expect(RankProxy.re.myRankVO(charmRank)?.getRank()).toBe(-1);
});

it('the ten best players on the cross-server leaderboard have different incomes', async () => {
  await RankProxy.re.send2242(makeMoney);
  const best = (RankProxy.re.getKfRanks(makeMoney) ?? []).slice(0, 10).map((rank) => rank.getValue());
  // The set drops equal incomes, so a tie gives fewer than 10, and so does a list with under ten
  // ranks.
  expect(new Set(best).size).toBe(10);
});

it("gives one reward a day for greeting a leaderboard's best player, then hides that leaderboard's badge", async () => {
  const diamonds = () => player.owns(eItem.DIAMONDS);
  await player.wait(400);
  const before = [diamonds(), badge(0, clothingCount), badge(1, clothingCount)];
  await RankProxy.re.send2204(clothingCount);
  // The server refuses the second greeting of the day. The rejection is swallowed so that the test
  // can go on to check the tip and the diamonds.
  await RankProxy.re.send2204(clothingCount).catch(() => {});
  await player.wait(400);
  expect(before).toEqual([500, true, true]);
  // 510 is the initial 500 plus a single reward of 10. Only the greeted leaderboard loses its
  // badge: its cross-server counterpart and the income leaderboard keep theirs.
  expect([diamonds(), player.tip(), badge(0, clothingCount), badge(1, clothingCount), badge(0, makeMoney)]).toEqual([
    510,
    '今日已经拜访过榜首了',
    false,
    true,
    true,
  ]);
  // Lets the game pass midnight, when `dealOClock` asks again which rewards are open and the
  // claimed leaderboard returns to the set.
  await player.wait(12 * Hour);
  await player.wait(400);
  expect([badge(0, clothingCount), RankProxy.re.getCanReward(clothingCount)]).toEqual([true, true]);
});

it('saves a leaderboard under the id in the reply, and a cross-server one under the id in the request', async () => {
  const entry = { playerName: '沈' };
  // The reply says 49 while the request below asks for 7, so the test can tell which id is used as
  // the key. Both entries are identical, so their ranks 1 and 2 can come only from their
  // positions.
  server.answer(CmdCode.RankInfo, { type: 49, rankInfos: [entry, entry], myRank: { myRank: 0 } });
  // This reply has no type at all, which leaves the id in the request as the only possible key.
  server.answer(CmdCode.RemoteSystemRankInfo, { rankInfos: [entry] });
  await RankProxy.re.send2203(7, 2);
  await RankProxy.re.send2242(CmdRemoteSystemRankType.remote_power);
  expect(RankProxy.re.getRanks(49)?.map((rank) => rank.getRank())).toEqual([1, 2]);
  expect([RankProxy.re.getRanks(7), RankProxy.re.getKfRanks(3)?.length]).toEqual([undefined, 1]);
});

it('ranks the older of two accounts first if their scores are equal', async () => {
  const [first, second] = ['a', 'b'].map(
    (name, index) => server.newPlayer(name, { registerTime: 2 - index }) as Player,
  );
  // The score has to beat everybody else's too, since only the first two ranks are compared.
  for (const one of [first, second]) server.figure(one, 'charm', 1_000_000);
  await RankProxy.re.send2203(charmRank);
  expect(
    RankProxy.re
      .getRanks(charmRank)
      ?.slice(0, 2)
      .map((rank) => rank.getPlayerId()),
  ).toEqual([second.playerId, first.playerId]);
});
