/** Draws two things beside the door of a house, which show what is sold or done inside. */
import { type Dye, dyes, gold, jade } from '../brush/palette';
import { aside, disc, fill, type Pen, round } from '../brush/pen';
import type { Thing } from './thingParts';
import { things as cards } from './things/cards';
import { things as finery } from './things/finery';
import { things as flowers } from './things/flowers';
import { things as folk } from './things/folk';
import { things as gifts } from './things/gifts';
import { things as lamps } from './things/house';
import { things as kitchen } from './things/kitchen';
import { things as play } from './things/play';
import { things as sky } from './things/sky';
import { things as street } from './things/street';
import { things as study } from './things/study';
import { things as table } from './things/table';
import { things as trade } from './things/trade';
import { things as treasure } from './things/treasure';
import { things as wares } from './things/wares';

const [red, green, blue, violet, pink, amber] = dyes;

type Ware = readonly [draw: Thing, dye?: Dye];

/**
 * Two things beside the door of each building. The key is the text on the building's sign. Pavilions have no sign, so
 * their key is a name, such as "dress".
 */
const shown: Readonly<Record<string, readonly [Ware, Ware]>> = {
  // The player's shops.
  香粉铺: [[finery.perfume, pink], [finery.mirror]],
  针线坊: [
    [trade.spool, red],
    [trade.spool, blue],
  ],
  茶点斋: [[table.tea, green], [trade.steamer]],
  云锦庄: [
    [finery.silk, violet],
    [finery.silk, amber],
  ],
  珍玩阁: [[lamps.vase, blue], [folk.lion]],
  玉器行: [[treasure.jade, jade], [treasure.whiteJade]],
  字画斋: [[study.scroll], [cards.brushPot]],
  金石堂: [[treasure.ingot, gold], [study.seal]],
  // Buildings on the city's main street.
  百胜: [[play.drum, red], [play.trophy]],
  百炼: [[study.abacus], [cards.ledger, blue]],
  四海: [[street.boat], [street.parcel]],
  迎宾: [[play.horn], [finery.garment, pink]],
  千里: [[street.horse], [street.carriage]],
  君山: [[folk.portrait], [treasure.fame]],
  通宝: [[street.booth], [treasure.coin]],
  聚贤: [[street.poster], [play.gong]],
  如愿: [[trade.wishTree], [lamps.lantern, red]],
  // The clothes shop and the council hall both have the sign 锦绣. The tea is for visitors of the council hall.
  锦绣: [
    [finery.garment, violet],
    [table.tea, blue],
  ],
  万福: [[folk.egg], [street.parcel]],
  问天: [[sky.armillary], [lamps.incense]],
  财神: [[folk.wealthGod], [treasure.ingot, gold]],
  雅集: [
    [play.mask, red],
    [finery.foldingFan, blue],
  ],
  // Buildings of a guild.
  营造司: [[wares.logs], [trade.mallet]],
  百工坊: [[cards.blueprint], [lamps.vase, green]],
  试炼塔: [[trade.shield], [play.drum, red]],
  夜市: [[lamps.lantern, red], [sky.skyLantern]],
  宴厅: [[trade.banquet], [table.wine, red]],
  长街: [[play.horn], [street.pennants]],
  砍价: [[trade.priceTag], [study.scales]],
  争锋: [[street.flag, red], [treasure.power]],
  // Pavilions at the player's home.
  dress: [[finery.garment, pink], [finery.mirror]],
  suits: [[finery.crown], [finery.garment, red]],
  soulmate: [[treasure.heart], [table.tea, blue]],
  honey: [[trade.honey], [table.cake, pink]],
  workshop: [[cards.pattern], [trade.spool, red]],
  farm: [[kitchen.greens], [trade.sprout]],
  manor: [[trade.chair], [lamps.vase, blue]],
  // Things beside the doors of other houses, such as those in backgrounds and on the story's map.
  货栈: [[street.parcel], [wares.logs]],
  码头: [[street.boat], [kitchen.fish]],
  钱庄: [[treasure.silver], [study.abacus]],
  食市: [[kitchen.greens], [kitchen.fish]],
  客栈: [[table.wine, red], [trade.steamer]],
  绸缎庄: [
    [finery.silk, pink],
    [finery.silk, blue],
  ],
  茶楼: [[table.tea, green], [table.cake]],
  酒肆: [
    [table.wine, red],
    [table.wine, blue],
  ],
  胭脂铺: [[finery.perfume, red], [finery.comb]],
  当铺: [[study.scales], [gifts.chest]],
  药铺: [[flowers.herb], [table.medicine]],
  书坊: [[study.book, blue], [study.brush]],
  米行: [[gifts.pouch, amber], [study.scales]],
  金银铺: [[treasure.silver], [finery.hairpin, red]],
  瓷器行: [
    [lamps.vase, blue],
    [lamps.vase, green],
  ],
  香料行: [[kitchen.spice], [lamps.incense]],
};

/**
 * Draws one thing to the left and one to the right of a house's door. `apart` is their distance from the middle of the
 * door. Some houses have no such things.
 */
export function showWares(pen: Pen, name: string, apart: number, scale: number) {
  for (const [index, [draw, dye = red]] of (shown[name] ?? []).entries())
    aside(pen, () => {
      pen.translate(index ? apart : -apart, -40 * scale);
      pen.scale(scale, scale);
      disc(pen, 0, 42, 42, 7);
      fill(pen, round(pen, 0, 42, 42, ['#2a120a77', '#2a120a00']));
      draw(pen, dye);
    });
}
