/** How a tabbed screen is opened: on which tab, with what for its page. */
export class TabArgs {
  tabIndex = 0;
  data: any = null;
  subArgs: any = null;

  static create(fields: Partial<TabArgs> = {}): TabArgs {
    return Object.assign(new TabArgs(), fields);
  }
}
