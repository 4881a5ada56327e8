/** Labels for ids in the records of the player's taps: "道具ID:100002" means that item 100002 was tapped. */
export enum BeVoF4Type {
  ITEM = '道具ID:',
  TASK = '任务ID:',
  TALENT = '门客ID:',
  VEHICLE = '座驾ID:',
  AVATAR = '头像ID:',
  AVATAR_FRAME = '头像框ID:',
  BUBBLE = '聊天气泡ID:',
}
