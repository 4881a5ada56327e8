/**
 * Data tables of the talent exchange, where players exchange two special items for talents (staff members). Players get
 * these items by visiting famous characters (`globalTalent`).
 */
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { BigFourTalentExchangeRef as Row } from '../../src/model/bigFour/BigFourRefMgr';
import { stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { stack } from './support/stacks';

export const FunctionOpenRef = [stands(eFnId.bigFour), stands(eFnId.bigFour1), stands(eFnId.bigFour2)];

const fromCities = { obtainMethod: givenBy(eGetWay.Global_Talent) };

export const ItemRef = [
  item(eItem.BigFour1, '宗师令', '一枚沉甸甸的铁令。见令，宗师必至。', 5, fromCities),
  item(eItem.BigFour2, '花神帖', '洒金红笺，上题一句旧诗。收到的人，从不推辞。', 5, fromCities),
];

const lists: readonly (readonly [type: number, currency: eItem, talents: readonly (readonly [number, number])[]])[] = [
  [
    1,
    eItem.BigFour1,
    [
      [900016, 4],
      [900008, 8],
      [900028, 8],
      [900066, 10],
    ],
  ],
  [
    2,
    eItem.BigFour2,
    [
      [900007, 4],
      [900026, 4],
      [900037, 4],
      [900018, 8],
    ],
  ],
];

export const BigFourTalentExchangeRef: Row[] = lists.flatMap(([type, currency, talents]) =>
  talents.map(([talentId, price], index) => ({
    refId: 10 * type + index + 1,
    type,
    cost: stack(currency, price),
    reward: stack(talentId, 1),
    img: `ui/personnel/setPaintingLarge/${talentId}big.png`,
  })),
);
