/** Tests `RPMediator`, which decides when badges (red dots) are checked, with fake badge controllers. */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { loadTables } from '../../../../core/testing/loadTables';
import { classRegistry, timer } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { RPMgr } from '../../../../framework/RPMgr';
import { forgetSingles } from '../../../../framework/single';
import { badgeControllers } from '../../../../redpoint/badgeControllers';
import { RPBaseCtrl } from '../../../../redpoint/RPBaseCtrl';
import { RPCommonCtrl } from '../../../../redpoint/RPCommonCtrl';
import { RPCtrlCollectVO } from '../../../../redpoint/RPCtrlCollectVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdItemType, CmdRedPointType } from '../../../../runtime/net/protocol/enums';
import { featureClasses } from '../../../../start/featureClasses';
import { controllerOrder } from './badgeRoutes';
import { RPMediator } from './RPMediator';

/**
 * The item ids that the fake `talentCtrlFn` reports for a level-up. The test with several changed
 * items sends all three and expects a single check.
 */
const LEVEL_UP_ITEMS = [1, 2, 3];

/** Badge checks that were called, as "controller.operation arguments". */
let asked: string[];

class Ctrl extends RPBaseCtrl {}

/** Notifications that each badge controller of the game follows. The fake controllers follow them, too. */
const follows = new Map(
  Object.values(featureClasses)
    .flatMap(Object.entries)
    .flatMap(([name, value]) => (value instanceof RPBaseCtrl ? [[name, value.follows]] : [])),
);

/** Returns a fake badge controller that accepts and records every call. */
function standIn(name: string) {
  // Other operations that end in `ItemRefIds` get an empty list, so no item triggers their checks.
  const lists: Record<string, number[]> = { getLevelUpItemRefIds: LEVEL_UP_ITEMS };
  // The first three cases answer questions and are not recorded. Any other operation becomes a
  // function that records its call with the arguments as JSON, such as
  // `RPObservatoryCtrl.throttleSign "a5"`. The order matters, because the last case would also
  // accept `collect`.
  return new Proxy(new Ctrl(), {
    get: (target, operation: string) => {
      if (operation === 'collect') return () => wishesOf(name);
      if (operation === 'follows') return follows.get(name);
      if (operation.endsWith('ItemRefIds')) return () => lists[operation] ?? [];
      return (...args: unknown[]) => {
        asked.push([`${name}.${operation}`, ...args.map((arg) => JSON.stringify(arg))].join(' '));
        return target;
      };
    },
  });
}

/**
 * Two controllers ask to hear of the same feature, and the others return null, which the mediator
 * has to accept. The mediator keeps one callback for each feature, so only that of `emailCtrl` is
 * expected later.
 */
function wishesOf(name: string) {
  const wishes = new RPCtrlCollectVO(true);
  if (name !== 'arenaCtrl' && name !== 'emailCtrl') return null;
  wishes.uiFnOpen?.set(eFnId.arena, () => asked.push(`${name} hears of the arena`));
  return wishes;
}

/**
 * Imitates a data table class: a static `it` whose two row methods both return the given rows, so
 * one helper serves tables that are read by either name.
 */
const table = (rows: object[]) =>
  class {
    static it = { getRefs: () => rows, getAllRefs: () => rows };
  } as never;

// Controllers and tables must be in place before the mediator is registered, because registering
// starts the controllers. `asked` must be an array by then, since the `init` calls are recorded
// too. A new mediator for each test also means that no item ids read from earlier tables are kept.
beforeEach(async () => {
  forgetSingles();
  await loadTables();
  for (const name of [...controllerOrder, 'limitLotteryCtrl']) badgeControllers.set(name, standIn(name));
  // The real controller is used here because the last test needs a badge that is really shown and
  // a timer that really waits.
  badgeControllers.set('RPCommonCtrl', RPCommonCtrl);
  // Item 7 is in both rows, but the ids are collected in a set, so a change of item 7 must run the
  // check only once.
  classRegistry.add('TempleRefMgr', table([{ consumeResources: [7, 8] }, { consumeResources: [7, 9] }]));
  // From this text only the first id counts: the part before the comma is `1_30_5`, and its second
  // field is 30. Item 31 therefore triggers nothing.
  classRegistry.add('SoulmateRefMgr', table([{ skillBaseCost: '1_30_5,1_31_1' }]));
  asked = [];
  AppFacade.it.registerMediator(new RPMediator());
});
afterEach(() => {
  // Must come before the controllers are cleared, because the mediator goes through them to cancel
  // their waiting checks.
  AppFacade.it.removeMediator(RPMediator.NAME);
  badgeControllers.clear();
});

/**
 * Returns only the checks that run while the notification is being sent. The recheck of all badges
 * that follows the opening of features waits five seconds, so it does not appear in the result.
 */
const tell = (name: string, body?: unknown, type?: string) => {
  asked = [];
  AppFacade.it.sendNotification(name, body, type);
  return asked;
};

it('starts the badge controllers in their fixed order, and skips those that are missing', () => {
  // `beforeEach` has already started a mediator with all controllers. It is replaced here so that
  // the start can be recorded again with one controller missing.
  AppFacade.it.removeMediator(RPMediator.NAME);
  badgeControllers.delete('buildingCtrl');
  asked = [];
  AppFacade.it.registerMediator(new RPMediator());
  expect(asked.slice(0, 4)).toEqual(
    ['RPBargainCtrl', 'arenaCtrl', 'colouredGlazeCtrl', 'dressCtrl'].map((name) => `${name}.init`),
  );
});

const { SevenDayActivityRed, LimitLotteryRed, DyCumulativeChargeRed } = CmdRedPointType;
/**
 * The value of `show` tells the two lottery entries apart, so the test can see that both are
 * passed on, and in which order.
 */
const lottery = (show: boolean) => ({ type: LimitLotteryRed, show });
/**
 * With the default `functionType` of 0, the checks that depend on an item's use are skipped.
 */
const stack = (itemRefId: number, itemType = 0, functionType = 0) => ({ itemRefId, itemType, functionType });

// Each list is complete and in order, so an extra, missing or repeated check fails the test.
// Opening the arena twice calls its callback twice, whereas three changed level-up items cause one
// check. The key `constructor` exists on every plain object, and must not be taken for a known
// key.
it.each<[what: string, name: string, body: unknown, expected: string[]]>([
  [
    'an event that two checks follow',
    CmdCode.BuildingStarNewLineUpSave,
    0,
    ['buildingNewStarCtrl.throttleAuditionBattle', 'buildingNewStarCtrl.throttleAuditionPk'],
  ],
  ['an event of another feature', CmdCode.FarmInfo, 0, ['guildCtrlFn.showHall']],
  [
    'an event of one activity',
    CmdCode.ObservatorySign,
    'a5',
    ['RPObservatoryCtrl.throttleSign "a5"', 'clothingReturnCtrl.showRPMain'],
  ],
  [
    'a task reward',
    CmdCode.TaskReward,
    0,
    ['taskCtrlFn', 'identityCtrlFn', 'interactTargetCtrlFn', 'clothesTargetCtrlFn', 'RpsendMakeTotalTargetCtrl'].map(
      (name) => `${name}.throttle`,
    ),
  ],
  [
    'a list of badges from the server',
    CmdCode.RedPointList,
    { redPoints: [lottery(true), { type: DyCumulativeChargeRed }, lottery(false), { type: SevenDayActivityRed }] },
    [
      `limitLotteryCtrl.checkFromServer ${JSON.stringify(lottery(true))}`,
      `limitLotteryCtrl.checkFromServer ${JSON.stringify(lottery(false))}`,
      `sevenDayActivityCtrl.checkFromServer ${JSON.stringify({ type: SevenDayActivityRed })}`,
    ],
  ],
  [
    'saving a key with an activity id',
    CmdCode.PlayerAppendInfoSave,
    'CollectWord#a5',
    ['RPCollectWordCtrl.throttleEveryDay "a5"', 'clothingReturnCtrl.showRPMain'],
  ],
  ['saving a key that contains a known one', CmdCode.PlayerAppendInfoSave, 'MyZeroBuy3', ['zeroBuyCtrl.checkTabState']],
  ['saving a key without a badge', CmdCode.PlayerAppendInfoSave, 'constructor', []],
  [
    'a change of an item that two features use',
    NotifyName.ItemRefresh,
    stack(eItem.AUDITION_NUM),
    ['buildingNewStarCtrl.throttleAuditionPk', 'furnitureLotteryCtrl.checkRedPoint'],
  ],
  [
    'a change of an item that is part of a price',
    NotifyName.ItemRefresh,
    stack(7, CmdItemType.bell),
    ['RPTempleCtrl.checkTemple', 'buildingCtrl.checkLuckyCat'],
  ],
  [
    'a change of several items',
    CmdCode.ItemBc,
    [1, 30, 2, 31, 3],
    ['soulmateCtrl.soulmateSkill', 'talentCtrlFn.checkTalentLevelUpRP', 'RPForwardRankCtrl.throttle'],
  ],
  ['a change of one item', CmdCode.ItemTarget, 2, ['talentCtrlFn.checkTalentLevelUpRP', 'RPForwardRankCtrl.throttle']],
  [
    'the end of an activity',
    NotifyName.ActivityRemove,
    { activityId: 'a5', activityType: CmdEnumActivityType.kfRankActivity },
    ['kfChallengeRankCtrl.removeKfChallengeRp "a5"'],
  ],
  [
    'the end of an activity without an id',
    NotifyName.ActivityRemove,
    { activityType: CmdEnumActivityType.RankActivity },
    [],
  ],
  [
    'the opening of features, one of them twice',
    CmdCode.FuncOpenBc,
    [eFnId.arena, eFnId.talentBook, eFnId.arena],
    [
      'talentCtrlFn.checkBookRedPoint',
      'emailCtrl hears of the arena',
      'emailCtrl hears of the arena',
      'RPForeshowCtrl.throttle',
    ],
  ],
])('checks the right badges after %s', (_, name, body, expected) => {
  expect(tell(name, body)).toEqual(expected);
});

it('shows a badge when a screen asks for it, and clears badges and waiting checks when the mediator is removed', () => {
  // The body says whether to show the badge, and the type carries its path. Showing `RP_1.new`
  // must also show its parent `RP_1`.
  tell(NotifyName.CheckRPToggle, true, 'RP_1.new');
  expect(RPMgr.isShow('RP_1')).toBe(true);
  const check = () => {};
  // The delay keeps the check waiting until the mediator is removed. Its caller is a registered
  // controller, and removal cancels the timers of exactly such callers.
  timer.frameOnce(16, RPCommonCtrl, check);
  AppFacade.it.removeMediator(RPMediator.NAME);
  // The empty list shows that the removed mediator no longer reacts to a notification that would
  // otherwise run `guildCtrlFn.showHall`.
  expect([RPMgr.isShow('RP_1'), tell(CmdCode.FarmInfo), timer.has(RPCommonCtrl, check)]).toEqual([false, [], false]);
});
