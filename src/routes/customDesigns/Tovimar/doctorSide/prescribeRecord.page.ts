/*
 * Lists the prescriptions already sent, ten at a time, and opens each in the editor's view mode.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { LineValue } from '@/modules/records/types'
import { formatAddress } from '@/platform/pages'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { prescriptionApi } from '../api'
import { specialPage } from '../specialPage'
import { EditorMode } from './prescribe/draft'

export default specialPage(
  defineLedger({
    title: '处方记录',
    list: prescriptionApi.sent,
    limit: 10,
    // Each medicine gets a line with its price, its name followed by the shipping type if there is
    // one. Patient and date come last. The editor needs both ids: the visit's as `order_id`, and
    // the record's own.
    row: ({ main_order_id, record_id, detail = [], shipping_type, extra_info, date }) => ({
      lines: [
        ...detail.map(({ goods_name, goods_price }): [string, LineValue] => [
          [goods_name, shipping_type].filter(Boolean).join(' '),
          { text: moneyText(goods_price, '¥'), tone: 'own' },
        ]),
        [extra_info?.patient?.name ?? '', { text: told`日期：${date}`, tone: 'own' }],
      ],
      opens: formatAddress({
        route: '/customDesigns/Tovimar/doctorSide/prescribe',
        query: { order_id: main_order_id, record_id, flag: EditorMode.view },
      }),
    }),
  }),
)
