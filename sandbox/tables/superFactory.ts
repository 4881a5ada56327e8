/**
 * Data tables of factories (百味坊): players send talents (staff members) to make items there, and rob rivals' factories.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSuperFactoryType } from '../../src/core/defs/eSuperFactoryType';
import type {
  SuperFactoryRef as Factory,
  SuperFactoryPlunderRewardRef as Grade,
  SuperFactoryRewardRef as Yield,
} from '../../src/model/superFactory/SuperFactoryRefMgr';
import { PlayerLevelRef } from './PlayerLevelRef';
import { stands } from './support/functions';
import { stack } from './support/stacks';
import { leadsTo } from './support/taskRow';

/**
 * Expands a short list of factories into one reward row for each player level that can use them. A
 * reward row is found by level and product together, so two factories must not make the same
 * product. Robbery has its own rewards by difficulty, and the constants hold its limits and costs.
 */
export const keys = { SuperFactoryRewardRef: ['level', 'productId'] };

const { DIAMONDS, GOLD, OLD_CITY_ITEM2: PLANS, ZhangPu: LEDGERS } = eItem;
/**
 * In seconds, the unit of `time` in the reward rows.
 */
const HOUR = 3600;

export const FunctionOpenRef = [
  stands(eFnId.supper, { name: '百味坊', icon: 'supper', getWayRefId: eGetWay.SUPER_FACTORY_Production }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.SUPER_FACTORY_Production, name: '百味坊', jumpClass: eFnId.supper, showJump: 1 },
  { id: eGetWay.SUPER_FACTORY_Compete, name: '掠夺同行', jumpClass: eFnId.supper, showJump: 1 },
];

/**
 * Factories: name, player level that opens the factory, product, and the hours that it needs for `amount` pieces. The
 * amount is 0 if it depends on the player's level.
 */
const factories: readonly (readonly [name: string, level: number, product: eItem, hours: number, amount: number])[] = [
  ['糕饼坊', 13, GOLD, 2, 0],
  ['画工坊', 16, PLANS, 4, 40],
  ['账房书局', 20, LEDGERS, 8, 40],
];
/**
 * Silver from one run of the first factory, the one with an amount of 0. It starts at 920 for
 * level 13 and grows by 40 with each level.
 */
const cakes = (level: number) => 400 + 40 * level;

/**
 * Ids follow the order of the list, so new factories belong at the end. The opening level is
 * written into the description, which therefore stays right when the level changes.
 */
export const SuperFactoryRef: Factory[] = factories.map(([name, level, product1], index) => ({
  refId: index + 1,
  name,
  level,
  product1,
  desc: `角色等级${level}级开启${name}`,
}));

/**
 * Levels below the opening level get no row. An amount of 0 counts as false, so it selects both
 * the formula and type 0. At level 20 there are three rows: 1,200 silver after 7,200 seconds, 40
 * plans after 14,400, and 40 ledgers after 28,800.
 */
export const SuperFactoryRewardRef: Yield[] = factories.flatMap(([, from, productId, hours, amount]) =>
  PlayerLevelRef.filter(({ level }) => level >= from).map(({ level }) => ({
    level,
    productId,
    time: hours * HOUR,
    resources: amount || cakes(level),
    type: amount ? eSuperFactoryType.fixed : (0 as const),
  })),
);

/** Rewards for robbing a rival, by difficulty. */
export const SuperFactoryPlunderRewardRef: Grade[] = [
  { refId: 1, share: 500, renown: 5 },
  { refId: 2, share: 1_000, renown: 8 },
  { refId: 3, share: 1_500, renown: 12 },
  { refId: 4, share: 2_000, renown: 18 },
];

export const ConstantRef: Constant[] = [
  { refId: 'superFactoryTalentMinLevel', value: '1' },
  { refId: 'superFactoryFastCompleteCost', value: stack(DIAMONDS, 20) },
  // How many players can rob the same factory. Only the first number is used.
  { refId: 'canPlunderCount', value: '5_5' },
  { refId: 'plunderOtherCount', value: '5' },
  { refId: 'plunderLossExt', value: '500' },
  { refId: 'plunderMaxCount', value: '2' },
  { refId: 'plunderBuyCost', value: stack(DIAMONDS, 50) },
  { refId: 'superFactoryPlunderAddAtkMaxCount', value: '10' },
];

/**
 * One call yields both the task and its guide, so they share the same target. The text asks for
 * five talents, the number that result code 4002 also demands.
 */
export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.supper,
  '炉火已备，派五位门客去开工',
  { type: 'factory', target: 1 },
  eGetWay.SUPER_FACTORY_Production,
  CGuideUid.uid72,
);

/**
 * Code 4005 covers two cases with one message: the goods have already arrived, or other robbers
 * have taken all there was to share.
 */
export const ResultCodeRef: Result[] = [
  { refId: 4001, tip: '这家作坊正在赶工' },
  { refId: 4002, tip: '需要派遣5位够格的门客' },
  { refId: 4003, tip: '有门客正在别的作坊赶工' },
  { refId: 4004, tip: '有门客今天已经累了' },
  { refId: 4005, tip: '对方的货已经到家，或被分光了' },
  { refId: 4006, tip: '不能掠夺自己的作坊' },
  { refId: 4007, tip: '士气已经提到顶了' },
  { refId: 4008, tip: '门客们都精神着呢，不必重置' },
];
