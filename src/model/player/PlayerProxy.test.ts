/** Tests of the player's session: the data at login, changes by the server, and the logout. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { error } from '../../../sandbox/game/GameError';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { AppFacade } from '../../framework/AppFacade';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { CommonAlertDialogUI } from '../../gen/ui/ui/common/CommonAlertDialogUI';
import { LoginLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { ChatChannel, CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import { encodeReply } from '../../runtime/net/protocol/protocol';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { CommonProxy } from '../common/CommonProxy';
import { ItemProxy } from '../item/ItemProxy';
import { GlobalData } from './GlobalData';
import { PlayerProxy } from './PlayerProxy';

let player: TestPlayer;
let server: GameServer;

/**
 * The titles tests add these rows up. Each pair fills two of the six sums, in the order operate,
 * attack, hp. The attack sum is 2, from `minAtk`, so the 3 in `maxAtk` doesn't show up there.
 */
const titles = [
  {
    designationRefId: 1900001,
    validDays: 0,
    operate: [5, 100],
    minAtk: [2, 0],
    maxAtk: [3, 0],
    minHp: [0, 0],
    maxHp: [0, 0],
  },
  {
    designationRefId: 1900002,
    validDays: 7,
    operate: [1, 0],
    minAtk: [0, 0],
    maxAtk: [0, 0],
    minHp: [0, 50],
    maxHp: [0, 0],
  },
];

beforeEach(async () => {
  ({ player, server } = await game({ tables: { DesignationRef: titles } }));
});
// The array `titles` doubles as the caller under which the attribute test registers its listeners,
// so passing the same object removes them.
afterEach(() => EventCenter.ED.offAllCaller(titles));

describe('the startup requests', () => {
  const [first, last] = [200_000, 200_249];

  /** Feature that sends 250 startup requests. */
  class Greedy extends BaseProxy {
    static override readonly NAME = 'Greedy';
    readonly taken: number[] = [];
    override getInitReqFns() {
      return Array.from({ length: last - first + 1 }, (_, index) => ({
        cmdCode: index ? String(first + index) : CmdCode.PlayerMansionInfo,
        fn: () => this.taken.push(index),
      }));
    }
  }

  it('sends the startup requests in batches, and finishes even if some get no reply', async () => {
    // Silences the features registered so far, so that the batch sizes count only the requests of
    // `Greedy`. This has to run before `Greedy` is registered, or its requests would be replaced
    // too.
    for (const proxy of AppFacade.it.model.proxyMap.values()) vi.spyOn(proxy, 'getInitReqFns').mockReturnValue(null);
    const greedy = new Greedy();
    AppFacade.it.registerProxy(greedy);
    const sizes: number[] = [];
    // Sends data for the one real code, which is below 200,000, so the other 249 requests get no
    // reply.
    server.answer(CmdCode.PlayerAllData, ({ cmdCode = [] }) => {
      sizes.push(cmdCode.length);
      const data = encodeReply(CmdCode.PlayerMansionInfo, { name: '' });
      return { data: cmdCode.filter((code) => code < first).map((code) => ({ cmdCode: code, data })) };
    });
    // One error is expected for each request without a reply, 250 - 1 = 249.
    const missing = vi.spyOn(LoginLog, 'error').mockReturnValue();
    let isDone = false;
    const batch = PlayerProxy.re.sendPlayerAllData().then(() => {
      isDone = true;
    });
    // Copies `sizes`, because the array keeps growing and a shared reference would make all
    // snapshots equal. Before any wait, nothing has reached the server yet.
    const seen = [[...sizes]];
    // Each turn should reveal one more batch: 120 after a wait of 0, then 120 and 10 after 10 ms
    // each, which makes 250.
    for (let turn = 0; turn < 3; turn++) {
      await player.wait(turn ? 10 : 0);
      seen.push([...sizes]);
    }
    await batch;
    expect([seen, greedy.taken, missing.mock.calls.length, isDone]).toEqual([
      [[], [120], [120, 120], [120, 120, 10]],
      [0],
      249,
      true,
    ]);
  });

  const fail = () => {
    throw new Error('a fault');
  };

  it.each([
    ["a feature can't handle its reply", () => ({ cmdCode: CmdCode.ItemList, fn: fail })],
    ["a feature can't list its requests", fail],
  ])('lets the player into the game even if %s', async (_, ask) => {
    // Only `ItemProxy` is made to fail. The manor's name arrives through a startup request of
    // `PlayerProxy`, so reading it at the end proves that another feature's reply was still
    // handled.
    const taking = vi.spyOn(ItemProxy.re, 'getInitReqFns').mockImplementation(ask);
    server.answer(CmdCode.PlayerMansionInfo, { name: '听雨轩' });
    const batch = PlayerProxy.re.sendPlayerAllData();
    await player.wait(20);
    await batch;
    expect([taking.mock.calls.length, PlayerProxy.re.homeName]).toEqual([1, '听雨轩']);
  });

  it('lists the startup requests even if the account has no player data yet', () => {
    GlobalData.dispose();
    for (const proxy of AppFacade.it.model.proxyMap.values()) expect(() => proxy.getInitReqFns()).not.toThrow();
  });
});

it('applies attributes of any type that the server pushes, and sends events only for changed ones', async () => {
  const heard: string[] = [];
  for (const name of [NotifyName.PlayerLevelUpdate, CmdCode.PlayerBc])
    EventCenter.ED.on(name, titles, () => heard.push(name));
  const told = vi.spyOn(AppFacade.it, 'sendNotification');
  // The long `77n` has to arrive as the plain number 77. `vo` is an object that the player already
  // holds, and the pushed text must not replace it, which the time zone 8 below confirms.
  server.push(player.id, CmdCode.PlayerBc, {
    attr: [
      { key: 'level', type: 'int', intValue: 3 },
      { key: 'guildId', type: 'long', longValue: 77n },
      { key: 'avatarId', type: 'int', intValue: 1600002 },
      { key: 'vo', type: 'string', stringValue: 'nonsense' },
    ],
  });
  await player.wait(20);
  const { level, guildId, avatarId, personality, vo, playerLevelRef } = GlobalData.player;
  expect([level, guildId, avatarId, personality, playerLevelRef?.level]).toEqual([
    3,
    77,
    1600002,
    [{ type: 1, refId: 1600002 }],
    3,
  ]);
  // `onPlayer` sends `PlayerBc` after the events for single values, so the order of `heard`
  // matters. The VIP level isn't in the push, so it must not be announced.
  expect([vo.serverTimezone, heard]).toEqual([8, [NotifyName.PlayerLevelUpdate, CmdCode.PlayerBc]]);
  expect(told).not.toHaveBeenCalledWith(NotifyName.VIP_LEVEL_CHANGE);
});

describe('logout', () => {
  const dialogText = () => player.find<CommonAlertDialogUI['htmlContent']>('htmlContent').text;

  // Type 7 has no text of its own and gets the general one. A ban without a reason shows the same
  // text as an unreachable server. The angle brackets check that a reason appears unchanged.
  it.each([
    ['a login elsewhere', () => server.kick(player.id, 0), '该账号在其他设备登录'],
    ['an unreachable server', () => server.kick(player.id, 1), '无法连接服务器...'],
    ['a ban with a reason', () => server.ban(player.id, '<违规>'), '<违规>'],
    ['a ban without a reason', () => server.ban(player.id), '无法连接服务器...'],
    ['a logout of an unknown type', () => server.kick(player.id, 7), '网络中断，请重新登录'],
  ])('%s opens a dialog, whose button leads back to the login', async (_, expel, text) => {
    expel();
    await player.wait(1200);
    expect([dialogText(), GlobalData.isKick]).toEqual([text, true]);
    await player.tap('btnConfirm');
    expect([player.screen, GlobalData.isPlayer]).toEqual(['', false]);
  });

  it("deletes the player's data before the next account logs in", async () => {
    server.answer(CmdCode.DesignationList, { info: [{ refId: 1900001, active: 1 }] });
    server.answer(CmdCode.PlayerMansionInfo, { name: '听雨轩' });
    await player.leave();
    await player.enter('tester');
    PlayerProxy.re.setTempData('MainlineForwardCostTipNo', '1');
    await CommonProxy.re.sendPlayerAppendInfoSave('VipGift', '1');
    const state = () => [
      PlayerProxy.re.designationList.length,
      PlayerProxy.re.homeName,
      PlayerProxy.re.getTempData('MainlineForwardCostTipNo'),
      CommonProxy.re.getValue('VipGift'),
      player.owns(200118),
    ];
    const before = state();
    await player.leave();
    // Taken between logout and login, to show that the logout itself clears the data, and not the
    // next login by overwriting it.
    const between = state();
    // The second account has no title and no manor name, so any such value after `enter` would be
    // left over from the first.
    server.answer(CmdCode.DesignationList, {});
    server.answer(CmdCode.PlayerMansionInfo, {});
    await player.enter('another');
    expect([before, between, state()]).toEqual([
      [1, '听雨轩', '1', '1', 3],
      [0, '', null, null, 0],
      [0, '', null, null, 3],
    ]);
  });
});

describe('titles', () => {
  // Runs after the outer `beforeEach`, which has created the game. The player then has both
  // titles, but only the first is active.
  beforeEach(async () => {
    server.push(player.id, CmdCode.DesignationNewBc, { info: [{ refId: 1900001, active: 1 }, { refId: 1900002 }] });
    await player.wait(20);
  });

  it('adds the bonuses of active titles until the server ends these titles', async () => {
    const proxy = PlayerProxy.re;
    const sums = () => proxy.getAllTitleAttr().map((line) => line.value);
    const one = sums();
    // Months count from 0, so this is 1 April 2026, 16:00 UTC, which is midnight on 2 April at
    // UTC+8, as in the expected text. `read` turns the BigInt into a number.
    const overTime = BigInt(Date.UTC(2026, 3, 1, 16));
    server.answer(CmdCode.ActiveDesignation, { info: { refId: 1900002, active: 1, overTime } });
    await proxy.requestActiveDesignation(1900002);
    const two = sums();
    const texts = [proxy.getTitleTimeLimitStr(1900001), proxy.getTitleTimeLimit(1900002), player.tip()];
    // Neither title has another copy (`count` is 0), so `onTitlesOver` removes both from the list,
    // and the sums fall from 6, 100, 2 and 50 to 0.
    server.push(player.id, CmdCode.DesignationOverBc, { refId: [1900001, 1900002] });
    await player.wait(20);
    expect([one, two, sums()]).toEqual([
      [5, 100, 2, 0, 0, 0],
      [6, 100, 2, 0, 0, 50],
      [0, 0, 0, 0, 0, 0],
    ]);
    expect(texts).toEqual(['永久', '2026-04-02 00:00:00到期', '激活成功']);
  });

  it('keeps a title inactive if the server refuses to activate it', async () => {
    server.answer(CmdCode.ActiveDesignation, error(102, '道具不足'));
    // The promise rejects with the bare error code, not with an `Error`.
    // `requestActiveDesignation` stops at its `await`, so the title isn't replaced and the success
    // message doesn't appear.
    await expect(PlayerProxy.re.requestActiveDesignation(1900002)).rejects.toBe(102);
    expect([PlayerProxy.re.isNewTitleById(1900002), player.tip()]).toEqual([true, '道具不足']);
  });
});

// An empty answer leaves `reward` empty, which `sendUserCDKey` treats as an unknown code. With a
// reward it calls `showGains` instead of showing a tip.
it.each([
  ['unknown code', {}, '无效激活码'],
  ['valid code', { reward: [{ itemRefId: 100002, count: 5n }] }, undefined],
])('only shows an error if the gift code is unknown: %s', async (_, answer, tip) => {
  server.answer(CmdCode.PlayerUseCdKey, answer);
  await PlayerProxy.re.sendUserCDKey('abc');
  expect(player.tip()).toBe(tip);
});

it('requests chat messages a few seconds after the main city has opened, but not after a logout', async () => {
  const asked: unknown[] = [];
  class ChatProxy extends BaseProxy {
    static override readonly NAME = 'ChatProxy';
    sendGetChat = async (channel: ChatChannel) => asked.push(ChatChannel[channel]);
    async sendGetPrivateChatTab() {
      asked.push('tabs');
      // An unhandled rejection would make the test run fail, so whoever calls this method has to
      // catch the error.
      throw new Error('refused');
    }
  }
  AppFacade.it.registerProxy(new ChatProxy());
  Global.isFlumeSendNow = true;
  EventCenter.eventAll(NotifyName.OPEN_GAME_VIEW);
  await player.wait(1900);
  const early = [...asked, Global.isFlumeSendNow];
  await player.wait(3000);
  await player.leave();
  // All four requests were made before the logout. Another 3 seconds show that nothing more is
  // asked afterwards.
  await player.wait(3000);
  expect([early, asked, Global.isFlumeSendNow]).toEqual([[true], ['World', 'Guild', 'kuaFu', 'tabs'], false]);
});

describe('portraits and their frames', () => {
  it('marks portraits and frames as new until the player has looked at them', async () => {
    const { avatar, avatarFrame } = CmdPlayerPersonalityType;
    server.answer(CmdCode.NewPlayerPersonality, { newPersonality: [{ type: avatarFrame, newPersonality: [1700001] }] });
    await PlayerProxy.re.requestNewPlayerPersonality();
    const newPersonality = [
      { type: avatarFrame, newPersonality: [1700002] },
      { type: avatar, newPersonality: [1600002] },
    ];
    server.push(player.id, CmdCode.NewPlayerPersonalityBc, { newPersonality });
    await player.wait(20);
    const isNew = () => [1700001, 1700002].map((id) => PlayerProxy.re.isNewPersonalityById(avatarFrame, id));
    // The last value is false because `onNewPersonality` adds ids to groups that are already in
    // the list, and the first reply brought only the group of frames.
    const before = [...isNew(), PlayerProxy.re.isNewPersonalityByType(avatar)];
    // The reply replaces the whole list, so after this empty one 1700001 isn't new any more
    // either, although only 1700002 was looked at.
    server.answer(CmdCode.ClickNewPlayerPersonality, {});
    await PlayerProxy.re.requestClickNewPlayerPersonality(avatarFrame, 1700002);
    expect([before, isNew(), PlayerProxy.re.isNewPersonality()]).toEqual([[true, true, false], [false, false], false]);
  });

  it.each([
    ['put on', 1600002, '穿戴成功'],
    ['taken off', 0, '卸下成功'],
  ])('changes the portrait if the server agrees: %s', async (_, refId, tip) => {
    // Echoes the request, because the client applies the item from the reply and not the one it
    // asked for.
    server.answer(CmdCode.ChangePlayerPersonality, ({ playerPersonality }) => ({ playerPersonality }));
    await PlayerProxy.re.requestChangePlayerPersonality(CmdPlayerPersonalityType.avatar, refId);
    expect([GlobalData.player.avatarId, player.tip()]).toEqual([refId, tip]);
  });
});

it("requests a value from the server even if the player's data hasn't loaded yet", async () => {
  const { id } = player;
  // From here on the request can't carry a player id, as `GlobalData.player` is gone. The reply
  // still has the right one, because the server knows it from the session.
  GlobalData.dispose();
  const { data } = await PlayerProxy.re.sendPlayerGetTempData('anything');
  expect(data).toMatchObject({ dataName: 'anything', playerId: id });
});
