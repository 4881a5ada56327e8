/** The entry of the mini-game: its host has no page and no address. */
import { runOn } from '../engine/device/current';
import { miniGame } from '../engine/device/host';
import { ClientBootstrap } from './ClientBootstrap';

runOn(miniGame);
void ClientBootstrap.start({ isMiniGame: true });
