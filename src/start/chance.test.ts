/**
 * Plays the game with random taps, which find errors that no other test covers. The same seed leads to the same taps.
 */
import { expect, it, vi } from 'vitest';
import { chanceOf } from '../../sandbox/art/brush/random';
import { table } from '../../sandbox/tables';
import type { GetAwayRef } from '../core/config/GetAwayRefMgr';
import { Day, Hour, Minute } from '../core/defs/Constants';
import { eItem } from '../core/defs/eItem';
import { Button, clock, List, type Node, NodeEvent, RichText, stage, takesTaps } from '../engine';
import { tap } from '../engine/testing/pointer';
import { TextNode } from '../engine/text/TextNode';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { FuncOpenProxy } from '../model/funcOpen/FuncOpenProxy';
import { ItemProxy } from '../model/item/ItemProxy';
import { GetWayMgr } from '../model/jump/GetWayMgr';
import { GlobalData } from '../model/player/GlobalData';
import { incomePerMinute } from '../model/player/incomePerMinute';
import { mainCitySteps, runSteps } from '../model/session/sessionSteps';
import { isShown, within } from '../testing/controls';
import { game } from '../testing/game';

const STEPS = 200;
/** Matches texts in which a word or a number is missing. */
const BROKEN = /undefined|\bNaN\b|\[object|\{\d\}|\bnull\b|Infinity/;
const places = table<GetAwayRef>('GetAwayRef');

/**
 * Accepts enabled nodes that are buttons, listen for taps or sit two levels below a `List`, where
 * the list handles the tap for its entries.
 */
const isTapped = (node: Node) =>
  !node.disabled && (node instanceof Button || node.listensFor(NodeEvent.Tap) || node.parent?.parent instanceof List);

const brokenTexts = () =>
  [...within(stage)].flatMap((node) => {
    // Hidden texts are skipped, because they may not be filled in yet.
    const text = node instanceof TextNode && isShown(node) ? String((node as { text?: unknown }).text ?? '') : '';
    // Tags are removed from rich text first, so that only the words the player sees are checked.
    return BROKEN.test(node instanceof RichText ? text.replace(/<[^>]*>/g, '') : text) ? [text] : [];
  });

it.each([
  ['a newcomer', 1],
  ['a shopkeeper', 12],
  ['an old hand', 25],
])('finds no errors if %s taps at random, and keeps the data after a new login', async (name, level) => {
  // Two separate generators: this one picks the test's actions, the other replaces `Math.random`.
  // A change in how often the game asks for random numbers thus doesn't shift the sequence that
  // `chance` returns.
  const chance = chanceOf(name);
  vi.spyOn(Math, 'random').mockImplementation(chanceOf(`${name}'s luck`));
  const errors: unknown[] = [];
  // Only lines that contain an `Error` count, but the whole line is kept, because its other parts
  // tell where the error arose.
  vi.spyOn(console, 'error').mockImplementation((...line) => {
    if (line.some((part) => part instanceof Error)) errors.push(...line);
  });
  const { player, server } = await game({ player: { level }, open: 'MainCityView' });
  runSteps(mainCitySteps);
  const road: string[] = [];
  // Keeps the last eight actions, which a failed check prints as its message.
  const went = (where: string) => {
    road.push(where);
    if (road.length > 8) road.shift();
  };

  // Counts taps by screen and control name for the whole run, so a screen opened again continues
  // with its neglected controls. Controls with the same name on one screen share a count.
  const tapped = new Map<string, number>();
  /** Taps one of the controls that were tapped least often. */
  const tapAny = async () => {
    const top = ViewMgr.it.getTop()?.getViewComponent();
    const controls = [...within(top ?? stage)].filter((node) => isTapped(node) && isShown(node) && takesTaps(node));
    const nameOf = (node: Node) => `${player.screen} ${node.$varName || node.constructor.name}`;
    const times = controls.map((node) => tapped.get(nameOf(node)) ?? 0);
    // With the counts 2, 0 and 0, one of the last two controls is picked and its count becomes 1.
    // Without controls, `Math.min` of nothing is `Infinity`, so the limit of 1000 below keeps the
    // count for the stage finite.
    const least = controls.filter((_, index) => times[index] === Math.min(...times));
    const control = least.length ? chance.pick(least) : stage;
    tapped.set(nameOf(control), Math.min(...times, 1000) + 1);
    went(nameOf(control));
    tap(control);
    await player.wait(400);
  };
  const leave = async () => {
    if (player.screen === 'MainCityView') return;
    went(`leaves ${player.screen}`);
    // If the top screen can't be left this way, a tap on the stage is tried instead.
    if (!ViewMgr.it.leaveTop()) tap(stage);
    await player.wait(600);
  };
  /** Opens the screen to which a random link leads. */
  const jump = async () => {
    const { id } = chance.pick(places);
    went(`follows link ${id}`);
    GetWayMgr.it.pushMediatorOfId(id);
    await player.wait(600);
  };
  /** Waits for a minute, for an hour or until the next day. */
  const letPass = async () => {
    // Days change at midnight in UTC+8. At 20:00 there, four hours remain, and the extra minute
    // lands just after midnight: 241 minutes in all.
    const midnight = Day - ((clock.now() + 8 * Hour) % Day) + Minute;
    const time = chance.pick([Minute, Hour, midnight]);
    went(`waits ${time / Minute} minutes`);
    await player.wait(time);
  };
  /** Breaks the connection to the game server. */
  const cut = async () => {
    went('loses the connection');
    server.cut(player.id);
    await player.wait(1000);
  };

  for (let step = 0; step < STEPS; step++) {
    const luck = chance();
    const isHome = player.screen === 'MainCityView';
    // The first limit above `luck` decides. In the main city that gives 3% waiting, 1% lost
    // connection, 46% links and 50% taps; `leave` is never reached there. On other screens it is
    // 3%, 1%, 6% links, 15% leaving and 75% taps.
    await (luck < 0.03
      ? letPass
      : luck < 0.04
        ? cut
        : luck < (isHome ? 0.5 : 0.1)
          ? jump
          : luck < 0.25
            ? leave
            : tapAny)();
    // A step may end with no screen open, so the main city is opened again before the next one.
    if (!player.screen) await player.open('MainCityView');
    // Written as a negation so that `NaN` is caught too, which `count < 0` would let through.
    const negative = Object.entries(player.record.items).filter(([, count]) => !(count >= 0));
    expect([errors, brokenTexts(), negative], road.join('\n')).toEqual([[], [], []]);
  }

  // Coins are left out, because the player's shops earn them all the time.
  const kept = Object.keys(player.record.items).filter((refId) => Number(refId) !== eItem.DOLLAR);
  // Reads the client's data, not the server's record. Comparing it before and after the new login
  // shows whether the server has kept what the client displayed.
  const state = () => ({
    level: GlobalData.player.level,
    income: incomePerMinute(),
    items: kept.map((refId) => [refId, ItemProxy.re.getCount(Number(refId))]),
    open: Array.from({ length: 5000 }, (_, fnId) => fnId).filter((fnId) => FuncOpenProxy.re.isOpen(fnId)),
  });
  // Gives replies that are still under way time to arrive before the state is noted.
  await player.wait(5000);
  const before = state();
  await player.leave();
  await player.enter('tester');
  expect(state(), road.join('\n')).toEqual(before);
});
