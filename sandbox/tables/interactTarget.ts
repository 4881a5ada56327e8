/** Data tables of social tasks (互动目标): players chat, make friends and visit others for rewards. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { InteractTargetRef as Target } from '../../src/model/task/InteractTargetMgr';
import { CmdTaskType } from '../../src/runtime/net/protocol/enums';
import type { Deed } from '../game/kinds';
import { event, stands } from './support/functions';
import { hints } from './support/guideRows';
import { mainTask } from './support/taskRow';

/** Kinds of tasks. "{}" in the description becomes the number to reach. */
const deeds = {
  chat: ['街坊寒暄', '在频道里说{}句话', eGetWay.Chat],
  befriend: ['广结良友', '结交{}位好友', eGetWay.Friends],
  friendGift: ['礼尚往来', '赠送好友{}次礼物', eGetWay.Friends],
  visit: ['登门拜访', '拜访名士{}次', eGetWay.Global_Talent],
  worship: ['榜前问候', '拜访榜首{}次', eGetWay.rank],
  date: ['知己相逢', '与知己相遇{}次', eGetWay.Yuan_You_Tian_Ding],
  gift: ['投其所好', '送知己{}件礼物', eGetWay.SOUL_MATE_GIFT1],
} satisfies Partial<Record<Deed, readonly [name: string, desc: string, place: eGetWay]>>;

/** Tasks in three stages. Their progress includes everything that the player has done since the account was created. */
const stages: readonly (readonly (readonly [deed: keyof typeof deeds, count: number, prize: string])[])[] = [
  [
    ['chat', 1, '1_200127_3'],
    ['date', 3, '1_100002_50'],
    ['befriend', 1, '1_200118_1'],
    ['visit', 3, '1_200128_2'],
    ['worship', 1, '1_100005_500'],
  ],
  [
    ['befriend', 3, '1_200118_2'],
    ['friendGift', 5, '1_100052_3'],
    ['gift', 5, '1_200127_5'],
    ['date', 15, '1_200106_2'],
    ['visit', 20, '1_200128_3'],
    ['worship', 7, '1_100002_80'],
  ],
  [
    ['chat', 50, '1_200011_5'],
    ['befriend', 8, '1_200118_3'],
    ['friendGift', 30, '1_100052_5'],
    ['gift', 30, '1_200128_5'],
    ['date', 60, '1_200106_5'],
    ['visit', 100, '1_100002_200'],
    ['worship', 30, '1_200118_5'],
  ],
];

/**
 * Ids leave room for 100 tasks per stage: the first stage starts at 13001, the second at 13101.
 * `sort` starts again at 1 in each stage. For example, the 20 visits in the second stage are at
 * group 1 and index 4, which gives id 13105, `group` 2 and `sort` 5. The narrower type of
 * `finishCondition` lets the compiler reject kinds of tasks that `Deed` doesn't have.
 */
export const InteractTargetRef: (Target & { finishCondition: { type: Deed } })[] = stages.flatMap((stage, group) =>
  stage.map(([type, count, reward], index) => {
    // Stages can name only keys of `deeds`, so this lookup always finds an entry. A changed text
    // or place applies to that kind of task in every stage.
    const [name, desc, place] = deeds[type];
    // `replace` with a string changes only the first "{}", so a description can hold just one.
    // With a count of 50, the chat task reads 在频道里说50句话. Unlike in `IdentityTaskRef`, the
    // condition carries no target: the number to reach is only in `count`.
    return {
      id: 13_001 + 100 * group + index,
      group: group + 1,
      sort: index + 1,
      name,
      desc: desc.replace('{}', String(count)),
      count,
      finishCondition: { type },
      reward,
      targetLocation: String(place),
    };
  }),
);

/**
 * The spread comes first, so that the fields after it win over those of `event`.
 */
export const FunctionOpenRef = [
  stands(eFnId.interactTarget, {
    ...event,
    name: '互动目标',
    icon: 'interactTarget',
    order: 21,
    getWayRefId: eGetWay.INTERACT_TARGET,
  }),
];

/**
 * Links both ways: the function above names this row by its id, and `jumpClass` names the
 * function. The main task below leads here too.
 */
export const GetAwayRef: Jump[] = [
  { id: eGetWay.INTERACT_TARGET, name: '互动目标', jumpClass: eFnId.interactTarget, showJump: 1 },
];

/**
 * The number 1 in the text is typed by hand, so change it together with `target`. `condition`
 * narrows the general `task` type to the tasks of this feature.
 */
export const MainTaskRef = [
  mainTask(
    10961,
    '与人为善自有回报，去互动目标领1份谢礼',
    { type: 'task', condition: CmdTaskType.interactTarget, target: 1 },
    eGetWay.INTERACT_TARGET,
  ),
];

/**
 * `hints` takes a list, which is why even a single main task stands in an array.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid200);
