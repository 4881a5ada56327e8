/** Tests of short messages and of the dialog for questions. The test controls the clock. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { NotifyName } from '../../../core/defs/NotifyName';
import { loadTables } from '../../../core/testing/loadTables';
import { Lang } from '../../../core/text/Lang';
import { classRegistry, clock, type Label, loader, Node, NodeEvent, runningTap, stage, tapNode } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { AppFacade } from '../../../framework/AppFacade';
import { forgetSingles } from '../../../framework/single';
import { LayerMgr } from '../common/LayerMgr';
import { ViewMgr } from '../common/ViewMgr';
import type { CommonAlertDialog } from './CommonAlertDialog';
import { TipsManager } from './TipsManager';
import { UIHelper } from './UIHelper';
import '../../../testing/layouts';
import { pass } from '../../../engine/testing/pass';

beforeEach(async () => {
  clock.hold();
  forgetSingles();
  // The placeholder `{0}` gets its value from the arguments of `showTips`: code 102 with '铜板'
  // becomes '铜板不足'. Code 1001 has no row here, so it exercises the fallback text.
  await loadTables({ ResultCodeRef: [{ refId: 102, tip: '{0}不足' }] });
  loader.fetchFile = () => Promise.resolve(null);
  LayerMgr.it.init();
  ViewMgr.it.init();
});
// The hooks are removed through `LayerMgr.it`, so this has to happen while that is still the
// instance that `beforeEach` set up.
afterEach(() => {
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
  clock.release();
});

/**
 * Looks up the top view at each call, so call it again after another question has opened. The cast
 * checks nothing.
 */
const alert = () => ViewMgr.it.getTop() as CommonAlertDialog | undefined;

describe('the dialog for questions', () => {
  it.each([
    ['asks', {}, { cancel: true, confirm: '确 定', x: 456, text: true }],
    [
      'only tells something',
      { isSingleBtn: true, confirmTitle: '好' },
      { cancel: false, confirm: '好', x: 330, text: true },
    ],
    ['asks for money', { from: NotifyName.DIAMOND_BUY, ext: ['a', '', 'b'] }, { cancel: true, text: false }],
  ])('shows the right buttons when it %s', (_, fields, expected) => {
    UIHelper.showGameTipsDialog({ content: '?', ...fields });
    const { btnCancel, btnConfirm, htmlContent } = alert()!.view;
    const seen = { cancel: btnCancel.visible, confirm: btnConfirm.label, x: btnConfirm.x, text: htmlContent.visible };
    // `toMatchObject` compares only the fields listed in the row. The row about money therefore
    // leaves the label and position of the confirm button unchecked.
    expect(seen).toMatchObject(expected);
  });

  it.each([
    ['the answer yes', (view: CommonAlertDialog['view']) => tap(view.btnConfirm), [1, 0]],
    ['the answer no', (view: CommonAlertDialog['view']) => tap(view.btnCancel), [0, 1]],
    ['a tap beside it', () => tap(LayerMgr.it.container.findByName('mask') as Node, 5, 5), [0, 0]],
    [
      'the answer yes after a logout',
      (view: CommonAlertDialog['view']) => {
        // The view was fetched before the logout, so the tap below still reaches its button. Even
        // then neither callback may run.
        AppFacade.it.sendNotification(NotifyName.OPEN_LOGIN_VIEW);
        tap(view.btnConfirm);
      },
      [0, 0],
    ],
  ])('closes after %s, and runs no other callback', (_, act, runs) => {
    const [yes, no] = [vi.fn(), vi.fn()];
    UIHelper.showConfirmView('?', yes, no);
    // Time is in milliseconds. The question gets 400 to open before the tap, and as long again to
    // close before the result is read.
    pass(400);
    act(alert()!.view);
    pass(400);
    expect([ViewMgr.it.getNameList(), yes.mock.calls.length, no.mock.calls.length]).toEqual(['', ...runs]);
  });

  it('keeps the first question while the dialog is open, but shows a new question while the dialog closes', () => {
    const [first, second] = [vi.fn(), vi.fn()];
    UIHelper.showConfirmView('first', first);
    UIHelper.showConfirmView('second', second);
    const open = alert()!.view.htmlContent.text;
    pass(400);
    tap(alert()!.view.btnConfirm);
    // Much shorter than the 400 given elsewhere for closing, so the third question arrives while
    // the dialog is still on its way out.
    pass(60);
    UIHelper.showCommonTipsView('third', second);
    pass(400);
    const { htmlContent, btnCancel, btnConfirm } = alert()!.view;
    expect([open, first.mock.calls.length, htmlContent.text, btnCancel.visible]).toEqual(['first', 1, 'third', false]);
    tap(btnConfirm);
    // `second` was also passed with the ignored question. A single call shows that only the third
    // question ran it.
    expect(second).toHaveBeenCalledOnce();
  });

  it('treats the tap that opened the question as the cause of the confirmed action', () => {
    const button = new Node();
    // Returns the node whose tap is being handled when the callback runs. The result must be
    // `button`, although the player has just tapped `btnConfirm`.
    const send = vi.fn(() => runningTap()?.node);
    button.on(NodeEvent.Tap, button, () => UIHelper.showConfirmView('?', send));
    tapNode(button);
    pass(400);
    tap(alert()!.view.btnConfirm);
    expect(send).toHaveReturnedWith(button);
  });

  it('can only be confirmed when its countdown is over', () => {
    const confirm = vi.fn();
    UIHelper.showCommonConfirmViewWithTimer('?', confirm, 2);
    const { btnConfirm } = alert()!.view;
    const labels = [btnConfirm.label];
    // Shifts all later readings to the middle of a second: the labels are read at 0, 1.5 and 2.5
    // seconds. The tap at 0.5 seconds must have no effect, hence the 0 calls expected below.
    pass(500);
    tap(btnConfirm);
    for (let second = 0; second < 2; second++) {
      pass(1000);
      labels.push(btnConfirm.label);
    }
    expect([labels, confirm.mock.calls.length]).toEqual([['2秒', '1秒', Lang.p300], 0]);
    tap(btnConfirm);
    expect(confirm).toHaveBeenCalledOnce();
  });
});

describe('short messages', () => {
  // Reads the messages on screen at the moment of the call. The text is the last child of each
  // tip.
  const lines = () =>
    (LayerMgr.it.tipsLayer.children as Node[]).map((tip) => ({ y: tip.y, text: (tip.children.at(-1) as Label).text }));

  it.each([
    ['a text', ['{0}到', null, '货'], '货到'],
    ["the server's code", [102, null, '铜板'], '铜板不足'],
    ['a code that has no text', [1001], `${Lang.p161}-1001`],
    ['nothing', [null], undefined],
    ['broken markup', ['1 <2'], '1 <2'],
  ])('show the right text for %s', (_, args, text) => {
    UIHelper.showTips(...(args as [unknown]));
    // With no message on screen, `lines()[0]` is undefined, which is what the row for `null`
    // expects.
    expect(lines()[0]?.text).toBe(text);
  });

  it('offer more coins if the player has too few', () => {
    const moneyNotEnough = vi.fn();
    // Must be registered before the message is shown, so that `ItemUtils` can be found by its
    // name.
    classRegistry.add(
      'ItemUtils',
      class {
        static moneyNotEnough = moneyNotEnough;
      },
    );
    UIHelper.showTips(Lang.p160);
    expect(moneyNotEnough).toHaveBeenCalledOnce();
  });

  it.each([
    ['drop old totals', (n: number) => `招募伙计${20 + n}<font>+1</font>`, ['招募伙计20+1', '招募伙计31+1']],
    ['add up gains', () => '势力<font>+7</font>', ['势力+7', '势力+77']],
  ])('%s before they appear', (_, text, shown) => {
    // All 12 messages arrive before any time passes. The first is shown as it is, and the other 11
    // merge into one: totals 21 to 31 leave only 31, while gains add up to 11 × 7 = 77.
    for (let taps = 0; taps < 12; taps++) TipsManager.it.showTextTopTips(text(taps));
    const seen = new Set<string>();
    for (let time = 0; time < 30_000; time += 100) {
      // A set keeps the order of insertion, so `seen` also records the order in which texts first
      // appeared.
      for (const { text } of lines()) seen.add(text);
      pass(100);
    }
    expect([...seen].map((text) => text.replace(/<[^>]*>/g, ''))).toEqual(shown);
  });

  it('show a repeated text only once, but a text with a number each time', () => {
    for (let taps = 0; taps < 12; taps++) {
      UIHelper.showTips('购买成功');
      pass(100);
    }
    for (let gains = 0; gains < 2; gains++) UIHelper.showTips('木材 +1');
    expect(lines().map(({ text }) => text)).toEqual(['购买成功', '木材 +1', '木材 +1']);
    pass(5_000);
  });

  it('all appear if many arrive at once, each on a line of its own', () => {
    const texts = Array.from({ length: 20 }, (_, index) => `tip ${index}`);
    for (const text of texts) UIHelper.showTips(text);
    const seen = new Set<string>();
    // Sampling starts only after this wait, so the first message must still be visible after 900
    // ms, or it would be missing from `seen`.
    pass(900);
    const places = lines().map(({ y }) => Math.round(y));
    // Of the 20 messages, those on screen now must occupy exactly 8 different heights.
    expect(new Set(places).size).toBe(8);
    for (let time = 0; time < 12_000; time += 100) {
      for (const { text } of lines()) seen.add(text);
      pass(100);
    }
    // Checks that the texts appeared in the order of arrival, and that none is left on screen at
    // the end.
    expect([[...seen], lines()]).toEqual([texts, []]);
  });
});
