/** Lists the drawings for each type of garment, and the area that the garment covers. */
import type { Frame } from './own';
import { foregrounds, heldThings, sceneries, shoeCuts, stockingCuts } from './painters/clothes/around';
import { earringCuts, girdles, headdresses, makeups, marks, necklaces } from './painters/clothes/finery';
import { coats, type Draw, dresses, shawls, skirts, tops } from './painters/clothes/robes';

export interface Kind {
  /** One drawing for each cut (variant) of the type. */
  draws: readonly Draw[];
  /** Area that garments of this type cover, relative to the character's feet. */
  frame: Frame;
}

const face: Frame = [-58, -950, 116, 140];

/** Drawings by garment type. Hair (type 1) is missing, because it is drawn together with the head. */
export const kinds: Readonly<Record<number, Kind>> = {
  2: { draws: makeups, frame: face },
  3: { draws: marks, frame: face },
  4: { draws: tops, frame: [-182, -826, 364, 400] },
  5: { draws: skirts, frame: [-182, -732, 364, 748] },
  6: { draws: dresses, frame: [-210, -826, 420, 850] },
  7: { draws: coats, frame: [-212, -830, 424, 850] },
  8: { draws: shawls, frame: [-206, -830, 412, 760] },
  9: { draws: headdresses, frame: [-125, -1018, 264, 338] },
  10: { draws: earringCuts, frame: [-74, -874, 148, 66] },
  11: { draws: necklaces, frame: [-62, -830, 124, 130] },
  12: { draws: heldThings, frame: [-258, -1010, 276, 656] },
  13: { draws: shoeCuts, frame: [-62, -126, 124, 142] },
  14: { draws: stockingCuts, frame: [-50, -156, 100, 166] },
  15: { draws: sceneries, frame: [-360, -1064, 722, 1094] },
  16: { draws: girdles, frame: [-60, -660, 150, 300] },
  21: { draws: foregrounds, frame: [-326, -1010, 652, 1040] },
};
