/** Loads the first files and opens the login. */
import { RefLoader } from '../core/config/RefLoader';
import { EMGFnId } from '../core/defs/EMGFnId';
import { gameContext } from '../core/util/gameContext';
import { sleep } from '../core/util/sleep';
import { loader } from '../engine';
import { AppFacade } from '../framework/AppFacade';
import { host } from '../framework/host';
import { LoginGameProxy } from '../login/LoginGameProxy';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { GameMgr } from '../model/session/GameMgr';
import { LoadManager } from '../runtime/assets/LoadManager';
import { insist } from './insist';

/**
 * Picture in the atlas that contains the backgrounds of all dialogs. Loading this picture at startup loads the whole
 * atlas.
 */
const DIALOG_FRAMES = 'ui/common/frame.png';

/** Milliseconds for which the login waits for the game's fonts. After that, it opens with the fonts of the device. */
const FONT_PATIENCE = 50;

export class GameStartup {
  static async startup() {
    if (host.isMiniGame) await gameContext.cacheFile(RefLoader.it.getPreRefName());
    await GameStartup.start();
  }

  static async start() {
    LayerMgr.it.init();
    ViewMgr.it.init();
    const files = [
      loader.loadAsync(DIALOG_FRAMES),
      insist('the data tables of the login', () => RefLoader.it.loadPreRef()),
      insist('the layouts of the login', () => LoadManager.ins().preLoadUiJson()),
    ];
    const fonts = LoadManager.ins().preLoadFirstFonts();
    await Promise.all(files);
    await Promise.race([fonts, sleep(FONT_PATIENCE)]);
    LayerMgr.it.fillWithImage();
    GameStartup.login();
  }

  static login() {
    AppFacade.it.sendJumpByFnId(EMGFnId.Login);
  }

  /**
   * Tells the player that the connection is lost. Does nothing if the server has logged the player out, because another
   * dialog shows that.
   */
  static logout() {
    if (!LoginGameProxy.re?.beKickedDesc) GameMgr.it.onLogout();
  }
}
