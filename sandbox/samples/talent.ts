/** The widgets that the talents' screens share, side by side. */
import { Image, type Node } from '../../src/engine';
import { TalentExpBallItem } from '../../src/game/view/talent/view/item/TalentExpBallItem';
import { TalentGooutItem } from '../../src/game/view/talent/view/item/TalentGooutItem';
import { TalentInfoBaseItem } from '../../src/game/view/talent/view/item/TalentInfoBaseItem';
import { TalentInfoItem } from '../../src/game/view/talent/view/item/TalentInfoItem';
import { TalentSkillItem1 } from '../../src/game/view/talent/view/item/TalentSkillItem1';
import { TalentStartItem } from '../../src/game/view/talent/view/item/TalentStartItem';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { TalentRefMgr } from '../../src/model/talent/config/TalentRefMgr';
import { TalentUtil } from '../../src/model/talent/TalentUtil';

const ORANGE = 900031;

function paper(...nodes: Node[]) {
  const sheet = new Image('ui/common/frame.png');
  Object.assign(sheet, { sizeGrid: '40,40,40,40', x: 10, y: 20, width: 730, height: 1290 });
  sheet.addChild(...nodes);
  LayerMgr.it.uiLayer.addChild(sheet);
}

export const TalentInfoBaseItem$widgets = () => {
  const cards = [900001, 900011, 900002].map((id, index) => {
    const card = new TalentInfoItem().pos(36 + index * 226, 36);
    card.setData(id);
    return card;
  });
  const start = new TalentStartItem().pos(36, 340);
  start.setData(ORANGE, 7);
  const balls = [1, 2, 3, 4, 5].map((type, index) => {
    const ball = new TalentExpBallItem().pos(360 + index * 68, 350);
    ball.setData(type, index / 4);
    return ball;
  });
  const skills = TalentUtil.getTalentSkill(ORANGE)
    .slice(0, 2)
    .map((skill, index) => {
      const item = new TalentSkillItem1().pos(36, 690 + index * 156);
      item.setData(skill, ORANGE, index ? 0 : 3);
      return item;
    });
  const bond = new TalentGooutItem().pos(54, 1000);
  Object.assign(bond, { scaleX: 0.95, scaleY: 0.95 });
  bond.setData(8);
  paper(...cards, start, ...balls, ...skills, bond);
};

export const TalentInfoBaseItem$everybody = () => {
  const cards = TalentRefMgr.it.getAllRefs().map(({ talentId }, index) => {
    const card = new TalentInfoBaseItem().pos(20 + (index % 6) * 115, 30 + Math.floor(index / 6) * 165);
    Object.assign(card, { scaleX: 0.55, scaleY: 0.55 });
    TalentUtil.setDefaultBase(card, talentId);
    card.boxStar.visible = false;
    return card;
  });
  paper(...cards);
};
