/**
 * Tests of product development, where players pay coins to develop a product, and sell it with a partner. Also tests
 * quick development, which does both automatically.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { circleOf } from '../../../../sandbox/game/friendship';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { workshopOf } from '../../../../sandbox/game/products';
import { Minute, Second } from '../../../core/defs/Constants';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { elistType } from '../../../core/defs/elistType';
import { eState } from '../../../core/defs/eState';
import { Lang } from '../../../core/text/Lang';
import type { List } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { RPInvestmentPath } from './RPInvestmentPath';

/**
 * The tests run the client against a simulated game server. They drive the client through
 * `player`, by taps or directly through `InvestmentProxy`, and let other players act by sending
 * requests with `ask`. Messages from the server need time to reach the client, so many steps are
 * followed by `player.wait`, while `server.ahead` skips longer periods. Many checks compare
 * several values in one array, so that a failure shows them together.
 */
const { notAccepted, capitalInjection, endOfProject, listing } = eState;
const { INJECTION_NUM, PROJECT_CARD, DOLLAR, GOLD } = eItem;

let player: TestPlayer;
let server: GameServer;
/** Returns how many coins the player has spent. Their balance doesn't show this, because the shops keep earning. */
const spent = () => server.sum(player.record, 'spend', DOLLAR);
/**
 * Reads what the client knows, not the server's record. After a change on the server, it is up to
 * date only once the client has been told.
 */
const projects = (state: eState) => InvestmentProxy.re.getTypeInvestmentInfoVOs1(state);
/**
 * Fails if there is no project in this state, so callers have to bring one about first.
 */
const idOf = (state: eState) => projects(state)[0].baseInfo.uniqueId;

beforeEach(async () => {
  // The coins have to last for several products: the first costs 1,200, a later one 2,000.
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 10, items: { [DOLLAR]: 100_000 } } }));
});

/**
 * Takes the player's first offered project through all steps, without using the screens.
 * Afterwards, the product is in the state `endOfProject`, and its ID is returned.
 */
async function develop() {
  const { re } = InvestmentProxy;
  await re.send1653(idOf(notAccepted));
  // Unambiguous, because the server refuses to begin a second project while one is being paid for.
  const id = idOf(capitalInjection);
  // The player's first product takes 12 payments, later ones 20. `isFirst` is read again before
  // each payment, so the loop relies on it staying the same until the project has ended.
  for (let click = 0; click < (re.isFirst ? 12 : 20); click++) await re.send1655(id);
  await re.send1656(id);
  re.vo = null;
  await player.wait(Second);
  return id;
}

/**
 * Derived from `join`, so it follows any change to what that method returns.
 */
type OtherPlayer = Awaited<ReturnType<GameServer['join']>>;

/** Lets another player develop a product. Returns the product's id. */
async function develops(friend: OtherPlayer) {
  const [own] = (await friend.ask(CmdCode.InvestmentList, { state: [notAccepted] })).info;
  // `baseInfo` is optional in the reply, which is why the IDs of other players' products can be
  // undefined in the types below.
  const uniqueId = own.baseInfo?.uniqueId;
  await friend.ask(CmdCode.InvestmentBegin, { uniqueId });
  server.give(server.world.byId(friend.id) as Player, [[DOLLAR, 9_000]]);
  // Twelve payments are enough only for a player's first product, so this helper works just once
  // for each player.
  for (let click = 0; click < 12; click++) await friend.ask(CmdCode.InvestmentInjection, { uniqueId });
  await friend.ask(CmdCode.InvestmentEnd, { uniqueId });
  return uniqueId;
}

/** Lets a friend develop a product and invite the player to sell it together. Returns the product's id. */
async function invites(friend: OtherPlayer) {
  const uniqueId = await develops(friend);
  const friends = [player.record, server.world.byId(friend.id) as Player];
  // Enters the friendship on both sides. `reverse` changes an array in place, so it needs the
  // copy. Without it, both passes would see the same order, and one side would be missing.
  for (const [one, other] of [friends, [...friends].reverse()])
    circleOf(server, one).friends[other.playerId] = { value: 0, gift: false };
  await friend.ask(CmdCode.InvestmentSendInvitation, { type: elistType.Friend, uniqueId, friendId: player.id });
  await player.wait(Second);
  return uniqueId;
}

it('pays coins twelve times to develop the first product, and sells the product with a partner', async () => {
  GetWayMgr.it.pushMediatorOfId(eGetWay.investor);
  await player.wait(Second);
  expect([player.screen, projects(notAccepted).length]).toEqual(['InvestmentMainView', 3]);
  const counts = player.owns(INJECTION_NUM);
  await player.tap('btn');
  await player.wait(Second);
  // Beginning a project uses up one `INJECTION_NUM` and leads to the payment screen.
  expect([player.screen, player.owns(INJECTION_NUM)]).toEqual(['InvestmentStepMainMediator', counts - 1]);

  const silver = player.owns(GOLD);
  await player.tap('btnInvest');
  // One of twelve payments is 8.33 percent, shown as 8%. It costs 100 coins and earns silver at
  // once.
  expect([spent(), player.owns(GOLD) > silver, player.text('lbBar')]).toEqual([100, true, '8%']);
  // Starts at 1 because the first payment has already been made above.
  for (let click = 1; click < 12; click++) await player.tap('btnInvest');
  // The project ends after an animation. One more tap ends it earlier.
  if (player.screen === 'InvestmentStepMainMediator') await player.tap('btnInvest');
  await player.wait(2 * Second);
  // Twelve payments of 100 coins each.
  expect([player.screen, spent()]).toEqual(['CompleteDialog', 1_200]);

  await player.tap('btnUnion');
  await player.wait(Second);
  expect(player.screen).toBe('CombineDialog');
  // Taken after the last payment, so that a higher balance later can't be hidden by the cost of
  // development.
  const before = player.owns(DOLLAR);
  await player.tap('btnInvitation', { row: 0 });
  await player.wait(Second);
  expect([player.screen, player.owns(DOLLAR) > before, projects(endOfProject).length]).toEqual([
    'SuccessDialog',
    true,
    0,
  ]);
});

it('replaces the offered projects if the player uses a refresh card, even before their first product', async () => {
  await player.open('InvestmentMainView');
  await player.wait(Second);
  const orders = () => projects(notAccepted).map(({ baseInfo }) => baseInfo.investmentOrder);
  const before = orders();
  // Makes each random draw end at the top of its range, so the refresh is certain to offer three
  // projects of order 5.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await InvestmentProxy.re.send1654();
  // Restored before the check, so that a failed check doesn't leave the fixed value to later
  // tests.
  vi.restoreAllMocks();
  expect([before, orders(), player.owns(PROJECT_CARD)]).toEqual([[1, 3, 2], [5, 5, 5], 2]);
});

it('sells a product with a partner while the player is offline, and shows a badge for the reward', async () => {
  await develop();
  await InvestmentProxy.re.send1658(elistType.server, idOf(endOfProject));
  // An offered product stays in `endOfProject` until somebody takes it, so it can still be found
  // here. Offering it a second time is refused with 1676.
  await expect(InvestmentProxy.re.send1658(elistType.server, idOf(endOfProject))).rejects.toBe(1676);
  // The player has to leave before the clock moves, or the sale wouldn't happen while they are
  // offline.
  await player.leave();
  server.ahead(5 * Minute);
  await player.enter('tester');
  await player.wait(Second);
  // The sold product has moved to `listing`, where it waits for the player to claim the reward.
  expect([projects(listing).length, RPMgr.isShow(RPInvestmentPath.rewardBasePath())]).toEqual([1, true]);
  const before = player.owns(DOLLAR);
  // Claims the reward, which removes the product from `listing` and pays coins.
  await InvestmentProxy.re.send1675();
  expect([projects(listing).length, player.owns(DOLLAR) > before]).toEqual([0, true]);
});

it('accepts an invitation to sell products together, and removes another invitation when it expires', async () => {
  await develop();
  // Long enough for a simulated player to send an invitation for the new product.
  await player.wait(2 * Minute);
  const [invitation] = InvestmentProxy.re.getInvitedsInfoVOs();
  expect([!!invitation, RPMgr.isShow(RPInvestmentPath.rewardBasePath())]).toEqual([true, true]);
  await player.open('ApplyDialog');
  // One invitation out of at most 20.
  expect(player.text('lblCount')).toBe('1/20');
  await player.tap('btnInvitation', { row: 0 });
  await player.tap('btnJoin', { row: 0 });
  await player.wait(2 * Second);
  // Accepting uses up both the player's product and the invitation.
  expect([projects(endOfProject).length, InvestmentProxy.re.getInvitedsInfoVOs().length]).toEqual([0, 0]);

  // Makes simulated player 101 send an invitation now, so that the test knows whose has to expire.
  server.neighbours.act(101, 'investment');
  await player.wait(Second);
  expect(InvestmentProxy.re.getInvitedsInfoVOs().length).toBe(1);
  server.ahead(31 * Minute);
  await player.wait(Second);
  // Looks only for player 101, because others may have sent invitations during the skipped time.
  expect(InvestmentProxy.re.getInvitedsInfoVOs().filter(({ playerId }) => playerId === 101)).toEqual([]);
});

it('lets two real players sell their products together', async () => {
  const friend = await server.join('friend', { level: 10 });
  const id = await develop();
  await InvestmentProxy.re.send1658(elistType.server, id);
  const { info } = await friend.ask(CmdCode.InvestmentInWorld, {});
  // The server's messages carry the ID as a bigint, while the client uses a number.
  expect(info.find(({ playerId }) => playerId === player.id)?.baseInfo?.uniqueId).toBe(BigInt(id));
  const uniqueId = await invites(friend);
  // Counts only the friend's invitations, since simulated players can send some too.
  const invited = () => InvestmentProxy.re.getInvitedsInfoVOs().filter(({ playerId }) => playerId === friend.id).length;
  const before = invited();
  // Opened before the sale, to check that its list follows a change the player didn't cause.
  await player.open('InviteDialog', {
    playerId: friend.id,
    serverId: 1,
    nickname: 'friend',
    friend: true,
    guildId: 0n,
  });
  const offers = () => player.find<List>('list').length;
  const offered = offers();
  // Seen from the friend's side: `myUniqueId` is the friend's product, and the target is the
  // player with theirs.
  const deal = { myUniqueId: uniqueId, targetPlayerId: player.id, targetUniqueId: BigInt(id), cooperation: true };
  await friend.ask(CmdCode.InvestmentListingTogether, deal);
  await player.wait(Second);
  // The friend's invitation and the player's product are gone after the sale.
  expect([before, invited(), offered, offers()]).toEqual([1, 0, 1, 0]);
  // Claims the reward for this one product. The client's count for the friend still reads 0 and
  // becomes 1 only after `send1650`.
  await InvestmentProxy.re.send1661(idOf(listing));
  expect(InvestmentProxy.re.getCount(friend.id)).toBe(0);
  await InvestmentProxy.re.send1650();
  expect(InvestmentProxy.re.getCount(friend.id)).toBe(1);
});

it('accepts a friend’s invitation without showing an error message', async () => {
  await develop();
  await invites(await server.join('friend', { level: 10 }));
  // Has to be open below the other dialog, because its reaction to a sale opens `SuccessDialog`.
  await player.open('InvestmentMainView');
  await player.open('ApplyDialog');
  await player.tap('btnInvitation', { row: 0 });
  await player.tap('btnJoin', { row: 0 });
  // The sale also removes the invitation. `SelectCombineDialog` mustn't mistake this for an offer
  // that is gone, for which it shows `Lang.w73`.
  expect([player.screen, player.tip() === Lang.w73]).toEqual(['SuccessDialog', false]);
});

describe('when a third player takes a product first', () => {
  let friend: OtherPlayer;
  let rival: OtherPlayer;
  let own: number;
  let friends: bigint | undefined;

  /** Offers the player's product and a friend's product to everybody. The friend has also invited the player. */
  beforeEach(async () => {
    friend = await server.join('friend', { level: 10 });
    rival = await server.join('rival', { level: 10 });
    // The server renews the list of offers only after this time. Waits before the products are offered, because
    // simulated players may take them half a minute later.
    await player.wait(30 * Second);
    own = await develop();
    await InvestmentProxy.re.send1658(elistType.server, own);
    friends = await invites(friend);
    await friend.ask(CmdCode.InvestmentSendInvitation, { type: elistType.server, uniqueId: friends });
  });

  // Lets the rival buy into the product `targetUniqueId` of player `owner`. A joint sale needs a
  // product from each side, so the rival develops one first.
  async function take(owner: number, targetUniqueId: bigint | undefined) {
    const myUniqueId = await develops(rival);
    await rival.ask(CmdCode.InvestmentInWorld, {});
    const deal = { myUniqueId, targetPlayerId: owner, targetUniqueId, cooperation: true };
    await rival.ask(CmdCode.InvestmentListingTogether, deal);
    await player.wait(Second);
  }

  it('removes it from the list of partners after the player has tried to sell it', async () => {
    await player.open('CombineDialog', [InvestmentProxy.re.getInvestmentInfoVO(own)]);
    const row = () => player.find<List>('list').array.findIndex(({ playerId }) => playerId === friend.id);
    await take(friend.id, friends);
    // The client still lists the product although it has been taken. The tap below therefore hits
    // an outdated row.
    const before = row();
    await player.tap('btnInvitation', { row: before });
    // The failed attempt removes the row, which gives −1, and leaves the player's own product
    // unsold.
    expect([before >= 0, row(), projects(endOfProject).length]).toEqual([true, -1, 1]);
  });

  it('closes the invitation to sell it after the player has tried to accept', async () => {
    await player.open('SelectCombineDialog', Number(friends));
    await take(friend.id, friends);
    await InvestmentProxy.re.send1651();
    // Spies only from here on, so that earlier messages don't count.
    const tips = vi.spyOn(UIHelper, 'showTips');
    // The client also loads the invitations because the friend's has been withdrawn. This must not repeat the message.
    await Promise.all([player.tap('btnJoin', { row: 0 }), InvestmentProxy.re.send1668()]);
    // Comparing the whole list of calls proves that each message appears just once. With the
    // dialog closed, the main screen is in front again.
    expect([player.screen, tips.mock.calls]).toEqual(['MainCityView', [['对方的成品已经有了合作'], [Lang.w73]]]);
  });

  it("doesn't offer the player's own product for an invitation any more", async () => {
    await player.open('SelectCombineDialog', Number(friends));
    const offered = () => player.find<List>('listTotal').length;
    const before = offered();
    // This time the rival takes the player's own product, while the friend's invitation remains.
    await take(player.id, BigInt(own));
    expect([before, offered()]).toEqual([1, 0]);
  });
});

it('charges the same for quick development as for developing products one by one, and shows why it stops', async () => {
  const { re } = InvestmentProxy;
  await re.send1670();
  const config = { autoChooseOrder: 1, autoRefresh: false, autoNotFit: false, publishOrder: 1 };
  await re.send1673({ ...config, coopType: [], publishType: [elistType.server] });
  const counts = player.owns(INJECTION_NUM);
  await player.open('InvestmentAutoSettle');
  // The dialog starts running as soon as it opens, so this tap stops it. A request already sent
  // can still add a product, hence the wait before counting.
  await player.tap('btnAction');
  await player.wait(Second);
  const passes = projects(endOfProject).length;
  expect(passes).toBeGreaterThan(0);
  // Works for whatever number was finished before the stop: one product costs 1,200 coins, two
  // cost 3,200. Each also uses up one `INJECTION_NUM`.
  expect([counts - player.owns(INJECTION_NUM), spent()]).toEqual([passes, 1_200 + 2_000 * (passes - 1)]);
  // This product needs the full number of payments. Only the player's first product needs fewer.
  await develop();
  expect(projects(endOfProject).length).toBe(passes + 1);

  // Asks for order 5 only and allows refreshing. The next lines take away all refresh cards and
  // lower the offered projects to order 1, so nothing fits and nothing can be replaced.
  await re.send1673({ ...config, autoChooseOrder: 5, autoRefresh: true, coopType: [], publishType: [] });
  server.stack(player.record, PROJECT_CARD, -player.owns(PROJECT_CARD));
  for (const project of workshopOf(server, player.record).projects) project.order = 1;
  // The orders were changed directly on the server, so the client has to load the projects again.
  await re.send1650();
  await player.close();
  await player.open('InvestmentAutoSettle');
  await player.wait(Second);
  // The player has no more cards for replacing the offered products. So a dialog has opened that shows where to get
  // such cards.
  expect(player.screen).toBe('ItemInfoDialog');
  await player.close();
  // The label that `setRunning(false)` gives the button, so quick development has stopped.
  expect(player.text('btnAction')).toBe(Lang.m228);
});

it('refuses invalid requests without changing anything', async () => {
  const { re } = InvestmentProxy;
  const id = idOf(notAccepted);
  // The project hasn't begun, so it can't take a payment. An unknown ID is refused with the same
  // code.
  await expect(re.send1655(id)).rejects.toBe(1671);
  await expect(re.send1653(999_999)).rejects.toBe(1671);
  server.stack(player.record, INJECTION_NUM, -player.owns(INJECTION_NUM));
  // Lets the client learn of the new amount before the request.
  await player.wait(Second);
  await expect(re.send1653(id)).rejects.toBe(102);
  // One is for the project begun next. The other makes sure that the following request is refused
  // because a project is under way, not for lack of `INJECTION_NUM`.
  server.stack(player.record, INJECTION_NUM, 2);
  await re.send1653(id);
  await expect(re.send1653(idOf(notAccepted))).rejects.toBe(1672);
  // No payment has been made yet, so the project can't end.
  await expect(re.send1656(id)).rejects.toBe(1673);
  server.stack(player.record, DOLLAR, -player.owns(DOLLAR));
  await player.wait(Second);
  await expect(re.send1655(id)).rejects.toBe(102);
  // The payment refused for lack of coins hasn't been counted.
  expect(projects(capitalInjection)[0].injectionInfo?.injectionTimes).toBe(0);
});
