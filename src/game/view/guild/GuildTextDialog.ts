/** Changes words that the guild shows: the base of the dialogs for its announcement and its declaration. */
import { eFnId } from '../../../core/defs/eFnId';
import type { eGuildInfo } from '../../../core/defs/eGuildInfo';
import { Lang } from '../../../core/text/Lang';
import { InputMgr } from '../../../core/util/InputMgr';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { GuildChangeTextDialogUI } from '../../../gen/ui/ui/guild/GuildChangeTextDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildUtil } from '../../../model/guild/GuildUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';

interface Words {
  title: string;
  label: string;
  /** As they stand now. */
  text: string;
  min: number;
  max: number;
  type: eGuildInfo;
}

export abstract class GuildTextDialog extends BaseMediator<GuildChangeTextDialogUI> {
  static override readonly fnId = eFnId.guild;

  private isChecking = false;

  protected abstract get words(): Words;

  override init() {
    this.toDialog();
    this.setViewComponent(new GuildChangeTextDialogUI());
  }

  override onInitUI() {
    const { lbTitle, lbLabel, input, btnConfirm } = this.view;
    const { title, label, text } = this.words;
    lbTitle.text = title;
    lbLabel.text = label;
    input.text = text;
    btnConfirm.on(NodeEvent.Tap, this, this.save);
  }

  override listNotificationInterests() {
    return [CmdCode.GuildChangeBaseInfo, CmdCode.GuildExit];
  }

  override handleNotification() {
    this.destroy();
  }

  private async save({ target }: PointerEvent) {
    const { min, max, type } = this.words;
    const { text } = this.view.input;
    if (this.isChecking || !GuildUtil.checkTextIsValid(text, min, max)) return;
    this.isChecking = true;
    const { result, msg } = await InputMgr.msgSecCheck(text);
    this.isChecking = false;
    if (this._isClose) return;
    if (!result) return UIHelper.showTips(Lang.p536);
    BeMgr.it.bindCode(target, CmdCode.GuildChangeBaseInfo);
    GuildProxy.re.sendGuildChangeBaseInfoReqMsg(type, msg);
  }
}
