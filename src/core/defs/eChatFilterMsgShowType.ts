/** How a templated chat message is shown: the message table's "showType" column. */
export enum eChatFilterMsgShowType {
  None = 0,
  Story = 1,
}
