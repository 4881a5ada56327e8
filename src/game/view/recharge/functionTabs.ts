/** Adds a tab for each feature to a row of tabs. Tabs are narrower if there are many of them. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import type { eFnId } from '../../../core/defs/eFnId';
import type { Tab } from '../../../engine';
import type { CommonTagBtn2 } from '../common/item/CommonTagBtn2';

const LABEL_SIZE = 28;
const MOST_WIDE = 240;

export const nameOf = (fnId: eFnId) => FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.name ?? '';

/** `room` is the width of the row, in layout pixels. */
export function addFunctionTabs(tab: Tab, fnIds: readonly eFnId[], TabButton: new () => CommonTagBtn2, room = 710) {
  const width = Math.min(MOST_WIDE, (room - (fnIds.length - 1) * tab.space) / fnIds.length);
  for (const fnId of fnIds) {
    const button = new TabButton();
    button.setVarNameAndData(`tabFuncId${fnId}`, nameOf(fnId));
    button.setLabelSize(LABEL_SIZE);
    button.size(width, tab.height);
    tab.addItem(button);
  }
}
