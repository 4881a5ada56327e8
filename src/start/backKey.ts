/** The phone's back key: leaves what lies on top, as a tap would, then asks whether to leave the game. */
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

/** Some shells never answer. In milliseconds. */
const PATIENCE = 500;

/** Close even before the login. */
const LOGIN_DIALOGS = ['NoticeLoginView', 'ServerListView'];
/** Never closed by the key while a player is in the game. */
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

/** The channel may know better whether the player means to leave. One that asks her itself says so late, some say nothing. */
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
  // These lie over every screen.
  if (hidePicture() || callByName('GuideMgr', 'leaveHint')) return;
  const top = ViewMgr.it.getTop();
  const name = top?.getMediatorName() ?? '';
  const isPlaying = Number(gameContext.player()?.playerId ?? 0) > 0;
  if (top && (LOGIN_DIALOGS.includes(name) || (isPlaying && !cantPopTopMediator.includes(name)))) {
    // What waits for an answer goes on waiting.
    ViewMgr.it.leaveTop();
  } else if (WindowMgr.ins().urlParams.sdkKeyDown) {
    SdkPlatform.instance.sendMessageToPlatform({ type: 'SDK_BACK_ACTION' });
  } else if (String(GameConfig.gameConfig().channelJsonConfigs?.isPopUpExit ?? 0) !== '1') {
    const fields = { content: Lang.p10, confirmCallback: () => leave('noexit---logout') };
    // What stands above all others would hide the question.
    UIHelper.showGameTipsDialog(fields, top?.getLayerType() === ELayerType.Top);
  }
}

function leave(reason: string) {
  LoginLog.info(reason);
  SdkPlatform.instance.logout({});
}
