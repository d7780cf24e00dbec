import { handleTime } from '@/utils/values/dates'
import { mobile } from '@/utils/values/filters'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf } from '@/modules/records/recordParts'
import { addonOffNotice } from '@/utils/mall/addonGate'
import { directBonusApi } from './api'

export default defineLedger({
  title: '直推奖',
  info: directBonusApi.getBonusInfo,
  infoFirst: true,
  // This add-on is on only when its summary says so.
  gate: ({ code, data }) => (code === 0 && !data?.is_enable ? addonOffNotice : undefined),
  head: (info) => ({
    person: oneself(),
    figures: [
      { title: '未结算(元)', value: info.frozen_money },
      { title: '已结算(元)', value: info.money },
      { title: '总计(元)', value: info.total_money },
    ],
  }),
  tabs: [
    { name: '全部', query: { status: '' } },
    { name: '未结算', query: { status: 'unsettled' } },
    { name: '已结算', query: { status: 'settled' } },
  ],
  list: directBonusApi.getBonusList,
  row: ({ user, ...bonus }) => ({
    person: personOf(user, `手机号：${mobile(user?.mobile) || '--'}`),
    status: bonus.settlement_status ? { text: '已结算', tone: 'good' } : { text: '未结算', tone: 'bad' },
    lines: {
      商品名称: bonus.goods_name || '-',
      订单金额: `${bonus.goods_price || 0}元`,
      奖励金额: `${bonus.money || 0}元`,
      订单编号: bonus.order_no ?? '',
      下单时间: handleTime(bonus.created_at),
    },
  }),
})
