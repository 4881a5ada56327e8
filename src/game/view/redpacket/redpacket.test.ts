/**
 * Tests red packets (红包), with which players give diamonds to each other: from giving one out until all shares are
 * taken or its time is over.
 */
import { beforeEach, expect, it } from 'vitest';
import { daily } from '../../../../sandbox/game/features/redPacket';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { OtherPlayer } from '../../../../sandbox/game/OtherPlayer';
import { outfit } from '../../../../sandbox/game/outfit';
import { Hour, Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import type { List } from '../../../engine';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

let player: TestPlayer;
let server: GameServer;
/**
 * Players that joined besides the tested one, in order of joining. giver() adds to this list too,
 * so in a test that starts with it, the giver is others[0].
 */
const others: OtherPlayer[] = [];

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 8 } }));
  // The array belongs to the module and outlives a test, so it is emptied here. Otherwise players
  // from an earlier game would be asked to take shares.
  others.length = 0;
});

/**
 * Reads the data behind the list on the current screen, so it has to be called again after a tab
 * change.
 */
const rows = () => player.find<List>('list').array;

/** Logs in another player, who gives out a red packet. Returns the packet's id. */
async function giver(name: string) {
  const other = await server.join(name);
  others.push(other);
  const { info } = await other.ask(CmdCode.RedPacketPersonalList);
  // Relies on a new player owning a packet from the start: the first one in the reply is given
  // out.
  await other.ask(CmdCode.RedPacketSend, { uniqueId: info[0].uniqueId });
  // Gives the broadcast time to reach the player. open() needs this, because it looks the packet
  // up in the player's own RedPacketProxy.
  await player.wait(Second);
  return info[0].uniqueId;
}

/**
 * Checks that a new red packet doesn't interrupt the player, but only shows on the icon in the city. Then opens the
 * packet.
 */
async function open(uniqueId: number) {
  expect([player.screen, player.sees('boxCount')]).toEqual(['MainCityView', true]);
  await player.open('RedpacketReceiveDialog', RedPacketProxy.re.findRedpacketReceived(uniqueId));
}

it('lets the player give out a packet from the city, and take a share of it', async () => {
  outfit(server, 'friend', { level: 8 });
  const friend = await server.join('friend');
  // This player is too new for red packets, and gets no message about them.
  const novice = await server.join('novice');
  // At the start the player has a packet to give out, but there is none to take from. A tap on the
  // icon therefore opens the tab for giving out.
  expect([player.sees('imgSend'), player.sees('boxCount')]).toEqual([true, false]);
  await player.tap('imgSend');
  await player.tap('btn', { list: 'list', row: 0 });
  expect(player.screen).toBe('RedpacketReceiveDialog');
  const [{ info }] = friend.heard(CmdCode.RedPacketSendBc);
  expect(novice.heard(CmdCode.RedPacketSendBc)).toEqual([]);
  expect([info?.playerInfo?.playerId, player.text('lbCount')]).toEqual([player.id, '60']);
  // Noted before the share is taken, so that the difference in diamonds can be compared with the
  // amount that the dialog shows.
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnTag');
  // Records the state right after the tap, while the animation still hides the content. The same
  // check two seconds later must find it visible.
  const seen = [player.screen, player.sees('boxContent')];
  await player.wait(2 * Second);
  // The animation has played only once, although two screens opened the dialog.
  expect([...seen, player.sees('boxContent')]).toEqual(['RedpacketGrabInfoDialog', false, true]);
  expect(Number(player.text('lbOwn'))).toBe(player.owns(eItem.DIAMONDS) - before);
  await player.close();
  // Closing the result leads back to the tabs, where item3 has a badge. Opening that tab lists the
  // one packet and clears the badge.
  expect([player.screen, player.hasBadge('item3')]).toEqual(['RedpacketInfoDialog', true]);
  await player.tap('item3');
  expect([rows().length, player.hasBadge('item3')]).toEqual([1, false]);
});

it('splits all diamonds into six shares, and tells players when they are too late', async () => {
  const uniqueId = await giver('giver');
  // With the giver this makes six players for six shares, so nothing is left for the tested
  // player.
  for (const name of ['a', 'b', 'c', 'd', 'e']) {
    others.push(await server.join(name));
  }
  // The dialog opens while shares are still left, and the others take them afterwards. The
  // player's tap therefore comes too late, which is the case to test.
  await open(uniqueId);
  for (const other of others) await other.ask(CmdCode.RedPacketTakeReward, { uniqueId });
  await player.tap('btnTag');
  expect([player.tip(), player.screen]).toEqual([Lang.m278, 'MainCityView']);
  // Requests the packet's details and waits for them, so that takeInfo is read after the reply.
  // others[0] is the giver, whose id is passed along with the packet's.
  await RedPacketProxy.re.sendRedPacketInfo(uniqueId, others[0].id);
  const takes = RedPacketProxy.re.findRedpacketReceived(uniqueId)?.takeInfo ?? [];
  expect([takes.length, takes.reduce((sum, { rewardCount }) => sum + rewardCount, 0)]).toEqual([6, 60]);
  // The sum alone would also be right if one share held all 60 diamonds and the other five held
  // none.
  expect(takes.every(({ rewardCount }) => rewardCount > 0)).toBe(true);
});

it('lets a player take five shares a day', async () => {
  // Each round needs a new giver, because giver() logs in a player and gives out that player's
  // first packet.
  for (const name of ['a', 'b', 'c', 'd', 'e']) {
    await open(await giver(name));
    await player.tap('btnTag');
    await player.wait(2 * Second);
    await player.close();
  }
  // The sixth packet still has shares, but the daily limit is used up. The city therefore shows no
  // count, and a tap on the entry gives the tip about the limit.
  await giver('f');
  expect([player.screen, player.sees('boxCount')]).toEqual(['MainCityView', false]);
  await player.open('RedpacketInfoDialog');
  await player.tap('imgBg', { list: 'list', row: 0 });
  expect([player.tip(), player.text('lbLeft')]).toEqual([Lang.kk38, '0/5']);
});

it('gives the player a packet each day, unless they still have the last one', async () => {
  const me = player.record;
  const own = () => RedPacketProxy.re.getRedpacketSendArr().length;
  // The player still has the packet from the start, so this first call must add nothing, and the
  // count stays 1. After that packet is given out the count is 0, and the second call brings it
  // back to 1.
  daily?.(server, me);
  await player.wait(20);
  const kept = own();
  await RedPacketProxy.re.sendRedPacketSend(RedPacketProxy.re.getRedpacketSendArr()[0].uniqueId);
  const before = own();
  daily?.(server, me);
  await player.wait(20);
  expect([kept, before, own()]).toEqual([1, 0, 1]);
});

it('shows that a packet has expired, and no longer counts it in the city', async () => {
  await open(await giver('giver'));
  // giver() has already waited one second, so about 3599 of the packet's 3600 seconds have passed
  // here, and the countdown still runs. The next three seconds take it past the end.
  await player.wait(Hour - 2 * Second);
  const before = player.text('lbTime');
  await player.wait(3 * Second);
  expect([before.startsWith(Lang.kk107), player.text('lbTime')]).toEqual([true, Lang.Lang.l5]);
  await player.close();
  expect([RedPacketProxy.re.getMinCount(), player.sees('boxCount')]).toEqual([0, false]);
});

it('updates the leaderboard each time its tab opens', async () => {
  await player.open('RedpacketInfoDialog');
  await player.tap('item2');
  const before = player.text('lbScore');
  // The ranks are requested when their tab opens, so the test has to leave the tab and come back
  // to see the new score.
  await player.tap('item1');
  await RedPacketProxy.re.sendRedPacketSend(RedPacketProxy.re.getRedpacketSendArr()[0].uniqueId);
  // Giving out a packet opens a dialog over the tabs, which has to be closed before the next tab
  // can be tapped.
  await player.close();
  await player.tap('item2');
  expect([before, player.text('lbScore')]).toEqual(['0', '60']);
});
