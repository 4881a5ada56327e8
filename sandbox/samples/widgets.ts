/**
 * Sample pictures for `npm run shot`: small controls that many screens share, such as item counts, tabs and portraits.
 */
import { eItem } from '../../src/core/defs/eItem';
import { FontConst } from '../../src/core/defs/FontConst';
import { Button, buildScene, CheckBox, HBox, Image, Label, type Node, Skeleton } from '../../src/engine';
import { StyleStarterItem } from '../../src/game/view/bigGift/item/StyleStarterItem';
import { CommonModelName } from '../../src/game/view/common/CommonModelName';
import { CircularComponentBuilder } from '../../src/game/view/common/component/CircularComponentBuilder';
import { HeadBox } from '../../src/game/view/common/HeadBox';
import { CommonBuySelectDialog as BuySelectDialog } from '../../src/game/view/common/item/CommonBuySelectDialog';
import { CommonStarItem } from '../../src/game/view/common/item/CommonStarItem';
import { CommonTagBtn2 } from '../../src/game/view/common/item/CommonTagBtn2';
import { TitleResInfoItem } from '../../src/game/view/common/item/TitleResInfoItem';
import { CommonConsumeItemScript } from '../../src/game/view/common/script/CommonConsumeItemScript';
import { ToggleButtonScript } from '../../src/game/view/common/script/ToggleButtonScript';
import { ToggleScript } from '../../src/game/view/common/script/ToggleScript';
import { AniMgr } from '../../src/mg/effect/AniMgr';
import { LabelScrollEffect } from '../../src/mg/effect/LabelScrollEffect';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { GlobalData } from '../../src/model/player/GlobalData';
import { CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';

/** Places these controls side by side. */
function row(parent: Node, y: number, nodes: Node[], step: number) {
  // The first control stands at x = 50 and each further one `step` to the right: three controls
  // with step 220 get 50, 270 and 490. With step 0 all of them share one place, which suits a
  // single control or labels that overlap on purpose.
  for (const [index, node] of nodes.entries()) parent.addChild(node.pos(50 + index * step, y));
}

export const TagButton$widgets = () => {
  const layer = LayerMgr.it.uiLayer;
  const counters = [eItem.DOLLAR, eItem.DIAMONDS, eItem.PHYSICAL].map((refId) =>
    Object.assign(new TitleResInfoItem(), { dataSource: refId }),
  );
  row(layer, 60, counters, 220);
  const paper = Object.assign(new Image('ui/common/frame.png'), { sizeGrid: '40,40,40,40', width: 710, height: 420 });
  layer.addChild(paper.pos(20, 200));
  const tabs = ['全部', '服饰', '座驾'].map((title, index) => {
    const tab = new CommonTagBtn2();
    // The two flags are never both true here: the first tab has neither, the second has only the
    // first flag, and the third has only the second flag.
    tab.setData(title, index === 1, index === 2);
    return tab;
  });
  row(paper, 50, tabs, 172);
  const stars = [0, 3, 7, 15].map((count) => {
    const item = new CommonStarItem();
    item.setData(count);
    return item;
  });
  // Counts 0, 3 and 7 share this line; the item for 15 goes alone on the line below.
  row(paper, 150, stars.slice(0, 3), 210);
  row(paper, 210, stars.slice(3), 210);
  const plate = new CommonModelName();
  plate.imgStar.skin = 'ui/common/newStar_v_04.png';
  plate.imgTitle.skin = 'ui/common/vip_bs_zq.png';
  row(paper, 280, [plate], 0);
  const heads = [new HeadBox(), new HeadBox()];
  heads[0].setData(GlobalData.player.personality, 3);
  heads[1].showName([{ type: CmdPlayerPersonalityType.avatarFrame, refId: 1700002 }], '沈娘子');
  row(paper, 230, heads, 150);
  // `row` starts at x = 50, where the plate already stands, so the portraits move from 50 and 200
  // to 380 and 530. This must follow `row`, which would overwrite `x`.
  for (const head of heads) head.x += 330;
};

const offers = ['新店贺礼', '绸缎礼包', '远行礼包', '掌柜礼包', '佳节礼包', '良缘礼包', '驼队礼包'];
/**
 * Runs parallel to `offers`: the same index gives a pack's name and its item, so both lists need
 * the same length and order. Seven entries are just enough for the largest wheel below.
 */
const contents = [100002, 100005, 100001, 200011, 200012, 200301, 100052];

export const CircularSelector$widgets = () => {
  const { uiLayer } = LayerMgr.it;
  // Each triple holds the number of packs, the index of the selected pack and the wheel's y. The
  // index must stay below the number: 4 of 7 is the fifth pack.
  for (const [count, chosen, y] of [
    [2, 0, -300],
    [5, 1, 100],
    [7, 4, 500],
  ]) {
    const wheel = CircularComponentBuilder.build(uiLayer, 494, new StyleStarterItem());
    // Set before `array`, so that the function is already there when the list gets its entries. It
    // looks up both lists by the cell's index, so cell 1 shows the second name with item 100005.
    // The selection comes last, when the entry it points to exists.
    wheel.renderHander = (cell: StyleStarterItem, index: number) =>
      cell.showPack(offers[index], `1_${contents[index]}_1`);
    wheel.y = y;
    wheel.array = offers.slice(0, count);
    wheel.selectedIndex = chosen;
  }
};

const CAPTIONS = ['总势力：123.4万', '经营力:8.5亿', '势力: 4500', '势力+1200', '武力:88-120', '体力:3兆'];

export const ToggleScript$widgets = async () => {
  const paper = Object.assign(new Image('ui/common/frame.png'), { sizeGrid: '40,40,40,40', width: 710, height: 760 });
  LayerMgr.it.uiLayer.addChild(paper.pos(20, 200));
  const check = Object.assign(new CheckBox('ui/common/check.png', '无需审核'), { stateNum: 2, labelSize: 26 });
  check.addComponent(ToggleScript).selected = true;
  row(paper, 50, [check], 0);
  const tabs = ['南唐', '北梁', '东越', '西域'].map((label) =>
    Object.assign(new Button('ui/common/tab.png', label), { stateNum: 2, labelColors: '#8a6a4a,#fff3d6' }),
  );
  const scripts = tabs.map((tab) => tab.addComponent(ToggleButtonScript));
  // One callback shared by all four tabs. It unselects every script, including the one that
  // received it, because it isn't told which tab was tapped. The list of scripts is complete
  // before the first `setDefault`, so no tab is left out.
  const reset = () => {
    for (const script of scripts) script.unselect();
  };
  for (const [index, script] of scripts.entries()) script.setDefault(index === 1, reset);
  row(paper, 120, tabs, 156);
  const costs = [eItem.DOLLAR, eItem.DIAMONDS].map((refId, index) => {
    const cost = new HBox();
    buildScene(cost, 'ui/common/ConsumeItem');
    // The new box has no script of its own; it can only come from `buildScene`, which must
    // therefore run first. If the scene brings no such script, `?.` skips the call and the box
    // keeps the look of the scene.
    cost.getComponent(CommonConsumeItemScript)?.setData(refId, ['12.5万', '80/30'][index]);
    return cost;
  });
  row(paper, 220, costs, 200);
  const [points, next] = [1, 2].map(() => Object.assign(new Label(), { fontSize: 40, color: '#b23a22' }));
  // Step 0 puts both labels on the same spot, from which the scroll from 98 to 104 starts.
  row(paper, 290, [points, next], 0);
  LabelScrollEffect.startVerticalScroll(points, next, 98, 104, 60);
  const title = new Skeleton();
  paper.addChild(title.pos(540, 330));
  AniMgr.it.changeSpine(title, 'talentUpgrade/add', 'ToggleScript');
  for (const [index, text] of CAPTIONS.entries()) {
    // Six captions share four fonts, so the fifth and sixth use the first and second font again.
    // The lines are 58 apart and run from y = 380 to 670, inside the paper's height of 760.
    const font = [FontConst.huobanzi, FontConst.huobanOperate, FontConst.huobanPower, FontConst.zhanli][index % 4];
    row(paper, 380 + index * 58, [Object.assign(new Label(), { text, font, fontSize: 42 })], 0);
  }
};

/**
 * Dialog for refilling stamina, as it looks inside a host app: one row offers stamina for watching an advertisement.
 */
class WithAd extends BuySelectDialog {
  /**
   * Gives the subclass a name of its own instead of the inherited one; it equals the name of the
   * sample below.
   */
  static override readonly NAME = 'BuySelectRow$ad';

  /**
   * Doesn't call the inherited method, so whatever conditions that one checks have no say and the
   * row is shown each time.
   */
  protected override showBoxAd() {
    this.view.boxWatchAd.visible = true;
  }
}

export const BuySelectRow$ad = () => {
  ViewMgr.it.push(WithAd, [200011, eItem.PHYSICAL]);
};
