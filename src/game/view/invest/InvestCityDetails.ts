/** Screen that lists the locations in a city of the guild war (商会争锋), and the players who hold them. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { Handler } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { InvestCityDetailsUI } from '../../../gen/ui/ui/invest/InvestCityDetailsUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../model/invest/InvestRefMgr';
import { InvestUtils } from '../../../model/invest/InvestUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestPointItem } from './item/InvestPointItem';

/**
 * Lists a city's locations by type, one type for each tab, under a header with the weather, the
 * blessing and the number of occupied locations. Choosing a tab stores the type, fills the list
 * and updates the header. Server messages about the war only redraw the rows and the header, using
 * the stored type, so the chosen tab stays.
 */
declare global {
  interface ScreenArgs {
    /** ID of the city. */
    InvestCityDetails: number;
  }
}

export class InvestCityDetails extends BaseMediator<InvestCityDetailsUI> {
  static override readonly NAME = 'InvestCityDetails';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestCityDetailsUI;
  override readonly opensAnew = true;

  private type = 1;

  private get cityId() {
    return this.getArgs<'InvestCityDetails'>();
  }

  override onInitUI() {
    const { lbTitle, tab } = this.view;
    lbTitle.text = InvestRefMgr.it.getCityRef(this.cityId)?.name ?? '';
    // Tabs count from 0 and types from 1, so the third tab, index 2, shows type 3.
    tab.selectHandler = Handler.build(this, (index: number) => this.choose(index + 1));
    tab.selectedIndex = 0;
    // Fills the first page directly, so it doesn't depend on the tab reporting its initial
    // selection.
    this.choose(1);
  }

  private choose(type: number) {
    // Has to be stored before `showSky`, which counts the locations of this type.
    this.type = type;
    const points = InvestRefMgr.it.getPointRefByType(this.cityId, type);
    GameUtil.setList(this.view.list, points, InvestPointItem);
    // A new type starts at the top, not at the place where the previous list was left.
    this.view.list.scrollTo(0);
    this.showSky();
  }

  private showSky() {
    const { imgWeather, lblWeather, lblBlessing, lblCount } = this.view;
    const city = InvestProxy.re.getCityInfoVO(this.cityId);
    // Looks up the weather only if the city's data says there is one. Otherwise the icon is hidden
    // and the name is cleared.
    const weather = city?.isWeather() ? InvestRefMgr.it.getWeatherRef(city.weatherId) : null;
    imgWeather.skin = InvestUtils.getWeatherIcon(weather?.refId ?? 0);
    imgWeather.visible = !!weather;
    lblWeather.text = weather?.name ?? '';
    lblBlessing.text = city?.blessing ? '赐福中' : '';
    const all = InvestRefMgr.it.getPointRefByType(this.cityId, this.type);
    // A location counts as occupied if its data names a player. One without any data counts as
    // free, so 3 named players in 12 locations show 3/12.
    const held = all.filter(({ refId }) => InvestProxy.re.getPointInfoVO(refId)?.playerInfo);
    lblCount.text = `已占 ${held.length}/${all.length}`;
  }

  protected override readonly reactions = onAny(
    [
      CmdCode.InvestPointBc,
      CmdCode.InvestOccupy,
      CmdCode.InvestRepel,
      CmdCode.InvestEvacuation,
      CmdCode.InvestCityStateBc,
      CmdCode.InvestStateBc,
    ],
    () => {
      // The locations come from the config and only their holders change, so the rows are redrawn
      // without filling the list again or scrolling to the top.
      this.view.list.refresh();
      this.showSky();
    },
  );
}
