import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf, signedChange } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { goldBeanApi, SettlementFilter } from './api'

/** The kinds of records that name the member's ID, and those that never tell what was paid out. */
const withId = [1, 2]
const withoutPayout = [1, 3, 4]

export default defineLedger({
  title: ({ custom_name }) => custom_name || '金豆',
  info: goldBeanApi.getInfo,
  head: ({ custom_name, ...beans }) => {
    const name = custom_name || '金豆'
    return {
      person: oneself(),
      figures: [
        { title: `累计冻结${name}`, value: beans.total_frozen_amount ?? 0, meanwhile: '0' },
        { title: '累计获得金额', value: beans.total_unfrozen_amount ?? 0, meanwhile: '0' },
        { title: `当前冻结${name}`, value: beans.frozen_amount ?? 0, meanwhile: '0' },
      ],
    }
  },
  tabs: [
    { name: '已结算', query: { settlement_status: SettlementFilter.settled } },
    { name: '未结算', query: { settlement_status: SettlementFilter.unsettled } },
  ],
  list: goldBeanApi.getList,
  emptyText: '暂无明细',
  row: ({ user = {}, change_type, ...reward }) => ({
    person: personOf(withId.includes(change_type) ? user : { ...user, id: undefined }),
    lines: {
      下单时间: handleTime(reward.order_created_at),
      订单编号: reward.order_no,
      商品金额: reward.original_goods_price,
      奖励类型: reward.reward_text,
      变动额度: signedChange(reward.change_money),
      实际获得金额:
        reward.settlement_status && !withoutPayout.includes(change_type)
          ? { text: reward.actual_money, tone: 'bad' }
          : undefined,
    },
    note: reward.is_tip ? { text: '请复购或升单获得更多金豆权益', tone: 'bad' } : undefined,
  }),
})
