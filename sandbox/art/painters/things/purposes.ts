/** Money, strength and plans that serve one purpose only: the common thing with a sign of what it is for. */
import { aside, disc, fill } from '../../brush/pen';
import type { Thing } from '../thingParts';
import { things as cards } from './cards';
import { things as remedies } from './remedies';
import { things as sky } from './sky';
import { things as street } from './street';
import { things as trade } from './trade';
import { things as treasure } from './treasure';

/**
 * Makes a new drawing from two finished ones: `thing` nearly full size and moved towards the upper
 * left, then `sign` at half size in the lower right corner. Both get the same dye.
 */
const serving =
  (thing: Thing, sign: Thing): Thing =>
  (pen, dye) => {
    aside(pen, () => {
      pen.translate(-5, -5);
      pen.scale(0.9, 0.9);
      thing(pen, dye);
    });
    // The sign comes second so that it covers the thing. Its disc is made before the scale, so the
    // radius stays 25, while a sign that reaches 40 units from its middle shrinks to 20 and fits
    // inside.
    aside(pen, () => {
      pen.translate(20, 21);
      disc(pen, 0, 0, 25);
      fill(pen, '#fff8e6cc');
      pen.scale(0.5, 0.5);
      sign(pen, dye);
    });
  };

/**
 * The sign tells the purpose, so the coins and the energy for the stall both carry the booth.
 */
export const things = {
  stallCoin: serving(treasure.coin, street.booth),
  templeCoin: serving(treasure.coin, remedies.oilLamp),
  wishSilver: serving(treasure.silver, trade.wishTree),
  wishPearl: serving(treasure.pearl, trade.wishTree),
  zodiacJade: serving(treasure.jade, sky.zodiac),
  guildFund: serving(treasure.ingot, street.flag),
  guildMerit: serving(treasure.fame, street.flag),
  trailEnergy: serving(treasure.energy, street.camel),
  stallEnergy: serving(treasure.energy, street.booth),
  furniturePlan: serving(cards.blueprint, trade.chair),
} satisfies Record<string, Thing>;

/** What in a name makes one think of it. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  stallCoin: /市井铜钱/,
  templeCoin: /功德铜钱/,
  wishSilver: /许愿银/,
  wishPearl: /愿珠/,
  zodiacJade: /生肖玉/,
  guildFund: /商会资金/,
  guildMerit: /商会贡献/,
  trailEnergy: /商队体力/,
  stallEnergy: /摆摊体力/,
  furniturePlan: /家具图纸/,
};
