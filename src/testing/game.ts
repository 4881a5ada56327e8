/** Starts the client's real parts over the stand-in server, in this process and on a clock that the test moves. */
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
  /** The screen to stand on, by its registered name. */
  open?: string;
  args?: unknown;
  /** Whose role it is; a name that is new to the server gets a new one. */
  account?: string;
  /** Her level and items, where she isn't new to the game. */
  player?: Outfit;
  /** Rows that take the place of the sandbox's, by table. */
  tables?: Record<string, readonly object[]>;
  /** The server of an earlier game, which goes on: a world takes longer to make than a client. */
  server?: GameServer;
}

/** Noon in the server's zone, on a Thursday. */
const START = Date.UTC(2026, 2, 5, 4);
/** Entering takes so long by the test's clock, however long it took. */
const ENTERED = 5_000;

export async function game({ open, args, account = 'tester', player: start, tables, server: known }: GameOptions = {}) {
  endGame();
  const begin = known ? clock.now() : START;
  clock.hold(begin);
  loader.fetchFile = readPicture;
  // The rest would drown what a failed test says.
  for (const logger of Object.values(log.getLoggers())) logger.setLevel('error', false);
  await loadTables(tables);
  const server = known ?? new GameServer({ now: () => clock.now() });
  timer.frameLoop(1, GameServer, keepTime, [server]);
  Socket.open = () => server.connect();
  // Whoever is further on isn't welcomed any more.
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
  // The account is known already: who leaves stands before an empty page.
  classRegistry.add('LoginProcedure', NoLogin);
  const player = new TestPlayer(server);
  await player.enter(account);
  clock.move(begin + ENTERED - clock.now());
  if (open) await player.open(open, args);
  return { player, server };
}

/** What falls due on the server happens in the frame that reaches it. */
const keepTime = (server: GameServer) => server.catchUp();

class NoLogin {
  static ins = () => new NoLogin();
  enterProcedure() {}
  exitProcedure() {}
}

/** Clears away what the last test left. */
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

/** Pictures have their true size, and nothing on them; of other files, only maps and those of dressed figures can be had. */
async function readPicture(path: string, kind: string) {
  if (kind === 'json') return mapFiles().get(path)?.() ?? figureFile(path);
  if (kind !== 'image') return null;
  const { width, height, states = 1 } = pictureOf(path);
  return { width, height: height * states };
}
