/** Button that opens earlier rounds of one kind of activity, for example of the observatory (观星). */
import { EClothingReturn } from '../../../../core/defs/EClothingReturn';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { ClothingReturnMainItemUI } from '../../../../gen/ui/ui/clothingReturn/item/ClothingReturnMainItemUI';
import type { PlainScreen } from '../../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import type { ClothingReturnConfigRef } from '../../../../model/clothingReturn/ClothingReturnBO';
import { ClothingReturnProxy } from '../../../../model/clothingReturn/ClothingReturnProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Describes what a tile of the rerun needs to know about its kind of activity, and uses it to draw
 * the tile and to open the right screen. The table links the id of a configuration row to a name,
 * a screen and two checks. A tile stores its row and finds the entry through it each time, so
 * name, badge and tap always follow the same row.
 */
interface Part {
  name: string;
  screen: PlainScreen;
  hasActivities(): boolean;
  hasNews(): boolean;
}

/**
 * A function rather than a constant, so the proxy is first asked when a check runs and not while
 * the module loads.
 */
const bo = () => ClothingReturnProxy.re.getClothingReturnBO();

/**
 * Kinds may be absent. A row whose id has no entry here gives a tile with an empty name and no
 * badge, and taps on it do nothing.
 */
const parts: Partial<Record<EClothingReturn, Part>> = {
  [EClothingReturn.Observatory]: {
    name: '星宿重临',
    screen: 'ClothingReturnConstellationView',
    hasActivities: () => bo().getObservatoryVos().length > 0,
    hasNews: () => ClothingReturnProxy.re.geReturnConstellationRed(),
  },
  [EClothingReturn.NormalClothing]: {
    name: '节气华裳',
    screen: 'ClothingReturnSolartermsView',
    hasActivities: () => bo().getNormalClothingVos().length > 0,
    hasNews: () => ClothingReturnProxy.re.getClothingReturnSolartermsRed(),
  },
  [EClothingReturn.CollectWord]: {
    name: '集字换礼',
    screen: 'CollectWordMain',
    // Has no list of earlier rounds to check, so only the activity type of the row decides whether
    // the screen opens.
    hasActivities: () => true,
    hasNews: () => ClothingReturnProxy.re.getCollectWordMainRed(),
  },
};

export class ClothingReturnMainItem extends ClothingReturnMainItemUI {
  override $varName = 'ClothingReturnMainItem';
  /**
   * Null until the tile receives its data; taps and badge updates before that have no effect on
   * other screens.
   */
  private row: ClothingReturnConfigRef | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onOpen);
  }

  private get part() {
    return this.row ? parts[this.row.refId] : undefined;
  }

  setData(row: ClothingReturnConfigRef) {
    // Stored first, because the name and the badge below are found through it.
    this.row = row;
    this.imgBg.skin = PathUtil.getClothingReturn(row.imgBG);
    this.imgHead.skin = PathUtil.getClothingReturnHead(row.icon);
    this.lbName.text = this.part?.name ?? '';
    this.showBadge();
  }

  /**
   * Can also be called alone when the red points change. It asks the checks again instead of
   * keeping an earlier result.
   */
  showBadge() {
    RPMgr.setIcon(!!this.part?.hasNews(), this, null, { right: 65, top: 10 });
  }

  private onOpen({ target }: PointerEvent) {
    const { row, part } = this;
    if (!row || !part) return;
    // Two conditions have to hold: the activity type of the row is open, and there is at least one
    // round to show. Otherwise the player gets a tip and stays on the screen.
    if (!DynamicActivityProxy.re.activityIsOpen(row.activityType) || !part.hasActivities()) {
      UIHelper.showTips(Lang.x201);
      return;
    }
    ViewMgr.it.pushFrom(target, part.screen);
  }
}
