/**
 * Screen of a shop's lucky cat (招财猫), which increases the shop's income. Players raise the cat's level with bells, and
 * get a reward from it once a day.
 */
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { LuckyCatConsecrateUI } from '../../../gen/ui/ui/luckyCat/LuckyCatConsecrateUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import type { LuckyCatVO } from '../../../model/building/LuckyCatVO';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showItems } from './showItems';

/**
 * Draws the state of one shop's cat and sends the player's requests to raise it or to take the
 * daily reward. The screen's argument is the shop's `buildingRefId`, and the getters look up the
 * cat and its bell item from it on each use. Taps change nothing on the screen themselves: they
 * send a request through `LuckyCatProxy`, and `refresh` redraws when the reply or a change in the
 * number of bells arrives.
 */
declare global {
  interface ScreenArgs {
    LuckyCatConsecrate: number;
  }
}

const ENOUGH = '#499450';
const MISSING = '#e04545';
/**
 * The values are copied onto the label as they are, so each key must be the name of one of its
 * properties.
 */
const EXPLAIN = { max: { y: 650, fontSize: 40 }, growing: { y: 680, fontSize: 24 } };

export class LuckyCatConsecrate extends BaseMediator<LuckyCatConsecrateUI> {
  static override readonly NAME = 'LuckyCatConsecrate';
  override readonly layout = LuckyCatConsecrateUI;

  private get buildingRefId() {
    return this.getArgs<'LuckyCatConsecrate'>();
  }

  /**
   * The cast leaves out the case without a cat, so this screen may only be opened for a shop that
   * already has one.
   */
  private get cat() {
    return LuckyCatProxy.re.getLuckyCatVO(this.buildingRefId) as LuckyCatVO;
  }

  private get bell() {
    return this.cat.getBuildingCatRef()?.levelItemId ?? 0;
  }

  override onInitUI() {
    const { view } = this;
    for (const node of [view.imgCat, view.imgTips]) node.on(NodeEvent.Tap, this, this.tryLuck);
    view.btnConsecrate.on(NodeEvent.Tap, this, this.raise);
    opens(view.btnReward, 'LuckyCatReward', () => this.buildingRefId);
    this.refresh();
  }

  protected override readonly reactions: Reactions = {
    ...drawsAt([CmdCode.BuildingCatLevelUp, CmdCode.BuildingDailyReward], () => this.refresh()),
    [CmdCode.ItemBc]: (changed) => {
      // Other items change often without affecting this screen, so only a change to this cat's
      // bell redraws it.
      if (changed?.includes(this.bell)) this.refresh();
    },
  };

  private refresh() {
    const { view, cat } = this;
    const [now, next] = [cat.getCatLevelRef(), cat.getCatNextLevelRef()];
    const name = BuildingRefMgr.it.getBuildingRefById(this.buildingRefId)?.name ?? '';
    const isMax = cat.isMax();
    // The id becomes part of the file name: shop 3 uses `zcm_09_03.png`.
    view.imgName.skin = `single/industry/zcm_09_0${this.buildingRefId}.png`;
    view.lblLevel.text = String(cat.catLevel);
    view.imgTips.visible = view.imgCat1.visible = view.imgCat2.visible = cat.canDailyReward();
    view.lblDesc1.text = view.lblDesc2.text = StringUtil.format(Lang.m86, name);
    view.lblEff.text = `+${MathUtil.brief(now.makeMoneySpeed)}${Lang.b30}`;
    view.boxUpEff.visible = !isMax;
    // The label shows only the gain: incomes of 10 now and 15 next give +5. At the highest level
    // its box is hidden, but `next` is still read here and for the rewards, so it must be a row
    // there too.
    view.lblUpEff.text = `+${next.makeMoneySpeed - now.makeMoneySpeed}${Lang.b30}`;
    view.lblTips.text = isMax ? Lang.m89 : StringUtil.format(Lang.m77, cat.catLevel + 1);
    view.lblExplain.text = isMax ? Lang.p591 : StringUtil.format(Lang.m88, name);
    Object.assign(view.lblExplain, isMax ? EXPLAIN.max : EXPLAIN.growing);
    this.showCost(now.costCount);
    showItems(view.listReward, ItemUtils.design2itemList(next.reward));
  }

  private showCost(count: number) {
    const { imgCost, lblCost, btnConsecrate } = this.view;
    const owned = ItemUtils.getResItemNum(this.bell);
    // Having exactly the required number is enough: 5 of 5 enables the button, while 4 of 5 makes
    // it gray and the text red.
    const isEnough = owned >= count;
    imgCost.skin = new ItemVO(this.bell, count).getItemIcon();
    lblCost.text = `${owned}/${count}`;
    lblCost.color = isEnough ? ENOUGH : MISSING;
    // `raise` reads this flag to decide whether it may send a request, so it is more than a matter
    // of looks.
    btnConsecrate.gray = !isEnough;
    RPMgr.setIcon(isEnough, btnConsecrate);
  }

  private tryLuck() {
    // The cat can be tapped even when no reward is ready, so the check is needed here and the
    // player gets a tip.
    if (!this.cat.canDailyReward()) return UIHelper.showTips(Lang.m80);
    LuckyCatProxy.re.sendBuildingDailyReward(this.buildingRefId);
  }

  private raise() {
    if (this.view.btnConsecrate.gray) return UIHelper.showTips(Lang.m81);
    LuckyCatProxy.re.sendBuildingCatLevelUp(this.buildingRefId);
  }
}
