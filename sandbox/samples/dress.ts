/**
 * Sample data with which `npm run shot` draws the screens of the wardrobe and of suits, and the results of outfit
 * contests, in which the player's clothes are scored.
 */
import { create } from '@bufbuild/protobuf';
import { ClothingRefMgr } from '../../src/core/config/ClothingRefMgr';
import { ClothingSuitRefMgr } from '../../src/core/config/ClothingSuitRefMgr';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { sleep } from '../../src/core/util/sleep';
import { Box, NodeEvent } from '../../src/engine';
import { AppFacade } from '../../src/framework/AppFacade';
import { CmdChatPlayerSchema } from '../../src/gen/proto/chat_pb';
import {
  CmdClothingBattleInfoSchema,
  CmdClothingLevelInfoBCSchema,
  CmdClothingSuitActiveBCSchema,
  CmdOtherPlayerClothingListRspMsgSchema,
} from '../../src/gen/proto/clothing_pb';
import { CmdItemBCSchema } from '../../src/gen/proto/item_pb';
import type { DressSearchViewUI } from '../../src/gen/ui/ui/dress/DressSearchViewUI';
import type { DressSuitUpgradeViewUI } from '../../src/gen/ui/ui/dress/DressSuitUpgradeViewUI';
import type { BaseMediator } from '../../src/mg/view/common/BaseMediator';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { DressHelper } from '../../src/model/dress/DressHelper';
import type { DressModelBox } from '../../src/model/dress/DressModelBox';
import { DressProxy } from '../../src/model/dress/DressProxy';
import { DressType } from '../../src/model/dress/DressType';
import { DressViewType } from '../../src/model/dress/DressViewType';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // Players leave this screen with its "next" button, because it has no close button.
  DressResultView: { stays: true },
  // The character may cover the background, because a tap on either of them does the same.
  DressMainView: { covered: ['imgBG'] },
};

/**
 * Clothing IDs that the samples for the saved outfit, the suit dialog and the garment details
 * share, so that they draw the same garments.
 */
const [PLAIN_DRESS, GALA_DRESS, CROWN] = [506004, 506128, 509128];

export const DressMainView = () => [DressType.Normal];
export const DressMainView$contest = () => [DressType.Level, 4];
/** Shows the list of clothes of one type. */
export const DressMainView$clothes = async () => {
  ViewMgr.it.pushByName('DressMainView', [DressType.Level, 4]);
  await sleep(1200);
  // Does the work of a tap on a type of clothes. The pause before it gives the screen time to
  // open, because `pushByName` is not awaited, and the pause after it lets the list appear before
  // the picture is taken.
  AppFacade.it.sendNotification(NotifyName.DRESS_MAIN_VIEW_CLICK_CLOTH_TYPE, [3, 4]);
  await sleep(1200);
};

export const DressWardrobeView = () => undefined;
/**
 * A function and not a constant, so that the table is read when a sample is drawn and not while
 * this module loads. `allSuits` below works the same way.
 */
const allClothes = () => ClothingRefMgr.it.getAllRefs();
export const DressSearchView = () => [allClothes(), () => undefined, true, DressProxy.re.getMySuit()] as const;
export const DressSearchView$stars = () => onTab('btnStar');
export const DressSearchView$names = () => onTab('btnName');
/**
 * Opens the search screen with the same arguments as the plain sample, then taps one of its two
 * buttons. The samples above may name this constant before its definition, because they call it
 * only after the module has loaded.
 */
const onTab = async (name: 'btnStar' | 'btnName') => {
  // Stores two earlier searches, joined by the separator that divides the entries in this one
  // string. This must happen before the push, so that the history is already there when the screen
  // opens.
  localStorage.setItem('dressSearchHistory', ['柳芽', '围炉琵琶袖袄'].join('_&%!^$@*%_'));
  ViewMgr.it.pushByName('DressSearchView', DressSearchView());
  // The mediator is fetched directly after the push, without a pause, so this relies on
  // `pushByName` having registered it by the time it returns.
  const { view } = ViewMgr.it.getMediator('DressSearchView') as BaseMediator<DressSearchViewUI>;
  view[name].event(NodeEvent.Tap);
  await sleep(800);
};

/**
 * The argument of this screen is itself a callback, so the sample returns a function. The dialogs
 * below take a list of arguments instead, with the callback as one of its elements.
 */
export const DressPlanView = () => () => undefined;
export const DressConfirmBuyPlanView = () => ['20钻石', () => undefined];
export const DressConfirmBuyClothesView = () => [() => undefined];
export const DressConfirmBuyClothesView$making = () => [() => undefined, 'DesignWorkshopMakeView'];
export const DressSaveListDialog = () => {
  // Joins two fixed garments with up to four that the player wears, so the outfit has at most six
  // entries. Nothing removes duplicates. The crown is also passed on its own in the second
  // argument.
  const clothingRefIds = [GALA_DRESS, CROWN, ...DressProxy.re.getDressClothes().slice(0, 4)];
  const infos = [{ uniqueId: 1, playerName: '桑九丈', clothingRefIds }];
  return [create(CmdOtherPlayerClothingListRspMsgSchema, { infos }), [CROWN]] as const;
};
export const DressDecomposeView = () => undefined;
export const DressDecomposeTipsView = () => undefined;

const allSuits = () => ClothingSuitRefMgr.it.getAllRefs();
export const DressSuitUpgradeView = () => [allSuits(), 22];
/** Gives the player all pieces of a suit, and the items that upgrade it. Returns the arguments of the suit screen. */
const whole = () => {
  // 22 is a position in the list of suits, not a suit ID. It must match the 22 in the returned
  // arguments, or the screen would show another suit than the one filled here. A list with fewer
  // than 23 suits makes the next line throw.
  const suit = allSuits()[22];
  // The garments go into the bag under their clothing IDs, next to the three materials, and each
  // entry gets a count of 50.
  const bag = [...suit.clothingRefIds, eItem.NEEDLEWORK, eItem.CLOTH, eItem.FLARESTAR];
  const itemList = bag.map((itemRefId) => ({ itemRefId, count: 50n }));
  const levels = suit.clothingRefIds.map((clothingRefId) => ({ clothingRefId, level: 1 }));
  // Raises the three messages on the client's own socket object, so that the code listening for
  // these commands handles them as if the server had sent them. They carry the items, then the
  // level of each garment, then the active suit with a reward to claim.
  SocketClient.it.event(CmdCode.ItemBc, create(CmdItemBCSchema, { itemList }));
  SocketClient.it.event(CmdCode.ClothingLevelInfoBc, create(CmdClothingLevelInfoBCSchema, { info: levels }));
  const info = { refId: suit.refId, level: 1, canReward: true };
  SocketClient.it.event(CmdCode.ClothingSuitActiveBc, create(CmdClothingSuitActiveBCSchema, { info }));
  return [allSuits(), 22, true] as const;
};
export const DressSuitUpgradeView$raising = whole;
export const SuitSubStage$whole = () => onSuitTab(3);
export const SuitSubAttr$whole = () => onSuitTab(0);
export const SuitSubPart$whole = () => onSuitTab(1);
/**
 * Opens the suit screen with a complete suit and selects a tab by its index, counted from 0. The
 * first pause lets the screen open before its view is used, and the second lets the content of the
 * tab appear.
 */
const onSuitTab = async (tab: number) => {
  ViewMgr.it.pushByName('DressSuitUpgradeView', whole());
  await sleep(800);
  const { view } = ViewMgr.it.getMediator('DressSuitUpgradeView') as BaseMediator<DressSuitUpgradeViewUI>;
  view.listTab.selectedIndex = tab;
  await sleep(1200);
};
export const DressSuitDetailView = () => [123, 1];
export const DressSuitListView = () => undefined;
export const DressSuitUpgradeListView = () => undefined;
/**
 * Activates the first seven suits, each at level 1 with a reward to claim, by one message per
 * suit. It returns nothing, so the screen gets no arguments, as in the plain sample.
 */
export const DressSuitUpgradeListView$suits = () => {
  for (const { refId } of allSuits().slice(0, 7)) {
    const info = { refId, level: 1, canReward: true };
    SocketClient.it.event(CmdCode.ClothingSuitActiveBc, create(CmdClothingSuitActiveBCSchema, { info }));
  }
};
export const SuitSearchDialog = () => [() => undefined, allSuits()];
export const SuitPropDialog = () => undefined;
export const DressClothingSuitDialog = () => ({ refId: CROWN, suitRefId: 128 });

export const DressCollocationTipsVIew = () => [4, true];
const background = 'ui/bg/dress_3.jpg';
export const DressShareView = () => [background, DressProxy.re.getDressClothes()];
export const DressShareSelectDialog = () => undefined;
export const DressShareDialog = () => [background, DressProxy.re.getDressClothes()];
const sender = () =>
  create(CmdChatPlayerSchema, { playerId: 107, playerName: '桑九丈', vipLevel: 3, identityRefId: 9 });
export const DressSuitPreView = () => [sender(), allSuits()[20]];
/**
 * Passes null in the place where the sample above has a suit, and adds the clothes the player
 * wears and a background.
 */
export const DressSuitPreView$look = () => [sender(), null, DressProxy.re.getDressClothes(), background];
export const ClothesTargetView = () => undefined;
export const CommonClothingActivityPreView = () => [127, 'ui/bg/fsz_bg_01.jpg'];
export const DressShopView2 = () => [eShopId.ClothesShop];

export const DressDetailView = () => [PLAIN_DRESS, DressViewType.Normal];
/**
 * Differs from the sample above only in the garment. Neither sample changes what the player owns,
 * so that part of the picture comes from the player's own data.
 */
export const DressDetailView$lacking = () => [GALA_DRESS, DressViewType.Normal];
export const DressDetailView$gained = () => [PLAIN_DRESS, DressViewType.GetSuit];
export const DressDetailView$drawn = () => [CROWN, DressViewType.WishTree];

/**
 * Returns the arguments of the result screen: an outfit contest with this number of stars, and a score for each style.
 */
const ended = (star: number, ...scores: number[]) => {
  const look = { clothingRefId: DressProxy.re.getDressClothes() };
  // Numbers the styles from 1 in the order of the scores: `ended(0, 12, 3)` gives style 1 a score
  // of 12 and style 2 a score of 3, and no entry for other styles. The scores become `BigInt`
  // because the message holds them as 64-bit integers.
  const scoreInfo = scores.map((score, index) => ({ styleRefId: index + 1, score: BigInt(score) }));
  return [4, create(CmdClothingBattleInfoSchema, { look, star, scoreInfo })] as const;
};
export const DressResultView = () => ended(3, 210, 160, 80, 40);
export const DressResultView$lost = () => ended(0, 12, 3);

/** Opens the result of an outfit contest, and taps until all animations are skipped. */
const skipped = async (star: number, ...scores: number[]) => {
  ViewMgr.it.pushByName('DressResultView', ended(star, ...scores));
  const { view } = ViewMgr.it.getMediator('DressResultView') as BaseMediator;
  // Each round waits before it taps, so that an animation has started and can be skipped. With the
  // last pause, the function takes about 3.3 seconds: three times 700 ms, then 1200 ms.
  for (const _ of [1, 2, 3]) {
    await sleep(700);
    view.event(NodeEvent.Tap);
  }
  await sleep(1200);
};
export const ResultEffects$won = () => skipped(3, 210, 160, 80, 40);
export const ResultEffects$passed = () => skipped(1, 110, 60, 20, 10);
export const ResultEffects$lost = () => skipped(0, 12, 3);

/** Draws the player's character in boxes of several sizes: the whole character, or a close-up of one garment. */
export const DressHelper$sizes = async () => {
  const look = DressProxy.re.getDressClothes();
  // The boxes must not overlap, or the characters would cover each other. The third one, for
  // example, spans x from 330 to 730 and y from 20 to 680, and the lower row starts at y 700.
  // Entries without `focus` show the whole character. So does a close-up if the player wears too
  // few clothes, because `look[3]` is then undefined.
  const boxes: readonly [x: number, y: number, width: number, height: number, focus?: number][] = [
    [20, 20, 90, 150],
    [130, 20, 180, 300],
    [330, 20, 400, 660],
    [20, 340, 290, 340, look[0]],
    [20, 700, 340, 560, look[1]],
    [390, 700, 340, 560, look[3]],
  ];
  for (const [x, y, width, height, focus] of boxes) {
    const box = Object.assign(new Box(), { width, height });
    LayerMgr.it.uiLayer.addChild(box.pos(x, y));
    // The close-up is set in the callback because it needs the finished model. Without a garment
    // ID, `&&` stops before `focusOn`.
    DressHelper.putModelWithClothes(box, look, (model: DressModelBox) => focus && DressHelper.focusOn(model, focus));
  }
  await sleep(1500);
};
