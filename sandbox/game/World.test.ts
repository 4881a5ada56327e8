/** What the server has answered stands, however it ends. */
import { appendFileSync, mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { GameServer } from './GameServer';

const newFile = () => join(mkdtempSync(join(tmpdir(), 'world-')), 'world.json');

it('remembers every answer after being killed, and nothing that it refused', async () => {
  const file = newFile();
  const before = new GameServer({ file });
  const ning = await before.join('ning');
  const friend = await before.join('friend');
  const say = (name: string) => ning.ask(CmdCode.PlayerMansionSave, { name });
  await say('听雨轩');
  await friend.ask(CmdCode.SendChat, { channel: 1, type: 1, msg: '明日开张' });
  before.answer(CmdCode.PlayerRename, (_, call) => {
    call.player.nickname = '没人';
    call.take([[100002, 1e9]]);
    return {};
  });
  await expect(ning.ask(CmdCode.PlayerRename, {})).rejects.toThrow();
  const { items } = before.world.byOpenId('ning')!;
  // Killed while it wrote the next answer down.
  appendFileSync(`${file}.journal`, `[[${ning.id},"mansion",{"name":"听`);

  const after = new GameServer({ file });
  expect(after.world.byOpenId('ning')).toMatchObject({ nickname: `掌柜${ning.id}`, items });
  const again = await after.join('ning');
  expect((await again.ask(CmdCode.PlayerMansionInfo)).name).toBe('听雨轩');
  const { chats } = await again.ask(CmdCode.GetChat, { channel: 1 });
  expect(chats.at(-1)?.msg).toBe('明日开张');
  await again.ask(CmdCode.PlayerMansionSave, { name: '望湖楼' });
  expect(new GameServer({ file }).world.byOpenId('ning')?.features.mansion).toEqual({ name: '望湖楼' });
});
