/** A player's name, with the number of the server on which she plays. */
export function nameWithServer({ serverId, nickname }: { readonly serverId: number; readonly nickname: string }) {
  return `S${serverId}.${nickname}`;
}
