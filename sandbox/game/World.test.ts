/** Tests that the server never loses the changes of a request that it has answered, even if it crashes. */
import { appendFileSync, mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';
import { eItem } from '../../src/core/defs/eItem';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { GameServer } from './GameServer';
import { World } from './World';

/**
 * Each call makes a folder of its own, so no two tests share a world. The file itself isn't
 * created yet, and the journal will later lie beside it in the same folder.
 */
const newFile = () => join(mkdtempSync(join(tmpdir(), 'world-')), 'world.json');

it('keeps the changes of answered requests after a crash, but not those of refused requests', async () => {
  const file = newFile();
  const before = new GameServer({ file });
  const ning = await before.join('ning');
  const friend = await before.join('friend');
  const say = (name: string) => ning.ask(CmdCode.PlayerMansionSave, { name });
  await say('听雨轩');
  await friend.ask(CmdCode.SendChat, { channel: 1, type: 1, msg: '明日开张' });
  // Changes the nickname directly, then gives and takes items, so that the failed request leaves
  // two kinds of change to be undone.
  before.answer(CmdCode.PlayerRename, (_, call) => {
    call.player.nickname = '没人';
    // Giving these items succeeds, but the request fails afterwards. So the items must be taken back.
    call.server.allOrNothing(call.player, () => call.give([[100002, 5]]));
    call.take([[100002, 1e9]]);
    return {};
  });
  await expect(ning.ask(CmdCode.PlayerRename, {})).rejects.toThrow();
  // Read after the refusal, so these are the items that the running server still has. The server
  // that starts from the file must arrive at the same ones.
  const { items } = before.world.byOpenId('ning')!;
  // Imitates a server that was killed while it wrote the next change.
  appendFileSync(`${file}.journal`, `[[${ning.id},"mansion",{"name":"听`);

  // Starts from the same file although `before` was never shut down. `WorldFile.read` drops
  // whatever follows the last line break, which here is the half-written change.
  const after = new GameServer({ file });
  expect(after.world.byOpenId('ning')).toMatchObject({ nickname: `掌柜${ning.id}`, items });
  const again = await after.join('ning');
  expect((await again.ask(CmdCode.PlayerMansionInfo)).name).toBe('听雨轩');
  const { chats } = await again.ask(CmdCode.GetChat, { channel: 1 });
  expect(chats.at(-1)?.msg).toBe('明日开张');
  await again.ask(CmdCode.PlayerMansionSave, { name: '望湖楼' });
  // A third start shows that the recovered server can save, too. Its own start wrote the whole
  // world and deleted the journal. Otherwise the new change would be appended to the half-written
  // line, and that line could not be parsed.
  expect(new GameServer({ file }).world.byOpenId('ning')?.features.mansion).toEqual({ name: '望湖楼' });
});

it('gives older accounts the start items of new features, but no item twice', async () => {
  const file = newFile();
  const before = new GameServer({ file });
  await before.join('ning');
  const { items } = before.world.byOpenId('ning')!;
  const stake = items[eItem.SILK_ROAD_COIN1];
  // Makes the account look as if it had been saved before this item existed. Gold, in contrast,
  // stays in the data with the amount 0, like an item that was used up, so it must not be given
  // again.
  delete items[eItem.SILK_ROAD_COIN1];
  items[eItem.GOLD] = 0;
  before.world.keep();
  const after = new GameServer({ file }).world.byOpenId('ning')!.items;
  // `stake > 0` makes sure that the item really is a start item. Without it, the test would also
  // pass if both amounts were undefined.
  expect([stake > 0, after[eItem.SILK_ROAD_COIN1], after[eItem.GOLD]]).toEqual([true, stake, 0]);
});

it('saves the data with which a player is created', () => {
  const file = newFile();
  const world = new World(0, file);
  // The tally is already there when the player is added, so no `Watch` sees it being written. It
  // reaches the journal only because `add` marks all data of a new player as changed.
  world.add('', 0, { features: { tally: { visit: 3 } } });
  world.keep();
  expect(new World(0, file).players.map(({ features }) => features)).toEqual([{ tally: { visit: 3 } }]);
});

it("ignores the journal and starts with an empty world if the world's file was deleted", () => {
  const file = newFile();
  const world = new World(0, file);
  world.add('ning', 0, {});
  world.keep();
  // The journal stays behind, and it still contains the line that adds ning.
  rmSync(file);
  expect(new World(0, file).players).toEqual([]);
  // The first start has written a new world file. If it had left the old journal in place, this
  // second start would find both files and bring ning back.
  expect(new World(0, file).players).toEqual([]);
});

it.each(['world.json', 'world.json.journal'])('names "%s" if it is damaged, and leaves it as it is', (name) => {
  const file = newFile();
  const world = new World(0, file);
  world.add('ning', 0, {});
  world.keep();
  // The damaged journal line ends with a line break. So it counts as complete and is parsed,
  // unlike an unfinished last line, which is dropped.
  const damaged = join(dirname(file), name);
  // After a power cut, files can be empty.
  writeFileSync(damaged, name === 'world.json' ? '' : '[[10001,\n');
  // A successful start rewrites the world and deletes the journal, so the error must come before
  // that, while the damaged file can still be examined.
  const before = readFileSync(damaged, 'utf8');
  expect(() => new World(0, file)).toThrow(`${name} is damaged`);
  expect(readFileSync(damaged, 'utf8')).toBe(before);
});

it('loses nothing if a crash leaves the old journal beside the new world', () => {
  const file = newFile();
  const world = new World(0, file);
  const ning = world.add('ning', 0, {});
  for (const time of [1, 2, 3]) {
    world.deadlines.add({ name: 'visit', time, playerId: ning.playerId, payload: time });
    ning.nickname = `阿宁${time}`;
    world.keep();
  }
  world.deadlines.shift();
  world.keep();
  // Keeps a copy of the journal, because the next start deletes it. Putting the copy back gives
  // the state after a crash between writing the world and deleting the journal.
  const journal = readFileSync(`${file}.journal`);
  new World(0, file);
  writeFileSync(`${file}.journal`, journal);
  const { players, deadlines } = new World(0, file);
  expect(players).toEqual([ning]);
  // Replaying the old journal changes nothing, because each change contains the complete new
  // value. The deadline with time 1 is added again and then removed again by its later `null`.
  expect([1, 2, 3].map(() => deadlines.shift()?.time)).toEqual([2, 3, undefined]);
});

it.each(['world.json', 'world.json.journal', ''])('saves everything again if "%s" is deleted while it runs', (name) => {
  const file = newFile();
  const world = new World(0, file);
  const ning = world.add('ning', 0, {});
  world.keep();
  // With an empty name, `join` returns the folder itself, so the world and the journal disappear
  // together. That case needs `recursive`.
  rmSync(join(dirname(file), name), { recursive: true });
  // Nothing has changed since the last `keep`, but `isThere` is now false, so the whole world is
  // written.
  world.keep();
  ning.nickname = '阿宁';
  world.keep();
  expect(new World(0, file).players).toEqual([ning]);
});

it('saves each change, however deep in the data, and writes nothing if data was only read', () => {
  const file = newFile();
  const world = new World(0, file);
  const ning = world.add('ning', 0, {});
  const state = world.state('shelf', () => ({
    books: [
      { title: '论语', notes: [1] },
      { title: '诗经', notes: [] },
    ],
  }));
  world.keep();
  const [first, second] = state.books;
  first.notes.push(2);
  state.books = state.books.filter((book) => book !== second);
  // Moves a book from the shared data to the player's data. The note that is added to it later
  // must be saved with the player, not with the shelf.
  ning.features.bag = { books: [second] };
  ning.personality.push({ type: 1, refId: 7 });
  world.keep();
  ning.features.bag.books[0].notes.push(3);
  world.keep();

  const length = () => statSync(`${file}.journal`).size;
  const before = length();
  // Reads every nested value through the watching views, which must not count as a change.
  for (const { features, items } of world.players) JSON.stringify([features, items]);
  expect([...world.state('shelf', () => state).books].reverse()).toHaveLength(1);
  world.keep();
  expect(length()).toBe(before);

  const after = new World(0, file);
  expect(after.state('shelf', () => state)).toEqual({ books: [{ title: '论语', notes: [1, 2] }] });
  expect(after.byOpenId('ning')).toEqual(ning);
});

it('saves each deadline (planned event) separately, including those from a file of an older server version', () => {
  const file = newFile();
  const deadline = (name: string, time: number) => ({ name, time, playerId: 7, payload: [name] });
  // These deadlines have no id. Two of them have the time 3, so only their order in the file tells
  // which comes first.
  const times = { ahead: 0, nextHour: 9, deadlines: [deadline('first', 1), deadline('third', 3), deadline('last', 3)] };
  writeFileSync(file, JSON.stringify({ openTime: 0, players: [], times, shared: {} }));
  const before = new World(0, file);
  before.deadlines.add(deadline('fourth', 3));
  before.deadlines.add(deadline('second', 2));
  before.keep();
  // Takes out `first`, which came from the old file. The journal must record its removal, or it
  // would be back after the next start.
  before.deadlines.shift();
  before.times.nextHour = 10;
  before.keep();
  const { deadlines, times: kept } = new World(0, file);
  // Asks for five deadlines although four are left, so the last name must be undefined. `fourth`
  // comes after the two others with the time 3 because it was added later.
  const names = Array.from({ length: 5 }, () => deadlines.shift()?.name);
  expect([names, kept.nextHour]).toEqual([['second', 'third', 'last', 'fourth', undefined], 10]);
});
