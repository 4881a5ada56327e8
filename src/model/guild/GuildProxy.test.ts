/** Tests of guilds: joining, founding, leading and leaving them. */
import { beforeEach, describe, expect, it } from 'vitest';
import type { GameServer } from '../../../sandbox/game/GameServer';
import type { Player } from '../../../sandbox/game/Player';
import { Day, Minute, Second } from '../../core/defs/Constants';
import { eGuildInfo } from '../../core/defs/eGuildInfo';
import { eItem } from '../../core/defs/eItem';
import { CmdCode } from '../../runtime/net/CmdCode';
import { ChatChannel, ChatType, CmdApplyAction, CmdMemberType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { ChatProxy } from '../chat/ChatProxy';
import { EmailProxy } from '../email/EmailProxy';
import { GlobalData } from '../player/GlobalData';
import { GuildProxy } from './GuildProxy';

const { PRESIDENT, VICE_PRESIDENT, ELITE, MEMBER } = CmdMemberType;
/**
 * Ids of guilds that the simulated server already has. Each one is sent as a `guildId`, so their
 * order must match that server's data.
 */
const [QUICK, OPEN, FULL, LONELY] = [1, 2, 3, 4];
/**
 * The tests assert what is left of these amounts, so a change here changes their expected values
 * too.
 */
const merchant = { level: 8, items: { [eItem.DIAMONDS]: 2_000, [eItem.GUILD_CONTRIBUTION]: 100 } };

let player: TestPlayer;
let server: GameServer;
let guild: GuildProxy;

/**
 * Looks the guild up at each call, because `takeGuild` replaces `guildInfoData` and leaving a
 * guild sets it to undefined. A stored reference would go stale.
 */
const own = () => guild.guildInfoData?.baseInfo;
/**
 * Passes `false` for `autoApply`, so applicants stay in the list until a leader decides. Returns
 * the promise, so that a test can either await it or pass it to `refusal`.
 */
const found = (name = '青梅社') => guild.sendGuildCreateReqMsg(1, name, '煮酒论价', false);

beforeEach(async () => {
  ({ player, server } = await game({ player: merchant }));
  guild = GuildProxy.re;
  server.give(player.record, [[eItem.VIP_EXP, 10]]);
});

describe('a guild of simulated players', () => {
  // Each row gives the title, the guild's id, how long to wait after applying, and the expected id
  // and name. 0 and '' mean that the player still has no guild.
  it.each([
    ['accepts the player at once if it is open to everybody', OPEN, 0, [OPEN, '众乐会']],
    ['accepts the player after half a minute if its leaders check applicants', QUICK, 30 * Second, [QUICK, '云来会']],
    ['never accepts the player if it is full', FULL, Minute, [0, '']],
  ])('%s', async (_, id, patience, expected) => {
    // Serves both the row where the player gets in at once and the row where the guild is full, so
    // the result is ignored.
    await player.refusal(guild.sendGuildApplyReqMsg(id));
    await player.wait(patience);
    // Applying doesn't fill `guildInfoData`, from which `getGuildName` reads. The request may fail
    // if the player has no guild, and the test must still reach its check.
    await guild.sendGuildInfoReqMsg().catch(() => {});
    expect([GlobalData.player.guildId, guild.getGuildName()]).toEqual(expected);
  });

  it('finds a guild by its name, and lets the player join one at random', async () => {
    await guild.sendGuildInfoListReqMsg();
    const listed = guild.guildListInfoData?.guildInfos.length;
    // A search stores only its first hit in `guildSearchInfo` and returns before it touches the
    // list. That's why the list still has 15 guilds afterwards.
    await guild.sendGuildInfoListReqMsg('云来');
    const searched = [guild.guildSearchInfo?.presidentName, guild.guildListInfoData?.guildInfos.length];
    await guild.sendGuildApplyReqMsg();
    expect([listed, ...searched, GlobalData.player.guildId]).toEqual([15, '申屠瓦', 15, OPEN]);
  });

  it('replaces a president who has been away for a week', async () => {
    await guild.sendGuildApplyReqMsg(LONELY);
    // Both loads must come before the impeachment, which itself changes no fields. The new posts
    // arrive as pushes, and `onMemberType` updates `powerType` only if the guild is known, and a
    // member's post only if that member is in the list.
    await guild.sendGuildInfoReqMsg();
    await guild.sendGuildMemberListReqMsg();
    await guild.sendGuildImpeachment();
    const posts = guild.guildMemberListData.map(({ type }) => type);
    expect([guild.powerType, posts.filter((type) => type === PRESIDENT).length]).toEqual([PRESIDENT, 1]);
    // 2,000 diamonds less 100 for the impeachment.
    expect(player.owns(eItem.DIAMONDS)).toBe(1_900);
  });
});

describe('a guild of the player', () => {
  it('lets a player create only one guild, and accept or reject its applicants', async () => {
    // Another guild already has this name. The refusal must leave the player without a guild, or
    // the next step couldn't found one.
    const tips = [await player.refusal(guild.sendGuildCreateReqMsg(1, '云来会', '…', false))];
    await found();
    tips.push(await player.refusal(found('另一家')));
    await player.wait(Minute);
    // Loads the applicants themselves, because the push about them updates only `applyListCount`.
    await guild.sendGuildApplyListReqMsg();
    const [first, second] = guild.applyListData;
    await guild.sendGuildProcessApplyReqMsg(CmdApplyAction.ALLOW, first.playerId);
    await guild.sendGuildProcessApplyReqMsg(CmdApplyAction.REJECT, second.playerId);
    // This applicant was rejected a step earlier. The request fails before the proxy changes
    // anything, so `memberCount` stays at 2: the founder and the first applicant.
    tips.push(await player.refusal(guild.sendGuildProcessApplyReqMsg(CmdApplyAction.ALLOW, second.playerId)));
    expect(tips).toEqual(['这个商会名已有人用了', '您已经加入商会了', '这份申请已经处理过了']);
    expect([own()?.memberCount, guild.applyListCount, player.owns(eItem.DIAMONDS)]).toEqual([2, 0, 1_800]);
  });

  it('lets a president promote a member, even to president, and lets the new president remove the old one', async () => {
    await found();
    const friend = await server.join('friend', { level: 8 });
    await friend.ask(CmdCode.GuildApply, { guildId: own()?.guildId });
    await guild.sendGuildProcessApplyReqMsg(CmdApplyAction.ALLOW, friend.id);
    await guild.sendGuildMemberListReqMsg();
    // The friend joined last and so is the last entry. Nominations change the entry in place,
    // which keeps this position valid.
    const posts = () => [guild.powerType, guild.guildMemberListData.at(-1)?.type];
    const seen = [posts()];
    // Must run while the friend is still an ordinary member. The same request succeeds below, once
    // they are president.
    await expect(friend.ask(CmdCode.GuildKickMember, { targetPlayerId: player.id })).rejects.toThrow();
    // PRESIDENT comes last, because it costs the player the post that lets them nominate. The
    // reply updates only the friend's entry; the player's own drop to vice-president comes with a
    // push.
    for (const post of [ELITE, VICE_PRESIDENT, PRESIDENT]) {
      await guild.sendGuildNominateReqMsg(friend.id, post);
      seen.push(posts());
    }
    expect(seen).toEqual([
      [PRESIDENT, MEMBER],
      [PRESIDENT, ELITE],
      [PRESIDENT, VICE_PRESIDENT],
      [VICE_PRESIDENT, PRESIDENT],
    ]);
    await friend.ask(CmdCode.GuildKickMember, { targetPlayerId: player.id });
    // The friend's request doesn't go through the player's proxy. The player learns of the removal
    // from a push, which needs time to arrive and clear the guild's data.
    await player.wait(20);
    expect([GlobalData.player.guildId, guild.guildInfoData, guild.powerType]).toEqual([0, undefined, undefined]);
    expect(EmailProxy.re.getEmailList().at(-1)?.vo.title).toBe('商会来信');
  });

  it('changes the texts and the name of a guild, but refuses a name that another guild has', async () => {
    await found();
    await guild.sendGuildChangeBaseInfoReqMsg(eGuildInfo.Announcement, '今夜有茶');
    // The value travels as text, and the proxy compares the reply with 'true' to get a boolean.
    await guild.sendGuildChangeBaseInfoReqMsg(eGuildInfo.AutoApply, 'true');
    await guild.sendGuildChangeBaseInfoReqMsg(eGuildInfo.Name, '青梅大社');
    const tip = await player.refusal(guild.sendGuildChangeBaseInfoReqMsg(eGuildInfo.Name, '云来会'));
    expect([guild.guildInfoData?.bulletin, own()?.autoApply, own()?.name, tip]).toEqual([
      '今夜有茶',
      true,
      '青梅大社',
      '这个商会名已有人用了',
    ]);
  });

  it('stays open to everybody if a push about another change says `autoApply: false`', async () => {
    await found();
    await guild.sendGuildChangeBaseInfoReqMsg(eGuildInfo.AutoApply, 'true');
    // Feeds the push straight to the handlers. The count of 5 is copied and `false` is skipped.
    // Because 5 counts as a change, `onChanged` doesn't reload the guild and finishes its updates
    // before the next statement.
    SocketClient.it.event(CmdCode.GuildChangeBaseInfoBc, { guildOptInfo: { memberCount: 5, autoApply: false } });
    expect([own()?.memberCount, own()?.autoApply]).toEqual([5, true]);
  });

  it('shows earlier chat messages to new members, and hides them from members who were removed', async () => {
    const friend = await server.join('friend', { level: 8, items: { [eItem.DIAMONDS]: 5_000 } });
    server.give(server.world.byId(friend.id) as Player, [[eItem.VIP_EXP, 10]]);
    const { guildInfo } = await friend.ask(CmdCode.GuildCreate, {
      badgeRefId: 1,
      name: '双桨社',
      declaration: '四海同商',
      autoApply: true,
    });
    // Sent before the player joins, so they can see it only if joining loads the earlier messages.
    await friend.ask(CmdCode.SendChat, { channel: ChatChannel.Guild, type: ChatType.NormalMsg, msg: '今夜有茶' });
    await guild.sendGuildApplyReqMsg(guildInfo?.baseInfo?.guildId);
    // The chat is requested by the push handler, and applying doesn't wait for that.
    await player.wait(50);
    const lines = () => ChatProxy.re.getChannelChats(ChatChannel.Guild).map(({ msg }) => msg);
    const heard = lines();
    await friend.ask(CmdCode.GuildKickMember, { targetPlayerId: player.id });
    await player.wait(50);
    expect([heard, lines()]).toEqual([['今夜有茶'], []]);
  });

  it("takes half of a leaving player's guild contribution, and lets them join a guild after a day", async () => {
    await found();
    await guild.sendGuildExitReqMsg();
    const tip = await player.refusal(guild.sendGuildApplyReqMsg(OPEN));
    // Read before the player joins another guild: half of the initial 100 is 50.
    const left = player.owns(eItem.GUILD_CONTRIBUTION);
    await player.wait(Day);
    await guild.sendGuildApplyReqMsg(OPEN);
    expect([tip, left, GlobalData.player.guildId]).toEqual(['玩家退出商会24小时内不可加入新商会', 50, OPEN]);
  });
});
