/** Data tables of the design workshop, where players make fine suits that no shop sells. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eFUNCTION_TYPE } from '../../src/core/defs/eFUNCTION_TYPE';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import type {
  DesignWorkshopMakeRef as Piece,
  DesignWorkshopSuitRef as Suit,
} from '../../src/model/designWorkshop/DesignWorkshoRefMgr';
import type { MainTaskRef as Task } from '../../src/model/task/MainTaskRefMgr';
import { DRAWING } from './support/drawing';
import { stands } from './support/functions';
import { suitsOfClothes } from './support/garments';
import { hints } from './support/guideRows';
import { givenBy, item } from './support/itemRows';
import { stack, stacks } from './support/stacks';
import { mainTask } from './support/taskRow';

/**
 * Rows of this table have no refId, so suitRefId is named as their key. The table of pieces does
 * have a refId and needs no entry.
 */
export const keys = { DesignWorkshopSuitRef: ['suitRefId'] };

export const FunctionOpenRef = [
  stands(eFnId.DesignWorkshop, { name: '设计工坊', getWayRefId: eGetWay.DesignWorkshop }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.DesignWorkshop, name: '设计工坊', jumpClass: eFnId.DesignWorkshop, showJump: 1 },
];

export const MainTaskRef: Task[] = [
  mainTask(10831, '名匠的图样到手了，去设计工坊裁出1件华服', { type: 'design', target: 1 }, eGetWay.DesignWorkshop),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid161);

/**
 * The drawing is part of the cost of the pieces below, next to needlework.
 */
export const ItemRef: Item[] = [
  item(DRAWING, '裁衣图样', '名匠手绘的图样，设计工坊照着它裁剪成衣。', 4, {
    type: eITEM_TYPE.clothingDraw,
    functionType: eFUNCTION_TYPE.DesignWorkshop,
    obtainMethod: givenBy(eGetWay.FASHION_SHOW_SHOP, eGetWay.FashionCompetition),
  }),
];

/**
 * Suit ids, each with the player level that unlocks the suit. The suit id is also the base of the
 * piece ids: suit 115 starts with piece 11501, which has preRefId 0, and piece 11502 names 11501
 * as the one to make first.
 */
const levels = [
  [115, 14],
  [119, 16],
  [123, 20],
  [127, 25],
  [128, 30],
];

/**
 * Adds the level to a copy of each suit. The quality carried along sets the costs: in a suit of
 * quality 4, the first piece takes 1 drawing and 8 needlework, the fourth 2 drawings and 11
 * needlework. With a quality of 3, the first three pieces would need 0 drawings.
 */
const chosen = levels.flatMap(([id, level]) => {
  const suit = suitsOfClothes.find((one) => one.id === id);
  // An id that is not among the suits yields an empty list, which flatMap drops, so neither table
  // below gets rows for it.
  return suit ? [{ ...suit, level }] : [];
});

/**
 * The lock text is made from the same level as the condition, so a change in `levels` updates
 * both.
 */
export const DesignWorkshopSuitRef: Suit[] = chosen.map(({ id, level }) => ({
  suitRefId: id,
  level,
  lockDesc: `角色等级${level}级解锁`,
}));

/** Pieces of each suit, and their costs. Players have to make the pieces in this order, and later pieces cost more. */
export const DesignWorkshopMakeRef: Piece[] = chosen.flatMap(({ id, quality, garments }) =>
  garments.map(({ refId }, index) => ({
    refId: id * 100 + index + 1,
    suitRefId: id,
    reward: stack(refId, 1),
    cost: stacks([DRAWING, quality - 3 + Math.floor(index / 3)], [eItem.NEEDLEWORK, quality * 2 + index]),
    preRefId: index ? id * 100 + index : 0,
  })),
);

export const ResultCodeRef: Result[] = [
  { refId: 9801, tip: '套装尚未解锁' },
  { refId: 9802, tip: '这件已经做好了' },
  { refId: 9803, tip: '请先做好前一件' },
];
