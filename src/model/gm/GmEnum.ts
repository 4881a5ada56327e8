/** Commands of the test console (GM), each with a label and an example with arguments. */
const commands: readonly (readonly [label: string, template: string])[] = [
  ['添加道具（道具ID，数量）', 'addItem,100002,1000'],
  ['设置等级（等级）', 'setLevel,10'],
  ['完成充值（商品ID，次数）', 'pay,1001,1'],
  ['发送邮件（标题，正文，附件）', 'sendMail,商会来信,请查收附件,1_100002_100'],
  ['拨快时钟（小时）', 'addHours,1'],
  ['推送功能开启（功能ID）', 'triggerGuideFuncBC,111'],
  // The client runs this command without the server.
  ['触发引导（引导组ID）', 'triggerGuide,1'],
];

export class GmEnum {
  /** Index of the command that starts the new-player guide. */
  static readonly GUIDE = 6;
  static readonly labels = commands.map(([label]) => label);
  static readonly templates = commands.map(([, template]) => template);
}
