/** Login for tests of the connection. It needs neither the operator's web server nor a server list. */
import { BaseProxy } from '../../../framework/BaseProxy';
import { CmdCode } from '../CmdCode';
import { type GameLogin, SocketClient } from '../SocketClient';

export class TestLogin extends BaseProxy implements GameLogin {
  static override readonly NAME = 'LoginGameProxy';

  sessionId: string | null = null;
  beKickedDesc = '';
  playerId = 0;

  connectSocket() {
    return SocketClient.it.connect('localhost', 1);
  }

  /** Connects and enters the game. If the account has no player yet, the server creates one. */
  async enter(openId = 'tester') {
    await this.connectSocket();
    const { sessionId, player } = await SocketClient.it.send(CmdCode.PlayerReg, { clientVO: { openId } });
    this.sessionId = sessionId;
    this.playerId = player?.playerId ?? 0;
  }

  sendPlayerReconnect(severIndex: number) {
    const { playerId, sessionId } = this;
    return SocketClient.it.send(CmdCode.PlayerReconnect, { severIndex, playerId, sessionId: sessionId ?? '' });
  }

  clearSessionId() {
    this.sessionId = null;
  }
}
