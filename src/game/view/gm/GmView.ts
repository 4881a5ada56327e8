/**
 * Test console (GM), where testers send commands to the server, give themselves items, start the new-player guide and
 * test fonts.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import { localStore } from '../../../core/util/localStore';
import { Dialog, escapeMarkup, NodeEvent, timer } from '../../../engine';
import { GmViewUI } from '../../../gen/ui/ui/gm/GmViewUI';
import { GuideMgr } from '../../../guide/GuideMgr';
import { GuideNewRefMgr } from '../../../guide/GuideNewRefMgr';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GmEnum } from '../../../model/gm/GmEnum';
import { type GmItemRow, GmUtils } from '../../../model/gm/GmUtils';
import { hasGm } from '../../../model/gm/hasGm';
import { SysLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { FontTest } from './FontTest';
import { GmItem } from './item/GmItem';

/** Key under which the device stores the label of the last chosen command. */
const KEPT = 'gmMsg';
/** Command that announces a newly unlocked feature. The console closes so that it doesn't cover the announcement. */
const CLOSING = 'triggerGuideFuncBC';
/** Id of the activity that `btnTrial` opens. Players choose a prize there, and draw until they win it. */
const TRIAL = 'TEMP_10519_25562';
const TAGS = { scale: 0.8, columns: 5, width: 128, height: 58 };

export class GmView extends BaseMediator<GmViewUI> {
  static override readonly NAME = 'GmView';
  /** Players who may not use the console get an empty dialog, which closes at once. */
  override readonly layout = hasGm() ? GmViewUI : (Dialog as typeof GmViewUI);

  private command = '';
  private tags: CommonTagBtn2[] = [];
  private fontTest: FontTest | null = null;

  override onInitUI() {
    if (!hasGm()) return this.destroy();
    const { view } = this;
    GmUtils.setTypeList();
    view.comGm.labels = GmEnum.labels.join(',');
    view.comGm.selectedIndex = Math.max(0, GmEnum.labels.indexOf(localStore.get(KEPT) ?? ''));
    timer.frameOnce(2, this, () => {
      view.comGm.selectHandler = () => this.selectCommand();
    });
    this.selectCommand();
    this.buildTags();
    this.showItems(GmUtils.getTypeList(GmUtils.ALL));
    view.btnGm.on(NodeEvent.Tap, this, this.send);
    view.btnSearch.on(NodeEvent.Tap, this, () => this.showItems(GmUtils.getNameList(view.inputSearch.text)));
    opens(view.btnTrial, 'SkyGiftMainView', () => [TRIAL, 1]);
  }

  override onClose() {
    this.fontTest?.stop();
    this.fontTest = null;
    this.tags = [];
    const { comGm } = this.view;
    if (comGm) localStore.set(KEPT, GmEnum.labels[comGm.selectedIndex] ?? '');
    super.onClose();
  }

  // ---- commands and tests

  private selectCommand() {
    const template = GmEnum.templates[this.view.comGm.selectedIndex];
    if (template) this.apply(template);
    else this.view.inputGm.text = '';
  }

  /**
   * Selects a command from a template, such as "setLevel,10".
   * Two or more sample arguments are filled into the input field. A single one is only shown as a hint.
   */
  private apply(template: string) {
    SysLog.info('select gm:', template);
    const [command, ...args] = template.split(',');
    this.command = command;
    this.view.inputGm.text = args.length > 1 ? args.join(',') : '';
    this.view.tipsLabel.text = template;
  }

  private send() {
    const { text } = this.view.inputGm;
    // Uses `command`, because the drop-down list may show another command: it doesn't change when the tester taps a
    // game item.
    if (GmEnum.templates[GmEnum.GUIDE].startsWith(`${this.command},`)) return this.startGuide(Number(text));
    if (text === 'testfont' || text === 'testhtml') return this.testFonts(text === 'testfont' ? 'font' : 'html');
    const { command } = this;
    const arg = text.split(',');
    UIHelper.showTips(escapeMarkup(`${command},${arg.join(',')} 发送成功`));
    // The player has already seen a success message. If the server refuses the command, an error message follows.
    SocketClient.it.send(CmdCode.GmCommand, { command, arg });
    if (command.includes(CLOSING)) this.destroy();
  }

  private startGuide(groupId: number) {
    const group = GuideNewRefMgr.it.getGroup(groupId);
    if (group) void GuideMgr.it.triggerAndStart(group);
    else UIHelper.showTips('没有这个引导组');
  }

  private testFonts(kind: 'font' | 'html') {
    this.fontTest?.stop();
    this.fontTest = new FontTest(kind);
    this.fontTest.start();
  }

  // ---- list of items by type

  private buildTags() {
    this.tags = GmUtils.types.map(([type, label], index) => {
      const tag = this.view.boxTags.addChild(new CommonTagBtn2());
      tag.scale.set(TAGS.scale);
      tag.pos((index % TAGS.columns) * TAGS.width, Math.floor(index / TAGS.columns) * TAGS.height);
      tag.setData(label, index === 0);
      tag.on(NodeEvent.Tap, this, () => this.selectType(index, type));
      return tag;
    });
  }

  private selectType(index: number, type: number) {
    for (const [place, tag] of this.tags.entries()) tag.selected = place === index;
    this.showItems(GmUtils.getTypeList(type || GmUtils.ALL));
  }

  private showItems(rows: readonly GmItemRow[]) {
    const { list } = this.view;
    GameUtil.setMouseHandlerList(list, [...rows], GmItem, (index: number) =>
      this.apply(GmUtils.addItemGm(rows[index].refId)),
    );
    list.scrollTo(0);
  }
}
