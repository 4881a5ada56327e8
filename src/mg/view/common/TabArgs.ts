/** Arguments of a screen with tabs: the tab to open, data for the screen, and arguments for the tab page. */
export class TabArgs {
  tabIndex = 0;
  data: any = null;
  subArgs: any = null;

  static create(fields: Partial<TabArgs> = {}): TabArgs {
    return Object.assign(new TabArgs(), fields);
  }
}
