/**
 * Tests friends (好友): friend requests, gifts, flowers and the block list. The second player has no client, so the tests
 * send this player's requests directly to the server.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../sandbox/game/GameServer';
import type { OtherPlayer } from '../../../sandbox/game/OtherPlayer';
import type { Player } from '../../../sandbox/game/Player';
import { Minute } from '../../core/defs/Constants';
import { eItem } from '../../core/defs/eItem';
import { FriendListType } from '../../core/defs/FriendListType';
import { RPMgr } from '../../framework/RPMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { EmailProxy } from '../email/EmailProxy';
import { ItemProxy } from '../item/ItemProxy';
import { FriendApplyDeed, FriendDeed } from './deeds';
import { FriendProxy } from './FriendProxy';
import { FriendUtil } from './FriendUtil';

/**
 * Runs `FriendProxy` against a simulated server. Before each test, `game` supplies the player and
 * the server, and a second player joins. The first player acts through the proxy, while the second
 * sends requests with `ask` and shows with `heard` what the server has sent to them. Messages need
 * some time to reach the proxy, so the tests wait before they check its lists. Refusals are
 * compared by their text for the first player, and by error code for the second.
 */
const FIRST_SHOP = 1;

let player: TestPlayer;
let server: GameServer;
let friend: OtherPlayer;

beforeEach(async () => {
  ({ player, server } = await game());
  friend = await server.join('friend');
});

/**
 * Reads the list anew on each call, so a test that needs the earlier state has to store the result
 * first.
 */
const friends = () => FriendProxy.re.getFriendList().map(({ playerId }) => playerId);
const applied = () => FriendProxy.re.getList(FriendListType.Invite).map(({ playerId }) => playerId);
/**
 * A function and not a constant, because `player` has no value until `beforeEach` has run.
 */
const me = () => ({ player: { playerId: player.id } });

/**
 * The order matters: the first wait lets the request arrive before it is accepted, and the second
 * lets the news of the friendship reach the proxy.
 */
async function befriend() {
  await friend.ask(CmdCode.FriendApply, me());
  await player.wait(20);
  await FriendProxy.re.requestFriendApplyOpera(FriendApplyDeed.Accept, friend.id);
  await player.wait(20);
}

it('shows a badge for a friend request, and sends a mail when the player has accepted the request', async () => {
  await friend.ask(CmdCode.FriendApply, me());
  await player.wait(400);
  // Stored before the request is accepted, because the same three values are read again afterwards
  // and must differ.
  const before = [applied(), RPMgr.isShow(FriendUtil.rpAddViewPath()), friends()];
  await FriendProxy.re.requestFriendApplyOpera(FriendApplyDeed.AcceptAll);
  await player.wait(400);
  expect(before).toEqual([[friend.id], true, []]);
  expect([applied(), RPMgr.isShow(FriendUtil.rpAddViewPath()), friends()]).toEqual([[], false, [friend.id]]);
  expect(player.tip()).toBe(`成功添加掌柜${friend.id}为好友`);
  expect(friend.heard(CmdCode.FriendBecomeBc)[0].info?.baseInfo?.playerId).toBe(player.id);
  // The mail about the new friend is expected at the end of the list.
  expect(EmailProxy.re.getEmailList().at(-1)?.vo.content).toContain(`掌柜${friend.id}`);
});

it('finds players by name, also on other servers, and sends each of them only one friend request', async () => {
  const proxy = FriendProxy.re;
  // The second argument is the server to search, which is why the player found has `serverId` 2.
  await proxy.requestFriendFind('阮青秤', 2);
  const [found] = proxy.getList(FriendListType.Search);
  expect([found.serverId, found.level, found.hadApplied]).toEqual([2, 13, false]);
  await proxy.requestFriendApply(found.playerId, found.serverId);
  // `found` isn't fetched again: the proxy has to update the object that is already in the search
  // results.
  expect(found.hadApplied).toBe(true);
  expect(await player.refusal(proxy.requestFriendApply(found.playerId, found.serverId))).toBe(
    '你已向该玩家发出好友请求',
  );
  await proxy.requestFriendFind('无名氏', 1);
  // A search without a result shows a tip, and the request itself isn't refused.
  expect(player.tip()).toBe('你查找的玩家不存在');
  // The simulated player accepts the friend request after some time.
  await player.wait(Minute / 2);
  expect(friends()).toEqual([found.playerId]);
});

describe('between friends', () => {
  // Runs after the outer `beforeEach`, so both players exist by the time they become friends.
  beforeEach(befriend);

  it('lets the player send each friend one gift a day, and claim each gift only once', async () => {
    const points = () => player.owns(eItem.FriendNum);
    // The checks below keep using this object, so they also prove that gifts update the existing
    // entry in the list.
    const [her] = FriendProxy.re.getFriendList();
    const before = points();
    await friend.ask(CmdCode.FriendSendGift);
    await player.wait(20);
    // Getting a gift doesn't use up the player's own gift for the day, so both flags are true.
    expect([her.canSendGift, her.canRewardGift]).toEqual([true, true]);
    // Names no friend, yet uses up today's gift to her, as the later refusal shows.
    await FriendProxy.re.requestFriendSendGift();
    await FriendProxy.re.requestFriendRewardGift(her.playerId);
    // The difference of 10 points comes from a single claimed gift. Comparing with the earlier
    // amount keeps the test independent of what the player owned at the start.
    expect([her.canSendGift, her.canRewardGift, points() - before]).toEqual([false, false, 10]);
    expect(friend.heard(CmdCode.FriendRewardGiftBc)).toMatchObject([{ playerId: player.id }]);
    expect(await player.refusal(FriendProxy.re.requestFriendSendGift(her.playerId))).toBe('次数已用完');
    expect(await player.refusal(FriendProxy.re.requestFriendRewardGift(her.playerId))).toBe('暂无送礼可领');
  });

  it('adds friendship points and charm for sent flowers, and lists the flowers for both players', async () => {
    await ItemProxy.re.sendItemUse(eItem.AFLOWER, 2, `{id:${friend.id},serverId:1}`);
    await player.wait(20);
    const flowers = FriendProxy.re.getFriendFlowerVO();
    // Two of three flowers are used, so one is left, and the two flowers give 2 charm.
    expect([player.owns(eItem.AFLOWER), player.owns(eItem.Charming)]).toEqual([1, 2]);
    expect(flowers.getFriendFlowerLogVOs().map((log) => log.friendFlowerLogVO.count)).toEqual([2n]);
    // Both flowers are of the same type, so they form one record, and they bring 2 friendship
    // points.
    expect(flowers.getFriendFlowerInfoVOs().map((sum) => [sum.friendValue, sum.getSendCountInfo().length])).toEqual([
      [2, 1],
    ]);
    const list = await friend.ask(CmdCode.FriendList, { type: FriendListType.Friend });
    // The same gift in the friend's own list: it names the player as sender, and is still unread.
    expect([list.friend[0].friendValue, list.getLog[0].senderId, list.getLog[0].read]).toEqual([2n, player.id, false]);
  });

  it('lists only one of several flower gifts with the same send time, and no gifts from strangers', async () => {
    const flowers = FriendProxy.re.getFriendFlowerVO();
    // All three gifts share this send time, which `getFriendGetFlowerLogs` uses to tell entries
    // apart.
    const log = { receiverId: player.id, flowerRefId: eItem.AFLOWER, count: 1n, sendTime: 5n };
    for (const senderId of [friend.id, friend.id, 101])
      server.push(player.id, CmdCode.FriendReceiveFlowerBc, {
        log: { ...log, senderId, otherPlayerInfo: { playerId: senderId } },
      });
    await player.wait(20);
    // The gift from 101 is left out because this player isn't a friend, and the two from the
    // friend become one. The full log still has all 3.
    expect([flowers.getFriendGetFlowerLogs().length, flowers.getFlowerLogs().length]).toEqual([1, 3]);
  });

  it("ends the friendship when a player blocks a friend, and refuses the friend's messages and flowers", async () => {
    // Has to be read before the block, which empties the list of friends.
    const her = FriendProxy.re.getFriendList()[0].getCmdPlayerServerVO;
    await FriendProxy.re.requestFriendOpera(FriendDeed.Ban, [her]);
    await FriendProxy.re.requestFriendList(FriendListType.Black);
    expect([friends(), FriendProxy.re.getList(FriendListType.Black).length]).toEqual([[], 1]);
    expect(friend.heard(CmdCode.FriendDeleteBc)).toMatchObject([{ playerId: player.id }]);
    // Friend requests and flowers from the blocked player fail with 1753, while a chat message
    // fails with 9005.
    await expect(friend.ask(CmdCode.FriendApply, me())).rejects.toMatchObject({ code: 1753 });
    await expect(
      friend.ask(CmdCode.SendChat, { channel: 3, type: 1, msg: '在吗', targetPlayerId: player.id }),
    ).rejects.toMatchObject({ code: 9005 });
    await expect(
      friend.ask(CmdCode.BuildingFlowerSend, { playerId: player.id, buildingId: FIRST_SHOP, count: 1 }),
    ).rejects.toMatchObject({ code: 1753 });
  });
});

it("doesn't let players on the block list accept an earlier friend request", async () => {
  await FriendProxy.re.requestFriendApply(friend.id, 1);
  await FriendProxy.re.requestFriendOpera(FriendDeed.Ban, [{ playerId: friend.id, serverId: 1 }]);
  const request = { type: FriendApplyDeed.Accept, playerId: player.id };
  // The request is older than the block, but the block still wins. The code differs from the 1753
  // that a blocked player gets for a new request.
  await expect(friend.ask(CmdCode.FriendApplyOpera, request)).rejects.toMatchObject({ code: 1758 });
});

it('loads the friend requests again if one has been withdrawn before the player accepts it', async () => {
  await friend.ask(CmdCode.FriendApply, { player: { playerId: player.id } });
  await player.wait(50);
  const before = applied();
  // By blocking the player, the friend withdraws their own request on the server. Accepting it
  // then fails, and this refusal makes the proxy load the list again.
  await friend.ask(CmdCode.FriendOpera, { type: FriendDeed.Ban, players: [{ playerId: player.id }] });
  expect(await player.refusal(FriendProxy.re.requestFriendApplyOpera(FriendApplyDeed.Accept, friend.id))).toBe(
    '这份申请已不在了',
  );
  await player.wait(50);
  expect([before, applied()]).toEqual([[friend.id], []]);
});

it('accepts all friend requests except those of players who already have too many friends', async () => {
  // Hides the helper `me` above: here it is the player's record on the server.
  const me = player.record;
  // Writes the requests directly into the server's state, so the proxy hears nothing of them and
  // has to load the list. Player 105, who can't be accepted, stands in the middle to show that the
  // request after it is still handled.
  server.stateOf<{ applicants: number[] }>(me, 'friend', () => ({ applicants: [] })).applicants = [101, 105, 102];
  await FriendProxy.re.requestFriendApplyList();
  const her = server.world.byId(105) as Player;
  // Builds friends with the IDs 1 to 50, which brings player 105 to the limit.
  const friends50 = Object.fromEntries(Array.from({ length: 50 }, (_, id) => [id + 1, { value: 0, gift: false }]));
  Object.assign(
    server.stateOf<object>(her, 'friend', () => ({})),
    { friends: friends50, banned: [], applicants: [] },
  );
  const tips = vi.spyOn(UIHelper, 'showTips');
  await FriendProxy.re.requestFriendApplyOpera(FriendApplyDeed.AcceptAll);
  await player.wait(20);
  // Only the request of 105 remains. The two tips match the two new friends.
  expect([applied(), friends(), tips.mock.calls.length]).toEqual([[105], [101, 102], 2]);
  // With nobody left who can be accepted, the whole request is refused instead of skipping 105
  // silently.
  expect(await player.refusal(FriendProxy.re.requestFriendApplyOpera(FriendApplyDeed.AcceptAll))).toBe(
    '对方的好友数已达到上限',
  );
});
