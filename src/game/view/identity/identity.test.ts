/** Tests the player profile: names, titles, portrait frames and merchant ranks. */
import { beforeEach, expect, it } from 'vitest';
import { standing } from '../../../../sandbox/game/standing';
import { keptOf } from '../../../../sandbox/game/tasks';
import { Day, Minute } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPPath } from '../../../core/defs/RPPath';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { FightUtil } from '../../../model/talent/FightUtil';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPlayerPersonalityType, CmdTaskType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { ChangeNameView } from '../mainCity/ChangeNameView';
import type { IdentityInfoView } from './IdentityInfoView';

/**
 * Plays through the profile as a player would, with a simulated client and server. `beforeEach`
 * starts a new game and opens the profile, so the tests don't depend on each other's state. Most
 * steps tap buttons by name, while `server` hands out items, edits saved state or schedules an
 * event. The checks then compare what the client knows with what the server has kept. Time moves
 * on through `player.wait`, which lets days or minutes of play be tested quickly.
 */
const TITLE = 1900002;

let play: Awaited<ReturnType<typeof game>>;

// 500 diamonds are enough to pay for two new names at 200 each, so a double charge would show up
// as 400.
beforeEach(async () => {
  play = await game({ open: 'MainCityView', player: { level: 14, items: { [eItem.DIAMONDS]: 500 } } });
  await play.player.tap('viewHead');
});

it('charges for the third new name, and refuses an invalid name and the current one', async () => {
  const { player } = play;
  const diamonds = () => player.owns(eItem.DIAMONDS);
  const paid = [];
  // The first two names are free. The third contains a space and is refused, so the fourth is the
  // third accepted one and costs 200. The last equals the current name.
  for (const name of ['甲乙丙', '丁戊己', '庚 辛', '庚辛壬', '庚辛壬']) {
    const before = diamonds();
    await player.tap('boxRename');
    (ViewMgr.it.getMediator('ChangeNameView') as ChangeNameView).view.input.text = name;
    await player.tap('suerBtn');
    // Closes the dialog if it is still open, so that the next round can tap `boxRename` again.
    if (player.screen === 'ChangeNameView') await player.close();
    paid.push([GlobalData.player.nickname, before - diamonds()]);
  }
  expect(paid).toEqual([
    ['甲乙丙', 0],
    ['丁戊己', 0],
    ['丁戊己', 0],
    ['庚辛壬', 200],
    ['庚辛壬', 0],
  ]);
});

it('charges once if the player confirms a new name twice', async () => {
  const { player, server } = play;
  // Pretends that the player has already used the two free names, so the next one costs diamonds.
  server.stateOf(play.player.record, 'renames', () => ({ count: 0 })).count = 2;
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('boxRename');
  const { input, suerBtn } = (ViewMgr.it.getMediator('ChangeNameView') as ChangeNameView).view;
  input.text = '甲乙丙';
  // Sends the tap event directly instead of through `player.tap`, so that the second tap can
  // follow while the first request may still be under way.
  suerBtn.event(NodeEvent.Tap, { target: suerBtn });
  // Lets promise callbacks that are already waiting run, without letting game time pass through
  // `player.wait`.
  for (let turn = 0; turn < 20; turn++) await Promise.resolve();
  suerBtn.event(NodeEvent.Tap, { target: suerBtn });
  await player.wait(1000);
  expect([GlobalData.player.nickname, before - player.owns(eItem.DIAMONDS)]).toEqual(['甲乙丙', 200]);
});

it('accepts a portrait frame as the frame, but not as the portrait', async () => {
  const { player, server } = play;
  const friend = await server.join('friend');
  const wear = (type: number, refId: number) =>
    friend.ask(CmdCode.ChangePlayerPersonality, { playerPersonality: { type, refId } });
  const { avatar, avatarFrame } = CmdPlayerPersonalityType;
  // Both requests send the same id and differ only in the type, so the refusal must come from the
  // type.
  await expect(wear(avatar, 1700001)).rejects.toBeTruthy();
  await expect(wear(avatarFrame, 1700001)).resolves.toBeTruthy();
  // The tab for titles (称号) shows a badge until the player activates the new title.
  server.give(play.player.record, `1_${TITLE}_1`);
  await player.wait(500);
  expect(RPMgr.isShow(RPPathMgr.p2(RPPathMgr.prePath(eFnId.player), RPPath.Change_Title))).toBe(true);
});

// The frame is selected before the player owns it. The button has to change from showing how to
// get it to wearing it, without another tap on the list.
it('updates the selected portrait frame and the renown when the player gets that frame and more renown', async () => {
  const { player, server } = play;
  await player.choose('listTab', 3);
  await player.choose('list', 1);
  const { viewPersonality, viewPlayer } = (ViewMgr.it.getMediator('IdentityInfoView') as IdentityInfoView).view;
  const before = viewPersonality.btnUse.label;
  server.give(play.player.record, `1_1700002_1,1_${eItem.RENOWN}_7`);
  await player.wait(500);
  expect([before, viewPersonality.btnUse.label]).toEqual(['获取途径', '穿戴']);
  // The label has the form "owned/needed", and only the part before the slash is compared.
  expect(viewPlayer.lblRenown.text.split('/')[0]).toBe(String(player.owns(eItem.RENOWN)));
});

it('keeps a portrait frame for longer if the player gets a second copy, and removes it when it expires', async () => {
  const { player, server } = play;
  const FRAME = 1700002;
  server.give(player.record, `1_${FRAME}_1`);
  await player.wait(500);
  await PlayerProxy.re.requestChangePlayerPersonality(CmdPlayerPersonalityType.avatarFrame, FRAME);
  const ends = server.stateOf(player.record, 'identity', () => ({ ends: {} as Record<number, number> })).ends;
  // Rounds to whole days, because some time passes between the gift and this reading.
  const left = () => Math.round((ends[FRAME] - server.now()) / Day);
  const days = [left()];
  server.give(player.record, `1_${FRAME}_1`);
  // One copy lasts 30 days, and the second adds 30 to the time left, which gives 60.
  days.push(left());
  // Read before the frame expires, to show that it was really worn and didn't just start as 0.
  const worn = GlobalData.player.avatarFrameId;
  // The portrait frame expires in a minute.
  ends[FRAME] = server.now() + Minute;
  // Changing the saved end time doesn't move the event already planned for it, so another one is
  // scheduled for the new time.
  server.later(ends[FRAME], 'identity.wearableEnds', player.record, FRAME);
  await player.wait(2 * Minute);
  // After expiry, the frame is no longer worn (id 0) and the item itself is gone.
  expect([days, worn, GlobalData.player.avatarFrameId, player.owns(FRAME)]).toEqual([[30, 60], FRAME, 0, 0]);
});

it("activates only one copy of a player's title (称号) at a time, and deactivates it when it expires", async () => {
  const { player, server } = play;
  // With two copies and none active, the button opens the list of copies instead of activating one
  // directly.
  server.give(play.player.record, `1_${TITLE}_2`);
  await player.wait(100);
  await player.choose('listTab', 1);
  await player.choose('list', 1);
  await player.tap('btnUse');
  expect(player.screen).toBe('PlayerPersonalityActiveView');
  await player.tap('btnUse', { row: 0 });
  // Activating one of the two copies leaves a count of 1, as the active copy isn't counted. The
  // title is also worn at once.
  expect([GlobalData.player.titleId, PlayerProxy.re.getDesignationInfo(TITLE)]).toMatchObject([
    TITLE,
    { active: true, count: 1 },
  ]);
  // Tapping the waiting copy must not use it up, so the count stays at 1.
  await player.tap('btnUse', { row: 1 });
  expect(PlayerProxy.re.getDesignationInfo(TITLE)?.count).toBe(1);
  // Server and client compute the same power of the talents (staff members), including the title's bonus.
  expect(standing(server, play.player.record, 'power')).toBe(FightUtil.getTotalTalentPower());
  // The title expires in a minute.
  const end = server.now() + Minute;
  server.stateOf(play.player.record, 'identity', () => ({ titles: [{ overTime: 0 }] })).titles[0].overTime = end;
  server.later(end, 'identity.titleEnds', play.player.record, TITLE);
  await player.wait(2 * Minute);
  // Expiry takes the title off and deactivates it. The remaining copy doesn't take over by itself.
  expect([GlobalData.player.titleId, PlayerProxy.re.getDesignationInfo(TITLE)?.active]).toEqual([0, false]);
});

it('reaches the next merchant rank only after the rewards of all tasks are claimed', async () => {
  const { player, server } = play;
  // Returns the player's merchant rank twice: as the client knows it, and as the server has saved it for main tasks.
  const rank = () => [GlobalData.player.identityRefId, server.sum(play.player.record, 'identity')];
  await player.tap('btnRank');
  await player.tap('btnUp');
  // No rewards have been claimed yet, so the tap on `btnUp` changes nothing on either side.
  expect(rank()).toEqual([1, 1]);
  await player.close();
  // Writes the four tasks as claimed directly into the server's state, instead of playing them.
  // The dialog is closed before and opened again after this.
  keptOf(server, play.player.record).claimed[CmdTaskType.identityTask] = [101, 102, 103, 104];
  await player.tap('btnRank');
  await player.tap('btnUp');
  expect(rank()).toEqual([2, 2]);
  // The tasks of the merchant rank before are still shown as finished.
  const later = await game({ server, open: 'IdentityPreView' });
  await later.player.tap('btnLast');
  // All four tasks, 101 to 104, count as finished although the player's rank is now 2.
  expect(later.player.text('lblCount')).toBe('(4/4)');
});

// Starts its own game at level 60 in place of the one from `beforeEach`. With no next level there
// is no amount to reach, so a fixed text replaces the "owned/needed" form.
it('shows no renown for a next level if the player has the highest', async () => {
  const { player } = await game({ open: 'IdentityInfoView', player: { level: 60 } });
  expect([player.text('lblLevel'), player.text('lblRenown')]).toEqual(['60', Lang.p804]);
});
