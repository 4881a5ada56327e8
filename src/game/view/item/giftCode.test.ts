/** Tests of gift codes. The player reveals a code in the bag. Anybody can enter it, but it works only once. */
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

it('reveals a gift code, which only one player can redeem', async () => {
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

  // After the next login, the bag still has the gift with its revealed code.
  await player.leave();
  await player.enter('tester');
  expect(BagProxy.re.getCdkItemVOs().map(({ cdkInfo }) => cdkInfo?.cdkey)).toEqual([code]);
});

it("doesn't reveal a gift code that has expired", async () => {
  // Makes the gift code expire in a minute. Simulating the usual month would change too much else in the sandbox.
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
