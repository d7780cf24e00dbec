/*
 * Lists treatments for the technician, with the goods of each order inside its `TaskCard`. The
 * address calls the choice `service_status`, while the server is asked for it as `is_total`.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordGoods from '@/modules/records/RecordGoods.vue'
import { useMall } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { treatmentApi } from '../api'
import { patientSearch } from './patientSearch'
import TaskCard from './TaskCard.vue'

export default withQuery({ service_status: '0' }, ({ service_status: is_total }) => {
  const mall = useMall()
  const name = is_total === '1' ? '服务列表' : '未服务列表'
  return defineLedger({
    // Title and filters are functions, so they follow the mall's setting: where special info is
    // hidden, the name and the patient search both go.
    title: () => (mall.hiddenSpecialInfo ? ' ' : name),
    list: treatmentApi.list,
    query: { is_total, keyword: '' },
    limit: 10,
    filters: () => (mall.hiddenSpecialInfo ? [] : [patientSearch]),
    reload: 'list',
    row: (order) =>
      h(TaskCard, { of: order }, () =>
        h(RecordGoods, { goods: (order.detail ?? []).map((line) => ({ ...line, pic_url: '' })) }),
      ),
  })
})
