/**
 * Screen for a city where the player visits famous talents (君山会), characters who give rewards. They are unlocked when a
 * soulmate, another character in the city, likes the player enough.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { GlobalTalentCityViewUI } from '../../../gen/ui/ui/globalTalent/GlobalTalentCityViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import {
  type GlobalTalentCityRef,
  GlobalTalentCityRefMgr,
} from '../../../model/globalTalent/config/GlobalTalentCityRefMgr';
import { GlobalTalentRefMgr } from '../../../model/globalTalent/config/GlobalTalentRefMgr';
import { GlobalTalentProxy } from '../../../model/globalTalent/GlobalTalentProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { GlobalTalentItem } from './item/GlobalTalentItem';
import { showMoney } from './visits';

/**
 * Shows one unlocked city at a time, with its soulmate and its talents, and lets the player move
 * through the cities with two arrows. `open` collects the cities and picks the requested one, and
 * `step` moves, draws and asks the server for fresh talent data. The reply, like other changes to
 * talents or intimacy, leads back to `show`, which redraws the current city.
 */
declare global {
  interface ScreenArgs {
    /**
     * The `refId` of the city to show first. If that city is unknown or still locked, the first
     * unlocked one is shown.
     */
    GlobalTalentCityView: number;
  }
}

/** Distance between the list of talents and the bottom of the screen, in layout pixels. */
const BELOW = { withBanner: 50, without: 10 };

export class GlobalTalentCityView extends BaseMediator<GlobalTalentCityViewUI> {
  static override readonly NAME = 'GlobalTalentCityView';
  static override readonly fnId = eFnId.globalTalent;
  override readonly layout = GlobalTalentCityViewUI;

  /** Cities that are unlocked at the player's level. */
  private cities: GlobalTalentCityRef[] = [];
  /**
   * Index in `cities`, not a `refId`. It has to be set again whenever `cities` is rebuilt, as
   * `open` does.
   */
  private current = 0;

  override onInitUI() {
    const { view } = this;
    showMoney(view);
    opens(view.btnFollow, 'GlobalTalentFollowDialog');
    view.btnSoulmate.on(NodeEvent.Tap, this, this.callOnSoulmate);
    view.imgLeftArrow.on(NodeEvent.Tap, this, () => this.step(-1));
    view.imgRightArrow.on(NodeEvent.Tap, this, () => this.step(1));
    this.showBanner();
    this.open();
  }

  /**
   * Reads the arguments and the player's level again, as both may have changed. The tap handlers
   * from `onInitUI` are not attached a second time.
   */
  override onReopen() {
    this.open();
  }

  private open() {
    const { level } = GlobalData.player;
    this.cities = GlobalTalentCityRefMgr.it.getRefs().filter(({ unlockLevelRefId }) => unlockLevelRefId <= level);
    const wanted = this.getArgs<'GlobalTalentCityView'>();
    // `findIndex` gives -1 for a city that is not in the list, which becomes index 0.
    this.current = Math.max(
      0,
      this.cities.findIndex(({ refId }) => refId === wanted),
    );
    this.view.imgLeftArrow.visible = this.view.imgRightArrow.visible = this.cities.length > 1;
    // A step of 0 stays on the chosen city but still draws it and requests the talents.
    this.step(0);
  }

  private step(by: number) {
    const { length } = this.cities;
    // Wraps around at both ends. With 4 cities, going left from 0 gives (0 - 1 + 4) % 4 = 3, and
    // going right from 3 gives 8 % 4 = 0. Without the added length, going left from 0 would give
    // -1, because the remainder keeps the sign in JavaScript.
    this.current = (this.current + by + length) % length;
    // Draws at once from the data at hand; the reply to the request below draws the city again.
    this.show();
    GlobalTalentProxy.re.sendGlobalTalentList();
  }

  /** Shows a banner about a feature that doubles the intimacy gained by visits, until that feature is unlocked. */
  private showBanner() {
    const { lbDouble, listTalent } = this.view;
    // The banner is also hidden where `hideRecharge` is set, whether or not the feature is
    // unlocked.
    lbDouble.visible = !SdkUtils.hideRecharge && !OpenMgr.checkOpenId(eFnId.GlobalTalentDouble);
    const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.GlobalTalentDouble);
    lbDouble.text = row ? row.desc + row.name : '';
    // Must follow the line that sets `lbDouble.visible`: the list leaves 50 pixels free for the
    // banner, or 10 without it.
    listTalent.bottom = lbDouble.visible ? BELOW.withBanner : BELOW.without;
  }

  private show() {
    const { view } = this;
    const city = this.cities[this.current];
    // `cities` is empty if the player's level unlocks none, and there is nothing to draw then.
    if (!city) return;
    const { refId, name, desc, master, soulMateRefId } = city;
    // A soulmate for whom the player has no data yet counts as intimacy 0.
    const intimacy = SoulmateProxy.re.getSoulmateInfo(soulMateRefId)?.soulmateIntimacyInfoVO.intimacy ?? 0;
    view.titleName.text = name;
    view.lbName.text = name;
    view.lbDesc.text = desc;
    view.lbHost.text = master;
    view.lbIntimacy.text = `${Lang.p674}:${MathUtil.brief(intimacy)}`;
    view.imgSoulmate.skin = `ui/globalTalent/junshan_img_${soulMateRefId}big.png`;
    view.imgSoulmate.hideOld();
    // The channel's settings can hide talents by listing their ids, separated by #. A value of 3#7
    // hides talents 3 and 7. The ids are compared as text, since `split` gives strings. A channel
    // without this setting hides none.
    const hidden = String(GameConfig.gameConfig().channelJsonConfigs?.globalTalentRefIdblock ?? '').split('#');
    // `filter` makes a new array, so the sort does not change the order in the array that the
    // table manager returned.
    const rows = GlobalTalentRefMgr.it
      .getGlobalTalentRefByCity(refId)
      .filter(({ talentRefId }) => !hidden.includes(String(talentRefId)))
      .sort((a, b) => a.sort - b.sort);
    GameUtil.setList(view.listTalent, rows, GlobalTalentItem);
  }

  /**
   * Opens the soulmate's own screen, or shows a tip if the player has no data for that soulmate.
   * The talents do not depend on this check and are listed either way.
   */
  private callOnSoulmate(click: PointerEvent) {
    const { soulMateRefId } = this.cities[this.current];
    if (!SoulmateProxy.re.getSoulmateInfo(soulMateRefId)) return UIHelper.showTips(Lang.y105);
    ViewMgr.it.pushFrom(click.target, 'SoulmatePlayerMainDialog', [soulMateRefId, GlobalTalentCityView.NAME]);
  }

  /**
   * Purchases made in the `GlobalTalentBuyGift` dialog arrive here as well, so the city behind it
   * is redrawn.
   */
  protected override readonly reactions = drawsAt(
    [
      CmdCode.GlobalTalentList,
      CmdCode.GlobalTalentUnlockBc,
      CmdCode.GlobalTalentGift,
      CmdCode.GlobalTalentFocus,
      CmdCode.GlobalTalentChangeSoulMate,
      CmdCode.GlobalTalentBuyGiftStrength,
      CmdCode.SoulmateIntimacyInfoBc,
    ],
    () => this.show(),
  );

  override collectGuideNode() {
    // Passed as a function, so the button is looked up when the guide asks for it. The first entry
    // may not exist yet when this method runs, and the result is undefined while the list is
    // empty.
    this.setGuideUI(CGuideUid.uid112, () => this.view.listTalent.getCell<GlobalTalentItem>(0)?.btnGive);
  }
}
