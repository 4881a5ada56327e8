/** Tests the dialogs that many features use: what they show, and what happens when they close. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { loadTables } from '../../../../core/testing/loadTables';
import { clock, type Label, loader, type Node, skeletonCache, stage } from '../../../../engine';
import { tap } from '../../../../engine/testing/pointer';
import { AppFacade } from '../../../../framework/AppFacade';
import { EventCenter } from '../../../../framework/EventCenter';
import { forgetSingles } from '../../../../framework/single';
import { ItemRewardNewDialogUI } from '../../../../gen/ui/ui/common/ItemRewardNewDialogUI';
import { LayerMgr } from '../../../../mg/view/common/LayerMgr';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { CommonHelpDialog } from '../../../../mg/view/tips/CommonHelpDialog';
import type { CommonHelpItem } from '../../../../mg/view/tips/CommonHelpItem';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import type { ItemBoxNew } from '../../item/item/ItemBoxNew';
import { CommonBuyConfirmDialog2 } from './CommonBuyConfirmDialog2';
import { ItemRewardDialog } from './ItemRewardDialog';
import { ItemRewardExtraDialog } from './ItemRewardExtraDialog';
import '../../../../testing/layouts';

/**
 * Each test pushes a dialog through `ViewMgr`, moves the held clock with `pass`, and then reads
 * the top view or taps in it. This array collects what listeners and close handlers report, in the
 * order it happens. It is also the caller under which event listeners are registered, so
 * `afterEach` can remove them all through it.
 */
const heard: unknown[] = [];

/**
 * Moves time in frames of 20 ms, so 100 ms takes five frames and a remainder counts as a whole
 * frame. The await after each frame lets settled promises continue, such as the loading of the
 * reward animation; without it, their callbacks would wait until the whole time had passed.
 */
async function pass(ms: number) {
  for (let rest = ms; rest > 0; rest -= 20) {
    clock.move(20);
    stage.step();
    await Promise.resolve();
  }
}

beforeEach(async () => {
  clock.hold();
  forgetSingles();
  await loadTables();
  loader.fetchFile = () => Promise.resolve(null);
  AppFacade.it.registerProxy(new ItemProxy());
  // The animation can't be loaded here. The rewards have to appear without it.
  vi.spyOn(skeletonCache, 'load').mockResolvedValue(null);
  LayerMgr.it.init();
  ViewMgr.it.init();
  // Emptied in place, because the same array has to remain the caller of the listeners.
  heard.length = 0;
});
afterEach(() => {
  EventCenter.ED.offAllCaller(heard);
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
  clock.release();
  vi.restoreAllMocks();
});

const items = (count: number) => Array.from({ length: count }, () => new ItemVO(eItem.DOLLAR, 5));
/**
 * The cast isn't checked at run time: the caller has to know which dialog is on top.
 */
const open = <T>() => ViewMgr.it.getTop() as T;

describe('the reward dialog', () => {
  // With four items in a row, 17 items need five rows. That is more than the list shows, so its
  // height stops at 4.5 rows and the rest scrolls.
  it.each([
    [4, 1],
    [5, 2],
    [17, 4.5],
  ])('shows %i items in %f rows', async (count, rows) => {
    ViewMgr.it.push(ItemRewardDialog, [items(count)]);
    const { imgBG, listItem } = open<ItemRewardDialog>().view;
    // A fresh layout gives the height of the background before any rows were added.
    const before = new ItemRewardNewDialogUI().imgBG.height;
    await pass(100);
    // The first row is already part of the layout, so only the rows after it add height: none for
    // 4 items, one for 5, and 3.5 for 17.
    const more = (128 + listItem.spaceY) * (rows - 1);
    expect([imgBG.height - before, listItem.height]).toEqual([more, 128 + more]);
  });

  it('shows the rewards while their animation is still loading', async () => {
    // This promise never settles, so the cells can't depend on the animation's arrival.
    vi.spyOn(skeletonCache, 'load').mockReturnValue(new Promise(() => {}));
    ViewMgr.it.push(ItemRewardDialog, [items(2)]);
    await pass(100);
    expect(open<ItemRewardDialog>().view.listItem.cells).toHaveLength(2);
  });

  it('marks items that come as a free extra, and reports all new items before the dialog closes', async () => {
    const [coins, gems] = [new ItemVO(eItem.DOLLAR, 5), new ItemVO(eItem.DIAMONDS, 2)];
    const origin = { name: 'MainlineProxy', give: [eItem.DIAMONDS] };
    // One listener serves both events. A list of items is recorded as its length and a dialog name
    // as it is, which keeps the expected values short.
    for (const name of [NotifyName.ITEM_COUNT_CHANGED, NotifyName.DIALOG_CLOSE])
      EventCenter.ED.on(name, heard, (value: unknown) => heard.push(Array.isArray(value) ? value.length : value));
    ViewMgr.it.push(ItemRewardDialog, [[coins, gems], () => heard.push('closed'), origin, true]);
    await pass(100);
    const cells = open<ItemRewardDialog>().view.listItem.cells as ItemBoxNew[];
    // The gems come first although they were passed second, and they alone carry the mark, because
    // `give` lists their id.
    expect(cells.map(({ vo, imgGive }) => [vo, !!imgGive?.visible])).toEqual([
      [gems, true],
      [coins, false],
    ]);
    // The dialog closes without a tap, because these rewards come from the story (`MainlineProxy`).
    await pass(1400);
    // The order matters: the two new items are reported first, then the closing of the dialog, and
    // the caller's handler runs last.
    expect(heard).toEqual([2, 'ItemRewardDialog', 'closed']);
  });
});

it('rewards wait while other rewards are shown, and each caller is told when its dialog closes', async () => {
  const shown: unknown[] = [];
  // `pushByName` gets only a string, so the class is registered under its name first.
  ViewMgr.it.register([ItemRewardDialog]);
  // All three are pushed before any time passes, so the second and third have to wait. Each
  // handler records the count of its own dialog.
  for (const count of [1, 2, 3]) ViewMgr.it.pushByName('ItemRewardDialog', [items(count), () => heard.push(count)]);
  for (let i = 0; i < 3; i++) {
    await pass(300);
    shown.push(open<ItemRewardDialog>().view.listItem.array.length);
    // Closing the current dialog lets the next one open during the following `pass`.
    ViewMgr.it.pop();
  }
  await pass(400);
  expect([shown, heard, ViewMgr.it.getNameList()]).toEqual([[1, 2, 3], [1, 2, 3], '']);
});

it.each([
  ['the button', 1],
  ['a tap beside it', 0],
])('the dialog with extra rewards, closed by %s, calls its handler %i times', async (_, runs) => {
  const ok = vi.fn();
  ViewMgr.it.push(ItemRewardExtraDialog, [items(2), ok, [], '', '再来一次']);
  await pass(600);
  const { btnOK, boxExtraItem } = open<ItemRewardExtraDialog>().view;
  expect(boxExtraItem.visible).toBe(false);
  // `runs` is both the expected number of calls and the choice of what to tap. The mask closes the
  // dialog without `onClickOK`, so the handler isn't called.
  if (runs) tap(btnOK);
  else tap(LayerMgr.it.container.findByName('mask') as Node, 5, 5);
  await pass(400);
  expect([ViewMgr.it.getNameList(), ok.mock.calls.length]).toEqual(['', runs]);
});

it('the number to buy stays within its limits, and is passed to the caller', async () => {
  const confirm = vi.fn();
  ViewMgr.it.push(CommonBuyConfirmDialog2, [null, new ItemVO(eItem.DIAMONDS, 20), confirm, null, 3]);
  await pass(300);
  const { btnMinus, btnPlus, btnMax, btnConfirm, lbCount, lbPrice } = open<CommonBuyConfirmDialog2>().view;
  // The number starts at 1 and the limit is 3. Minus leaves it at 1, plus makes it 2, max makes it
  // 3, and another plus changes nothing. The price follows at 20 for each.
  const seen = [btnMinus, btnPlus, btnMax, btnPlus].map((button) => {
    tap(button);
    return `${lbCount.text} ${lbPrice.text}`;
  });
  tap(btnConfirm);
  expect([seen, confirm.mock.calls]).toEqual([['1 20', '2 40', '3 60', '3 60'], [[3]]]);
});

// A double `<br>` starts a new section. The first underscore ends the title, and later ones become
// line breaks unless the last argument is true.
it.each([
  ['sections', [0, 'A_b_c<br><br>D_e'], ['A|b\nc', 'D|e']],
  ['underscores that are kept', [0, 'A_b_c', '', false, true], ['A|b_c']],
  ['the text from its data table', [10, '', '', false], ['加入商会', '商会建设']],
  ['nothing if there is no text', [-1, ''], []],
])('the help dialog shows %s', (_, args, expected) => {
  ViewMgr.it.push(CommonHelpDialog, args);
  const { panel } = open<CommonHelpDialog>().view;
  const sections = (panel.content.children as CommonHelpItem[]).map(({ htmlTitle, htmlContent }) =>
    [htmlTitle, htmlContent].map((label: Label) => label.text).join('|'),
  );
  expect(panel.visible).toBe(expected.length > 0);
  // Each text is cut to the length of the expected one, so the longer texts from the data table
  // need only begin with it. A surplus section makes the test fail.
  expect(sections.map((text, index) => text.slice(0, expected[index].length))).toEqual(expected);
});
