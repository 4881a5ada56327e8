/** The open screens as far as analytics asks for them; the view stack takes this place when the client starts. */
export interface OpenScreens {
  getTop(): { getMediatorName(): string } | undefined;
  /** From bottom to top, joined by ",". */
  getNameList(): string;
}

export const openScreens: { stack: OpenScreens } = { stack: { getTop: () => undefined, getNameList: () => '' } };
