/** What is painted for guilds and their duels. */
import { grades, is, item, numbered, type Pictures, sign } from '../looks';

export const pictures: Pictures = {
  'ui/guild': {
    ...numbered('sh_1_', 3, (n) => is('medal', 64, 64, n)),
    sh_tb_01: item('印章', 60),
    sh_tb_02: item('令牌', 60),
    sh_tb_03: item('冠', 60),
    sh_tb_04: sign('cross', 60),
  },
  'ui/guildNoctivagant': { commerce_wg: item('冠', 60), ...grades('commerce_', (grade) => grade.toLowerCase()) },
};
