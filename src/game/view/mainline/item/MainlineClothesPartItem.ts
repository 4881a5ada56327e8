/**
 * List entry for a garment that a stage of the story gives. If the player doesn't have it yet, the entry says how to
 * get it.
 */
import { ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { ItemRefMgr } from '../../../../core/config/ItemRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { MainlineClothesPartItemUI } from '../../../../gen/ui/ui/mainline/MainlineClothesPartItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { MainlineRewardClothesRefMgr, PartState } from '../../../../model/mainline/config/MainlineRewardClothesRefMgr';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';

/**
 * Keeps the pair of clothing id and state in `dataSource`. `update` fills the entry from it, and
 * the tap handler reads the id from it again, so `setData` has to run before both. The lock
 * depends on the state alone, while name, star and picture come from the configuration of the id.
 */
export class MainlineClothesPartItem extends MainlineClothesPartItemUI {
  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.showDetail);
  }

  setData(part: readonly [clothingRefId: number, state: PartState]) {
    this.dataSource = part;
    this.update();
  }

  update() {
    const [clothingRefId, state]: [number, PartState] = this.dataSource;
    this.txtName.text = ClothingRefMgr.it.getClothingRefById(clothingRefId)?.name ?? '';
    // An item without configuration counts as order 1, so the path still names a picture:
    // `newStar_v_01.png`.
    this.imgStar.skin = `ui/common/newStar_v_0${ItemRefMgr.it.getItemRef(clothingRefId)?.order ?? 1}.png`;
    // Empties the box first, so that the garment of an earlier `update` doesn't stay in it.
    this.boxClothes.destroyChildren();
    DressHelper.putClothes(clothingRefId, this.boxClothes);
    this.boxLock.visible = state !== PartState.Collected;
    const ahead = MainlineRewardClothesRefMgr.it.getRefByPartId(clothingRefId)?.desc ?? '';
    // A reached part gets a fixed text. For the other states, it is the reward's description, or
    // nothing if there is none.
    this.txtLock.text = state === PartState.Reached ? Lang.zz101 : ahead;
  }

  private showDetail({ target }: PointerEvent) {
    BeMgr.it.bindView('DressDetailView', BeTransVO.create(target));
    DressUtil.openDressDetailView(this.dataSource[0]);
  }
}
