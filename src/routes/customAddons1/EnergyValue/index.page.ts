import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import EntryList from '@/modules/records/EntryList.vue'
import { formatAddress } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { energyValueApi } from './api'

const walletTo = (wallet: string) =>
  formatAddress({ route: '/customAddons1/EnergyValue/records', query: { wallet } })

export default defineLedger({
  title: '能量值',
  info: energyValueApi.home,
  infoFirst: true,
  head: ({ list = [] }) => ({
    person: false,
    figures: list.map(({ text, value, wallet }) => ({ title: text, value, opens: walletTo(wallet) })),
  }),
  panel: ({ list = [], payArr = [] }) =>
    list.length || payArr.length
      ? h(EntryList, {
          entries: payArr
            .filter(({ hid }) => hid === 1)
            .map(({ text, icon, nav }) => ({ name: text, icon: static_img_url(icon), opens: nav })),
        })
      : h(krEmpty),
})
