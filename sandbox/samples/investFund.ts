/**
 * Sample data with which `npm run shot` draws the dialog for dividend funds. Players buy a fund once, and then claim a
 * reward every day.
 */
import { create } from '@bufbuild/protobuf';
import { CmdInvestFundBCSchema } from '../../src/gen/proto/investFund_pb';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const hold = (refId: number, day: number) =>
  SocketClient.it.event(CmdCode.InvestFundBc, [create(CmdInvestFundBCSchema, { vo: { refId, day } })]);

export const InvestFundDialog = () => RechargeProxy.re.requestRechargeProducts();
export const InvestFundDialog$paying = () => {
  hold(1, 7);
  hold(2, 4);
};
