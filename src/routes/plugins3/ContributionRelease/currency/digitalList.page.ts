import { handleTime } from '@/utils/values/dates'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { personOf, signed } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { keepDecimal, moneyText } from '@/utils/values/money'
import { releaseApi, ReleaseStatus } from '../api'

const tones: Record<number, Tone> = { [ReleaseStatus.releasing]: 'waiting', [ReleaseStatus.released]: 'good' }

const records = ledgerList({
  list: releaseApi.records,
  filters: [{ kind: 'search', placeholder: '请输入订单编号', query: (order_no) => ({ order_no }) }],
  emptyText: '暂无明细',
  row: ({ order, user, ...release }) => ({
    title: handleTime(release.created_at),
    status: { text: release.status_msg, tone: tones[release.status] },
    person: order ? undefined : personOf(user),
    note: order ? undefined : `说明：${release.desc ?? ''}`,
    goods: order?.detail.map((line) => ({ ...line, price: moneyText(line.price) })),
    figures: [
      { title: release.frozen_num_name, value: release.frozen_num },
      { title: release.wait_frozen_num_name, value: release.wait_frozen_num },
      { title: release.free_num_name, value: release.free_num },
    ],
    lines: (release.deduct ?? []).map(({ deduct_name, deduct_num }) => [deduct_name, deduct_num] as const),
  }),
})

const log = (type: 'frozen' | 'active') =>
  ledgerList({
    list: releaseApi.log,
    query: { type },
    emptyText: '暂无明细',
    row: (change) => ({
      title: `订单编号：${change.order_no ?? ''}`,
      time: handleTime(change.created_at),
      amount: signed(change.change_type, keepDecimal(change.change_num)),
      note: change.desc,
    }),
  })

export default defineLedger({
  title: '红包释放',
  info: releaseApi.redPackets,
  head: (info) => ({
    person: false,
    figures: [
      { title: info.frozen_redpack_name ?? '', value: info.frozen_redpack },
      { title: info.active_redpack_name ?? '', value: info.redpack },
    ],
  }),
  tabs: [
    { name: '释放记录', own: records },
    { name: '冻结明细', own: log('frozen') },
    { name: '激活明细', own: log('active') },
  ],
})
