/**
 * Tests the payment titles (名动江湖): their rewards, and the dialogs that announce other players who have such a title.
 */
import { expect, it } from 'vitest';
import { arrive } from '../../../../sandbox/game/features/customRumor';
import type { Player } from '../../../../sandbox/game/Player';
import { Day } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { CustomRumorProxy } from '../../../model/customRumor/CustomRumorProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';

/**
 * Both tests play through the real screens against the sandbox server. The first follows one title
 * from locked to earned, claimed, and claimable again a day later. The second lets other players
 * log in and checks which screen is on top afterwards. The title below is the one that the first
 * test earns and the arriving players wear.
 */
const TITLE = 1900101;

it('gives the title after enough payments, then a reward each day', async () => {
  const { player, server } = await game({ open: 'CustomRumorMain', player: { level: 14 } });
  const her = player.record;
  expect([player.text('lbProgress'), player.find('btnTake').disabled]).toEqual(['实充达0元/30元可解锁', true]);
  // A claim before the title is earned is refused with 10051. The same claim after a successful
  // one on the same day is refused with 1403.
  await expect(CustomRumorProxy.re.sendCustomRumorDailyReward(1)).rejects.toBe(10051);

  // The payment is made in soul jade, so the player needs some first.
  server.give(her, [[eItem.SOUL_JADE, 3_000]]);
  await SocketClient.it.send(CmdCode.PaySoulJade, { payType: CmdPayType.DoubleDiamond, productId: 1002 });
  await player.wait(600);
  // The payment can open other screens on top, which have to be closed before the texts of this
  // one can be read.
  while (player.screen !== 'CustomRumorMain') await player.close();
  expect([player.text('lbProgress'), player.hasBadge('btnTake')]).toEqual(['', true]);
  await player.tap('btnTake');
  expect([player.screen, server.sum(her, 'gain', TITLE)]).toEqual(['ItemRewardDialog', 1]);
  await player.close();
  expect([player.text('btnTake'), player.find('btnTake').disabled]).toEqual(['今日已领取', true]);
  await expect(CustomRumorProxy.re.sendCustomRumorDailyReward(1)).rejects.toBe(1403);
  // A new day makes the reward claimable again without another payment.
  server.ahead(Day);
  await player.wait(1_000);
  while (player.screen !== 'CustomRumorMain') await player.close();
  expect(player.find('btnTake').disabled).toBe(false);
});

it('announces players who have a payment title, unless the player has muted them today', async () => {
  const { player, server } = await game({ open: 'MainCityView', player: { level: 14 } });
  const [first, second] = [101, 102].map((id) => server.world.byId(id) as Player);
  // Lets a player arrive while another screen is open, returns to the city, and gives the name of
  // the screen on top: the dialog, or the city if nothing was announced.
  const comes = async (who: Player) => {
    // The dialog appears only when the player returns to the city.
    await player.open('PetBag');
    arrive(server, who, TITLE);
    await player.close();
    await player.wait(800);
    return player.screen;
  };
  // The elements of the array are evaluated in order, so the name is read after the dialog has
  // opened.
  expect([await comes(first), player.text('lbName')]).toEqual(['CustomRumorDialog', first.nickname]);
  await player.tap('btnSelect');
  // Closing is what applies the mute. It covers the first player alone, so the second one is still
  // announced.
  await player.close();
  expect(await comes(first)).toBe('MainCityView');
  expect(await comes(second)).toBe('CustomRumorDialog');
  await player.close();
  // Runs the proxy's daily change by hand, after which the muted player is announced again.
  await CustomRumorProxy.re.dealOClock();
  expect(await comes(first)).toBe('CustomRumorDialog');
});
