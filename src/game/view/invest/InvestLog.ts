/**
 * Screen with the logs of the guild war (商会争锋), one on each tab: all battles, the player's battles, players who have
 * attacked the player, and where the player's teams went and what they earned.
 */
import { EInvestLogType } from '../../../core/defs/EInvestLogType';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { hearChoices } from '../../../core/util/listBinding';
import type { List, Node } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { InvestLogUI } from '../../../gen/ui/ui/invest/InvestLogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestLogEnemyItem } from './item/InvestLogEnemyItem';
import { InvestLogMyItem } from './item/InvestLogMyItem';
import { InvestLogRecordItem } from './item/InvestLogRecordItem';
import { InvestLogServerItem } from './item/InvestLogServerItem';
import { InvestLogTab } from './item/InvestLogTab';
import { RPInvestPath } from './RPInvestPath';

/**
 * Shows one of four logs at a time, each in a list of its own. A table gives every tab its title,
 * hint, row class and loader. Choosing a tab switches the visible list, then draws rows kept from
 * an earlier visit or loads them first. The position in the table is also the index of the list,
 * of the kept rows and of the red point, so the order of the tabs must stay the same everywhere.
 */
type Rows = readonly unknown[];
/**
 * The entry is untyped because each tab has entries of a different type.
 */
type Row = Node & { setData(entry: any): unknown };

interface Tab {
  title: string;
  tip: string;
  row: new () => Row;
  fetch(): Promise<Rows> | Rows;
}

/**
 * Sorts a copy, latest first. The times are subtracted as bigint and only the difference becomes a
 * number, as sort needs: for 5n and 8n it is 3, so 8n comes first.
 */
const newest = <Entry extends { time: bigint }>(entries: readonly Entry[]) =>
  [...entries].sort((a, b) => Number(b.time - a.time));

/**
 * Positions in the table of tabs below, not log types.
 */
const [MY_BATTLES, ENEMIES] = [1, 2];
const CHALLENGED = 2;

const tabs: readonly Tab[] = [
  {
    title: Lang.m153,
    tip: Lang.m168,
    row: InvestLogServerItem,
    fetch: async () => newest((await InvestProxy.re.sendInvestLog(EInvestLogType.Server)).globalLog),
  },
  {
    title: Lang.m154,
    tip: Lang.m168,
    row: InvestLogMyItem,
    fetch: async () => newest((await InvestProxy.re.sendInvestLog(EInvestLogType.My)).personalLog),
  },
  {
    title: Lang.m155,
    tip: Lang.m169,
    row: InvestLogEnemyItem,
    // Comes from information the client already holds, without a request, and is empty until that
    // exists.
    fetch: () => InvestProxy.re.getInvestInfoVO()?.getHostilityList() ?? [],
  },
  {
    title: Lang.m156,
    tip: '',
    row: InvestLogRecordItem,
    async fetch() {
      const { investLog } = await InvestProxy.re.sendInvestLog(EInvestLogType.Invest);
      // Sent only after the log has arrived, so a failed request marks nothing as read.
      void InvestProxy.re.sendInvestRead();
      // Leaves out attacks that the player's team has repelled. Their text in the log would wrongly say that the team
      // was driven out.
      return newest(investLog.filter(({ type, win }) => type !== CHALLENGED || !win));
    },
  },
];

export class InvestLog extends BaseMediator<InvestLogUI> {
  static override readonly NAME = 'InvestLog';
  static override readonly fnId = eFnId.Invest;
  override readonly layout = InvestLogUI;

  private index = 0;
  /**
   * Rows by tab index, kept for as long as this screen exists.
   */
  private readonly known = new Map<number, Rows>();

  override onInitUI() {
    const { listTab } = this.view;
    listTab.itemRender = InvestLogTab;
    listTab.renderHandler = (tab: InvestLogTab, index: number) => {
      tab.show(tabs[index].title, index === this.index);
      RPMgr.setNode(tab, RPInvestPath.reportTabPath(index));
    };
    hearChoices(listTab, (index) => this.choose(index));
    listTab.array = [...tabs];
    this.choose(0);
  }

  private get lists(): List[] {
    const { list0, list1, list2, list3 } = this.view;
    // Must follow the order of the tabs.
    return [list0, list1, list2, list3];
  }

  private async choose(index: number) {
    const { listTab, lblTips } = this.view;
    this.index = index;
    listTab.refresh();
    lblTips.text = tabs[index].tip;
    for (const [place, list] of this.lists.entries()) {
      list.visible = place === index;
      // Removes the hint for an empty log from every list, including the one just left.
      EmptyTip.checkTip(false, '', list);
    }
    if (index === MY_BATTLES)
      this.sendNotification(NotifyName.CheckRPToggle, false, RPInvestPath.reportTabPath(MY_BATTLES));
    const known = this.known.get(index);
    if (known) return this.show(index, known);
    // Clears old rows while the new ones load, which matters for the enemies, as they are loaded
    // on every visit.
    this.lists[index].array = [];
    const rows = await tabs[index].fetch();
    if (this.view?.destroyed !== false) return;
    // Caches the loaded entries, except the list of enemies: the server can change that list while this screen is open.
    if (index !== ENEMIES) this.known.set(index, rows);
    // The player may have moved on during the request. If they go from tab 0 to tab 3, a late
    // reply for tab 0 is kept but not drawn.
    if (index === this.index) this.show(index, rows);
  }

  private show(index: number, rows: Rows) {
    const list = this.lists[index];
    // The row class and handler go in before the array, so that rows are drawn with those of this
    // tab.
    list.itemRender = tabs[index].row;
    list.renderHandler = (row: Row, place: number) => row.setData(rows[place]);
    list.array = [...rows];
    EmptyTip.checkTip(!rows.length, Lang.m167, list);
  }
}
