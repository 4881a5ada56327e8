/** Tests the guild discount (众人砍价): members lower the price of a pack one by one, and each can buy it once. */
import { create } from '@bufbuild/protobuf';
import { expect, it } from 'vitest';
import { Hour, Minute, Second } from '../../../core/defs/Constants';
import { eGameServerMsgRefId } from '../../../core/defs/eGameServerMsgRefId';
import { eItem } from '../../../core/defs/eItem';
import { longToNumber } from '../../../core/util/longToNumber';
import { clock } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { CmdChatVOSchema } from '../../../gen/proto/chat_pb';
import { DATA_LINK, followLink } from '../../../model/chat/chatLinks';
import { GuildBargainRefMgr } from '../../../model/guild/config/GuildBargainRefMgr';
import { GuildBargainProxy } from '../../../model/guild/GuildBargainProxy';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';

// Follows one pack from its full price of 300 to the end of the offer. A second member of the same
// guild bargains first, then the player bargains and buys, using one button whose meaning changes
// between taps. The second test covers the badge when an offer runs out while the player isn't
// looking at it.
it("lowers the pack's price each time a member bargains, and then sells the pack at the lowered price", async () => {
  const { player, server } = await game({
    open: 'MainCityView',
    player: { level: 8, items: { [eItem.DIAMONDS]: 400 } },
  });
  const friend = await server.join('friend', { level: 8 });
  await friend.ask(CmdCode.GuildApply, { guildId: 2 });
  const { re } = GuildBargainProxy;
  await GuildProxy.re.sendGuildApplyReqMsg(2);
  await player.wait(200);
  await re.sendGuildBargainInfoActivityReqMsg();
  await player.tap('boxGuildBargain1');
  // Reads the label anew at each call, so each result is the price on the screen at that moment.
  const price = () => Number(player.text('lbCurPrice'));
  const seen = [price()];
  const startTime = longToNumber(re.activity[0].startTime);
  // The protocol field is a 64-bit integer, so the number that the client works with is turned
  // back into a bigint.
  await friend.ask(CmdCode.GuildBargainActivity, { startTime: BigInt(startTime) });
  // Gives the friend's bargain time to reach the player's screen, which must update without a tap.
  await player.wait(50);
  const afterFriend = price();
  // The player can still bargain, so this tap lowers the price. `btnConfirm` then closes the
  // seller's answer.
  await player.tap('imgBuy');
  await player.tap('btnConfirm');
  const last = price();
  // Checks only that each price is lower than the one before, so the test doesn't depend on how
  // much a single bargain takes off.
  expect([seen[0], afterFriend < 300, last < afterFriend, player.text('lbBuy')]).toEqual([300, true, true, '购买']);
  // The same button now buys, and `btnConfirm` agrees to the purchase.
  await player.tap('imgBuy');
  await player.tap('btnConfirm');
  await player.close();
  expect([player.owns(eItem.DIAMONDS), player.text('lbBuy'), re.getActivityBuy(startTime)]).toEqual([
    400 - last,
    '已购买',
    true,
  ]);
  // A link in the guild chat also opens the screen of the guild discount.
  const data = JSON.stringify({ type: eGameServerMsgRefId.guildBargain, startTime });
  followLink(DATA_LINK, create(CmdChatVOSchema, { data }));
  await player.wait(200);
  expect([player.screen, player.text('lbBuy')]).toEqual(['LocalGuildBargainView', '已购买']);
  // The seller leaves, so the screen closes.
  await player.wait(8 * Hour);
  // The wait outlasts the offer, so the countdown has reached its end and closed the screen.
  expect(player.screen).not.toBe('LocalGuildBargainView');
});

it('hides the badge of the guild discount when the seller of the pack leaves', async () => {
  const { player, server } = await game({ open: 'MainCityView', player: { level: 8 } });
  await GuildProxy.re.sendGuildApplyReqMsg(2);
  await player.wait(200);
  const [{ duration }] = GuildBargainRefMgr.it.getAllRefs();
  // Chooses a start that makes the offer end one minute from now. If `duration` were 3600 seconds,
  // the offer would have started 59 minutes ago.
  const startTime = BigInt(clock.now() + Minute - duration * Second);
  server.answer(CmdCode.GuildBargainActivityInfo, { infos: [{ startTime }] });
  await GuildBargainProxy.re.sendGuildBargainInfoActivityReqMsg();
  // The offer is the first in the list, so its badge is on the first of the two paths.
  const isCalled = () => RPMgr.isShow(GuildConst.GuildHaggleRPPathImgBuy1);
  const before = isCalled();
  // Two minutes go one minute past the end. Nothing is tapped or requested meanwhile, so the badge
  // must go out by itself.
  await player.wait(2 * Minute);
  expect([before, isCalled()]).toEqual([true, false]);
});
