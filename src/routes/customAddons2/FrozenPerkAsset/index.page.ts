/*
 * Shows points that are released bit by bit: the wallet's figures on top, then one tab with its
 * details and one with the batches. The details come with the wallet's reply, whereas the batches
 * are a paged list of their own.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { frozenPerkApi } from './api'

const batches = ledgerList({
  list: frozenPerkApi.batches,
  // The two names are easily swapped: `free_day` is the whole span of the release, `free_days` the
  // days that have passed.
  row: (batch) => ({
    title: batch.created_date,
    lines: {
      总积分: batch.total_money,
      释放天数: batch.free_day,
      已转化积分: batch.free_money,
      已转化天数: batch.free_days,
      剩余积分: { text: batch.frozen_money, tone: 'bad' },
    },
  }),
})

export default defineLedger({
  title: '待激活积分',
  // Every tab asks for it anew: points are released meanwhile.
  info: (_tab: { key?: string }) => frozenPerkApi.wallet(),
  infoForAll: true,
  // The default keeps the head drawable while there is no `top`.
  head: ({ top = [] }) => ({
    person: false,
    figures: top.map(({ name, money }) => ({ title: name, value: money })),
  }),
  tabs: [
    {
      name: '积分明细',
      info: { key: 'Wallet' },
      // Needs no call of its own, as `detail` is part of the same reply as the figures.
      content: ({ detail = [] }) =>
        h(
          'div',
          detail.map(({ desc, money }) =>
            h(RecordPanel, { record: { title: desc, amount: signed('add', money) } }),
          ),
        ),
    },
    { name: '积分概况', info: { key: 'PointsOverview' }, own: batches },
  ],
})
