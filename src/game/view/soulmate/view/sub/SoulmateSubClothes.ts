/** Tab page with the clothes of a soulmate, and the bonuses from those that the player has unlocked. */
import { ItemRefMgr } from '../../../../../core/config/ItemRefMgr';
import { NotifyName } from '../../../../../core/defs/NotifyName';
import { Lang } from '../../../../../core/text/Lang';
import { hearTaps } from '../../../../../core/util/listBinding';
import { MathUtil } from '../../../../../core/util/MathUtil';
import { type Label, type Node, skeletonCache } from '../../../../../engine';
import { AppFacade } from '../../../../../framework/AppFacade';
import type { CmdItemBC } from '../../../../../gen/proto/item_pb';
import { SoulmateSubClothesUI } from '../../../../../gen/ui/ui/soulmate/view/sub/SoulmateSubClothesUI';
import { ViewMgr } from '../../../../../mg/view/common/ViewMgr';
import { CommonProxy } from '../../../../../model/common/CommonProxy';
import type { SoulmateClothingRef } from '../../../../../model/plot/config/SoulmateClothingRefMgr';
import { SoulmateProxy } from '../../../../../model/soulmate/SoulmateProxy';
import { SoulmateUtil } from '../../../../../model/soulmate/SoulmateUtil';
import { CmdCode } from '../../../../../runtime/net/CmdCode';
import { CmdItemType } from '../../../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../../../runtime/net/SocketClient';
import { SEEN_CLOTHES, seenClothes } from '../../seenClothes';
import { SoulmateDressItem } from '../item/SoulmateDressItem';

/**
 * Sorts a soulmate's clothes, adds up the bonuses of the active ones and lets the player change
 * what the soulmate wears. `update` has to run first, since it fills the rows that the list
 * entries and taps refer to by index. A tap on active clothes selects them at once, marks them as
 * seen and then asks the server, while a tap on inactive ones opens the try-on dialog.
 */
const orderOf = (refId: number) => ItemRefMgr.it.getItemRef(refId)?.order ?? 0;

export class SoulmateSubClothes extends SoulmateSubClothesUI {
  private soulmateRefId = 0;
  private rows: SoulmateClothingRef[] = [];
  /**
   * Index into `rows`, not an id, so it is only valid for the current order. -1 means that nothing
   * is selected.
   */
  private chosen = -1;

  constructor() {
    super();
    SocketClient.it.on(CmdCode.ItemBc, this, this.onItems);
  }

  private get soulmate() {
    return SoulmateProxy.re.getSoulmateInfo(this.soulmateRefId);
  }

  update(soulmateRefId: number) {
    this.soulmateRefId = soulmateRefId;
    const isActive = ({ refId }: SoulmateClothingRef) => Number(!!this.soulmate?.activeClothes(refId));
    // Active clothes come first, then those with the higher `order`, then those with the higher
    // id. `isActive` returns 1 or 0 so that it can be subtracted here and also serve as a filter
    // below.
    this.rows = SoulmateUtil.getSoulmateClothingRef(soulmateRefId).sort(
      (a, b) => isActive(b) - isActive(a) || orderOf(b.refId) - orderOf(a.refId) || b.refId - a.refId,
    );
    this.chosen = this.rows.findIndex(({ refId }) => refId === this.soulmate?.clothingRefId);
    this.showTotals(this.rows.filter(isActive));
    this.showClothes();
  }

  private showTotals(rows: readonly SoulmateClothingRef[]) {
    // Adds up one field over the given rows. Without active clothes the sum is 0.
    const sum = (field: 'minAtk' | 'maxAtk' | 'minHp' | 'maxHp') =>
      MathUtil.brief(rows.reduce((total, row) => total + row[field], 0));
    const totals = [
      [Lang.p142, `${sum('minAtk')}-${sum('maxAtk')}`],
      [Lang.p143, `${sum('minHp')}-${sum('maxHp')}`],
    ];
    this.list.renderHandler = (row: Node, index: number) => {
      (row.getChildByName('lblName') as Label).text = totals[index][0];
      (row.getChildByName('lblValue') as Label).text = totals[index][1];
    };
    this.list.array = totals;
  }

  private showClothes() {
    const { listClothes } = this;
    listClothes.itemRender = SoulmateDressItem;
    listClothes.renderHandler = (cell: SoulmateDressItem, index: number) => {
      cell.setSoulmateRefId(this.soulmateRefId);
      cell.setData(this.rows[index]);
      // Has to follow `setData`, which hides the selection mark.
      cell.setSelect(index === this.chosen);
    };
    hearTaps(listClothes, (index) => void this.choose(index));
    listClothes.array = this.rows;
  }

  private async choose(index: number) {
    const { refId } = this.rows[index];
    const { soulmateRefId, soulmate } = this;
    if (!soulmate?.activeClothes(refId)) {
      ViewMgr.it.pushByName('SoulmateDressTetryonDialog', [soulmateRefId, refId]);
      return;
    }
    // Remembered so that the selection can go back if the request fails.
    const before = this.chosen;
    this.chosen = index;
    this.listClothes.refresh();
    // Comes before the test for worn clothes, so that tapping the clothes the soulmate already
    // wears also marks them as seen. It isn't awaited, so the change of clothes doesn't wait for
    // it.
    this.noteSeen(refId);
    if (soulmate.clothingRefId === refId) return;
    skeletonCache.release();
    try {
      await SoulmateProxy.re.sendSoulmateChangeClothing(soulmateRefId, refId);
    } catch {
      // The request has failed, so the soulmate still wears the previous clothes.
      if (this.soulmateRefId !== soulmateRefId || this.destroyed) return;
      this.chosen = before;
      this.listClothes.refresh();
    }
  }

  private async noteSeen(refId: number) {
    // The set keeps an id from being stored twice when the player taps the same clothes again.
    const seen = new Set(seenClothes()).add(refId);
    await CommonProxy.re.sendPlayerAppendInfoSave(SEEN_CLOTHES, JSON.stringify([...seen]));
    // Sent after the save has finished, so that whoever reacts to it doesn't run before the id is
    // stored.
    AppFacade.it.sendNotification(NotifyName.SoulmareClothing);
    if (!this.destroyed) this.listClothes.refresh();
  }

  private onItems({ itemList }: CmdItemBC) {
    // Redraws the entries with the new item counts. The order and the totals stay the same until
    // the next `update`.
    if (itemList.some(({ itemType }) => itemType === CmdItemType.soulmateClothing)) this.listClothes.refresh();
  }

  protected override onDestroy() {
    // The socket client is shared and outlives the page, so its handlers must go before the nodes
    // are destroyed.
    SocketClient.it.offAllCaller(this);
    super.onDestroy();
  }
}
