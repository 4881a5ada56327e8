/**
 * Server side of badges, the red dots on buttons: sends all badges that the server controls when the player logs in,
 * and later each badge that changes.
 */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { each } from '../allFeatures';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

interface Badge {
  type: number;
  show: boolean;
  extInfo: { id: string; show: boolean }[];
}

/** For each badge type, the ids of the parts (such as tabs) on which the client shows a red dot. */
const toldTo = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, string>>(player, 'badges', () => ({}));

const litParts = ({ show, extInfo }: Badge) =>
  [show && 'all', ...extInfo.map((part) => part.show && part.id)].filter(Boolean).join();

function badgesOf(server: GameServer, player: Player): Badge[] {
  const checks = each('badges').flatMap((badges) => Object.entries(badges));
  return checks.map(([type, check]) => {
    const lit = check?.(server, player) ?? false;
    const extInfo = lit instanceof Object ? Object.entries(lit).map(([id, show]) => ({ id, show })) : [];
    return { type: Number(type), show: lit === true || extInfo.some((part) => part.show), extInfo };
  });
}

export const handlers: Handlers = {
  [CmdCode.RedPointList](_, { server, player }) {
    const redPoints = badgesOf(server, player);
    for (const badge of redPoints) toldTo(server, player)[badge.type] = litParts(badge);
    return { redPoints };
  },
};

export const follow: Feature['follow'] = (server, player) => {
  const told = toldTo(server, player);
  const redPoints = badgesOf(server, player).filter(
    (badge) => badge.type in told && told[badge.type] !== litParts(badge),
  );
  for (const badge of redPoints) told[badge.type] = litParts(badge);
  if (redPoints.length) server.tell(player, CmdCode.RedPointChangeBc, { redPoints });
};
