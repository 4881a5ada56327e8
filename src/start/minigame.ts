/** Entry script of the mini-game, which runs in a host app without a web page. */
import { runOn } from '../engine/device/current';
import { miniGame } from '../engine/device/host';
import { ClientBootstrap } from './ClientBootstrap';

runOn(miniGame);
void ClientBootstrap.start({ isMiniGame: true });
