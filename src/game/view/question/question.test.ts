/** Tests of the questionnaire (有奖问卷): answers must be complete, and the reward can be claimed once. */
import { beforeEach, expect, it } from 'vitest';
import { DynamicActivityNames } from '../../../core/defs/DynamicActivityNames';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NodeEvent, type Panel } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { QuestionnaireProxy } from '../../../model/question/QuestionnaireProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { QuestionnaireAnswerItem } from './item/QuestionnaireAnswerItem';

/**
 * Plays the questionnaire through its screen: the helpers find the questions in the displayed node
 * tree and tap their options, and the tests compare what is then shown, owned or rejected. Before
 * each test a new game is started with the screen already open, so no answers carry over from one
 * test to the next.
 */
let player: TestPlayer;

/**
 * Finds the page by its number of children: besides the questions it holds the introduction and
 * the space at the end, so it has more than two. The filter then drops those two.
 */
function cells() {
  const page = player.find<Panel>('panel').content.children.find(({ children }) => children.length > 2);
  return (page?.children ?? []).filter((node) => node instanceof QuestionnaireAnswerItem);
}
const asked = () => cells().map(({ titleRefId }) => titleRefId);
const cellOf = (titleId: number) => cells().find(({ titleRefId }) => titleRefId === titleId)!;
/**
 * Options count from 1 here, but the children from 0, so option 2 is children[1].
 */
const choose = (titleId: number, option: number) =>
  cellOf(titleId).boxOptions.children[option - 1].event(NodeEvent.Tap);
const hasBadge = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.Questionnaire));

beforeEach(async () => {
  ({ player } = await game({ player: { level: 9 }, open: 'QuestionnaireMainView' }));
});

it('adds a further question for one option, and removes it when the player chooses another option', () => {
  expect(asked()).toEqual([1, 3, 4]);
  choose(1, 2);
  expect(asked()).toEqual([1, 2, 3, 4]);
  choose(1, 1);
  expect(asked()).toEqual([1, 3, 4]);
});

it('scrolls down to the text field of the option "other", and back when the field is hidden', async () => {
  const { vScrollBar } = player.find<Panel>('panel');
  const positions = [vScrollBar.value];
  // Each tap on the same option switches it on or off in turn, so four taps show and hide the text
  // field twice.
  for (let taps = 0; taps < 4; taps++) {
    choose(3, 4);
    // The screen scrolls one frame after the tap, so the position can't be read at once.
    await player.wait(100);
    positions.push(vScrollBar.value);
  }
  const [start, below] = positions;
  expect([below > start, positions]).toEqual([true, [start, below, start, below, start]]);
});

it('accepts only complete answers, and gives the reward once', async () => {
  // This choice adds question 2, which must then be answered as well.
  choose(1, 2);
  choose(2, 1);
  choose(3, 4);
  cellOf(4).lblInput.text = '再开几家茶楼';
  // The option "other" needs a text, which is missing here.
  await player.tap('btnCommit');
  expect([player.screen, player.sees('lbTips')]).toEqual(['QuestionnaireMainView', true]);
  cellOf(3).lbOtherAnswer.text = '猫';
  await player.tap('btnCommit');
  // The badge stays on, because the reward is still unclaimed.
  expect([player.screen, hasBadge()]).toEqual(['QuestionRewardDialog', true]);
  await player.close();
  // The answers are already submitted, so the button now opens the reward dialog again.
  await player.tap('btnCommit');
  expect(player.screen).toBe('QuestionRewardDialog');

  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnGet');
  expect([player.owns(eItem.DIAMONDS) - before, QuestionnaireProxy.re.checkQuestionOpen()]).toEqual([100, false]);
  // The badge is refreshed with a delay, because its controller throttles the notification.
  await player.wait(1000);
  expect(hasBadge()).toBe(false);
  await expect(QuestionnaireProxy.re.requestQuestionReward('question_0')).rejects.toBeTruthy();
});

it('opens the reward dialog at once if the answers were submitted before', async () => {
  await player.close();
  const answers = [
    { refId: 1, selectId: [11] },
    { refId: 3, selectId: [31] },
  ];
  // Rejected because question 4 has no answer. The same list is accepted once that answer is
  // added.
  await expect(QuestionnaireProxy.re.requestQuestionCommit('question_0', answers)).rejects.toBeTruthy();
  await QuestionnaireProxy.re.requestQuestionCommit('question_0', [...answers, { refId: 4, input: '很好' }]);
  await player.open('QuestionnaireMainView');
  expect(player.screen).toBe('QuestionRewardDialog');
});

it('closes when its timed activity ends', () => {
  const activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Question);
  EventCenter.eventAll(DynamicActivityNames.ACTIVITY_REMOVE, activity!);
  expect([player.screen, player.tip()]).toEqual(['', '活动已结束']);
});
