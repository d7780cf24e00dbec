import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, settledStatus } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { boleRewardApi, personal } from './api'
import { standing, title } from './boleHead'

export default withQuery({ id: 0 }, ({ id }) =>
  defineLedger({
    title,
    info: boleRewardApi.getUserData,
    whenOff: 'notice',
    head: (info) => ({ person: standing(info) }),
    list: boleRewardApi.getCapitalOrder,
    query: { id },
    limit: 5,
    row: ({ order, status, user, achievement, type }) => ({
      title: `订单编号：${order?.order_no ?? ''}`,
      time: handleTime(order?.pay_time),
      status: settledStatus(Boolean(status)),
      person: personOf(user),
      lines: {
        订单金额: order?.pay_money ?? '',
        订单业绩: achievement || 0,
        业绩类型: type === personal ? '个人业绩' : '团队业绩',
      },
    }),
  }),
)
