/** Tab for one day in the task list of the glazed pagoda. */
import { GlazedPagodaDayItemUI } from '../../../../gen/ui/ui/glazedPagoda/item/GlazedPagodaDayItemUI';
import { GlazedPagodaProxy } from '../../../../model/glazedPagoda/GlazedPagodaProxy';
import { showDayTab } from '../../activity/showDayTab';

export class GlazedPagodaDayItem extends GlazedPagodaDayItemUI {
  override $varName = 'GlazedPagodaDayItem';

  setData(day: number) {
    showDayTab(this, day, GlazedPagodaProxy.re);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
    this.lbDay.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
