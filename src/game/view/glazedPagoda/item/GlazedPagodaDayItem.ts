/** A day's tab over the tasks of the glazed pagoda. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { RPMgr } from '../../../../framework/RPMgr';
import { GlazedPagodaDayItemUI } from '../../../../gen/ui/ui/glazedPagoda/item/GlazedPagodaDayItemUI';
import { GlazedPagodaProxy } from '../../../../model/glazedPagoda/GlazedPagodaProxy';

export class GlazedPagodaDayItem extends GlazedPagodaDayItemUI {
  override $varName = 'GlazedPagodaDayItem';

  setData(day: number) {
    this.lbDay.text = StringUtil.format(Lang.p649, day);
    this.alpha = GlazedPagodaProxy.re.isDayOpen(day) ? 1 : 0.6;
    RPMgr.setIcon(GlazedPagodaProxy.re.canTakeDayTaskGift(day), this);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
    this.lbDay.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
