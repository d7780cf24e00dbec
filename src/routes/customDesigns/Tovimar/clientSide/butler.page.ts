import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { butlerApi } from '../api'
import { specialPage } from '../specialPage'
import ButlerCard from './ButlerCard.vue'
import ClinicLine from './ClinicLine.vue'

export default specialPage(
  defineLedger({
    title: '我的管家',
    list: butlerApi.list,
    limit: 10,
    key: ({ store_id }) => store_id,
    panel: (_, { list, platform }) => list && h(ClinicLine, { platform }),
    row: (entry) => h(ButlerCard, { entry }),
  }),
)
