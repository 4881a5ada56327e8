/**
 * Handles the phone's back key: closes the top screen, or asks whether to leave the game if no screen can be closed.
 */
import { Lang } from '../core/text/Lang';
import { gameContext } from '../core/util/gameContext';
import { timer } from '../engine';
import { callByName } from '../framework/callByName';
import { host } from '../framework/host';
import { hidePicture } from '../game/view/notice/showPicture';
import { ELayerType } from '../mg/view/common/ELayerType';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { readAnswer } from '../model/session/readAnswer';
import { GameConfig } from '../runtime/boot/GameConfig';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { LoginLog } from '../runtime/log/loggers';
import { once, SdkPlatform } from '../sdk/SdkPlatform';

/** Milliseconds to wait for the platform to say whether the player wants to leave. Some platforms never answer. */
const PATIENCE = 500;

/** Dialogs that the back key closes even before the player is in the game. */
const LOGIN_DIALOGS = ['NoticeLoginView', 'ServerListView'];
/** Screens that the back key never closes. */
const cantPopTopMediator = [
  'AccountDialog',
  'LoginView',
  'MainCityView',
  'SocketReconnectDialog',
  'FightLoadingView',
  'FightView',
  'FightSkillView',
  'DressResultView',
  'CommonPrivacyOkDialog',
];

export function setBackPressedCallback() {
  host.nativeRuntime?.setBackPressedCallback?.(onBackPressed);
}

/**
 * Asks the platform whether the player wants to leave the game. If the answer is no or takes too long, the back key
 * works as usual. A late yes still logs the player out.
 */
function onBackPressed() {
  if (!WindowMgr.ins().urlParams.native) return handleBack();
  const stay = once(handleBack);
  timer.once(PATIENCE, stay, stay);
  SdkPlatform.instance.sendMessageToPlatform({ type: 'checkIsExit' }, (answer?: unknown) => {
    timer.clearAll(stay);
    const text = typeof answer === 'string' ? answer : JSON.stringify(readAnswer(answer) ?? '');
    if (text.includes('1')) leave('isexit---logout');
    else stay();
  });
}

export function handleBack() {
  // A full-screen picture and a hint of the new-player guide cover all screens, so they close first.
  if (hidePicture() || callByName('GuideMgr', 'leaveHint')) return;
  const top = ViewMgr.it.getTop();
  const name = top?.getMediatorName() ?? '';
  const isPlaying = Number(gameContext.player()?.playerId ?? 0) > 0;
  if (top && (LOGIN_DIALOGS.includes(name) || (isPlaying && !cantPopTopMediator.includes(name)))) {
    // Does nothing if the screen can't be closed with a tap, for example because the player has to answer a question.
    ViewMgr.it.leaveTop();
  } else if (WindowMgr.ins().urlParams.sdkKeyDown) {
    SdkPlatform.instance.sendMessageToPlatform({ type: 'SDK_BACK_ACTION' });
  } else if (String(GameConfig.gameConfig().channelJsonConfigs?.isPopUpExit ?? 0) !== '1') {
    const fields = { content: Lang.p10, confirmCallback: () => leave('noexit---logout') };
    // If the open screen is in the layer `Top`, the question is shown in `Top`, too. In a lower layer, it would be
    // hidden behind the screen.
    UIHelper.showGameTipsDialog(fields, top?.getLayerType() === ELayerType.Top);
  }
}

function leave(reason: string) {
  LoginLog.info(reason);
  SdkPlatform.instance.logout({});
}
