import { h } from 'vue'
import ActionButton from '@/components/ActionButton.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress, openPage } from '@/platform/pages'
import { useMall } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { told } from '@/utils/values/told'
import { examinationApi } from '../../api'
import DatedRow from '../../DatedRow.vue'
import { allDays, recordDays } from '../../recordDays'
import { ExaminationSource } from '../../records/health'

const folder = '/customDesigns/Tovimar/clientSide/healthAssets'

export default withQuery({ medical_no: '' }, ({ medical_no }) => {
  const mall = useMall()
  return defineLedger({
    title: '其他医疗机构数据报告',
    // A report may have been added.
    reload: 'list',
    list: examinationApi.list,
    query: {
      source: ExaminationSource.elsewhere,
      medical_no,
      day: allDays.patient,
      start_date: '',
      end_date: '',
    },
    limit: 10,
    filters: () => (mall.hiddenSpecialInfo ? [] : [recordDays(allDays.patient)]),
    panel: () =>
      mall.hiddenSpecialInfo
        ? undefined
        : h(
            'div',
            h(PageFoot, () =>
              h(
                ActionButton,
                { onClick: () => openPage(`${folder}/addOther`, { medical_no }) },
                () => '添加图片/数据',
              ),
            ),
          ),
    row: ({ id, ExamDate, type, store_name, department, patient }) =>
      h(DatedRow, {
        date: ExamDate,
        // Those of all whom the member registers stand in one list.
        lines: [`样板类型：${type?.name ?? ''}`, store_name, department, told`就诊人：${patient?.name}`],
        opens: formatAddress({ route: `${folder}/otherDetail`, query: { id } }),
      }),
  })
})
