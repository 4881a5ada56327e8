/**
 * Starts the real client and the sandbox server for a test. Both run in the process of the test, which controls the
 * clock.
 */
import log from 'loglevel';
import { pictureOf } from '../../sandbox/art/kinds';
import { mapFiles } from '../../sandbox/assets/maps';
import { channelDocument } from '../../sandbox/backend/samples';
import { welcomed } from '../../sandbox/game/features/enterGame';
import { pay } from '../../sandbox/game/features/recharge';
import { listed } from '../../sandbox/game/features/share';
import { GameServer } from '../../sandbox/game/GameServer';
import { type Outfit, outfit } from '../../sandbox/game/outfit';
import { NotifyName } from '../core/defs/NotifyName';
import { loadTables } from '../core/testing/loadTables';
import { classRegistry, clock, loader, stage, timer } from '../engine';
import { Socket } from '../engine/Socket';
import { AppFacade } from '../framework/AppFacade';
import { EventCenter } from '../framework/EventCenter';
import { forgetSingles } from '../framework/single';
import { openBackOffice } from '../login/testing/backOffice';
import { DialogViewManager } from '../mg/view/common/DialogViewManager';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { GlobalData } from '../model/player/GlobalData';
import { GameConfig } from '../runtime/boot/GameConfig';
import { SocketClient } from '../runtime/net/SocketClient';
import { SdkPlatform } from '../sdk/SdkPlatform';
import { bootClasses } from '../start/bootClasses';
import { featureClasses } from '../start/featureClasses';
import { fillContexts } from '../start/fillContexts';
import { takeClasses } from '../start/takeClasses';
import { figureFile } from './figures';
import { TestPlayer } from './TestPlayer';
import './layouts';

export interface GameOptions {
  /** Name of the screen that opens after the login. */
  open?: string;
  /** Arguments for the screen in `open`. */
  args?: unknown;
  /** Account that logs in. If the server doesn't know it, a new player is created. */
  account?: string;
  /** Level and items of the player. If this is missing, a new account begins at the first level. */
  player?: Outfit;
  /** Data rows that replace those of the sandbox, by the name of the data table. */
  tables?: Record<string, readonly object[]>;
  /**
   * Server of an earlier test. Its players and their data are kept, and the test starts faster than with a new server.
   */
  server?: GameServer;
}

/** Time at which tests start: noon on a Thursday in the server's time zone. */
const START = Date.UTC(2026, 2, 5, 4);
/** Milliseconds that the login takes on the test's clock, no matter how many frames it needed. */
const ENTERED = 5_000;

/** Starts the game, logs a player in, and returns the player and the server. */
export async function game({ open, args, account = 'tester', player: start, tables, server: known }: GameOptions = {}) {
  endGame();
  const begin = known ? clock.now() : START;
  clock.hold(begin);
  loader.fetchFile = readPicture;
  // Other log messages would hide the errors of a failed test.
  for (const logger of Object.values(log.getLoggers())) logger.setLevel('error', false);
  await loadTables(tables);
  const server = known ?? new GameServer({ now: () => clock.now() });
  timer.frameLoop(1, GameServer, keepTime, [server]);
  Socket.open = () => server.connect();
  // Creates a player with the given level and items, who isn't new and has already claimed the welcome gifts.
  if (start) welcomed(server, outfit(server, account, start));
  fillContexts();
  GameConfig.parseConfig(channelDocument('sandbox'));
  openBackOffice({
    pay: (order, amount) => pay(server, order, amount),
    playerOf: (playerId) => listed(server, playerId),
  });
  SdkPlatform.instance = new SdkPlatform();
  LayerMgr.it.init();
  ViewMgr.it.init();
  takeClasses({ ...bootClasses, ...featureClasses });
  // Tests log in without the login screen. After a logout, no screen is open.
  classRegistry.add('LoginProcedure', NoLogin);
  const player = new TestPlayer(server);
  await player.enter(account);
  clock.move(begin + ENTERED - clock.now());
  if (open) await player.open(open, args);
  return { player, server };
}

/** Runs everything on the server that is due by now. Called in each frame. */
const keepTime = (server: GameServer) => server.catchUp();

class NoLogin {
  static ins = () => new NoLogin();
  enterProcedure() {}
  exitProcedure() {}
}

/** Removes everything that the last test has left. */
function endGame() {
  SocketClient.it.disconnect();
  DialogViewManager.ins().clear();
  ViewMgr.it.popAll();
  AppFacade.it.sendNotification(NotifyName.GuideClear);
  for (const proxy of AppFacade.it.model.proxyMap.values()) {
    proxy.clear();
    EventCenter.ED.offAllCaller(proxy);
  }
  GlobalData.dispose();
  GlobalData.isKick = false;
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
  forgetSingles();
}

/**
 * Replaces the file server. Pictures have their real size, but no content. Of all other files, only maps and the
 * skeletons of dressed characters exist.
 */
async function readPicture(path: string, kind: string) {
  if (kind === 'json') return mapFiles().get(path)?.() ?? figureFile(path);
  if (kind !== 'image') return null;
  const { width, height, states = 1 } = pictureOf(path);
  return { width, height: height * states };
}
