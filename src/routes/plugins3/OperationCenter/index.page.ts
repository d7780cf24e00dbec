import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { filled, personOf, withUnit } from '@/modules/records/recordParts'
import { prizeRow } from '@/modules/records/prizeRow'
import { operationCenterApi } from './api'

export default defineIncomeCentre({
  title: '运营中心',
  info: operationCenterApi.info,
  infoFirst: true,
  gate: ({ code, msg }) =>
    code === 0 ? undefined : { content: msg || '您还不是运营中心', confirmText: '去申请', leads: './apply' },
  tiles: ({ income = {}, ...centre }) =>
    Object.entries(income).map(([field, title]) => ({
      title,
      value: `${Reflect.get(centre, field) ?? ''}元`,
    })),
  list: operationCenterApi.incomes,
  limit: 10,
  row: ({ user, nickname, from_user_id, fromUser, ...income }) => ({
    ...prizeRow.timed(income, '收益时间'),
    person: personOf({ avatar_url: user?.avatar_url, nickname, user_id: from_user_id }, fromUser?.mobile),
    lines: filled({
      订单编号: income.order_no,
      订单金额: withUnit(income.order_money),
      收益金额: { text: withUnit(income.money), tone: 'good' },
    }),
  }),
})
