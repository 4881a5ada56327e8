/** Data tables of the clothing rerun, where players can still win the suits of earlier activities. */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { EClothingReturn } from '../../src/core/defs/EClothingReturn';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { ClothingReturnConfigRef, ClothingReturnRef } from '../../src/model/clothingReturn/ClothingReturnBO';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import { sellingEvent, stands } from './support/functions';
import { IN_TURN, skies } from './support/skies';

export const FunctionOpenRef = [
  stands(eFnId.EncoreActivity, {
    ...sellingEvent,
    name: '旧梦重裳',
    icon: 'encoreActivity',
    order: 43,
    getWayRefId: eGetWay.clothingReturn,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.clothingReturn, name: '旧梦重裳', jumpClass: eFnId.EncoreActivity, showJump: 1 },
];

export const SystemDescRef: Rules[] = [
  {
    refId: 190,
    desc: '旧梦重裳_往日的华服活动在此重开，点选一处即可前往。<br><br>时限_各处活动到期即止，已得的衣裳长留衣橱。',
  },
];

/**
 * Activities of the observatory (观星) that take place only during the clothing rerun. Players win a suit in each of
 * them.
 */
const returning = skies.slice(IN_TURN);

/** Features that the clothing rerun repeats, by kind of activity. */
const taken: Partial<Record<EClothingReturn, readonly eFnId[]>> = {
  [EClothingReturn.Observatory]: returning.map(({ fnId }) => fnId),
  [EClothingReturn.NormalClothing]: [eFnId.CurrentClothing1, eFnId.CurrentClothing2],
};

const parts: ClothingReturnConfigRef[] = [
  {
    refId: EClothingReturn.Observatory,
    activityType: CmdEnumActivityType.observatory,
    imgBG: 'ztfzfk_02',
    icon: `suit_${returning[0].suit.id}`,
  },
  {
    refId: EClothingReturn.NormalClothing,
    activityType: CmdEnumActivityType.normalClothing,
    imgBG: 'ztfzfk_03',
    icon: 'suit_302',
  },
  {
    refId: EClothingReturn.CollectWord,
    activityType: CmdEnumActivityType.CollectWord,
    imgBG: 'ztfzfk_04',
    icon: 'suit_119',
  },
];

export const encoreTables = {
  clothingReturnConfigRef: parts.filter(({ refId }) => refId === EClothingReturn.CollectWord || taken[refId]?.length),
  clothingReturnRef: Object.entries(taken).flatMap(([type, functions]) =>
    functions.map((fnId): ClothingReturnRef => ({ fnId, type: Number(type), allNew: 0 })),
  ),
};
