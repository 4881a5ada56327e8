/** Tab for one growth fund (成长基金). Players buy such a fund, and get rewards for goals that they reach. */
import { eFnId } from '../../../../core/defs/eFnId';
import { RPMgr } from '../../../../framework/RPMgr';
import { GrowFundPageItemUI } from '../../../../gen/ui/ui/growFund/item/GrowFundPageItemUI';
import { GrowFundProxy } from '../../../../model/growFund/GrowFundProxy';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';

export class GrowFundPageItem extends GrowFundPageItemUI {
  override $varName = 'GrowFundPageItem';

  setData(activityId: string) {
    const row = GrowFundProxy.re.getTypeRefById(activityId);
    this.imgPage.skin = row?.btn ?? '';
    RPMgr.release(this);
    if (row) RPMgr.setNode(this, RPPathMgr.p3(RPPathMgr.prePath(eFnId.growFund), row.type, row.page));
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
