/** Tests badges (red dots) that the server turns on and off: its messages have to reach the badge controllers. */
import { beforeEach, expect, it } from 'vitest';
import { addFeature } from '../../sandbox/game/allFeatures';
import { error } from '../../sandbox/game/GameError';
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { AppFacade } from '../framework/AppFacade';
import { EventCenter } from '../framework/EventCenter';
import { RPMgr } from '../framework/RPMgr';
import type { CmdRedPointVO } from '../gen/proto/redPoint_pb';
import { GameMgr } from '../model/session/GameMgr';
import { LoadManager } from '../runtime/assets/LoadManager';
import { CmdCode } from '../runtime/net/CmdCode';
import { CmdRedPointType } from '../runtime/net/protocol/enums';
import { game } from '../testing/game';
import { badgeControllers } from './badgeControllers';
import { type Follows, serverBadge } from './follows';
import { RPBaseCtrl } from './RPBaseCtrl';
import { RPProxy } from './RPProxy';

/** Type of badge that no feature uses. */
const { DyTailor } = CmdRedPointType;

/**
 * Shows the whole badge as "RP_1" and each part as "RP_2." plus its id, so the tests can tell from
 * the paths which of the two fields of a message has arrived.
 */
class TestCtrl extends RPBaseCtrl {
  override readonly follows: Follows<TestCtrl> = { checkFromServer: [serverBadge(DyTailor)] };

  checkFromServer({ show, extInfo }: CmdRedPointVO) {
    this.toggle(show, 'RP_1');
    for (const part of extInfo) this.toggle(part.show, `RP_2.${part.id}`);
  }
}

// Has to run before `game()`, so that the controller is already in the map when the game starts.
// Vitest calls the returned function after each test, which keeps the controller out of later
// ones.
beforeEach(() => {
  badgeControllers.set('testCtrl', new TestCtrl());
  return () => badgeControllers.delete('testCtrl');
});

it("shows the server's badges until the player leaves", async () => {
  const { player, server } = await game();
  const badges = () => ['RP_1', 'RP_2.shopRed'].map((path) => RPMgr.isShow(path));

  server.answer(CmdCode.RedPointList, { redPoints: [{ type: DyTailor, show: true }] });
  await RPProxy.re.sendRedPointList();
  expect(badges()).toEqual([true, false]);

  const extInfo = [{ id: 'shopRed', show: true }];
  // Reverses both badges at once: "RP_1" goes off and the part goes on. A message that is lost, or
  // applied only in part, can't give the expected result.
  server.push(player.id, CmdCode.RedPointChangeBc, {
    redPoints: [{ type: DyTailor, show: false, extInfo }],
  });
  await player.wait(20);
  expect(badges()).toEqual([false, true]);

  const clicks: unknown[] = [];
  // Records what the server receives, because the click's effect on badges isn't tested here.
  server.answer(CmdCode.RedPointClick, ({ type, id }) => {
    clicks.push([type, id]);
    return {};
  });
  await RPProxy.re.sendRedPointClickReqMsg(DyTailor);
  await RPProxy.re.sendRedPointClickReqMsg(DyTailor, 'shopRed');
  // Without an id, the request leaves the field out, and the server reads it as an empty text.
  expect(clicks).toEqual([
    [DyTailor, ''],
    [DyTailor, 'shopRed'],
  ]);

  await player.leave();
  // "RP_2.shopRed" was still on before the player left, so it must have been cleared. Asking for
  // "RP_1" now must have no effect either, since the player is out of the game.
  AppFacade.it.sendNotification(NotifyName.CheckRPToggle, true, 'RP_1');
  expect(badges()).toEqual([false, false]);
});

it('shows the parts of a badge, and updates them when they change', async () => {
  // The feature returns this same object each time, so changing it later changes what the server
  // reports.
  const lit = { loginRed: true, shopRed: false };
  addFeature('testBadges', { badges: { [DyTailor]: () => lit } });
  const { player, server } = await game();
  const badges = () => ['RP_1', 'RP_2.loginRed', 'RP_2.shopRed'].map((path) => RPMgr.isShow(path));
  await RPProxy.re.sendRedPointList();
  // Read before `lit` changes, because `badges()` looks up the current state on every call.
  const first = badges();
  Object.assign(lit, { loginRed: false, shopRed: true });
  server.count(player.record, 'letter');
  await RPProxy.re.sendRedPointClickReqMsg(DyTailor);
  await player.wait(20);
  // Only the parts swap. "RP_1" is expected to stay on, as one part is lit both times.
  expect([first, badges()]).toEqual([
    [true, true, false],
    [true, false, true],
  ]);
});

it('requests the badges only when their controllers have started, even if the city opens at once', async () => {
  const { player, server } = await game();
  await player.leave();
  // Set between the two logins, so only the second one gets this answer.
  server.answer(CmdCode.RedPointList, { redPoints: [{ type: DyTailor, show: true }] });
  // The first login has already loaded all files, so this login needn't load them again.
  Object.assign(LoadManager.ins(), { _isLoaded: true });
  Global.enableGuide = false;
  // Opens the city as soon as the initial requests end. If the badge list were requested before
  // the controllers listen, its reply would reach nobody and "RP_1" would stay off.
  EventCenter.ED.once(NotifyName.GameInitReqEnd, server, () => GameMgr.it.openGameView());
  await player.enter('tester');
  await player.wait(100);
  expect(RPMgr.isShow('RP_1')).toBe(true);
});

it('requests the badges again if the server has refused the first request after the login', async () => {
  const { player, server } = await game();
  let isBusy = true;
  // Runs for every request, so changing `isBusy` decides how the later ones are answered.
  server.answer(CmdCode.RedPointList, () => {
    if (isBusy) throw error(1000);
    return { redPoints: [{ type: DyTailor, show: false, extInfo: [{ id: 'shopRed', show: true }] }] };
  });
  Object.assign(LoadManager.ins(), { _isLoaded: true, _isRequestEnd: true });
  GameMgr.it.openGameView();
  // The refusal has to happen during this wait, while `isBusy` is still true. The test never sends
  // the request itself, so the badge can only appear if the game asks again during the longer wait
  // below.
  await player.wait(1000);
  isBusy = false;
  await player.wait(5000);
  expect(RPMgr.isShow('RP_2.shopRed')).toBe(true);
});
