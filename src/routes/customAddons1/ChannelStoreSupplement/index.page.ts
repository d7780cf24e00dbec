import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { personOf, withUnit } from '@/modules/records/recordParts'
import { channelStoreApi } from './api'

const application = { name: '渠道店补申请', opens: '/customAddons1/ChannelStoreSupplement/apply' }

export default defineIncomeCentre({
  title: '渠道分红店补收益',
  info: channelStoreApi.centre,
  // Before the summary has come, the store may as well be approved.
  buttons: (centre) => (Object.keys(centre).length && centre.check_status !== 1 ? [application] : []),
  tiles: ({ frozen_price, total_price, yesterday_price, total_income }) => [
    { title: '未结算(元)', value: frozen_price, tab: 0 },
    { title: '已结算(元)', value: total_price, tab: 1 },
    { title: '昨日收益(元)', value: yesterday_price },
    { title: '总收益(元)', value: total_income },
  ],
  tabs: [{ query: { status: 1 } }, { query: { status: 2 } }],
  list: channelStoreApi.subsidies,
  limit: 10,
  key: ({ id }) => id,
  row: (subsidy) => ({
    person: personOf({ ...subsidy, id: subsidy.user_id }),
    lines: {
      下单时间: subsidy.created_at,
      商品名称: subsidy.goods_name,
      商品金额: withUnit(subsidy.goods_price),
      补贴: { text: withUnit(subsidy.change_num), tone: 'good' },
      订单编号: subsidy.order_no,
      补贴类型: subsidy.source_text,
    },
  }),
})
