/** Logs in as a sample player, because screens need the player's data and a connection to the server. */
import { NotifyName } from '../../src/core/defs/NotifyName';
import { EventCenter } from '../../src/framework/EventCenter';
import { TimerManager } from '../../src/framework/TimerManager';
import { GlobalData } from '../../src/model/player/GlobalData';
import { PlayerData } from '../../src/model/player/PlayerData';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { GameMgr } from '../../src/model/session/GameMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const FEMALE = 2;

export async function enterGame() {
  await SocketClient.it.connect(location.hostname, location.port);
  // Several pages may be open. Each needs an account of its own, because an account can only be logged in once.
  const clientVO = { openId: `sample ${crypto.randomUUID()}` };
  const { player, serverTime } = await SocketClient.it.send(CmdCode.PlayerReg, { clientVO, gender: FEMALE });
  if (!player) throw new Error('the server sent no player data');
  GlobalData.player = new PlayerData(player);
  TimerManager.instance.syncTime(serverTime);
  // The badges are set up last, so all other data of the player has arrived by then.
  const isIn = new Promise<void>((resolve) => EventCenter.ED.once(NotifyName.GameRedPointInit, resolve, resolve));
  GameMgr.it.requestGame();
  await isIn;
  await RechargeProxy.re.requestRechargeProducts();
}
