/**
 * Bubble with the next reward of the seven-day sign-in (七日签到), which rewards the first seven login days. Appears if the
 * player doesn't tap for some seconds.
 */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { NodeEvent, stage, timer } from '../../../engine';
import type { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { SevenDaySignProxy } from '../../../model/welfare/SevenDaySignProxy';
import { SevenSignRefMgr } from '../../../model/welfare/SevenSignRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import type { CityIcons } from './CityIcons';

const IDLE = 5000;
const DAYS = 7;

export class SevenSignBubble {
  constructor(
    private readonly view: MainCityViewUI,
    private readonly icons: CityIcons,
  ) {
    stage.hooks.on(NodeEvent.Tap, this, this.reset);
    this.reset();
  }

  dispose() {
    stage.hooks.off(NodeEvent.Tap, this, this.reset);
    timer.clearAll(this);
  }

  /** Number of days on which the player has logged in. */
  private get day() {
    return SevenDaySignProxy.re.cumulativeLoginDays;
  }

  private reset() {
    this.view.boxSevenSign.visible = false;
    timer.clear(this, this.show);
    if (this.day < DAYS) timer.once(IDLE, this, this.show);
  }

  private show() {
    const { boxSevenSign, imgSevenSign } = this.view;
    const icon = this.icons.getSevenSignItem();
    // The bubble lies on an icon in `listLeft`. This list is visible on the main street only.
    if (!icon || !this.view.listLeft.visible || this.day >= DAYS) return;
    const row = SevenSignRefMgr.it.getSevenSignRefById(this.day + 1);
    const item = row && ItemRefMgr.it.getItemRef(Number(row.icon));
    if (!item) return;
    const isPerson = [eITEM_TYPE.talent, eITEM_TYPE.talentFragment].includes(item.type);
    imgSevenSign.skin = isPerson ? PathUtil.getPaintingHeadBase(item.icon) : PathUtil.getItem(item.icon);
    // Cover only the picture of the icon. Its name, its badge and the icons around it stay visible.
    const place = boxSevenSign.parent?.toLocal({ x: 12, y: 0 }, icon);
    if (place) boxSevenSign.pos(place.x, place.y);
    boxSevenSign.visible = true;
  }
}
