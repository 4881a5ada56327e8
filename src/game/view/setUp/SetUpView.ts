/** Settings screen: volume, logout, change of server, help and agreements. */
import { Second, UrlReg } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eNOTICE_TYPE } from '../../../core/defs/eNOTICE_TYPE';
import { eWebsiteType } from '../../../core/defs/eWebsiteType';
import { Global } from '../../../core/defs/Global';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type CheckBox, type HSlider, type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { host } from '../../../framework/host';
import { RPMgr } from '../../../framework/RPMgr';
import { SetUpViewUI } from '../../../gen/ui/ui/setUp/SetUpViewUI';
import { AccountManager } from '../../../login/account/AccountManager';
import { Localization } from '../../../login/localization/Localization';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { NoticeProxy } from '../../../model/notice/NoticeProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { GameMgr } from '../../../model/session/GameMgr';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { WxLocalFile } from '../../../runtime/assets/WxLocalFile';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { once, SdkPlatform } from '../../../sdk/SdkPlatform';
import { openAgreementAddress, showPreDesc } from '../login/agreementPages';

/**
 * Editions of the game that log the player out before the platform switches to another account. In other editions, the
 * platform switches the account first.
 */
const switchingLater: readonly eWebsiteType[] = [
  eWebsiteType.external_test_nlhk,
  eWebsiteType.release_nlhk,
  eWebsiteType.external_test_ios_nlhk,
];
/** How long the game waits for the platform to switch the account. After that, the player is logged out anyway. */
const PATIENCE = 5 * Second;
/**
 * Steps of the button grid that `pack` lays out, and the number of buttons in a row. Neighbouring
 * cells touch, so any gap between buttons must be included in the width and height.
 */
const BUTTON = { width: 188, height: 76, columns: 3 };

/** One kind of sound: its controls, and the names of its properties in `MusicManager`. */
interface Sound {
  slider: HSlider;
  /**
   * Selected means that the sound can be heard, which is the opposite of `muted`.
   */
  toggle: CheckBox;
  /**
   * `MusicManager` counts from 0 to 1, the slider from 0 to 100.
   */
  volume: 'musicVolume' | 'musicVoiceEffects' | 'musicSoundeffects';
  muted: 'mutedMusic' | 'mutedVoiceEffectc' | 'mutedSoundeffectc';
}

/**
 * Sound controls write straight to `MusicManager`, so closing the screen needs no step that saves
 * them. Both ways out of the game, change of server and logout, first set flags in `Global` and
 * then call `forceExitGame`.
 */
export class SetUpView extends BaseMediator<SetUpViewUI> {
  static override readonly NAME = 'SetUpView';
  override readonly layout = SetUpViewUI;

  private sounds: Sound[] = [];
  /**
   * Set by the first tap on logout, so that further taps do nothing. Each opening of the screen
   * resets it.
   */
  private isLeaving = false;

  override onInitUI() {
    this.isLeaving = false;
    const { view } = this;
    const { nickname, playerId, personality } = GlobalData.player;
    view.txtUsername.text = nickname;
    view.txtCode.text = String(playerId);
    view.txtServer.text = AccountManager.ins().getLoginServer()?.name ?? '';
    view.viewHead.setData(personality);
    this.bindSounds();
    this.bindButtons();
    this.showAgreements();
    this.tick();
    timer.loop(Second, this, this.tick);
    EventCenter.ED.on(NotifyName.MAIN_CITY_UPDATE_ICON, this, () => {
      // This handler only hides the button. `pack` must follow, or the grid would keep a hole
      // where the button was.
      if (this.isPhoneBound) view.btnBindPhone.visible = false;
      this.pack();
    });
  }

  private tick() {
    this.view.txtServerTime.text = `${Lang.t48}:${TimerUtils.timeFormat(TimerUtils.serverTime)}`;
  }

  // ---- volume controls

  private bindSounds() {
    const { view } = this;
    this.sounds = [
      { slider: view.sliderMusic, toggle: view.switchMusic, volume: 'musicVolume', muted: 'mutedMusic' },
      { slider: view.sliderVoice, toggle: view.switchVoice, volume: 'musicVoiceEffects', muted: 'mutedVoiceEffectc' },
      { slider: view.sliderEffect, toggle: view.switchEffect, volume: 'musicSoundeffects', muted: 'mutedSoundeffectc' },
    ];
    const music = MusicManager.ins();
    for (const { slider, toggle, volume, muted } of this.sounds) {
      // The value is set before the change handler is added, so filling the slider doesn't write
      // to `MusicManager`. A stored volume of 0.35 puts the slider at 35.
      Object.assign(slider, { min: 0, max: 100, value: music[volume] * 100 });
      slider.on(NodeEvent.Change, this, () => {
        music[volume] = slider.value / 100;
      });
      toggle.on(NodeEvent.Change, this, () => {
        music[muted] = !toggle.selected;
      });
      // Here the handler is already attached, which does no harm: a muted sound gives an
      // unselected box, from which the handler would write the same muted state back.
      toggle.selected = !music[muted];
    }
  }

  // ---- buttons

  private bindButtons() {
    const { view } = this;
    const on = (node: Node, run: (event: PointerEvent) => unknown) => node.on(NodeEvent.Tap, this, run);
    on(view.btnNotice, this.openNotice);
    on(view.btnSwitchServer, this.switchServer);
    on(view.btnLogout, this.logout);
    on(view.btnKefu, () => SdkPlatform.instance.sendMessageToPlatform({ type: 'OPEN_KE_FU' }, () => {}));
    on(view.btnUserCenter, () => SdkPlatform.instance.sendMessageToPlatform({ type: 'OPEN_USER_CENTER' }, () => {}));
    on(view.btnClearCache, this.clearCache);
    on(view.btnCopyCode, () => GameMgr.it.copyText2Clipboard(view.txtCode.text));
    opens(view.btnGuidance, 'KefuMediator');
    opens(view.btnCode, 'UserCDKeyDialog');
    opens(view.btnBindPhone, 'WxBindPhoneView');

    // Hides buttons that do nothing on this device, and buttons of features that aren't open yet.
    view.btnKefu.visible = host.isNative;
    view.btnClearCache.visible = WxLocalFile.isKept;
    view.btnGuidance.visible = Localization.setUpShowKefu && !host.isMiniGame;
    view.btnCode.visible = OpenMgr.checkOpenId(eFnId.exchangeCode);
    const canBind = SdkPlatform.hostCan('sendCode') && OpenMgr.checkOpenId(eFnId.WxBindPhone);
    view.btnBindPhone.visible = canBind && !this.isPhoneBound;
    // The badge is attached only here. That is enough because a button hidden at this point isn't
    // shown again while the screen is open.
    if (view.btnBindPhone.visible) RPMgr.setNode(view.btnBindPhone, RPPathMgr.prePath(eFnId.WxBindPhone));
    Localization.showUserCenter(view.btnUserCenter);
    // Must come after the lines that decide which grid buttons are visible, since `pack` counts
    // and places only those.
    this.pack();
    // Where there is no `location`, the expression in the negation is undefined, so the button
    // stays visible.
    view.btnLogout.visible = !globalThis.location?.href.includes('web=bd');
    // Without the logout button beside it, the button for changing the server moves to the centre.
    if (!view.btnLogout.visible) view.btnSwitchServer.centerX = 0;
    // A missing setting counts as '0' and shows the box. Any other value hides it.
    view.boxShowExitSwitch.visible = (this.config.showExitSwitch ?? '0') === '0';
  }

  private get config(): Partial<Record<string, string>> {
    return GameConfig.gameConfig().channelJsonConfigs ?? {};
  }

  private get isPhoneBound() {
    return WxFunctionProxy.re.isPhoneBound;
  }

  /** Closes the gaps that hidden buttons leave, and fits the height of the screen to the visible buttons. */
  private pack() {
    const { view } = this;
    const { btnBox } = view;
    const shown = btnBox.children.filter(({ visible }) => visible);
    const { width, height, columns } = BUTTON;
    // Seven visible buttons need three rows of 76, so the room is 228. With no visible button it
    // is 0.
    const room = Math.ceil(shown.length / columns) * height;
    // Must run before the box gets its new height, because the screen grows or shrinks by the
    // difference from the old one. Going from 228 to 152 takes 76 off the screen, and a repeated
    // call with the same number of buttons changes nothing.
    view.height += room - btnBox.height;
    btnBox.height = room;
    // Positions follow the order among visible buttons, not among all children. Index 4 lands in
    // column 1 of row 1, at (188, 76).
    for (const [index, button] of shown.entries())
      button.pos((index % columns) * width, Math.floor(index / columns) * height);
  }

  private async clearCache() {
    // The tip appears only if `clear` reports success; otherwise the tap ends without a message.
    if (await WxLocalFile.clear()) UIHelper.showTips(Lang.p644);
  }

  private openNotice({ target }: PointerEvent) {
    const notice = NoticeProxy.re.getNotice(eNOTICE_TYPE.LOGIN);
    if (!notice) return UIHelper.showTips(Lang.p647);
    BeMgr.it.bindView('NoticeLoginView', BeTransVO.create(target));
    // Reached only when a notice was found, which is why `hasNotice` can be fixed to true.
    const args = { nType: eNOTICE_TYPE.LOGIN, notice, hasNotice: true };
    EventCenter.eventAll(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
  }

  // ---- changing the server and logging out

  private switchServer() {
    // The flags must be set before the exit call. `logout` sets the same three with the two
    // switches reversed and a different `OPEN_FLAG`, so both places have to change together.
    Object.assign(Global, { isSwitch: false, isSwitchServer: true, OPEN_FLAG: 3 });
    GameMgr.it.forceExitGame();
  }

  /**
   * Leaves at once in the editions listed in `switchingLater`. In the others it asks the platform
   * to switch the account and leaves on its answer or when `PATIENCE` runs out, whichever comes
   * first.
   */
  private logout() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    Object.assign(Global, { isSwitch: true, isSwitchServer: false, OPEN_FLAG: 2 });
    // The timer and the platform's answer share this function. `once` lets only the first call
    // through, so an answer that arrives after five seconds doesn't exit the game a second time.
    const leave = once(() => GameMgr.it.forceExitGame());
    if (switchingLater.includes(GameConfig.websiteType)) {
      // Set on this path only, where the game exits without having asked the platform.
      Global.isSwitchUser = true;
      return leave();
    }
    // Started before the platform is asked, so that the fallback is in place however `switchUser`
    // behaves.
    timer.once(PATIENCE, this, leave);
    SdkPlatform.instance.switchUser({}, leave);
  }

  // ---- agreements

  private showAgreements() {
    const { view, config } = this;
    const on = (nodes: Node[], run: () => unknown) => {
      for (const node of nodes) node.on(NodeEvent.Tap, this, run);
    };
    on([view.lblAgree1, view.lbXy], () => openAgreementAddress('user'));
    on([view.lblAgree2, view.lbZc], () => openAgreementAddress('privacy'));
    // Each row gives a label, the id of its statement, and the flag that is handed on to
    // `showPreDesc`.
    for (const [label, id, keeps] of [
      [view.lblAgree3, Localization.getAgreeStatement3(), false],
      [view.lblAgree4, Localization.getAgreeStatement4(), true],
    ] as const) {
      // An edition without this statement has an empty id. The label is then hidden and gets no
      // tap handler.
      label.visible = !!id;
      if (id) on([label], () => showPreDesc(id, keeps));
    }
    view.lblAgree5.text = config.icpText ?? '';
    view.lblAgree5.visible = !!view.lblAgree5.text;
    on([view.lblAgree5], () => {
      const url = String(config.icpUrl ?? '');
      // The text can be shown without a usable address; a tap then does nothing.
      if (UrlReg.test(url)) this.sendNotification('WebviewDialog', url);
    });
    // Unlike the exit switch above, this box has to be turned on: a missing setting hides it.
    view.boxShowXy.visible = config.showSetUseragreementAndPrivacy === '1';
  }
}
