/** Mail that simulated players write to players. Each player gets at most one message a day, and no message twice. */
import type { Feature } from '../Feature';
import { hasBanned } from '../friendship';
import { type Letter, sendLetter } from './email';

/**
 * Messages of each sender, by the sender's player id, in the order in which they are sent. Greetings and signatures are
 * in `MailRef`.
 */
const letters: Record<number, Letter[]> = {
  // Sender: 盛一篮
  101: [
    {
      template: 101,
      title: '鸡蛋煮多了',
      text: '今早煮了一篮鸡蛋，左邻右舍都分过了，还多出好些。给您门口搁了几个，趁热吃！<br><br>对了，您家新来的伙计是哪里人？笑起来怪好看的。钱袋是我捡鸡蛋时翻出来的，您开铺子用得上，拿着拿着。',
      goods: '1_200011_1',
    },
    {
      template: 101,
      title: '我可不是爱打听',
      text: '昨儿夜里您铺子的灯亮到三更，我起来喂鸡，瞧得真真的。<br><br>生意要做，觉也要睡。给您留了一把芍药，摆在柜台上，客人瞧着高兴，您瞧着也高兴。',
      goods: '1_200127_2',
    },
  ],
  // Sender: 温小炉
  102: [
    {
      template: 102,
      title: '炉上还温着',
      text: '天色晚了，见您还在对账，没好意思叫门。<br><br>汤在炉上温着，几时来都有。随信一粒养神丹，是我娘家的方子，累了再吃，别当糖豆。',
      goods: '1_200023_1',
    },
  ],
  // Sender: 容半弦
  108: [
    {
      template: 108,
      title: '冒昧写信给您',
      text: '这封信写了三遍，前两遍都烧了。您若收到，便是我终于没有再后悔。<br><br>昨日路过您的铺子，里头笑声一片，我便在檐下站着听了一会儿。附上一枝芍药，谢您的笑声。<br><br>不必回信。……若回，也很好。',
      goods: '1_200127_1',
    },
    {
      template: 108,
      title: '檐下听来的曲子',
      text: '上回在您檐下站着，回来便谱了一支小曲，取名《开张》。<br><br>弹得不好，不敢请人来听。倒是谱曲时用剩的几卷丝线，想来您的裁缝会喜欢。',
      goods: '1_200067_3',
    },
  ],
};

export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  const { playerId } = neighbour;
  for (const guest of server.neighbours.guests()) {
    const sent = server.stateOf<Record<number, number>>(guest, 'letters', () => ({}));
    const letter = letters[playerId]?.[sent[playerId] ?? 0];
    if (!letter || server.used(guest, 'neighbourLetter') || hasBanned(server, guest, neighbour)) continue;
    server.use(guest, 'neighbourLetter', 1);
    sent[playerId] = (sent[playerId] ?? 0) + 1;
    sendLetter(server, guest, letter);
    return true;
  }
  return false;
};
