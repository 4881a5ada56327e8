/** The badges that the server decides: all of them once the client is in, then each that changes. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { each } from '../allFeatures';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

/** As the client has heard of them. */
const toldTo = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, boolean>>(player, 'badges', () => ({}));

function badgesOf(server: GameServer, player: Player) {
  const checks = each('badges').flatMap((badges) => Object.entries(badges));
  return checks.map(([type, isLit]) => ({ type: Number(type), show: !!isLit?.(server, player) }));
}

export const handlers: Handlers = {
  [CmdCode.RedPointList](_, { server, player }) {
    const redPoints = badgesOf(server, player);
    for (const { type, show } of redPoints) toldTo(server, player)[type] = show;
    return { redPoints };
  },
};

export const follow: Feature['follow'] = (server, player) => {
  const told = toldTo(server, player);
  const redPoints = badgesOf(server, player).filter(({ type, show }) => type in told && told[type] !== show);
  for (const { type, show } of redPoints) told[type] = show;
  if (redPoints.length) server.tell(player, CmdCode.RedPointChangeBc, { redPoints });
};
