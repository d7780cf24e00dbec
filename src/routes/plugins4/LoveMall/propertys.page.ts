/*
 * Shows the ledger of one kind of points, chosen by the `type` in the query. That number is looked
 * up in pointKinds, whose entry gives the name to show and the field of userEquity that holds the
 * balance. The same type then goes into the balance request, the choice of buttons and the
 * records.
 */
import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { askModal } from '@/platform/modal'
import { withQuery } from '@/utils/page/withQuery'
import { loveMallApiMap, type PointType } from './api'
import { equityFilters, equityRecords } from './equityLedger'
import { pointKinds, pointName, useTexts } from './texts'

const noShares = () => askModal({ title: '提醒', content: '股权卖买开发中，敬请期待！', showCancel: false })

/** What can be done with a kind of points. */
function buttonsFor(type: PointType, name: string) {
  if (type === 4) return [{ name: '去售卖', opens: '/plugins4/LoveMall/sell' }]
  return type === 6 ? [{ name: `${name}买卖`, run: noShares }] : []
}

/** One kind of points, with everything that has moved it. */
export default withQuery({ type: 0 }, ({ type: asked }) => {
  const kind = pointKinds.find(({ type }) => type === asked)
  // The default type 0 matches no entry, so a page opened without a type ends here, before names
  // or balances are requested.
  if (!kind) return () => h(krEmpty)
  const { type, field } = kind
  const texts = useTexts()
  return defineLedger({
    title: () => pointName(type, texts.value),
    info: () => loveMallApiMap.digitalEquityNum({ type }),
    infoFirst: true,
    reload: 'show',
    head: ({ userEquity }) => ({
      main: { title: pointName(type, texts.value), value: userEquity?.[field] },
      buttons: buttonsFor(type, pointName(type, texts.value)),
    }),
    ...equityRecords(() => texts.value, type),
    filters: equityFilters,
    caption: '明细',
    emptyText: '',
  })
})
