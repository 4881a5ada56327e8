/**
 * Checks that all notifications for which the client listens are also sent. Some are sent as events, which only event
 * listeners receive; others reach screens, commands and badges.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, expect, it } from 'vitest';
import { DynamicActivityNames } from '../core/defs/DynamicActivityNames';
import { MGNotifyName } from '../core/defs/MGNotifyName';
import { NotifyName } from '../core/defs/NotifyName';
import { AppFacade } from '../framework/AppFacade';
import { Mediator } from '../framework/Mediator';
import { layRoutes } from '../game/view/common/redpoint/badgeRoutes';
import { SMediator } from '../mg/view/common/SMediator';
import { CmdCode } from '../runtime/net/CmdCode';
import { game } from '../testing/game';
import { bootClasses } from './bootClasses';
import { featureClasses } from './featureClasses';

/** Notifications that the client handles although it never sends them. */
const offered = [
  'BUILDING_OPEN_APPOINTMENT',
  'IndustrySceneClickSlot',
  'SwitchFurnitureSkin',
  'MAIN_HALL_STOP_MOVE',
  'DRESS_MAIN_VIEW_CLOSE',
  'TALENT_VEHICLE_CHANGE',
  'TALENT_VEHICLE_CLOSE',
  'SoulmateShare',
  'SpokesmanRPPump',
  'GuideUIShow',
  'Joystick_Open',
  'PET_LOTTERY_AGAIN',
  'MAINLINE_GET_FORWARD_COST',
  'postViewAssetsLoaded',
  'SEND_BE_NET_BIND_CODE_CMD',
  'SEND_BE_NET_REWARD_CMD',
  // The client sends this name only as an event, but the main city also waits for a notification with this name.
  'MAIN_CITY_CHANGE_TAB',
];

const tables = [CmdCode, MGNotifyName, DynamicActivityNames, NotifyName].flatMap((table) => Object.entries(table));
/**
 * Names of the constants by their values. Screens, commands and badges report values, but the source files use the
 * names.
 */
const nameOf = new Map(tables.map(([name, value]) => [value as string, name]));
/**
 * Matches names of notifications: `NotifyName.GuideInit` anywhere, but `GuideInit` alone only as an argument, in an
 * array or after an equals sign.
 */
const mention = new RegExp(
  `(?:\\b\\w*(?:Names?|Code)\\.|[(,[]\\s*'?|= ')(${[...new Set(nameOf.values())].join('|')})\\b`,
  'g',
);

/** Names of the notifications that are sent as events, and of those that reach screens, commands and badges. */
const sent = { asEvent: new Set<string>(), toScreens: new Set<string>() };
const heardAsEvent = new Set<string>();
/** Notifications that screens, commands and badges handle, each with the name of one receiver. */
const heardByScreens = new Map<string, string>();

/** Returns the name of the function call whose arguments contain this place in the source. Empty if there is none. */
function callAround(source: string, place: number): string {
  let depth = 0;
  for (let at = place - 1; at >= 0 && (depth || source[at] !== ';'); at--) {
    if (')]}'.includes(source[at])) depth++;
    else if (depth && '([{'.includes(source[at])) depth--;
    else if (source[at] === '(')
      return source.slice(Math.max(0, at - 60), at).match(/([\w.]+)(?:<\w+>)? ?$/)?.[1] ?? '';
    else if (source[at] === '{') return '';
  }
  return '';
}

/** Finds out for each notification in a source file whether the file sends it or listens for it. */
function read(source: string) {
  for (const { 0: text, 1: name, index } of source.matchAll(mention)) {
    const place = index + text.length;
    const call = callAround(source, place);
    const isLoop = call === 'for' && /^[^;]*?\)\s*(EventCenter\.)?ED\.on\(/.test(source.slice(place, place + 200));
    if (isLoop || /\bED\.(on|once)$|EventCenter\.wait$|\.always$|^this\.once$|^hear$/.test(call)) {
      heardAsEvent.add(name);
      continue;
    }
    const isQuoted = text.endsWith(`'${name}`);
    const before = source.slice(Math.max(0, index - 9), place - name.length).replace(/\w*\.?$/, '');
    if (!(call ? mayTell(call, isQuoted) && !/[!=]== $/.test(before) : isKept(before))) continue;
    if (!/\.sendNotification$/.test(call)) sent.asEvent.add(name);
    if (!/\.event$/.test(call)) sent.toScreens.add(name);
  }
}

/**
 * Returns true if a call may send the notification that it gets as an argument, directly or through a helper or timer.
 */
function mayTell(call: string, isQuoted: boolean) {
  // Only these calls send a notification whose name is in quotes. Other calls use quoted names differently, for example
  // to list the notifications that update a badge.
  if (isQuoted) return /\.(event|eventAll|sendNotification)$/.test(call);
  return !/^(if|switch)$|(^|\.)(on|off|send|bindCode|includes|onAny|drawsAt)$/.test(call);
}

/**
 * Returns true if the code before a notification's name stores the name in a variable or an object, so that it may be
 * sent later. The field `cmdCode` doesn't count, because it contains the code of a request.
 */
const isKept = (before: string) => /= '?$|\? $| : $|(?<!cmdCode): $/.test(before);

beforeAll(async () => {
  await game();
  for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' }))
    if (/\.ts$/.test(file) && !/\.test\.ts$|testing\/|^gen\/|core\/defs\/|CmdCode/.test(file))
      read(readFileSync(join('src', file), 'utf8'));
  for (const news of layRoutes().keys()) heardByScreens.set(news, 'a badge');
  for (const news of AppFacade.it.answered) heardByScreens.set(news, 'a command');
  const classes = [bootClasses, featureClasses].flatMap((modules) => Object.values(modules)).flatMap(Object.entries);
  for (const [name, type] of classes) {
    if (!(type?.prototype instanceof Mediator || type?.prototype instanceof SMediator)) continue;
    for (const news of interestsOf(type)) heardByScreens.set(news, name);
  }
});

/** Returns the notifications that a screen handles. Some screens can't say this without their arguments. */
function interestsOf(type: new (name: string) => Mediator): string[] {
  try {
    return new type('').listNotificationInterests();
  } catch {
    return [];
  }
}

it('event listeners only wait for events that are sent', () => {
  expect(sent.asEvent).toContain('FUC_OPEN_NEW');
  const inVain = [...heardAsEvent].filter((name) => !sent.asEvent.has(name) && !offered.includes(name));
  expect(inVain, 'handled, but never sent').toEqual([]);
});

it('screens, commands and badges only wait for notifications that are sent', () => {
  const named = [...heardByScreens].map(([news, who]) => [nameOf.get(news) ?? '', who]).filter(([name]) => name);
  expect(sent.toScreens).toContain('EmailReceive');
  const inVain = named.filter(([name]) => !sent.toScreens.has(name) && !offered.includes(name));
  expect(inVain, 'handled, but never sent').toEqual([]);
});
