import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { equityRankingApi, EquityType } from './api'
import { unitName } from './unitName'

export default withQuery({ id: 0, type: 3, name: '' }, ({ id, type, name }) => {
  const title = `${unitName(name)}详情`
  // There is no data for a record that is gone.
  const origin = async () => ({ ...(await equityRankingApi.getEquityDetail({ id })) })
  if (type === EquityType.consumption)
    return defineLedger({
      title,
      list: async () => {
        const { order, user_level_text } = await origin()
        return { list: order?.id ? [order] : [], user_level_text }
      },
      unpaged: true,
      row: ({ order_no, user, detail, created_at, pay_money }, { user_level_text }) => ({
        title: `订单编号：${order_no || '--'}`,
        time: handleTime(created_at),
        person: personOf(user, user_level_text || '--'),
        goods: detail?.map(({ num, goods }) => ({
          pic_url: goods?.cover_pic ?? '',
          goods_name: goods?.goods_name ?? '',
          note: `数量：${num || 0}件`,
        })),
        lines: { 实付款: `¥${pay_money || 0}` },
      }),
    })
  return defineLedger({
    title,
    list: async () => {
      const { contributions = [], user_level_text } = await origin()
      return { list: contributions, user_level_text }
    },
    unpaged: true,
    row: ({ childUser }, { user_level_text }) => ({
      person: personOf(childUser),
      lines: { 会员等级: user_level_text || '--' },
    }),
  })
})
