/** Screen where players create an account or log in. Websites and app stores with their own login don't show it. */
import { md5 } from 'js-md5';
import { Global } from '../../../core/defs/Global';
import { Lang } from '../../../core/text/Lang';
import { localStore } from '../../../core/util/localStore';
import { escapeMarkup, NodeEvent } from '../../../engine';
import { AccountDialogUI } from '../../../gen/ui/ui/login/AccountDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ResLoading } from '../../../mg/view/common/ResLoading';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { Http } from '../../../runtime/net/Http';
import type { SdkCallback } from '../../../sdk/SdkPlatform';
import { showVersions } from './showVersions';

declare global {
  interface ScreenArgs {
    AccountDialog: SdkCallback | null | undefined;
  }
}

interface AccountAnswer {
  code?: number;
  /** Reason why the request was refused, for the player. */
  desc?: string;
}

const REFUSED = -100;
const LOGGED_IN = 2;
const ACTIVE = 1;

export class AccountDialog extends BaseMediator<AccountDialogUI> {
  static override readonly NAME = 'AccountDialog';
  override readonly layout = AccountDialogUI;
  override readonly fillsScreen = true;

  /** Adds no default background, because the layout has its own picture. */
  override addDefaultBg() {}

  override onInitUI() {
    const { view } = this;
    // Otherwise the loading animation would cover the form.
    ResLoading.it.hide();
    ViewMgr.it.clearLoading();
    this.fitItemsBottomHeight = [view.boxVersion];
    showVersions(view);
    MusicManager.ins().playMusic('denglu');
    view.inputUsername.text = localStore.get(userNameKey()) ?? '';
    view.labReg.on(NodeEvent.Tap, this, this.onTapRegister);
    view.btnLogin.on(NodeEvent.Tap, this, this.onTapLogin);
  }

  private get account() {
    const { inputUsername, inputPassword } = this.view;
    return { userName: inputUsername.text, password: inputPassword.text };
  }

  private async onTapRegister() {
    const { userName, password } = this.account;
    if (!userName || !password) return UIHelper.showTips(Lang.p513);
    const { registerUrl, channelPackCode, partitionKey, smallChannelSimpleName } = GameConfig.gameConfig();
    const more = {
      channelName: channelPackCode ?? '',
      bigChannel: partitionKey ?? '',
      smallChannel: smallChannelSimpleName ?? '',
      mobileKey: 'windows',
      status: ACTIVE,
    };
    if (await this.ask(registerUrl, () => this.onTapRegister(), more)) UIHelper.showTips(Lang.p512);
  }

  private async onTapLogin() {
    const { userName } = this.account;
    if (!(await this.ask(GameConfig.gameConfig().loginUrl, () => this.onTapLogin()))) return;
    localStore.set(userNameKey(), userName);
    const callback = this.getArgs<'AccountDialog'>();
    this.destroy();
    if (!callback) return;
    Global.isSdkLogin = true;
    const { userType } = GameConfig.gameConfig();
    callback({ sign: Lang.p514, loginCheckTime: 0, userType, openId: userName, result: LOGGED_IN });
  }

  /**
   * Sends the form to the account server, and disables the buttons until it answers. Returns true if the server accepts
   * it.
   * If the server can't be reached, a dialog asks the player to try again, and then calls `again`.
   */
  private async ask(path = '', again: () => unknown, more: object = {}): Promise<boolean> {
    const { btnLogin, labReg } = this.view;
    const { bridgeUrl = '', userType = '' } = GameConfig.gameConfig();
    const { account } = this;
    const fields = { ...account, userType, openId: account.userName, ...more };
    btnLogin.mouseEnabled = labReg.mouseEnabled = false;
    const answer = await Http.post<AccountAnswer>(bridgeUrl + path, fields, true).catch(() => null);
    if (this._isClose) return false;
    btnLogin.mouseEnabled = labReg.mouseEnabled = true;
    if (answer && Number(answer.code) !== REFUSED) return true;
    if (answer) UIHelper.showTips(escapeMarkup(answer.desc ?? ''));
    else UIHelper.showGameTipsDialog({ content: Lang.p1, isSingleBtn: true, confirmCallback: again });
    return false;
  }
}

/** Key under which the last user name is stored on the device. Each web address has its own. */
function userNameKey() {
  return `${md5(globalThis.location?.href ?? '')}_username`;
}
