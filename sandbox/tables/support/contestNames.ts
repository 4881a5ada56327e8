/** Names of the ranking contests, by the file name of the picture that shows the name. */
export const contestNames: Record<string, string> = {
  rank2: '势力冲刺',
  rank13: '商会争强',
  rank17: '招贤冲榜',
  rank24: '摘星榜',
  kfRank101: '三城赚钱榜',
  kfRank102: '三城势力榜',
  kfRank118: '三城商会榜',
};
