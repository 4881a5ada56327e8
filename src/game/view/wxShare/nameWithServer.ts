/** Returns a player's name with the number of their server in front, such as "S1.Lin". */
export function nameWithServer({ serverId, nickname }: { readonly serverId: number; readonly nickname: string }) {
  return `S${serverId}.${nickname}`;
}
