/** The entry of the mini-game: its host has no page and no address. */
import { ClientBootstrap } from './ClientBootstrap';

void ClientBootstrap.start({ isMiniGame: true });
if (import.meta.env.VITE_DOOR) void import('./door');
