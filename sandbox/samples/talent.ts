/** Sample data with which `npm run shot` draws the screens and the cards of talents, the player's staff members. */
import { Image, type Node, NodeEvent, timer } from '../../src/engine';
import { TalentExpBallItem } from '../../src/game/view/talent/item/TalentExpBallItem';
import { TalentGooutItem } from '../../src/game/view/talent/item/TalentGooutItem';
import { TalentInfoBaseItem } from '../../src/game/view/talent/item/TalentInfoBaseItem';
import { TalentInfoItem } from '../../src/game/view/talent/item/TalentInfoItem';
import { TalentSkillItem1 } from '../../src/game/view/talent/item/TalentSkillItem1';
import { TalentStartItem } from '../../src/game/view/talent/item/TalentStartItem';
import type { TalentInfoView as Talents } from '../../src/game/view/talent/TalentInfoView';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ItemUtils } from '../../src/model/item/ItemUtils';
import { TalentRefMgr } from '../../src/model/talent/config/TalentRefMgr';
import { TalentBookVO } from '../../src/model/talent/TalentBookVO';
import { TalentProxy } from '../../src/model/talent/TalentProxy';
import { TalentUtil } from '../../src/model/talent/TalentUtil';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // This page is shown inside a larger screen, so it has no close button.
  TalentBattleView: { stays: true },
};

/**
 * Some samples below write 900031 as a literal instead of using this constant. Change both
 * together if all of them should keep showing the same talent.
 */
const ORANGE = 900031;

/** Shows these controls on a background that looks like a large sheet of paper. */
function paper(...nodes: Node[]) {
  // The controls become children of the sheet, so their positions count from its corner at (10,
  // 20): a card at (36, 36) appears at (46, 56) on the layer. `sizeGrid` keeps the 40-pixel
  // borders unstretched when the image grows to 730 by 1290.
  const sheet = new Image('ui/common/frame.png');
  Object.assign(sheet, { sizeGrid: '40,40,40,40', x: 10, y: 20, width: 730, height: 1290 });
  sheet.addChild(...nodes);
  LayerMgr.it.uiLayer.addChild(sheet);
}

/**
 * Builds the controls by hand and places them from top to bottom on one sheet. It opens no screen,
 * so each control must get its data through `setData` here.
 */
export const TalentInfoBaseItem$widgets = () => {
  const cards = [900001, 900011, 900002].map((id, index) => {
    const card = new TalentInfoItem().pos(36 + index * 226, 36);
    card.setData(id);
    return card;
  });
  const start = new TalentStartItem().pos(36, 340);
  start.setData(ORANGE, 7);
  // The second argument of `setData` runs from 0 to 1 in steps of a quarter: type 1 gets 0, type 3
  // gets 0.5 and type 5 gets 1. One row thus shows every type, each at a different value.
  const balls = [1, 2, 3, 4, 5].map((type, index) => {
    const ball = new TalentExpBallItem().pos(360 + index * 68, 350);
    ball.setData(type, index / 4);
    return ball;
  });
  // The first skill gets 3 as its last argument and the second gets 0, so two different states
  // appear below each other, at y 690 and 846. A talent with fewer skills simply gives fewer
  // items.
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
    // Fills rows of six: index 7 gives column 1 and row 1, so x is 135 and y is 195. The eighth
    // row starts at y 1185; from the 49th card on, cards would start below the sheet, which is
    // 1290 high.
    const card = new TalentInfoBaseItem().pos(20 + (index % 6) * 115, 30 + Math.floor(index / 6) * 165);
    Object.assign(card, { scaleX: 0.55, scaleY: 0.55 });
    TalentUtil.setDefaultBase(card, talentId);
    card.boxStar.visible = false;
    return card;
  });
  paper(...cards);
};

export const TalentInfoView = () => null;
/** Shows the list of talents (staff members) after a tap on the button for their training progress. */
export const TalentInfoView$training = () => {
  // The tap has to wait, because the screen opens only after this function has returned. If the
  // screen isn't registered when the timer fires, the optional chaining skips the tap without an
  // error.
  timer.once(50, ViewMgr.it, () =>
    ViewMgr.it.getMediator<Talents>('TalentInfoView')?.view.boxTraining.event(NodeEvent.Tap),
  );
  return null;
};
export const TalentBattleInfoDialog = () => [900031];
export const TalentRebuildDialog = () => [0, ItemUtils.design2itemList('1_100005_1200,1_200301_3'), null];
export const TalentRecruitView = () => 0;
export const TalentRecruitView$points = () => 1;
export const TalentRecruitWishView = () => null;
export const TalentRecruitPreviewView = () => [900007];
export const TalentRecruitAllView = () => null;
export const TalentRecruitEffectView = () => [900007];
export const TalentGetDialog = () => [900007];
/**
 * Parses each entry separately and joins the results into one flat list. The outer array makes
 * this list the single argument of the dialog.
 */
export const TalentRecruitRewardDialog = () => [
  ['1_900031_1', '1_900007_1', '1_910003_2', '1_200301_60'].flatMap((item) => ItemUtils.design2itemList(item)),
];
export const TalentFurtherDialog = () => [900031];
export const TalentFurtherSucDialog = () => {
  const talent = TalentProxy.re.getTalentInfoVO(900031);
  // Creates a new object that inherits from the player's talent, so the other fields are read from
  // it while the star values are set on the copy. `?? null` is needed because `Object.create`
  // throws on undefined; without a talent, the object has just these two fields.
  return [Object.assign(Object.create(talent ?? null), { star: 3, starRefId: 3 })];
};
export const TalentDetailedView = () => [900007];
export const TalentTrainingDialog = () => [900031];
export const TalentTrainingUseItemDialog = () => [200301];

export const AttributeDialog = () => ORANGE;
export const TalentFettersDialog = () => [TalentProxy.re.getTalentInfoVO(ORANGE)];
export const TalentStarAddDialog = () => ORANGE;
export const TalentAureoleDialog = () => [TalentProxy.re.getTalentInfoVO(ORANGE)];
export const TalentPotentialView = () => [ORANGE];
export const TalentPotentialPreviewDialog = () => [ORANGE];

/**
 * Builds a fresh book entry on each call, with a star one above the level: `page(2)` gives star 3
 * and `page(15)` gives star 16. If the table has no row for the talent, the empty lookup result is
 * returned instead of an argument list.
 */
const page = (level: number) => {
  const row = TalentRefMgr.it.getTalentRefById(ORANGE);
  return row && [Object.assign(new TalentBookVO(row), { bookLevel: level, talentStar: level + 1, isHave: true })];
};

export const TalentBookDialog = () => null;
export const TalentBookUpDialog = () => page(2);
export const TalentBookLookDialog = () => page(15);
export const TalentBookAllProDialog = () => null;

export const TalentBattleView = () => [ORANGE];
