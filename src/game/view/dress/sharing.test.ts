/** Advice for a contest, a look shown to others, and suits for a growing wardrobe. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressType } from '../../../model/dress/DressType';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

const CONTEST = 4;

let player: TestPlayer;
let server: Awaited<ReturnType<typeof game>>['server'];

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 8 } }));
});

const me = () => (server as GameServer).world.byOpenId('tester') as Player;

it('puts a garment on that the contest recommends, once she has it', async () => {
  await player.open('DressMainView', [DressType.Level, CONTEST]);
  await player.tap('viewTarget');
  const row = { list: 'list', row: 0 };
  const lacking = (player.find('btn', row) as unknown as { label: string }).label;
  const name = player.text('txtName', row);
  const garment = ClothingRefMgr.it.getAllRefs().find((one) => one.name === name);
  server.give(me(), [[garment?.refId ?? 0, 1]]);
  await player.wait(100);
  await player.tap('btn', row);
  const worn = (player.find('btn', row) as unknown as { label: string }).label;
  const { modelClothes } = ViewMgr.it.getMediator('DressMainView') as unknown as { modelClothes: number[] };
  expect([lacking, worn, modelClothes]).toEqual(['获取', '已穿戴', [garment?.refId]]);
});

it('shows her look to all, then has her wait', async () => {
  const friend = await server.join('friend');
  await player.open('DressMainView', [DressType.Normal]);
  await player.tap('btnShare');
  await player.wait(500);
  await player.tap('btnShare');
  await player.tap('btnWorld');
  const { chat } = friend.heard(CmdCode.ChatBc).at(-1) ?? {};
  const link = JSON.parse(chat?.data ?? '{}');
  expect([link.type, link.clothingRefIds]).toEqual([103, DressProxy.re.getDressClothes()]);
  expect([player.tip(), player.sees('btnWorld'), player.sees('lblTime1')]).toEqual(['分享成功', false, true]);
});

it('pays a target with a whole suit, once', async () => {
  server.count(me(), 'dress', 5);
  await player.open('ClothesTargetView');
  // What can be claimed comes after what is still to do.
  await player.choose('list', 4);
  const [name, wanted] = [player.text('lblItemName'), player.text('lblTargetNum')];
  await player.tap('btn');
  await player.wait(300);
  expect([name, wanted]).toEqual(['采\n薇', '(5/5)']);
  expect([DressProxy.re.isGetSuit(107), ItemProxy.re.getCount(2_000_107)]).toEqual([true, 0]);
});
