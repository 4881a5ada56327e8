/**
 * Sample data with which `npm run shot` draws the shops for dream suits. These are special sets of clothes that players
 * buy piece by piece.
 */
import { DreamTypeEnum } from '../../src/core/defs/DreamTypeEnum';
import { eShopId } from '../../src/core/defs/eShopId';
import { sleep } from '../../src/core/util/sleep';
import type { ColouredGlazeViewUI } from '../../src/gen/ui/ui/dream/ColouredGlazeViewUI';
import type { BaseMediator } from '../../src/mg/view/common/BaseMediator';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { DreamRefMgr } from '../../src/model/dream/DreamRefMgr';
import type { DressShopItemInfo } from '../../src/model/dress/DressShopItemInfo';
import { rankHubTab } from '../../src/model/rankActivity/rankHubPages';
import { ShopItemRefMgr } from '../../src/model/shop/ShopItemRefMgr';

const firstPiece = (type: DreamTypeEnum) => DreamRefMgr.it.getPieces(DreamRefMgr.it.getTypeAllRefs(type)[0])[0];

export const ColouredGlazeView = () => [eShopId.buildingStarShop];
export const ColouredGlazeView$dreams = () => [eShopId.ColouredGlaze];
export const ColouredGlazeExchangeDialog = () => [eShopId.ColouredGlaze, firstPiece(DreamTypeEnum.DedeCms)];

export const DyRankActivityNewView$dreams = () => TabArgs.create({ tabIndex: rankHubTab('DreamMainView') });

export const DreamMainNewView = () => undefined;
/**
 * Shows a garment that players can buy only if they had a good rank in the last season of the star tower (outfit
 * duels).
 */
export const DreamMainNewView$stars = () => {
  const row = ShopItemRefMgr.it.getShopItemRefById(firstPiece(DreamTypeEnum.Yunxiang).shopItemId);
  Object.assign(row!, { purchaseAuthority: 11, parameter: '50', taskDesc: '上期热度前50名可换' });
};

/** Selects a garment that comes with its own background picture. */
export const ClothesShelves$scene = async () => {
  ViewMgr.it.pushByName('ColouredGlazeView', [eShopId.buildingStarShop]);
  await sleep(800);
  const { view } = ViewMgr.it.getMediator('ColouredGlazeView') as BaseMediator<ColouredGlazeViewUI>;
  const offers = view.listContent.array as DressShopItemInfo[];
  view.listContent.selectedIndex = offers.findIndex(({ clothesRef }) => clothesRef.bg);
  await sleep(1200);
};
