/** The small widgets that screens place: counters, tabs, stars, names and heads. */
import { eItem } from '../../src/core/defs/eItem';
import { Image, type Node } from '../../src/engine';
import { CommonModelName } from '../../src/game/view/common/CommonModelName';
import { HeadBox } from '../../src/game/view/common/HeadBox';
import { CommonStarItem } from '../../src/game/view/common/item/CommonStarItem';
import { CommonTagBtn2 } from '../../src/game/view/common/item/CommonTagBtn2';
import { TitleResInfoItem } from '../../src/game/view/common/item/TitleResInfoItem';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { GlobalData } from '../../src/model/player/GlobalData';
import { CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';

function row(parent: Node, y: number, nodes: Node[], step: number) {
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
    tab.setData(title, index === 1, index === 2);
    return tab;
  });
  row(paper, 50, tabs, 172);
  const stars = [0, 3, 7, 15].map((count) => {
    const item = new CommonStarItem();
    item.setData(count);
    return item;
  });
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
  for (const head of heads) head.x += 330;
};
