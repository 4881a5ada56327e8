/**
 * Sample client settings, server list and notices for `BackOffice`, which imitates the web server of the game's
 * operator.
 */
import { weekdayOf } from '../game/serverZone';

/**
 * Additional client settings for some builds of the app, by the build's name. To try `service`, open the game with
 * `?params=service`.
 */
const packages: Record<string, Record<string, string>> = {
  service: {
    vipCustomerRecharge: '0',
    vipCustomerServers: '1,2',
    customerPay: '0',
  },
  partner: {
    vqUrl: 'https://partner.invalid/gift',
    vqReward: '1_100002_200,1_200118_3,1_200127_5',
    kwUrl: 'https://partner.invalid/club',
  },
  overseas: { isXsolla: '1' },
  trial: { fakePay: '1' },
};

/** Returns the settings that one build of the app (`channelPackage`) loads at startup. */
export function channelDocument(channelPackage: string) {
  return {
    gameConfig: {
      bridgeUrl: '/api',
      loginUrl: '/account/login.do',
      registerUrl: '/account/register.do',
      checkUserLoginUrl: '/api/account/check.do',
      newHouTaiServiceUrl: '/api',
      partitionUrl: '/server/%s/list.do',
      partitionKey: 'sandbox',
      noticeUrl: '/api/notice/list.do',
      iapProduceIdsUrl: '/recharge/products.do',
      channelPackCode: channelPackage,
      smallChannelSimpleName: channelPackage,
      channelName: 'sandbox',
      productCode: 'qo_ej',
      userType: 1,
      audit: false,
      gameAuditServerIds: '9001',
      qiangXianServerIds: '',
      isOpenRecharge: true,
      isFlumeOpen: 1,
      extendChannelConfig: {},
      channelJsonConfigs: {
        openRegister: '1',
        wordCheckUrl: 'word/check.do',
        fraudKey: '代充,刷钻',
        isGm: '1',
        isOpenAD: '1',
        customerPay: '6',
        customerReward: '1_100002_100,1_200118_2,1_200011_1',
        customerUrl: '/res/ui/service/code.png',
        weiBoUrl: '/api/service/follow.html',
        showSetUseragreementAndPrivacy: '1',
        ...packages[channelPackage],
      },
    },
    resourcesUpdateConfig: {
      verCode: '1',
      verName: '1.0.0',
      fullPackageUrl: '/download/{bigChannel}/{channel}_{curVersion}.apk',
      lowestAppUpdate: { verName: '1.0.0', verCode: '1' },
    },
  };
}

const DAY = 86_400_000;
const state = { waitOpen: 0, repair: 1, good: 2, full: 3, test: 5 };

/** Returns the server list for the login screen. All its entries lead to the same game server. */
export function serverList(address: string, port: number, now: number) {
  const servers = [
    { id: 1, name: '临江城', state: state.good, commend: 1, newStatus: 3, area: '江南', priority: 60 },
    { id: 2, name: '望月城', state: state.full, area: '江南', priority: 50, gmServerStyle: '201', gmAreaStyle: '101' },
    { id: 3, name: '长风渡', state: state.repair, area: '塞北', priority: 40, warning: '长风渡正在维护，请稍后再来' },
    { id: 4, name: '听雨楼', state: state.waitOpen, area: '塞北', priority: 30, openTime: now + DAY },
    { id: 5, name: '试剑亭', state: state.test, area: '塞北', priority: 20, testAccount: false },
    { id: 9001, name: '审阅阁', state: state.good, area: '审阅', priority: 10 },
  ];
  const common = { commend: 0, newStatus: 0, warning: '', openTime: now - DAY, showVerCode: 0, entryVerCode: 0 };
  return servers.map((server) => ({ ...common, address, port, ...server }));
}

interface Notice {
  id: number;
  content: string;
}

const pages = (list: object[]) => JSON.stringify({ list });

/** Notices that players read at their first login of a day, one for each weekday from Monday on. */
const today: readonly (readonly [title: string, text: string])[] = [
  ['新的一周', '试炼塔、丝路商榜都从头排起，上周的名次已随信奉上。有商会的掌柜，花朝宴今日开始报名。'],
  ['商会争锋', '歇过一日，各家商会又要出征了。还没有商会的掌柜，城里正有几家招人。'],
  ['谁来做东', '各家商会今日推选花朝宴的东道主，会里每位掌柜都有一票。'],
  ['炊烟四起', '各家商会开始备宴，满城都是香气。会里的掌柜添几道菜，周日的席面就热闹几分。'],
  ['丝路听铃', '商榜周日收官，驼队还能再走几趟。晚上20点，夜市照旧点灯。'],
  ['周末有礼', '“福利”里备了周末的礼，记得去取。有商会的掌柜，花朝宴今晚封厨，缺的菜还来得及添。'],
  ['今夜收官', '丝路商榜与商会争锋都在今夜收官。有商会的掌柜，今晚花朝宴开席，莫要来迟。'],
];

/** Notices that don't depend on the weekday, by type (see `eNOTICE_TYPE`). */
const notices: Record<number, Notice[]> = {
  2: [
    {
      id: 201,
      content: pages([
        {
          title: '开服公告',
          lineHeight: 12,
          content:
            '<p><span style="font-size:28px;color:#a8552f">诸位掌柜，临江城开市迎客！</span></p><p>新铺开张，先到先得。每日登录，另有薄礼相赠。</p>',
        },
        {
          title: '文明经营',
          lineHeight: 10,
          content:
            '<p><span style="font-size:28px;color:#a8552f">文明经营，和气生财</span></p><p>买卖不成仁义在。请勿向他人透露账号与密码，谨防受骗。</p>',
        },
      ]),
    },
  ],
  3: [{ id: 301, content: '临江城开市迎客，诸位掌柜生意兴隆！' }],
};

const NEWS = 1;

function newsOf(now: number): Notice {
  const weekday = weekdayOf(now);
  const [title, text] = today[weekday - 1];
  return { id: 100 + weekday, content: pages([{ title, content: `<p>${text}</p>` }]) };
}

/** Returns the current notices of a type. `cityNow` is the game server's time, which testers can set ahead. */
export function noticeList(type: number, now: number, cityNow = now) {
  const shown = { type, startTime: now - DAY, endTime: now + 30 * DAY };
  const list = type === NEWS ? [newsOf(cityNow)] : (notices[type] ?? []);
  return list.map((notice) => ({ ...notice, ...shown }));
}
