/**
 * List entry for a piece of furniture in the furnishing panel. A tap adds the piece to the room. If it is already
 * there, a tap picks it up.
 */
import { ItemRefMgr } from '../../../../../core/config/ItemRefMgr';
import { Lang } from '../../../../../core/text/Lang';
import { NodeEvent } from '../../../../../engine';
import { ManorManageItemUI } from '../../../../../gen/ui/ui/manor/item/ManorManageItemUI';
import { UIHelper } from '../../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import { type FurnitureRef, ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorFurnitureType } from '../../../../../model/manor/ManorEnum';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import { isMovable } from '../../../../../model/manor/roomContent';
import { PathUtil } from '../../../../../runtime/assets/PathUtil';
import { ManorFurnitureManager } from '../ManorFurnitureManager';

/**
 * Fills an entry from a list of rows and turns a tap into a change of the room. The parent type
 * selects the mode: 0 stands for pieces already in the room, which `takeUp` handles, and other
 * values for the player's stock, which `place` handles. Both use the manager of the area being
 * furnished, looked up at the time of the tap.
 */
type Place = (manager: ManorFurnitureManager, row: FurnitureRef) => void;

/**
 * Functions that replace a fixed piece, such as the floor. Each key is a type of furniture. Pieces of all other types
 * are added to the room instead.
 */
const places: Partial<Record<number, Place>> = {
  [ManorFurnitureType.Background]: (manager, row) => manager.setBackground(row),
  [ManorFurnitureType.Floor]: (manager, row) => manager.setFloor(row),
  [ManorFurnitureType.Wall]: (manager, row) => manager.setWall(row),
  [ManorFurnitureType.Stairs]: (manager, row) => manager.setStairs(row),
  [ManorFurnitureType.CityGate]: (manager, row) => manager.setCityGate(row),
  [ManorFurnitureType.CityWall]: (manager, row) => manager.setCityWall(row),
  [ManorFurnitureType.BulletinBoard]: (manager, row) => manager.setBulletinBoard(row),
};

export class ManorManageItem extends ManorManageItemUI {
  readonly $f4 = 'ManorManageItem';
  private parentType = 0;
  private index = 0;
  /**
   * The whole list is kept, not just this entry's row, because `takeUp` has to count equal pieces
   * before this one.
   */
  private rows: readonly FurnitureRef[] = [];

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onTap);
    // The icon may have no size until its picture has loaded, so it is fitted again then.
    this.imgIcon.on(NodeEvent.Loaded, this, this.fitIcon);
  }

  private get row() {
    return this.rows[this.index];
  }

  setData(parentType: number, index: number, rows: readonly FurnitureRef[]) {
    [this.parentType, this.index, this.rows] = [parentType, index, rows];
    const { refId, name } = this.row;
    const isStanding = !parentType;
    const spare = ManorProxy.re.getLackFurnitureNum(refId);
    this.txtName.text = name;
    this.txtCount.text = `${Lang.p580}:${spare}/${ItemUtils.getResItemNum(refId)}`;
    this.txtCount.visible = !isStanding;
    // With 0 of 5 pieces left, the entry is marked as used. Pieces in the room carry the mark
    // whatever the number left.
    this.imgUsed.visible = isStanding || spare <= 0;
    this.imgNew.visible = ManorProxy.re.checkIsNewFurniture(refId);
    this.imgIcon.skin = PathUtil.getItem(ItemRefMgr.it.getItemRef(refId)?.icon ?? '');
    this.fitIcon();
  }

  private fitIcon() {
    const { imgIcon, boxIcon } = this;
    // The smaller ratio keeps the whole icon inside the box: a 200 by 50 icon in a 100 by 100 box
    // gets min(0.5, 2) = 0.5. A size of 0 is skipped, as it would mean dividing by zero.
    if (imgIcon.width && imgIcon.height)
      imgIcon.scale.set(Math.min(boxIcon.width / imgIcon.width, boxIcon.height / imgIcon.height));
  }

  private get manager() {
    return ManorFurnitureManager.ins(ManorProxy.re.curManageArea ?? undefined);
  }

  private onTap() {
    if (!this.parentType) this.takeUp();
    else this.place();
  }

  private place() {
    const { row } = this;
    // Counted again at the tap, because the number may have changed since `setData`.
    if (ManorProxy.re.getLackFurnitureNum(row.refId) <= 0) {
      UIHelper.showTips(Lang.p581);
      return;
    }
    const place = places[row.type];
    if (place) place(this.manager, row);
    else this.manager.addFurniture(row.refId);
    // Comes after the refusal above, so a tap that places nothing doesn't mark the piece as
    // checked.
    ManorProxy.re.setFurnitureChecked(row.refId);
  }

  /** Picks up the piece, as if the player had tapped it in the room. */
  private takeUp() {
    const { refId, type } = this.row;
    if (!isMovable(ManorRefMgr.it.getFurnitureTypeRefById(type)?.type ?? 0)) return;
    // Tells equal pieces apart: with ids 7, 9, 7 and `index` 2, one 7 comes before, so `nth` is 1.
    // This relies on the list and the manager keeping equal pieces in the same order.
    const nth = this.rows.slice(0, this.index).filter((row) => row.refId === refId).length;
    const piece = this.manager.getFurniture(refId, nth);
    // `currentTarget` is supplied by hand, since no real pointer event is behind this call. If the
    // manager finds no piece, nothing happens.
    piece?.event(NodeEvent.Tap, { currentTarget: piece });
  }
}
