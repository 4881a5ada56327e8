/**
 * Sample data with which `npm run shot` draws the screens of story scenes, where players read dialogues and choose
 * answers.
 */
import { eBackgroundMusic } from '../../src/core/defs/eBackgroundMusic';
import { sleep } from '../../src/core/util/sleep';
import { NodeEvent } from '../../src/engine';
import type { BaseMediator } from '../../src/mg/view/common/BaseMediator';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { DialogueRefMgr } from '../../src/model/plot/config/DialogueRefMgr';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // Story scenes close after their last line, so they have no close button.
  NewPlotDialog: { stays: true },
  OpeningView2: { stays: true },
};

const plot = (groupId: number) => ({ groupId, music: eBackgroundMusic.Building });

/** Opens a dialogue, and taps this many times to continue it. */
const after = (groupId: number, taps: number) => async () => {
  ViewMgr.it.pushByName('NewPlotDialog', plot(groupId));
  await sleep(2500);
  const { view } = ViewMgr.it.getMediator('NewPlotDialog') as BaseMediator<any>;
  for (let tap = 0; tap < taps; tap++) {
    view.boxLines.children.at(-1).event(NodeEvent.Tap);
    await sleep(700);
  }
  await sleep(900);
};

export const NewPlotDialog = () => plot(1011);
export const NewPlotDialog$heroine = after(1011, 2);
export const NewPlotDialog$other = after(1011, 6);
export const NewPlotDialog$choice = after(1011, 10);
export const NewPlotDialog$companion = after(1061, 2);
export const NewPlotDialog$thing = after(1061, 7);
export const PlotReviewDialog = () => [DialogueRefMgr.it.getDialogueRefsByGroupId(1011) ?? []];
