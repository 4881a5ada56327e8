/** Nobody listens in vain: whatever is heard somewhere is sent, and in the way in which it is heard. */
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

/** Nobody in the client asks for these, but who wants to can. */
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
  // The city's tabs change by event.
  'MAIN_CITY_CHANGE_TAB',
];

const tables = [CmdCode, MGNotifyName, DynamicActivityNames, NotifyName].flatMap((table) => Object.entries(table));
/** What the constants stand for is heard; their names stand in the sources. */
const nameOf = new Map(tables.map(([name, value]) => [value as string, name]));
/** A constant, or what was taken out of its table before. */
const mention = new RegExp(
  `(?:\\b\\w*(?:Names?|Code)\\.|[(,[]\\s*'?|= ')(${[...new Set(nameOf.values())].join('|')})\\b`,
  'g',
);

/** What goes out in each way, by the constants' names. */
const sent = { asEvent: new Set<string>(), toScreens: new Set<string>() };
const heardAsEvent = new Set<string>();
/** With one who hears it. Screens, commands and badges tell themselves. */
const heardByScreens = new Map<string, string>();

/** The call in whose arguments a place stands, be it in a list there; or "" where it stands in none. */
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

/** Other calls than these hand a name on to what sends it: a helper, a timer, the list of what falls due. */
function mayTell(call: string, isQuoted: boolean) {
  // In quotes it is mostly what a badge follows, or a word of its own.
  if (isQuoted) return /\.(event|eventAll|sendNotification)$/.test(call);
  return !/^(if|switch)$|(^|\.)(on|off|send|bindCode|includes|onAny|drawsAt)$/.test(call);
}

/** Chosen, or kept under a name, to be sent later; but for the requests of the start. */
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

/** Some can't say without their arguments. */
function interestsOf(type: new (name: string) => Mediator): string[] {
  try {
    return new type('').listNotificationInterests();
  } catch {
    return [];
  }
}

it('hears as an event what is sent as one', () => {
  expect(sent.asEvent).toContain('FUC_OPEN_NEW');
  const inVain = [...heardAsEvent].filter((name) => !sent.asEvent.has(name) && !offered.includes(name));
  expect(inVain, 'heard, but never sent').toEqual([]);
});

it('hears on screens, in commands and for badges what is sent to them', () => {
  const named = [...heardByScreens].map(([news, who]) => [nameOf.get(news) ?? '', who]).filter(([name]) => name);
  expect(sent.toScreens).toContain('EmailReceive');
  const inVain = named.filter(([name]) => !sent.toScreens.has(name) && !offered.includes(name));
  expect(inVain, 'heard, but never sent').toEqual([]);
});
