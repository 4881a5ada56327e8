/** Where guild members see a message from the server: column `showType` of the data table `GameServerMsgRef`. */
export enum eChatFilterMsgShowType {
  /** Shown among the messages that players write. */
  None = 0,
  /** The message is shown in the guild news, a list above the chat. */
  Story = 1,
}
