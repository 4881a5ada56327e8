/** Tests guilds: joining and founding one, managing members, donating, and learning skills. */
import { beforeEach, describe, expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { guildOf, memberOf, raise, tellChange } from '../../../../sandbox/game/guilds';
import { Hour, Minute, Second } from '../../../core/defs/Constants';
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eItem } from '../../../core/defs/eItem';
import type { CheckBox, List, TextInput } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { GuildConstructionBoxRefMgr } from '../../../model/guild/config/GuildConstructionBoxRefMgr';
import { GuildBuildMoneyShowVO } from '../../../model/guild/GuildBuildMoneyShowVO';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdApplyAction, CmdMemberType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Runs a real client against a simulated server, in three groups: a player without a guild, the
 * president of a new guild, and an ordinary member. Each test starts a fresh game with this
 * player, and the nested `beforeEach` then brings the player into the role of the group. Tests act
 * through taps or proxy calls, change the server's state directly where other members would be
 * needed, and often collect values in an array to compare a whole sequence at once.
 */
const merchant = { level: 8, items: { [eItem.DIAMONDS]: 2_000, [eItem.GOLD]: 5_000, [eItem.GUILD_CONTRIBUTION]: 300 } };

/**
 * Assigned again before each test, so no guild or item carries over from one test to the next.
 */
let player: TestPlayer;
let server: GameServer;

/**
 * Counts the list's data, so rows outside the visible part are included.
 */
const rows = (name: string) => player.find<List>(name).array.length;

beforeEach(async () => {
  // The parentheses are required, because a statement that starts with a brace would be read as a
  // block.
  ({ player, server } = await game({ open: 'MainCityView', player: merchant }));
  server.give(player.record, [[eItem.VIP_EXP, 10]]);
  GuildConst.init();
});

describe('a player without a guild', () => {
  // Runs after the outer `beforeEach`, so `player` already exists here.
  beforeEach(() => player.open('GuildListDialog'));

  it('joins a random guild, and then sees the button for the guild feast in the city', async () => {
    await player.tap('btnRandomApplyGuild');
    await player.tap('btnConfirm');
    await player.wait(200);
    expect([player.tip(), player.screen, player.text('lbName')]).toEqual(['恭喜加入商会', 'GuildMainView', '众乐会']);
    // Joining leaves other screens open above the city. The loop closes them one by one, however
    // many there are.
    while (player.screen !== 'MainCityView') await player.close();
    expect(player.sees('viewGuildFeast')).toBe(true);
  });

  it("sees the guild's experience of today once, after the guild was without real players for hours", async () => {
    // Moves the server's time on before the player joins, so the guild has hours without real
    // players to catch up on.
    server.ahead(10 * Hour);
    await GuildProxy.re.sendGuildApplyReqMsg(2);
    await player.wait(200);
    const { dailyGuildExp, dailyGuildSupplies } = GuildProxy.re.guildInfoData!;
    // Counting the experience twice would make it differ from the supplies. The check against 0
    // keeps the test from passing when both are 0.
    expect([dailyGuildExp > 0, dailyGuildExp]).toEqual([true, dailyGuildSupplies]);
  });

  it('loads more guilds at the end of the list, applies to one, and cancels the application', async () => {
    const list = player.find<List>('listGuild');
    // Stores the length and not the array, so the value from before the loading survives. The list
    // goes from 10 guilds to 15.
    const seen = [list.array.length];
    // Raises the event that scrolling to the end would cause.
    list.event('reachend');
    seen.push(list.array.length);
    // The first guild in the list is full, so the player applies to the second one.
    await player.tap('btnApply', { row: 1 });
    // Reads the number of open applications afresh at each call.
    const label = () => GuildProxy.re.guildListInfoData?.appliedGuildIds.length;
    seen.push(label() ?? 0);
    // The same button now cancels, so the number goes from 1 back to 0. The expected tip is still
    // the one from the application.
    await player.tap('btnApply', { row: 1 });
    expect([...seen, label(), player.tip()]).toEqual([10, 15, 1, 0, '成功向该商会发出入会申请']);
  });

  it('founds a guild, after choosing another name because the first one is taken', async () => {
    const name = () => player.find<TextInput>('inputName');
    await player.tap('btnCreateGuild');
    name().text = '云来会';
    await player.tap('btnCreate');
    // Records the refusal before the second attempt. The dialog must still be open, so that the
    // player can type another name.
    const refused = [player.tip(), player.screen];
    name().text = '青梅社';
    await player.tap('btnCreate');
    await player.wait(200);
    expect([...refused, player.screen, player.text('lbName'), player.text('lbJob')]).toEqual([
      '这个商会名已有人用了',
      'GuildCreateDialog',
      'GuildMainView',
      '青梅社',
      '(会长)',
    ]);
  });
});

describe('the president', () => {
  beforeEach(async () => {
    await GuildProxy.re.sendGuildCreateReqMsg(1, '青梅社', '煮酒论价', false);
    // Gives applicants time to ask for membership. The first test below expects three of them.
    await player.wait(2 * Minute);
  });

  it('accepts a new member, gives them a position in the guild, and removes them from the guild', async () => {
    // The badge is on while applications wait, and must go out once the last one has been
    // answered.
    const badge = () => RPMgr.isShow(GuildConst.HALL_APPLY_RED_POINT_PATH);
    const seen: unknown[] = [badge()];
    await player.open('GuildHallDialog', TabArgs.create({ tabIndex: 2 }));
    seen.push(rows('listApply'));
    await player.tap('btnAccept', { row: 0 });
    // Accepts one of three applicants and rejects the other two together, which leaves 0
    // applications.
    await player.tap('btnRejectAll');
    await player.wait(400);
    seen.push(player.text('lbCount'), badge());
    await player.open('GuildHallDialog', TabArgs.create({ tabIndex: 1 }));
    // The guild has two members now, and row 1 is the new one, below the president.
    await player.tap('btnAppoint', { row: 1 });
    await player.tap('item2');
    seen.push(player.tip(), GuildProxy.re.getMemberCount(GuildConst.MEMBER_POWER_ELITE_LEVEL));
    await player.tap('btnAppoint', { row: 1 });
    // In the same menu, this entry removes the member, and so it asks for confirmation first. The
    // member count returns to 1.
    await player.tap('item4');
    await player.tap('btnConfirm');
    seen.push(GuildProxy.re.guildInfoData?.baseInfo?.memberCount);
    expect(seen).toEqual([true, 3, '申请人数：0', false, '职位设置成功', 1, 1]);
  });

  it("sees badges for the guild workshop and the guild trial once the guild's level unlocks them", async () => {
    const rooms = [GuildConst.TECHNOLOGY_RED_POINT_PATH, GuildConst.TRIAL_RED_POINT_PATH];
    const isCalled = () => rooms.map((path) => RPMgr.isShow(path));
    const before = isCalled();
    // Raises the guild on the server directly, in place of the many donations that this would
    // take.
    raise(server, guildOf(server, player.record)!, 1000);
    await player.wait(1000);
    expect([before, isCalled()]).toEqual([
      [false, false],
      [true, true],
    ]);
  });

  it('keeps the old setting in the checkbox if the server refuses the new one', async () => {
    await player.open('GuildHallDialog', TabArgs.create({ tabIndex: 2 }));
    // Makes the server answer this command with an error, so the checkbox must not keep the tick
    // from the tap.
    server.answer(CmdCode.GuildChangeBaseInfo, error(2902));
    await player.tap('imgCheck');
    const refused = player.find<CheckBox>('imgCheck').selected;
    // Ends the prepared answer, so the next tap is handled normally and the setting really
    // changes.
    server.answer(CmdCode.GuildChangeBaseInfo, null);
    await player.tap('imgCheck');
    expect([refused, GuildProxy.re.guildInfoData?.baseInfo?.autoApply]).toEqual([false, true]);
    // Another leader changes the setting, so that new members need approval again.
    const guild = guildOf(server, player.record)!;
    guild.autoApply = false;
    // Changing the guild object affects only the server. This call tells the client about it.
    tellChange(server, guild, { autoApply: false });
    await player.wait(200);
    expect(player.find<CheckBox>('imgCheck').selected).toBe(false);
  });
});

describe('a member', () => {
  beforeEach(async () => {
    await GuildProxy.re.sendGuildApplyReqMsg(2);
    await player.wait(200);
  });

  it('donates, waits before the next donation, and opens a chest after others have donated', async () => {
    const donors = () => GuildProxy.re.guildInfoData?.constructPeopleNum ?? 0;
    // Other members may have donated already, so the test compares with this number and expects
    // exactly one more.
    const before = donors();
    await player.tap('imgBuild');
    await player.tap('btnDonate', { row: 0 });
    const guild = guildOf(server, player.record);
    // Collected before the guild is raised, so it shows the effect of the player's donation alone:
    // contribution rises from 300 to 320, and the waiting time appears.
    const seen = [before > 0, player.owns(eItem.GUILD_CONTRIBUTION), donors() - before, player.sees('boxCd')];
    if (guild) raise(server, guild, 150);
    await player.wait(50);
    // The first tap opens the chest, which brings the contribution from 320 to 340. The second tap
    // finds it already opened and shows a preview of its rewards.
    await player.tap('box0');
    await player.tap('box0');
    expect([...seen, player.owns(eItem.GUILD_CONTRIBUTION), player.screen]).toEqual([
      true,
      320,
      1,
      true,
      340,
      'GuildBuildRewardPreviewDialog',
    ]);
  });

  it('gets the rewards of unopened chests by mail at midnight', async () => {
    const boxes = [...GuildConstructionBoxRefMgr.it.getList()];
    // Takes the last chest out of the list, so that the loop below doesn't open it. The list is a
    // copy, so `pop` leaves the configuration intact.
    const left = boxes.pop()!;
    // Raises the guild as far as the last chest's target, so that this chest too has been earned.
    raise(server, guildOf(server, player.record)!, left.targetDailyGuildExp);
    for (const { refId } of boxes) await GuildProxy.re.sendGuildConstructBoxRewardReqMsg(refId);
    // The game starts at noon, so 12 hours lead to midnight, when a new day begins.
    server.ahead(12 * Hour);
    await player.wait(1000);
    const mails = EmailProxy.re.getEmailList().filter(({ vo }) => vo.title === '营造司·宝箱奖励');
    // Exactly one mail must arrive, with the reward of the chest left over. Rewards already
    // collected must not be sent again.
    expect(mails.map(({ vo }) => vo.attachment)).toEqual([left.reward]);
  });

  it('donates free of charge with a monthly card, and sees a badge when the next donation is possible', async () => {
    await player.tap('imgBuild');
    // Read before the purchase, while the row still advertises the card. Afterwards this label
    // must be hidden.
    const offer = player.text('lbText', { row: 0 });
    // Puts a test SDK in place, so that the purchase can complete without a real payment.
    SdkPlatform.instance = new SdkForTest();
    await player.open('MonthCardDialog', 0);
    await player.tap('btnBuy');
    await player.wait(500);
    // Closes screens until the named one is on top. That screen must already be open below the
    // others, or the loop would not end there.
    const backTo = async (screen: string) => {
      while (player.screen !== screen) await player.close();
    };
    await backTo('GuildBuildDialog');
    expect([offer, player.sees('lbText', { row: 0 })]).toEqual(['银月卡免费', false]);
    // Opens the chest. Otherwise, the badge would stay on even without a free donation.
    await player.tap('box0');
    await backTo('GuildBuildDialog');
    const isCalled = () => RPMgr.isShow(GuildConst.BUILD_RED_POINT_PATH);
    const seen = [isCalled()];
    // Looks up which option is free instead of assuming a row. The index works as a row because
    // the list shows the options in this order.
    const free = GuildBuildMoneyShowVO.all().findIndex((option) => option.isFree());
    await player.tap('btnDonate', { row: free });
    seen.push(isCalled());
    // Half an hour is enough for the waiting time to pass, and then the badge must return without
    // a tap.
    await player.wait(Hour / 2);
    expect([...seen, isCalled()]).toEqual([true, false, true]);
  });

  it('learns the skill that makes workers cheaper, up to the level that the guild allows', async () => {
    await player.tap('imgTechnology');
    const factor = () => GuildProxy.re.getAdditionOfBuildingId(101);
    const before = factor();
    // Tries five times, though only three levels can be learned. `catch` lets the loop go on when
    // a tap is refused.
    for (let level = 0; level < 5; level++) await player.tap('btnUp', { row: 1 }).catch(() => {});
    // Three levels lower the factor from 1 to 0.94, by 0.02 each. They cost 40, 80 and 120, so 60
    // of the 300 contribution remain.
    expect([before, factor(), player.owns(eItem.GUILD_CONTRIBUTION)]).toEqual([1, 0.94, 300 - 40 - 80 - 120]);
  });

  it('gives no bonus for a skill from an earlier guild until the new guild has the required level', async () => {
    const [SKILL, COUNTRY] = [34, 4];
    // Asks for the guild and the skills again each time, because the test changes both on the
    // server without telling the client.
    const gain = async () => {
      await GuildProxy.re.sendGuildInfoReqMsg();
      await GuildProxy.re.sendGuildSkillListReqMsg();
      return GuildProxy.re.getAdditionOfCountry(COUNTRY)?.getAttrVOByType(eAttributeType.minAtk).tenThousand;
    };
    // Writes level 3 straight into the player's record, as if the skill had been learned in an
    // earlier guild.
    server.stateOf<Record<number, number>>(player.record, 'guildSkills', () => ({}))[SKILL] = 3;
    const here = await gain();
    // Changes nothing but the guild's level, so the step from 0 to 150 can come only from that.
    Object.assign(guildOf(server, player.record) ?? {}, { level: 8 });
    expect([here, await gain()]).toEqual([0, 150]);
  });

  it('asks another question if the player becomes president before they confirm that they leave', async () => {
    const guild = guildOf(server, player.record)!;
    await player.open('GuildHallDialog');
    await player.tap('btnExit');
    const questions = [player.text('htmlContent')];
    const type = CmdMemberType.PRESIDENT;
    // Changes the member's type on the server, and the next line tells the client. Both are
    // needed, so that the two sides agree on who is president.
    Object.assign(memberOf(guild, player.id)!, { type });
    server.push(player.id, CmdCode.GuildMemberTypeBc, { guildId: guild.guildId, targetId: player.id, type });
    await player.wait(3 * Second);
    // Confirms the first question, which is out of date by now. It must lead to the question about
    // dissolving the guild, not to leaving it.
    await player.tap('btnConfirm');
    questions.push(player.text('htmlContent'));
    expect(questions).toEqual([expect.stringContaining('是否退出商会'), expect.stringContaining('是否解散商会')]);
    // Neither question has been followed through, so the player must still be in the very same
    // guild.
    expect(guildOf(server, player.record)).toBe(guild);
  });

  it('takes the player from any guild screen back to the city when a leader removes them from the guild', async () => {
    await player.tap('btnHall');
    const guild = guildOf(server, player.record);
    // The guild must have a president among its members. Otherwise the test would start from a
    // guild that isn't properly set up.
    const president = guild?.members.find(({ type }) => type === CmdMemberType.PRESIDENT);
    expect([player.screen, !!president]).toEqual(['GuildHallDialog', true]);
    // Opens another dialog over the hall, so that the test shows more than one guild screen
    // closing at once.
    await player.open('GuildBuildRewardPreviewDialog', [1]);
    server.push(player.id, CmdCode.GuildExitBc, { targetPlayerId: player.id });
    await player.wait(200);
    expect([player.screen, GlobalData.player.guildId]).toEqual(['MainCityView', 0]);
    // Without a guild, a command for handling applications must be refused.
    await expect(GuildProxy.re.sendGuildProcessApplyReqMsg(CmdApplyAction.ALLOW_ALL)).rejects.toThrow();
  });
});
