import { toldMembersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, signed } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { corvelloApi } from '../api'

export default defineLedger({
  title: '商家加速池',
  info: corvelloApi.pool,
  gate: toldMembersOnly,
  head: ({ store, cycle_text, ...pool }) => ({
    person:
      personOf(store && { nickname: store.store_name, avatar_url: store.logo_img, user_id: store.user_id }) ??
      false,
    lines: [cycle_text && `结算周期：${cycle_text}`],
    figures: [
      { title: '总营业额(元)', value: pool.total_turnover, meanwhile: '0' },
      { title: '总转换数量', value: pool.total_trans_voucher, meanwhile: '0' },
      { title: '当天营业额(元)', value: pool.day_turnover, meanwhile: '0' },
      { title: '当天权重(个)', value: pool.day_weight, meanwhile: '0' },
    ],
  }),
  caption: ({ rule_text = '' }) => rule_text,
  list: corvelloApi.poolLog,
  limit: 10,
  emptyText: '暂无明细',
  row: ({ text, trans_voucher, weight, settle_time }) => ({
    title: text,
    amount: signed('add', trans_voucher),
    lines: { 权重数量: weight, 时间: handleTime(settle_time) },
  }),
})
