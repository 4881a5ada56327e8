/** Name plate beside a talent (staff member), suit or vehicle, with pictures for the name, the type and the stars. */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { type ItemRef, ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { ITEM_TYPE } from '../../../core/defs/ITEM_TYPE';
import { CommonModelNameUI } from '../../../gen/ui/ui/common/CommonModelNameUI';

interface Badges {
  title: string;
  /** Returns which picture of stars to show, or 0 for none. */
  star(row: ItemRef): number;
}

const badgesOf: Record<number, Badges> = {
  [ITEM_TYPE.TALENT]: { title: 'vip_bs_hb', star: () => 0 },
  [ITEM_TYPE.SUIT]: {
    title: 'vip_bs_fz',
    star: ({ effectValue }) =>
      ClothingSuitRefMgr.it.getClothingSuitRefById(Number.parseInt(effectValue, 10))?.star ?? 0,
  },
  [ITEM_TYPE.VEHICLE]: { title: 'vip_bs_zq', star: ({ star }) => star },
};

export class CommonModelName extends CommonModelNameUI {
  override $varName = 'CommonModelName';

  setImgName(skin: string) {
    this.imgName.skin = skin;
  }

  /** Sets the pictures for the type and the stars of an item. Also hides the name plate: the caller has to show it. */
  setData(itemRefId: number) {
    this.visible = false;
    const row = ItemRefMgr.it.getItemRef(itemRefId);
    const badges = row && badgesOf[row.type];
    if (!badges) return;
    const star = badges.star(row);
    this.imgStar.skin = star ? `ui/common/newStar_v_0${star}.png` : '';
    this.imgTitle.skin = `ui/common/${badges.title}.png`;
  }
}
