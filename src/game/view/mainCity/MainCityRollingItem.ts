/** Banner on the city screen for a ranking contest. A tap opens the contest. */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { MainCityRollingItemUI } from '../../../gen/ui/ui/mainCity/MainCityRollingItemUI';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { type MainCityRollingVO, RollingLabel } from '../../../model/mainCity/MainCityRollingVO';
import { LogEventConst } from '../../../runtime/log/LogEventConst';

/** Tag on the banner: the contest is for this server, or cross-server. */
const tags: Partial<Record<RollingLabel, () => [skin: string, text: string, stroke: string]>> = {
  // Each entry is a function, so the `Lang` text is read when a banner is filled in and not while
  // the module loads.
  [RollingLabel.ownServer]: () => ['ui/common/gg_229.png', Lang.zz46, '#E37D63'],
  [RollingLabel.acrossServers]: () => ['ui/common/gg_230.png', Lang.zz47, '#CC63E3'],
};

export class MainCityRollingItem extends MainCityRollingItemUI {
  override $varName = 'MainCityRollingItem';
  private banner: MainCityRollingVO | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.open);
  }

  /**
   * Keeps the banner for `open` and overwrites the picture and all parts of the tag, so an item
   * that gets another banner shows nothing of the previous one.
   */
  setData(banner: MainCityRollingVO) {
    this.banner = banner;
    this.img.skin = banner.imgSkin;
    const [skin = '', text = '', strokeColor = ''] = tags[banner.label]?.() ?? [];
    this.imgTips.visible = this.lblTips.visible = !!skin;
    this.imgTips.skin = skin;
    Object.assign(this.lblTips, { text, strokeColor });
  }

  private open(event: PointerEvent) {
    // Until `setData` has run, `banner` is null. The id then falls back to 0, which fails the
    // check below, so an early tap does nothing.
    const { getWayRefId = 0, data } = this.banner ?? {};
    if (getWayRefId > 0) {
      GetWayMgr.it.pushMediatorOfId(getWayRefId, LogEventConst.MAIN_CITY_VIEW, event, data);
    }
  }
}
