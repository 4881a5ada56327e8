/** Tests the word collection: players give each other missing words, and exchange complete phrases for rewards. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Minute } from '../../../core/defs/Constants';
import { ECollectWordGiveOrAsk } from '../../../core/defs/ECollectWordGiveOrAsk';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import { type Tab, tapNode } from '../../../engine';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CollectWordProxy } from '../../../model/collectWord/CollectWordProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the activity against a sandbox server, partly through taps on the screens and partly
 * through direct calls to CollectWordProxy. Each test gets a new game, in which the player starts
 * with one copy of each of the first three words and none of the fourth. Friends are either
 * simulated players, added with befriend, or a second client that joins the server and sends its
 * own commands. Waiting gives the other side time to answer before a test checks the result.
 */
const WORDS = [201340, 201341, 201342, 201343];
const MISSING = WORDS[3];

let player: TestPlayer;
let server: GameServer;
let activityId: string;

// Fills the variables that the tests share. The activity must already be known once the game has
// started, or taking its id throws here.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 10 } }));
  ({ activityId } = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.CollectWord)!);
});

/**
 * Sends the applications one after another, then waits a minute so that the simulated players can
 * accept them.
 */
async function befriend(...ids: number[]) {
  for (const playerId of ids) await SocketClient.it.send(CmdCode.FriendApply, { player: { playerId, serverId: 1 } });
  await player.wait(Minute);
}

it('the player can exchange a phrase for rewards only after a friend has given them the missing word', async () => {
  await befriend(101, 102);
  GetWayMgr.it.pushMediatorOfId(eGetWay.CollectWord, '', null);
  await player.wait(500);
  expect(WORDS.map(player.owns)).toEqual([1, 1, 1, 0]);
  await player.tap('btnExchange', { row: 0, list: 'list' });
  // The fourth word is missing, so the tap shows a tip and the exchange isn't sent.
  expect(player.tip()).toBe(Lang.y187);

  await player.tap('boxExchange');
  // Opens the second tab, whose button asks for a word. As none is chosen yet, the first tap only
  // shows the instruction as a tip.
  tapNode(player.find<Tab>('tab').items[1]);
  await player.wait(300);
  await player.tap('btnAct');
  expect(player.tip()).toBe(Lang.m259);
  // Stands for a tap on the word in the list, which would store it in the same place.
  CollectWordProxy.re.curSelectWordId = MISSING;
  await player.tap('btnAct');
  await player.wait(300);
  await player.tap('btnYes', { row: 0, list: 'list' });
  expect(player.tip()).toBe(Lang.m266);
  await player.wait(Minute);
  // The friend has sent the word, and the swap log has one uid, which is also what makes the dot
  // on the main screen visible.
  expect([player.owns(MISSING), CollectWordProxy.re.getSwapLogUids(activityId).length]).toEqual([1, 1]);
  // A friend can't be asked for the same word again so soon.
  await expect(CollectWordProxy.re.sendCollectWordAsk(activityId, 101, MISSING, 1)).rejects.toBeTruthy();
  expect(player.tip()).toBe('刚刚讨过这个字，稍后再来');

  // The exchange takes one copy of each of the four words, so every count falls from 1 to 0 and a
  // second exchange must fail.
  await CollectWordProxy.re.sendCollectWordExchange(activityId, 1);
  expect(WORDS.map(player.owns)).toEqual([0, 0, 0, 0]);
  await expect(CollectWordProxy.re.sendCollectWordExchange(activityId, 1)).rejects.toBeTruthy();
});

it("the player can't give a collected word to strangers, or answer a friend's request for one twice", async () => {
  const { re } = CollectWordProxy;
  const friend = await server.join('friend', { level: 10 });
  await friend.ask(CmdCode.CollectWordInfo, {});
  // The two aren't friends yet. The server must refuse the gift, and the player must keep the
  // word.
  await expect(re.sendCollectWordGive(activityId, friend.id, WORDS[0], 1)).rejects.toBeTruthy();
  expect(player.owns(WORDS[0])).toBe(1);

  await friend.ask(CmdCode.FriendApply, { player: { playerId: player.id, serverId: 1 } });
  // A friendship needs both sides: the friend applies, and the player accepts here.
  await SocketClient.it.send(CmdCode.FriendApplyOpera, { type: 1, playerId: friend.id });
  const ask = { activityId, targetId: player.id, itemId: WORDS[0], giveType: 1, isGuild: false };
  await friend.ask(CmdCode.CollectWordAsk, ask);
  await player.wait(300);
  const [apply] = re.getApplyInfos(activityId);
  await re.sendCollectWordGive(activityId, friend.id, WORDS[0], 3, apply.applyUid);
  // The request was read before the gift was sent, so its new state also shows that the proxy
  // updates the same object and doesn't replace it.
  expect([player.owns(WORDS[0]), apply.state]).toEqual([0, 1]);
  await expect(re.sendCollectWordGive(activityId, friend.id, WORDS[0], 3, apply.applyUid)).rejects.toBeTruthy();

  // The friend answers the gift with another word. `uid` names the gift, so that the server marks it as answered.
  const { logs } = await friend.ask(CmdCode.CollectWordSwapLog, { activityId });
  await friend.ask(CmdCode.CollectWordGive, {
    activityId,
    targetId: player.id,
    itemId: WORDS[1],
    giveType: 2,
    uid: logs[0].uid,
  });
  await re.sendCollectWordSwapLog(activityId);
  // The player had one copy of this word and receives another, which makes 2. The log lists the
  // player's own gift first (true), then the friend's answer (false).
  expect([player.owns(WORDS[1]), re.getSwapLogs(activityId).map(({ give }) => give)]).toEqual([2, [true, false]]);
});

it('shows immediately how many collected words the player has given to a friend', async () => {
  await befriend(101);
  // Must be set before the dialog opens, because no word is tapped in this test.
  CollectWordProxy.re.curSelectWordId = WORDS[0];
  await player.open('CollectWordGiveOrAsk', [activityId, ECollectWordGiveOrAsk.Give]);
  const row = { row: 0, list: 'list' };
  // Read before the gift, because the same label shows the new number afterwards.
  const before = player.text('lbAside', row);
  await player.tap('btnYes', row);
  await player.tap('btnConfirm');
  expect([before, player.text('lbAside', row), player.owns(WORDS[0])]).toEqual(['已赠送0次', '已赠送1次', 0]);
});

it('reports no error if the dialog for giving words closes before its list arrives', async () => {
  // The promise runs its function immediately, so arrive is replaced before the dialog opens.
  // Calling it later delivers the list at a moment that the test chooses.
  let arrive = () => {};
  const list = new Promise<[]>((resolve) => {
    arrive = () => resolve([]);
  });
  vi.spyOn(CollectWordProxy.re, 'sendCollectWordOtherPlayerGiveTimesInfo').mockReturnValue(list);
  await player.open('CollectWordGiveOrAsk', [activityId, ECollectWordGiveOrAsk.Give]);
  // The request is still unanswered here, so the list arrives for a dialog that is already closed.
  await player.close();
  arrive();
  // If an error occurs here, no code catches it, and the test run fails.
  await player.wait(100);
  expect(player.screen).toBe('MainCityView');
});

it('simulated players ask for a collected word that the player has twice, or give the player a missing one', async () => {
  await befriend(101);
  expect(server.neighbours.act(101, 'collectWord')).toBe(true);
  await player.wait(300);
  // The simulated player may give either of two words, so the test adds up their counts and
  // expects exactly one new copy. The second call returns false, because there is nothing more to
  // do.
  expect([player.owns(MISSING) + player.owns(201345), server.neighbours.act(101, 'collectWord')]).toEqual([1, false]);
});
