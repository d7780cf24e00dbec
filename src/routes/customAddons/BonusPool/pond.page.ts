import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { askModal } from '@/platform/modal'
import { withQuery } from '@/utils/page/withQuery'
import { bonusPoolApi } from './api'
import { dividendRow, pools } from './pools'

/** One pool: what it has paid to the member, and for what. */
export default withQuery({ type: 0 }, ({ type }) => {
  const title = pools.find((pool) => pool.type === type)?.title ?? '分红池'
  return defineLedger({
    title,
    info: () => bonusPoolApi.pool({ type }),
    whenOff: 'notice',
    head: ({ config = {}, pool = {}, levels = [], explain }) => ({
      person: oneself(...levels.map(({ name }) => name || '会员等级')),
      figures: [
        { title: `已到账${config.drip_name ?? ''}(个)`, value: pool.drip || 0 },
        { title: `已到账${config.bottle_name ?? ''}(个)`, value: pool.bottle || 0 },
        ...(config.show_total_price ? [{ title: '已累计发放(元)', value: pool.total_num || 0 }] : []),
      ],
      lines: [
        `本期结算日：${config.settlement_time ?? ''}`,
        explain && {
          name: `${title}说明`,
          icon: 'question-o',
          run: () => askModal({ title: `${title}说明`, content: explain, showCancel: false }),
        },
      ],
    }),
    list: bonusPoolApi.poolDividends,
    query: { type },
    limit: 10,
    row: (dividend, _, { config = {} }) => dividendRow(dividend, config.drip_name, config.bottle_name),
  })
})
