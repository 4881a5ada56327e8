/** List entry for a title (称号) to show beside the player's name. It is grey if the player doesn't own the title. */
import { IdentityNewTitleItemUI } from '../../../../gen/ui/ui/identity/item/IdentityNewTitleItemUI';
import type { DesignationRef } from '../../../../model/player/DesignationRefMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';

export class IdentityNewTitleItem extends IdentityNewTitleItemUI {
  override $varName = 'IdentityNewTitleItem';

  setData({ designationRefId, validDays }: DesignationRef) {
    const { playerId, titleId } = GlobalData.player;
    const titles = PlayerProxy.re;
    this.imgWorn.visible = designationRefId === titleId;
    this.imgNew.visible = titles.isNewTitleById(designationRefId);
    this.imgTime.visible = validDays > 0;
    this.viewTitle.setTitle(designationRefId, playerId);
    this.viewTitle.gray = !titles.hasDesignation(designationRefId);
  }

  select(isSelected: boolean) {
    this.imgSelected.visible = isSelected;
  }
}
