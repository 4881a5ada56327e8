/** Tests that timed activities work if the server answers the startup requests in another order. */
import { expect, it } from 'vitest';
import { handlers } from '../../sandbox/game/features/player';
import { FunctionOpenRefMgr } from '../core/config/FunctionOpenRefMgr';
import { Label, type Node } from '../engine';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { ActivityEntry } from '../model/activity/ActivityEntry';
import { DynamicActivityProxy } from '../model/activity/DynamicActivityProxy';
import { CollectWordProxy } from '../model/collectWord/CollectWordProxy';
import { GetWayMgr } from '../model/jump/GetWayMgr';
import { ObservatoryProxy } from '../model/observatory/ObservatoryProxy';
import { CmdCode } from '../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../runtime/net/protocol/enums';
import { game } from '../testing/game';
import type { TestPlayer } from '../testing/TestPlayer';

/**
 * Compares what a player sees on the screens of timed activities after the startup data arrives in
 * normal and in reverse order, then checks two proxies whose progress arrives before the list of
 * activities. The first test reduces each screen to its name and the number of its non-empty
 * labels, counted recursively through the node tree. Both of its games share one server, so that
 * only the order of the replies and the account differ.
 */
const countTexts = (node: Node): number =>
  node.children.reduce((sum, child) => sum + countTexts(child as Node), node instanceof Label && node.text ? 1 : 0);

/** Opens all timed activities, and returns the screen that opens for each of them, and how many texts it has. */
async function openAll(player: TestPlayer) {
  const opened: Record<string, [screen: string, texts: number]> = {};
  for (const { refId, name, getWayRefId } of FunctionOpenRefMgr.it.getFunctionOpenRefList()) {
    // Leaves out functions that have no jump target or aren't timed activities.
    if (!getWayRefId || !ActivityEntry.of(refId)) continue;
    GetWayMgr.it.pushMediatorOfId(getWayRefId, 'MainCityView');
    await player.wait(300);
    const view = ViewMgr.it.getTop()?.getViewComponent();
    // If the main city is still on top, no screen has opened, so the count is 0 rather than the
    // number of texts in the city.
    opened[name] = [player.screen, player.screen === 'MainCityView' || !view ? 0 : countTexts(view)];
    // Returns to the main city, so that the next activity starts from the same state.
    ViewMgr.it.popAllWithoutMainUI();
  }
  return opened;
}

it('opens all timed activities with the same content if the startup replies arrive in reverse order', async () => {
  const start = { open: 'MainCityView', player: { level: 30 } };
  const { player, server } = await game(start);
  const expected = await openAll(player);
  server.answer(CmdCode.PlayerAllData, (request, call) => {
    // Runs the sandbox's usual handler and reverses a copy of its data, so the handler's own array
    // keeps its order.
    const { data = [] } = handlers[CmdCode.PlayerAllData]?.(request, call) ?? {};
    return { data: [...data].reverse() };
  });
  const second = await game({ ...start, server, account: 'second' });
  expect(await openAll(second.player)).toEqual(expected);
});

it('finds the data tables of activities that the server lists after sending the player their progress', async () => {
  await game({ player: { level: 30 } });
  const [list, observatory, words] = [DynamicActivityProxy.re, ObservatoryProxy.re, CollectWordProxy.re];
  const idOf = (type: CmdEnumActivityType) => list.getActivityVOs(type)[0].activityId;
  // Reads the ids while the list is still filled, because the loop below clears that proxy as
  // well.
  const [skyId, wordsId] = [idOf(CmdEnumActivityType.observatory), idOf(CmdEnumActivityType.CollectWord)];
  for (const proxy of [list, observatory, words]) proxy.clear();
  await observatory.sendObservatoryInfo(skyId);
  await words.sendCollectWordInfo(wordsId);
  // Requests the list last, through the method that `GameCmd` calls at midnight. The progress
  // above thus arrives while the list is still cleared.
  await list.dealOClock();
  expect(observatory.getRefMgr(skyId)?.getStageRefs()).toHaveLength(7);
  expect(words.getRefMgr(wordsId)?.getExchangeRefs()).not.toHaveLength(0);
});
