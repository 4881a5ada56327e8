/**
 * Tests invitations with codes: new players enter a friend's code. When they make progress, the friend gets rewards.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Player } from '../../../../sandbox/game/Player';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import type { List, Tab, TextInput } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';

// Runs the client against a local server in the same process, with the address stubbed before each
// test and restored afterwards. The first test takes the side of the player who invites, with a
// guest who sends commands directly. The second takes the side of the one who enters a code, and
// the third checks the level limit. The waits give server messages time to reach the screen and
// the badge.
beforeEach(() => vi.stubGlobal('location', new URL('http://localhost:8080/?local=1')));

afterEach(() => vi.unstubAllGlobals());

const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.WxFriendShare));

it('gives the player rewards for the progress of invited friends', async () => {
  const { player, server } = await game({ player: { level: 8 } });
  await player.open('NativeFriendInviteView');
  // Nobody has been invited yet, so the five list entries are all empty places.
  expect([player.text('lbInvited'), player.find<List>('listInvitee').length, isLit()]).toEqual(['0人', 5, false]);
  const code = player.text('lbCode');

  const guest = await server.join('guest', { level: 6 });
  // The code is sent in lower case with a leading space, and must still lead to the player.
  const { playerId } = await guest.ask(CmdCode.ShareInvitationCode, { InvitationCode: ` ${code.toLowerCase()}` });
  expect(playerId).toBe(player.id);
  const { reward } = await guest.ask(CmdCode.ShareInvitationBinding, { targetId: playerId });
  expect(reward).toHaveLength(3);
  // A guest can be bound only once. The count of 1 checked below shows that the refused attempt
  // wasn't added.
  await expect(guest.ask(CmdCode.ShareInvitationBinding, { targetId: playerId })).rejects.toBeTruthy();
  await player.wait(100);
  expect([player.text('lbInvited'), player.text('lbToday')]).toEqual(['1人', '1/5']);

  // Progress is set directly on the guest's player object on the server, which spares the test
  // from playing up to it.
  const merchant = server.world.byOpenId('guest') as Player;
  merchant.identityRefId = 2;
  server.figure(merchant, 'identity', 2);
  await player.wait(400);
  expect([player.text('lbVip', { list: 'listTask', row: 0 }), isLit()]).toEqual(['1/1', true]);
  // Read before the claim, so that the difference of 30 below is the reward alone.
  const diamonds = player.owns(eItem.DIAMONDS);
  await player.tap('btnTake', { list: 'listTask', row: 0 });
  await player.close();
  await player.wait(400);
  expect([player.owns(eItem.DIAMONDS) - diamonds, isLit()]).toEqual([30, false]);
  await player.tap('btnTake', { list: 'listTask', row: 1 });
  expect(player.tip()).toBe('尚未达成，再加把劲');
  // A fixed income of 600 with the guest's next heartbeat is enough for another goal, so the badge
  // lights up again.
  vi.spyOn(server, 'income').mockReturnValue(600);
  await guest.ask(CmdCode.HeartBeat);
  await player.wait(400);
  expect(isLit()).toBe(true);
});

it("lets the player enter a friend's code once, and refuses wrong codes", async () => {
  const { player, server } = await game({ player: { level: 8 } });
  const friend = await server.join('friend', { level: 9 });
  const { InvitationCode: code } = await friend.ask(CmdCode.ShareInfo, {});
  await player.open('NativeFriendInviteView');
  player.find<Tab>('tab').selectedIndex = 1;
  const type = (text: string) => {
    player.find<TextInput>('input').text = text;
    return player.tap('btnBind');
  };
  // The empty code is refused by the panel itself, while the next two are sent and refused
  // afterwards. None of them uses up the one binding, so the friend's code still works at the end.
  await type('');
  expect(player.tip()).toBe('请输入邀请码');
  await type('NOBODY');
  expect(player.tip()).toBe('邀请码不存在');
  await type(WxShareMgr.it.InvitationCode);
  expect(player.tip()).toBe('不可填入自己的邀请码');
  await type(code);
  await player.wait(200);
  expect(player.tip()).toBe('绑定成功');
  await player.close();
  expect([player.text('lbBound'), player.text('lbInviter'), player.sees('btnBind')]).toEqual([
    '已完成绑定',
    `S1.${server.world.byOpenId('friend')?.nickname}`,
    false,
  ]);
  // The friend is on the same server, so the chat button is there, but entering the code hasn't
  // made the two friends in the game.
  await player.tap('btnChat');
  expect(player.tip()).toBe('需要添加为好友才可私聊');
});

it('lets players enter a code only below a certain level', async () => {
  // Level 15 is exactly the limit, the lowest level that is refused. No code is typed, because the
  // level is checked before the input.
  const { player } = await game({ player: { level: 15 }, open: 'NativeFriendInviteView' });
  player.find<Tab>('tab').selectedIndex = 1;
  await player.tap('btnBind');
  expect(player.tip()).toBe('玩家等级到达15级后不可参与');
});
