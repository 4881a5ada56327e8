/** Screen with the suits of the cloud pavilion (云想阁), which the player buys piece by piece. */
import { DreamTypeEnum } from '../../../core/defs/DreamTypeEnum';
import { eShopId } from '../../../core/defs/eShopId';
import type { Reactions } from '../../../framework/Mediator';
import { DreamMainNewViewUI } from '../../../gen/ui/ui/dream/DreamMainNewViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { ShopRefMgr } from '../../../model/shop/ShopRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CLOUD_RULES } from './cloudRules';
import { DreamSuits } from './sub/DreamSuits';

/**
 * Connects `DreamSuits`, which handles the suits and their pieces, to the data of one shop.
 * Opening the screen requests the goods and then a season rank. Each reply makes `DreamSuits`
 * select again, and only the goods make it build the suits. The currency counters are drawn at the
 * start and again after each reply and item change.
 */
const { buildingStarShop } = eShopId;

export class DreamMainNewView extends BaseMediator<DreamMainNewViewUI> {
  static override readonly NAME = 'DreamMainNewView';
  override readonly layout = DreamMainNewViewUI;

  private suits!: DreamSuits;

  override onInitUI() {
    this.view.rules.sysId = CLOUD_RULES;
    // Has to exist before `ask`, because the reactions to its replies use it. The suits themselves
    // are built only when `ShopInfo` arrives.
    this.suits = new DreamSuits(this.view, DreamTypeEnum.Yunxiang);
    this.showCounters();
    this.ask();
  }

  /** Loads the shop, and the player's rank in the star tower's previous season, which unlocks some garments. */
  private async ask() {
    await ShopProxy.re.requestShopInfo(buildingStarShop);
    const season = BuildingStarNewProxy.re.getBuildingNewStarMainVO().getSeason();
    // Asks for the season before the current one, for instance 4 during season 5. Season 0 is
    // skipped, as it has no predecessor.
    if (season) await BuildingStarNewProxy.re.sendBuildingStarNewHeatRankInfo(season - 1);
  }

  private showCounters() {
    const { viewRes, viewRes1 } = this.view;
    const resources = ShopRefMgr.it.getShopRefById(buildingStarShop)?.consumeResources ?? [];
    // Only the first two currencies of the shop have a counter. If the shop has fewer, the
    // remaining counter is left as it is.
    for (const [index, counter] of [viewRes, viewRes1].entries())
      if (resources[index]) counter.dataSource = resources[index];
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ShopPurchaseItem]: () => this.suits.purchased(),
    [CmdCode.ItemBc]: (items) => {
      this.suits.itemsChanged(items);
      this.showCounters();
    },
    [CmdCode.ShopInfo]: () => {
      // Builds first, so that the selection is made among the suits of the new data.
      this.suits.build();
      this.suits.selectAgain();
      this.showCounters();
    },
    [CmdCode.BuildingStarNewHeatRankInfo]: () => {
      // The rank can arrive after the goods. The suits are kept, and selecting again takes the new
      // rank into account.
      this.suits.selectAgain();
      this.showCounters();
    },
  };
}
