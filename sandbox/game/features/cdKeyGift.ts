/**
 * Server side of gift codes (礼券, 激活码): players have items in their bag that reveal a code. The first player who enters
 * the code gets a reward.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { Day } from '../../../src/core/defs/Constants';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord, type Records } from '../goods';
import type { Player } from '../Player';

const EXPIRED = 1609;
const VALID = 30 * Day;
/** Characters that gift codes consist of. Those that look alike, such as O and 0, are left out. */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const LENGTH = 10;
/** Reward for entering a code, as an item string. */
const WORTH = '1_100002_200,1_200118_2';

interface Gift {
  refId: number;
  uuid: string;
  cdkey: string;
  expiration: number;
}

/**
 * Reward of each gift code that a player has revealed in the bag, by code. The reward is empty once somebody has used
 * the code.
 */
const codesOf = (server: GameServer) => server.world.state<Record<string, string>>('revealedCodes', () => ({}));
const giftsOf = (server: GameServer, player: Player) => server.stateOf<Gift[]>(player, 'cdKeyGifts', () => []);

const recordOf = ({ refId, ...ext }: Gift) => ({ ...itemRecord(refId, 1), ext: JSON.stringify(ext) });

/** Returns the player's gift codes that haven't expired, for the reply that lists the bag. */
export const giftRecords = (server: GameServer, player: Player): Records =>
  giftsOf(server, player)
    .filter(({ expiration }) => expiration > server.now())
    .map(recordOf);

export const goods: Feature['goods'] = {
  [eITEM_TYPE.cdk](server, player, refId, count) {
    const fresh = Array.from({ length: count }, () => ({
      refId,
      uuid: randomUUID(),
      cdkey: '',
      expiration: server.now() + VALID,
    }));
    giftsOf(server, player).push(...fresh);
    const itemList = fresh.map(recordOf);
    server.tell(player, CmdCode.ItemBc, { itemList });
    return itemList;
  },
};

export const handlers: Handlers = {
  [CmdCode.CdKeyGiftOpen]({ uuid = '' }, { server, player }) {
    const gift = giftsOf(server, player).find((gift) => gift.uuid === uuid);
    if (!gift || gift.expiration <= server.now()) throw error(EXPIRED);
    if (!gift.cdkey) {
      gift.cdkey = Array.from({ length: LENGTH }, () => LETTERS[randomInt(LETTERS.length)]).join('');
      codesOf(server)[gift.cdkey] = WORTH;
    }
    return { uuid, cdkey: gift.cdkey };
  },
};

/**
 * Uses up a gift code and returns its reward. Returns an empty text if the code was used before, and undefined if there
 * is no such code.
 */
export function redeem(server: GameServer, code: string): string | undefined {
  const codes = codesOf(server);
  if (!Object.hasOwn(codes, code)) return undefined;
  const worth = codes[code];
  codes[code] = '';
  return worth;
}
