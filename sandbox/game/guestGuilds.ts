/** Simulated guilds on other game servers. They appear in cross-server contests, but players can't join them. */
import type { GameServer } from './GameServer';

export interface GuestGuild {
  guildId: number;
  serverId: number;
  name: string;
  badgeRefId: number;
  members: number;
}

export const guestGuilds: readonly GuestGuild[] = [
  { guildId: 9001, serverId: 2, name: '望月商盟', badgeRefId: 2, members: 18 },
  { guildId: 9002, serverId: 3, name: '长风货栈', badgeRefId: 3, members: 14 },
  { guildId: 9003, serverId: 2, name: '晓市同乡会', badgeRefId: 4, members: 9 },
  { guildId: 9004, serverId: 3, name: '渡口灯会', badgeRefId: 5, members: 5 },
];

/** Returns the simulated members of a guild on another server. The last member is its president. */
export const guestsOf = (server: GameServer, { members, serverId }: GuestGuild) =>
  server.neighbours.strangers(members, serverId);
