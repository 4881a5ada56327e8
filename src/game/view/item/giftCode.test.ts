/** Gifts that carry a code: revealed once, good for one player, gone after their time. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { BagProxy } from '../../../model/item/BagProxy';
import { CdkProxy } from '../../../model/item/CdkProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

let player: TestPlayer;
let server: GameServer;

const gift = () => ItemProxy.re.getCdkGifts()[0];

beforeEach(async () => {
  ({ player, server } = await game());
  server.give(player.record, [[eItem.CDK_ITEM, 1]]);
  await player.wait(100);
});

it('reveals its code, which is redeemed by one player only', async () => {
  CdkProxy.re.openCdkView(gift());
  await player.wait(500);
  expect([player.sees('boxOpened'), player.text('lblCode')]).toEqual([false, '']);
  await player.tap('btnOpen');
  await player.wait(1200);
  const code = player.text('lblCode');
  expect([player.sees('btnOpen'), player.sees('btnCopy'), code.length]).toEqual([false, true, 10]);

  const friend = await server.join('friend');
  const { reward } = await friend.ask(CmdCode.PlayerUseCdKey, { code });
  expect(reward).toHaveLength(2);
  await expect(PlayerProxy.re.sendUserCDKey(code)).rejects.toBeTruthy();

  // She finds it in her bag at the next login, with its code.
  await player.leave();
  await player.enter('tester');
  expect(BagProxy.re.getCdkItemVOs().map(({ cdkInfo }) => cdkInfo?.cdkey)).toEqual([code]);
});

it('stays shut once it has expired', async () => {
  // A month would bring all that happens in the town meanwhile.
  const [kept] = server.stateOf<{ expiration: number }[]>(player.record, 'cdKeyGifts', () => []);
  kept.expiration = server.now() + Minute;
  await player.leave();
  await player.enter('tester');
  const item = gift();
  await player.wait(Minute);
  while (player.screen) await player.close();
  await player.open('CdkDialog', item);
  await player.tap('btnOpen');
  expect([player.tip(), player.text('lblCode')]).toEqual(['道具已过期', '']);
  await expect(CdkProxy.re.requestCDKeyGiftOpen(item.cdkInfo!.uuid)).rejects.toBeTruthy();
});
