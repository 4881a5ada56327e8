/**
 * Sample data table of agreements and notices that players can read before the login. Links in the texts open other
 * rows of this table.
 */
import type { PreDescRef as Row } from '../../src/core/config/PreDescRefMgr';

export const PreDescRef: Row[] = [
  {
    id: 1002,
    name: '温馨提示',
    desc: '欢迎来到本游戏。<br>在开始之前，请阅读<span href="1003" color="#a8552f">《用户协议》</span>与<span href="1004" color="#a8552f">《隐私政策》</span>。',
  },
  {
    id: 1003,
    name: '用户协议',
    desc: '一、这是示例协议，仅供本地试玩。<br>二、请文明经营，童叟无欺。<br>三、账号请妥善保管，切勿转借他人。',
  },
  {
    id: 1004,
    name: '隐私政策',
    desc: '一、示例服务器只在本机运行。<br>二、游戏数据不会离开您的设备。',
  },
  {
    id: 3001,
    name: '适龄提示',
    desc: '本游戏适合12周岁以上的用户。<br>请合理安排游戏时间，享受健康生活。',
  },
];
