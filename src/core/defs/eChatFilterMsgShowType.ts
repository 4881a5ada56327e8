/**
 * Where guild members see a message from the server. The values are those of the column `showType` in the data table
 * `GameServerMsgRef`.
 */
export enum eChatFilterMsgShowType {
  /** The message is shown in the chat, among the messages that players write. */
  None = 0,
  /** The message is shown in the guild news, a list above the chat. */
  Story = 1,
}
