/**
 * Sample data table of error messages, which players read when the server refuses a request. The error codes are in
 * `refId`.
 */
import type { ResultCodeRef as Row } from '../../src/core/config/ResultCodeRefMgr';

export const ResultCodeRef: Row[] = [
  { refId: 1, tip: '服务器开了小差，请稍后再试' },
  { refId: 2, tip: '请求有误' },
  { refId: 101, tip: '该名字已被使用' },
  { refId: 102, tip: '{0}不足' },
  { refId: 103, tip: '功能尚未开启' },
  { refId: 104, tip: '次数已用完' },
  { refId: 154, tip: '账号已被封禁' },
  { refId: 1401, tip: '没有这项任务' },
  { refId: 1402, tip: '尚未达成，再加把劲' },
  { refId: 1403, tip: '奖励已经领取过了' },
  { refId: 1751, tip: '查无此人' },
  { refId: 1753, tip: '对方暂时不想与您往来' },
  { refId: 2511, tip: '当前没有奖励可以领取' },
];
