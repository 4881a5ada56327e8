/** Screen of the design workshop (设计工坊): lists the suits that players can make. */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DesignWorkshopViewUI } from '../../../gen/ui/ui/designWorkshop/DesignWorkshopViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DesignWorkshopProxy } from '../../../model/designWorkshop/DesignWorkshopProxy';
import { type DesignWorkshopSuitRef, DesignWorkshoRefMgr } from '../../../model/designWorkshop/DesignWorkshoRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { isMaterial } from './isMaterial';
import { DesignWorkshopMainItem } from './item/DesignWorkshopMainItem';
import { workshopPath, workshopSuitPath } from './RPDesignWorkshopCtrl';

/**
 * ID of the suit to which the new-player guide points. If the list doesn't contain it, the guide points to the first
 * suit.
 */
const GUIDED = 8;

/**
 * Keeps `suits` and the list in the same order. `rebuild` sorts again when a piece is made or a
 * suit's info changes, while item changes only refresh the cells.
 */
export class DesignWorkshopView extends BaseMediator<DesignWorkshopViewUI> {
  static override readonly NAME = 'DesignWorkshopView';
  override readonly layout = DesignWorkshopViewUI;

  private suits: DesignWorkshopSuitRef[] = [];

  override onInitUI() {
    const { btnTab, viewRes1 } = this.view;
    btnTab.label = Lang.zz90;
    viewRes1.dataSource = eItem.DIAMONDS;
    RPMgr.setNode(btnTab, workshopPath());
    this.rebuild();
  }

  override collectGuideNode() {
    // A function, so that the cell is looked up when it is asked for: its position depends on the
    // sorting at that moment.
    this.setGuideUI(CGuideUid.uid161, () => {
      const { list } = this.view;
      const index = Math.max(
        0,
        this.suits.findIndex(({ suitRefId }) => suitRefId === GUIDED),
      );
      // Scrolls first, so that the entry is in view when its cell is fetched.
      list.scrollTo(index);
      return list.getCell(index);
    });
    this.setGuideUI(CGuideUid.uid166, this.view.btnBack);
  }

  /** Lists the suits: unlocked ones with missing pieces first, then all others. */
  private rebuild() {
    const { list } = this.view;
    // Works out the keys once per suit instead of in each comparison. The sort then runs on a new
    // array and leaves the one from `getSuitUnlockRefs` as it was.
    const keys = new Map(DesignWorkshoRefMgr.it.getSuitUnlockRefs().map((suit) => [suit, keysOf(suit)]));
    this.suits = [...keys.keys()].sort((a, b) => compare(keys.get(a) ?? [], keys.get(b) ?? []));
    list.itemRender = DesignWorkshopMainItem;
    list.renderHandler = (cell: DesignWorkshopMainItem, index: number) => {
      const suit = this.suits[index];
      cell.setData(suit);
      // A cell can be given another suit on a later rendering, so the badge path is bound each
      // time.
      RPMgr.rebind(cell, workshopSuitPath(suit.suitRefId), null, { right: 10, top: 10 });
    };
    list.array = this.suits;
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.DesignWorkShopMakeClothes, CmdCode.DesignWorkShopSuitInfoChangeBc], () => this.rebuild()),
    [CmdCode.ItemBc]: (changed) => {
      // No sorting needed: `keysOf` uses the unlock state and the number of pieces made, not the
      // items owned.
      if (changed.some(isMaterial)) this.view.list.refresh();
    },
  };
}

/**
 * Sort keys, most important first: 0 for an unlocked suit with missing pieces or else 1, then the
 * table's `order`, then the ID. An unlocked suit with 3 of 5 pieces made starts with 0. A suit
 * without info, or without a table row, starts with 1.
 */
function keysOf({ suitRefId }: DesignWorkshopSuitRef) {
  const row = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
  const info = DesignWorkshopProxy.re.getInfoById(suitRefId);
  const isOpen = !!info?.unlock && info.makeRefIds.length < (row?.clothingRefIds.length ?? 0);
  return [isOpen ? 0 : 1, row?.order ?? 0, suitRefId];
}

/**
 * Returns the first difference that isn't 0. For [0, 2, 8] and [0, 2, 5] the differences are 0, 0
 * and 3, so the second suit goes first. As the last key is the ID, different suits don't tie.
 */
const compare = (a: readonly number[], b: readonly number[]) =>
  a.map((key, index) => key - b[index]).find((difference) => difference) ?? 0;
