/** Tells the log which screens are open. `ViewMgr` replaces the empty `stack` at startup. */
export interface OpenScreens {
  getTop(): { getMediatorName(): string } | undefined;
  /** Returns the names of the open screens from bottom to top, separated by ",". */
  getNameList(): string;
}

export const openScreens: { stack: OpenScreens } = { stack: { getTop: () => undefined, getNameList: () => '' } };
