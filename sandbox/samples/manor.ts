/**
 * Sample data with which `npm run shot` draws the screens of the manor, the player's house, where they place furniture.
 */
import { eItem } from '../../src/core/defs/eItem';
import { sleep } from '../../src/core/util/sleep';
import { type Node, NodeEvent } from '../../src/engine';
import { ManorFurnitureManager } from '../../src/game/view/manor/view/ManorFurnitureManager';
import type { ManorBookMainUI } from '../../src/gen/ui/ui/manor/ManorBookMainUI';
import type { ManorMainUI } from '../../src/gen/ui/ui/manor/ManorMainUI';
import type { BaseMediator } from '../../src/mg/view/common/BaseMediator';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ItemVO } from '../../src/model/item/ItemVO';
import { ManorRefMgr } from '../../src/model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../src/model/manor/ManorProxy';

/** Names of furniture. It isn't a fault if one piece covers another, because a tap selects the piece in front. */
const covered = ['ManorFurniture', 'container1'];

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  furnishedManor: { covered },
  // Rewards cover the middle of the background on purpose: a tap on its edges closes the dialog.
  ManorRewardDialog: { covered: ['boxBgClose', 'boxClose'] },
  // This sample hides the manor's buttons, including the close button. One button remains, which shows them again.
  browsedManor: { stays: true },
  // It isn't a fault if a character who walks by covers another character's speech bubble.
  livelyManor: { covered, texts: ['lbContent'] },
};

/** Ids of two simulated players: the manor of the first one has many rooms, the manor of the second one has few. */
const [RICH, MODEST] = [111, 108];

export const ManorMain = () => [];
export const ManorMain$visit = () => [RICH];
export const ManorMain$modest = () => [MODEST];

/** Gives the player most pieces of the first furniture suits (matching sets), and some bonuses for collecting them. */
function collected() {
  for (const { refId, suitRefId, order } of ManorRefMgr.it.getFurnitureRefs())
    if (refId % 3 || suitRefId === 1) ItemProxy.re.setItemNum(refId, suitRefId < 4 ? order : 0);
  Object.assign(ManorProxy.re, {
    _suitInfos: [{ suitRefId: 1, counts: [2] }],
    _collectLvs: [
      { quality: 1, lv: 3 },
      { quality: 3, lv: 12 },
    ],
  });
}
const suit = () => ManorRefMgr.it.getFurnitureSuitRefById(1)!;

export const ManorBookMain = () => new TabArgs();
export const ManorBookMain$collected = () => {
  collected();
  return new TabArgs();
};
export const ManorBookMain$pieces = () => {
  collected();
  return TabArgs.create({ tabIndex: 1 });
};
export const ManorBookMain$collect = () => {
  collected();
  return TabArgs.create({ tabIndex: 2 });
};
/** Opens the list of furniture suits (matching sets), and unfolds one of them. */
export const ManorBookMain$unfolded = async () => {
  collected();
  ViewMgr.it.pushByName('ManorBookMain', new TabArgs());
  await sleep(800);
  const { view } = ViewMgr.it.getMediator('ManorBookMain') as BaseMediator<ManorBookMainUI>;
  (view.findByName('boxRows') as Node).children[0].event(NodeEvent.Tap);
  await sleep(800);
};
export const SuitAttrDialog = () => {
  collected();
  return suit();
};
export const SearchDialog = () => () => undefined;

export const ManorFilterView = () => [1, [], () => undefined];

export const MakeView = () => null;
/** Gives the player all patterns for making furniture, and enough wood for most of them. */
export const MakeView$rich = () => {
  ItemProxy.re.setItemNum(eItem.PLANK, 123_456);
  ItemProxy.re.setItemNum(eItem.HOME_LEVEL_UP_COST, 999);
  Object.assign(ManorProxy.re, { _unlockFormual: ManorRefMgr.it.getFormulaRefs().map(({ refId }) => refId) });
  return null;
};
export const ManorRewardDialog = () => [[new ItemVO(ManorRefMgr.it.getFurnitureRefs()[3].refId, 1)], true, 90];

export const ManorTemplate = suit;
export const ManorPlayerTemplate = () => 1;
export const ManorLayoutPreview = () => ManorRefMgr.it.getLayoutRefs()[0];

/** Saves three arrangements of furniture for a room. */
async function plans() {
  ManorProxy.re.curManageArea = 1;
  const names = ['冬', '花好月', '预设7'];
  for (const [index, name] of names.entries())
    await ManorProxy.re.requestSetHomePlan({ contentId: 3 * index + 1, name, content: '{}' });
}
export const ManorPlanView = async () => {
  await plans();
  return [1];
};
export const ManorPlanView$save = async () => {
  await plans();
  return [0, '{}'];
};
export const ManorPlanRenameView = () => [0, '预设4', () => undefined];
export const ManorRenameView = () => undefined;
export const ManorAreaUnlock = () => 2;
export const ManorAreaUnlock$far = () => 7;
export const ManorAreaUnlockTips = () => 2;
export const ManorRankView = () => undefined;
export const ManorRankView$visited = () => RICH;

export const OtherHomeView = () => [{ playerId: RICH, serverId: 1, nickname: '申屠瓦' }];

/** Places three pieces of furniture in the hall, and selects a fourth piece without placing it. */
export const furnishedManor = async () => {
  const { view } = await opened();
  view.btnManage.event(NodeEvent.Tap, {});
  const room = ManorFurnitureManager.ins();
  for (const refId of [420101, 420104, 420109]) {
    room.addFurniture(refId);
    room.handlePlaceFurniture();
  }
  ItemProxy.re.setItemNum(420103, 1);
  room.addFurniture(420103);
  await sleep(1500);
};
export const browsedManor = async () => {
  const { view } = await opened(RICH);
  view.btnBrowse.event(NodeEvent.Tap, {});
  await sleep(1500);
};
/** Shows a manor with few rooms, zoomed out as far as possible. */
export const wholeManor = async () => {
  const { view } = await opened(MODEST);
  view.slider.value = 0;
  await sleep(1500);
};
async function opened(playerId?: number) {
  ViewMgr.it.pushByName('ManorMain', [playerId]);
  await sleep(2500);
  return ViewMgr.it.getMediator('ManorMain') as BaseMediator<ManorMainUI>;
}
/** Shows the player's hall with two characters (soulmates), and with rubbish that another player has left there. */
export const livelyManor = async () => {
  await opened();
  const hall = ManorProxy.re.getDecoration(1)!;
  for (const index of [0, 2]) hall.addShowNpc(index);
  for (let litter = 0; litter < 3; litter++)
    hall.addPrank({ playerId: RICH, addTime: BigInt(litter * 11 + 5) }, litter);
  ManorFurnitureManager.ins(1).setDecoration();
  ManorFurnitureManager.ins(1).setNpc();
  await sleep(6500);
};
