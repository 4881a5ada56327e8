/** Tests the dialog where the player chooses a talent (staff member) for a mission. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loadTables } from '../../../../core/testing/loadTables';
import { classRegistry, clock, loader, Node, stage } from '../../../../engine';
import { serveFiles } from '../../../../engine/testing/files';
import { tap } from '../../../../engine/testing/pointer';
import { AppFacade } from '../../../../framework/AppFacade';
import { forgetSingles } from '../../../../framework/single';
import { LayerMgr } from '../../../../mg/view/common/LayerMgr';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { Candidate } from '../../../../model/talent/PositionVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { TalentAppointmentDispatchDialog } from './TalentAppointmentDispatchDialog';
import '../../../../testing/layouts';

/**
 * The test opens the dialog with no staff, then supplies three and sends the notification that
 * makes it draw again. This plain row stands in for the real list cell: it is registered under the
 * class name that the dialog looks up, and it carries the talent's id as its node name, so the
 * test can read the order of the rows. Time moves only through `pass`, because the clock is held.
 */
class Row extends Node {
  constructor() {
    super();
    this.size(600, 80);
  }
  setData({ talentRefId }: Candidate) {
    this.name = String(talentRefId);
  }
}

beforeEach(async () => {
  clock.hold();
  forgetSingles();
  await loadTables();
  loader.fetchFile = serveFiles({});
  classRegistry.add('TalentAppointmentDispatchItem', Row);
  LayerMgr.it.init();
  ViewMgr.it.init();
});
afterEach(() => {
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
  clock.release();
});

/**
 * Runs 30 frames of 20 ms, 600 ms in total.
 */
function pass() {
  for (let i = 0; i < 30; i++) {
    clock.move(20);
    stage.step();
  }
}

it('lists new talents (staff members) by their chance of success, and calls `select` with the chosen one', () => {
  // Reassigned later. The dialog gets a function that reads this variable, so its next draw sees
  // the new list.
  let staff: Candidate[] = [];
  const select = vi.fn();
  ViewMgr.it.push(TalentAppointmentDispatchDialog, [() => staff, select]);
  pass();
  const { view } = ViewMgr.it.getTop() as TalentAppointmentDispatchDialog;
  expect([view.boxChannel.visible, view.listTalent.visible]).toEqual([true, false]);
  // Text and numbers are mixed on purpose: compared as numbers, 80, 62.5 and 35 give the ids 2, 3,
  // 1.
  staff = [
    { talentRefId: 1, successRate: '35' },
    { talentRefId: 2, successRate: 80 },
    { talentRefId: 3, successRate: '62.5' },
  ];
  AppFacade.it.sendNotification(CmdCode.TalentActiveBc);
  pass();
  expect([view.boxChannel.visible, ...[0, 1, 2].map((i) => view.listTalent.getCell(i)?.name)]).toEqual([
    false,
    '2',
    '3',
    '1',
  ]);
  tap(view.listTalent.getCell(1) as Node);
  pass();
  // The dialog sorts the array in place, so `staff[1]` is now the talent with id 3, the same one
  // as in the tapped second row.
  expect(select.mock.calls).toEqual([[expect.objectContaining({ refId: 3, talentInfoVO: staff[1] })]]);
  expect(ViewMgr.it.getMediatorCount()).toBe(0);
});
