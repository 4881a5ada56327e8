/**
 * Data tables of the welcome feast (接风宴), for which guild members find ingredients: its button on the city screen, the
 * ingredients, and the traders with whom players bargain for ingredients.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { EnemyRef as Enemy } from '../../src/model/fight/config/EnemyRefMgr';
import { fightValues } from './mainline';
import { event, stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { ingredients, LOOT_TICKET, opponents } from './support/receptionRound';
import { talentCalled } from './support/story/cast';

export const FunctionOpenRef = [
  stands(eFnId.Feast, { ...event, name: '接风宴', icon: 'feast', order: 48, getWayRefId: eGetWay.Feast }),
];

export const GetAwayRef: Jump[] = [{ id: eGetWay.Feast, name: '接风宴', jumpClass: eFnId.Feast, showJump: 1 }];

/**
 * The number after the description grows with the position of the ingredient and stops at 5: the
 * first gets 2, the second 3, the third 4, and the fourth and later ones 5. The order of
 * `ingredients` therefore matters. The ticket has a fixed 4.
 */
export const ItemRef: Item[] = [
  ...ingredients.map(({ itemRefId, name, desc }, index) =>
    item(itemRefId, name, desc, Math.min(5, index + 2), { obtainMethod: givenBy(eGetWay.Feast) }),
  ),
  item(LOOT_TICKET, '截胡帖', '递上一张，便可再截一回旁人的积分。', 4, { obtainMethod: givenBy(eGetWay.Feast) }),
];

/**
 * Each opponent becomes one enemy in a group of its own. Group 3, for example, gets the enemy 31.
 * `level` and `effect` both follow from `power`, while `hp` is set separately. A power of 5,000
 * gives level 25, and 5,100 gives 25.5, which is rounded to 26. A power below 100 would give level
 * 0. The talent is looked up by name, so `who` must be spelled as it is in the cast.
 */
export const EnemyRef: Enemy[] = opponents.map(({ groupId, who, power, hp }) => ({
  refId: 10 * groupId + 1,
  groupId,
  title: who,
  hp,
  level: Math.round(power / 200),
  talentId: talentCalled(who).talentId,
  effect: fightValues(power),
}));

export const ResultCodeRef: Result[] = [
  { refId: 2141, tip: '先把眼前的事办妥，再去寻找' },
  { refId: 2142, tip: '谈判已结束' },
  { refId: 2143, tip: '神秘商人不在' },
  { refId: 2144, tip: '谈判冷却中' },
  { refId: 2145, tip: '她的积分今日已被截走多次了' },
  { refId: 2146, tip: '您的掠夺次数不足' },
  { refId: 2147, tip: '已经强化到头了' },
  { refId: 2148, tip: '援手的次数用完了' },
  { refId: 2149, tip: '没有可以领取的排名奖励' },
];
