/**
 * Tests the rewards for what players do in a host app, such as sharing the game. Also tests invitations through the
 * host app.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { SystemDescRefMgr } from '../../../core/config/SystemDescRefMgr';
import { Minute, Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { Global } from '../../../core/defs/Global';
import { PlatformType } from '../../../core/defs/PlatformType';
import { sleep } from '../../../core/util/sleep';
import type { TextInput } from '../../../engine';
import { host } from '../../../framework/host';
import { RPMgr } from '../../../framework/RPMgr';
import { AccountManager } from '../../../login/account/AccountManager';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { Http } from '../../../runtime/net/Http';
import { SdkForKs } from '../../../sdk/SdkForKs';
import { type SdkCallback, SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { MainCityIconCustomChecker } from '../mainCity/MainCityIconCustomChecker';

let player: TestPlayer;
let server: GameServer;
/** Requests to the host app that aren't answered yet. */
let asked: { call: string; values: unknown[]; answer: SdkCallback }[];

/** Answers the latest request to the host app. */
async function answer(body: unknown) {
  // Takes the request off the list, so a later check for an empty list proves that no new request
  // was made. Does nothing if no request is waiting.
  asked.pop()?.answer(body);
  await player.wait(200);
}

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 8 } }));
  // This flag is shared by all tests, so afterEach has to reset it.
  host.isMiniGame = true;
  Global.platformName = PlatformType.ANDROID;
  asked = [];
  const calls = ['getSetting', 'sendSubscribe', 'sendCode', 'checkCode', 'checkBind', 'enterInvite'];
  // Stands in for a call to the host app: it records the arguments and answers nothing. The last
  // argument is taken as the callback.
  const ask =
    (call: string) =>
    (...values: unknown[]) =>
      void asked.push({ call, values, answer: values.at(-1) as SdkCallback });
  const fakes = Object.fromEntries(calls.map((call) => [call, ask(call)]));
  // The fakes become properties of the instance and hide the methods of the same name. Other
  // methods keep their real code.
  SdkPlatform.instance = Object.assign(new SdkPlatform(), fakes);
});

afterEach(() => {
  host.isMiniGame = false;
});

it('gives rewards for subscribing and for adding the game to the home screen and the host app, then closes the screen', async () => {
  await player.open('WxSubView');
  // The request for the settings is still unanswered, so neither button may be visible.
  expect([player.sees('btnGo'), player.sees('btnClaim')]).toEqual([false, false]);
  await answer({ code: 0 });
  await player.tap('btnGo');
  await answer({ code: 0 });
  expect(player.tip()).toBe('订阅失败！');
  await player.tap('btnGo');
  // This answer is JSON text instead of an object. Both forms have to work.
  await answer('{"code":1}');
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnClaim');
  await player.close();
  // The first reward gives 50 diamonds, and its tab disappears with the server's reply.
  expect([player.owns(eItem.DIAMONDS) - before, player.sees('tabSubscribe')]).toEqual([50, false]);

  // The page for the list of saved mini-games is open now. Its first tap leads to the instructions
  // instead of the reward.
  await player.tap('btnClaim');
  expect([player.tip(), player.screen]).toEqual(['在完成后即可获得专属礼包奖励', 'WxAddGuideView']);
  await player.close();
  await player.tap('btnClaim');
  await player.close();
  // The player has to read the instructions only once. After that, both remaining rewards can be claimed.
  await player.tap('btnClaim');
  await player.close();
  // Three rewards of 50 make 150. The ids are in the order of claiming, and the empty screen name
  // shows that WxSubView has closed itself.
  expect([player.owns(eItem.DIAMONDS) - before, WxFunctionProxy.re.rewardIds, player.screen]).toEqual([
    150,
    [1, 3, 2],
    '',
  ]);
  // A second claim of the same reward is refused with an error code.
  await expect(WxFunctionProxy.re.sendWxReward(1)).rejects.toBe(1403);
});

it('links a phone number with a code, and sends another code only after a minute', async () => {
  await player.open('WxBindPhoneView');
  const type = (phone: string, code = '') => {
    player.find<TextInput>('inputPhone').text = phone;
    player.find<TextInput>('inputCode').text = code;
  };
  // Covers an empty field, a wrong second digit and a number that is one digit short.
  for (const [phone, tip] of [
    ['', '你未输入手机号哦~'],
    ['12345678901', '你输入的手机号有误哦~'],
    ['1381234567', '你输入的手机号有误哦~'],
  ]) {
    type(phone);
    await player.tap('btnSend');
    // The empty list shows that an invalid number never reaches the host app.
    expect([player.tip(), asked]).toEqual([tip, []]);
  }
  // The spaces check that the input is trimmed before it is tested and sent.
  type(' 19912345678 ', '1234');
  await player.tap('btnSend');
  expect(asked[0].values[0]).toBe(19912345678);
  // Even an empty answer starts the pause. Less than a second has passed afterwards, so the label
  // still shows the full 60.
  await answer({});
  expect(player.text('btnSend')).toBe('60');
  await player.wait(Minute);
  expect(player.text('btnSend')).toBe('发送验证码');
  await player.tap('btnBind');
  // A code other than 2000 counts as wrong, and the reward isn't requested.
  await answer({ res: { code: 4000 } });
  expect(player.tip()).toBe('你输入的验证码错误哦~');
  await player.tap('btnBind');
  // The right code triggers a second request, checkBind, which the next answer is for.
  await answer({ res: { code: 2000 } });
  const before = player.owns(eItem.DIAMONDS);
  await answer({ res: { data: { isBind: false } } });
  await player.close();
  expect([player.owns(eItem.DIAMONDS) - before, player.screen]).toEqual([200, '']);
});

it('gives a reward when the host app confirms that the player has shared the game, up to three times a day', async () => {
  await player.open('WxShareView');
  for (let count = 1; count <= 3; count++) {
    const before = player.owns(eItem.DIAMONDS);
    await player.tap('btnShare');
    // The tap alone gives nothing. The diamonds come after the host app's answer.
    expect(player.owns(eItem.DIAMONDS)).toBe(before);
    // Reads the request without removing it, so that it can still be answered below.
    const payload = JSON.parse(String(asked.at(-1)?.values[0]));
    expect(payload).toMatchObject({
      inviteType: 1,
      playerId: player.id,
      platform: 1,
      title: '我的铺子今日开张，来坐坐？',
    });
    await answer('{"inviteType":1}');
    await player.close();
    expect([player.owns(eItem.DIAMONDS) - before, player.text('lbCount')]).toEqual([10, `今日已分享：${count}/`]);
    await player.tap('btnShare');
    // Compares the last six characters, the length of both expected endings. After the first and
    // second share the player has to wait; after the third, the daily limit is reached. No request
    // goes out in either case.
    expect([player.tip()?.slice(-6), asked]).toEqual([count < 3 ? '后可继续分享' : '次数达到上限', []]);
    // The player can share again after ten minutes. The steps above have already taken one second.
    await player.wait(10 * Minute - Second);
  }
});

it('shows only the rewards that the short-video host app supports', async () => {
  // Replaces the fake from beforeEach. The player then logs in again, so that the login runs with
  // this platform.
  SdkPlatform.instance = new SdkForKs();
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  await player.wait(400);
  const isShown = (fnId: eFnId) =>
    MainCityIconCustomChecker.isShowIcon(FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId) ?? undefined);
  const { WxDayShare, WxFriendShare, WxSubscribe } = eFnId;
  // The entry for the reward screen stays although subscribing isn't supported, because the screen
  // still has another reward to offer, as its tabs show below.
  expect([WxDayShare, WxFriendShare, WxSubscribe].map(isShown)).toEqual([false, false, true]);
  expect([WxDayShare, WxFriendShare].map((id) => RPMgr.isShow(RPPathMgr.prePath(id)))).toEqual([false, false]);
  await player.open('WxSubView');
  expect([player.sees('tabSubscribe'), player.sees('tabApplets')]).toEqual([false, true]);
  await player.open('SetUpView');
  expect(player.sees('btnBindPhone')).toBe(false);
});

it('shows the markup in an error text of the operator server as plain text', async () => {
  const desc = '<font color="red">查无此人</font>';
  // Replaces a single request. Later ones would use the real method again.
  vi.spyOn(Http, 'post').mockResolvedValueOnce({ code: 500, desc });
  await WxShareProxy.re.acceptInviteCallBackMiniGame({ playerId: 7, wxOpenId: 'friend' });
  // The tags have to appear in the tip literally. If they were applied as markup, the tip would
  // lack them.
  expect(player.tip()).toBe(desc);
});

it('tells the player who has invited them, but ignores their own invitations', async () => {
  const friend = await server.join('friend', { level: 9 });
  const inviter = server.world.byOpenId('friend');
  // Has no wxOpenId yet. The calls below add different ones, and the first call checks that
  // nothing opens without it.
  const invitation = { playerId: inviter?.playerId, inviteType: 2 };
  await WxShareProxy.re.acceptInviteCallBackMiniGame(invitation);
  expect(player.screen).toBe('');
  // Gives the player the same wxOpenId as the next invitation, which makes it their own.
  AccountManager.ins().setAccountInfo({ openId: 'tester', wxOpenId: 'me' });
  await WxShareProxy.re.acceptInviteCallBackMiniGame({ ...invitation, wxOpenId: 'me' });
  expect(player.screen).toBe('');
  await WxShareProxy.re.acceptInviteCallBackMiniGame({ ...invitation, wxOpenId: 'friend' });
  await player.wait(2 * Second);
  // Even a valid invitation doesn't open anything yet. It waits until the main city is open.
  expect(player.screen).toBe('');
  SystemDescRefMgr.it.getSystemDescRefById(eSysType.wxShare)!.desc = '都有<font color="#3c7a58">谢礼</font>';
  await player.open('MainCityView');
  await player.wait(2 * Second);
  // Unlike the error tip above, this description comes from the game's configuration, and its
  // markup is applied, so the tags are missing from the text.
  expect([player.text('lbName'), player.text('txtDesc')]).toEqual([`S1.${inviter?.nickname}`, '都有谢礼']);
  await player.close();
  const { myInviterData = '' } = WxShareProxy.re;
  expect(JSON.parse(myInviterData)).toMatchObject({ playerId: inviter?.playerId, platform: 1 });

  // Invited players send data about the inviter when they register. If this data is invalid, they can still register.
  const guest = await server.join('guest');
  await guest.ask(CmdCode.PlayerReg, { clientVO: { openId: 'invited' }, shareInfo: myInviterData });
  await guest.ask(CmdCode.PlayerReg, { clientVO: { openId: 'alone' }, shareInfo: '{"playerId":' });
  const { invitees } = await friend.ask(CmdCode.ShareInfo, {});
  // Just the player with valid data counts as invited. The one with the broken JSON is registered,
  // but has no inviter.
  expect(invitees.map(({ playerId }) => playerId)).toEqual([server.world.byOpenId('invited')?.playerId]);
  expect(server.world.byOpenId('alone')).toBeTruthy();
});

it('waits with the registration until the inviter is known, but not longer than ten seconds', async () => {
  const found = { code: 200, content: [{ playerId: 7 }] };
  // The reply takes four seconds and the test waits five, so it arrives within the limit of ten.
  vi.spyOn(Http, 'post').mockReturnValueOnce(sleep(4 * Second).then(() => found));
  // Not awaited, because the registration has to ask for the invitation while this request is
  // still running.
  void WxShareProxy.re.acceptInviteCallBackMiniGame({ playerId: 7, wxOpenId: 'friend' });
  const late = WxShareProxy.re.invitation();
  await player.wait(5 * Second);
  expect(JSON.parse(await late)).toMatchObject({ playerId: 7 });

  // Removes the result of the first case, which could otherwise answer the second one.
  WxShareProxy.re.myInviterData = undefined;
  // This request never finishes, so just the time limit can end the wait. Eleven seconds are
  // enough to pass it.
  vi.spyOn(Http, 'post').mockReturnValueOnce(new Promise(() => {}));
  void WxShareProxy.re.acceptInviteCallBackMiniGame({ playerId: 7, wxOpenId: 'friend' });
  const never = WxShareProxy.re.invitation();
  await player.wait(11 * Second);
  expect(await never).toBe('');

  // The content is a number instead of a list. The call may fail on it, which is ignored here, but
  // the registration still has to get an empty invitation.
  vi.spyOn(Http, 'post').mockResolvedValueOnce({ ...found, content: 7 });
  WxShareProxy.re.acceptInviteCallBackMiniGame({ playerId: 7, wxOpenId: 'friend' }).catch(() => {});
  expect(await WxShareProxy.re.invitation()).toBe('');
});

it("doesn't show an invitation to another player who logs in later on the same device", async () => {
  await server.join('friend', { level: 9 });
  const { playerId } = server.world.byOpenId('friend') ?? {};
  // The invitation is accepted but not shown, since the main city isn't open before the player
  // leaves.
  await WxShareProxy.re.acceptInviteCallBackMiniGame({ playerId, inviteType: 2, wxOpenId: 'friend' });
  await player.leave();
  await player.enter('somebody else');
  await player.open('MainCityView');
  // The same wait after which the invitation appears in the test above, so a main city still on
  // top means that none was shown.
  await player.wait(2 * Second);
  expect(player.screen).toBe('MainCityView');
});
