/*
 * Shows a member's allowance, in total and at present, above the log of its changes, with tiles
 * that lead to its conversion. One reply about the member gives the names, the figures and the
 * switches behind the tiles, while the log comes page by page from its own call.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { AllowanceType, invitationBonusApi, type AllowanceLogRow } from './api'
import { assetName, memberHead } from './memberAssets'

const conversion = '/customAddons3/InvitationBonus/toDividendDistribution'

const titles: Record<number, string> = {
  [AllowanceType.memberOrder]: '会员买货',
  [AllowanceType.agentOrder]: '代理补货',
  [AllowanceType.toBalance]: '转余额',
}

/**
 * A move to the balance has no order to show, so it gives its source and time. Any other type, an
 * unknown one too, gets the lines of an order, headed by the buyer if there is one.
 */
const originOf = ({ type, user, order_no, goods_name, ...change }: AllowanceLogRow): RecordContent =>
  type === AllowanceType.toBalance
    ? { lines: { 来源: change.source || '--', 时间: handleTime(change.created_at) } }
    : {
        ...(user && memberHead(user)),
        lines: {
          订单编号: order_no || '--',
          商品名称: goods_name || '--',
          实付金额: moneyText(change.pay_money || 0),
          下单时间: handleTime(change.order_time),
        },
      }

export default defineLedger({
  title: (info) => assetName(info, 'allowance_name'),
  info: invitationBonusApi.getUserInfo,
  // A tile stays only if its switch is truthy: 0 hides it, and so does a missing config.
  head: (info) => ({
    person: false,
    figures: [
      { title: '累计收益', value: info.total_allowance || 0 },
      { title: `当前${assetName(info, 'allowance_name')}`, value: info.allowance || 0 },
    ],
    tiles: [
      {
        name: '转余额',
        icon: 'balance-o',
        opens: `${conversion}?type=balance&toType=1`,
        isOn: info.config?.is_trans_balance,
      },
      {
        name: `转${assetName(info, 'bonus_name')}`,
        icon: 'chart-trending-o',
        opens: `${conversion}?type=dividend&toType=1`,
        isOn: info.config?.is_trans_bonus,
      },
    ].filter(({ isOn }) => isOn),
  }),
  list: invitationBonusApi.getAllowanceLog,
  limit: 10,
  // Title and amount follow the spread, so they win over the same keys in it. A type without a
  // title of its own shows its source.
  row: (change) => ({
    ...originOf(change),
    title: titles[change.type] ?? (change.source || '津贴变动'),
    amount: signed(change.change_type, change.change_num),
  }),
  reload: 'show',
})
