/** What stands before an id in a click record. */
export enum BeVoF4Type {
  ITEM = '道具ID:',
  TASK = '任务ID:',
  TALENT = '门客ID:',
  VEHICLE = '座驾ID:',
  AVATAR = '头像ID:',
  AVATAR_FRAME = '头像框ID:',
  BUBBLE = '聊天气泡ID:',
}
