import { defineLedger } from '@/modules/ledger/defineLedger'
import { askModal } from '@/platform/modal'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { startRecordApi } from './api'
import { warrantyStatus } from './states'

async function report(start_id: number) {
  if (!(await askModal({ content: '是否确认保修？' }))) return undefined
  await startRecordApi.reportForWarranty({ start_id })
  return 'changed'
}

export default withQuery({ deviceId: 0 }, ({ deviceId }) =>
  defineLedger({
    title: '启动记录',
    list: startRecordApi.list,
    query: { id: deviceId },
    limit: 10,
    row({ id, nickname, created_at, duration, is_warranty, warranty_status }, { device }) {
      const warranty = warrantyStatus(warranty_status)
      return {
        title: told`设备号：${device}`,
        lines: {
          ID: id,
          启动人: nickname,
          启动时间: handleTime(Number(created_at ?? 0), 'YYYY-MM-DD HH:mm'),
          启动时长: told`${duration}分钟`,
          保修状态: warranty,
        },
        actions: is_warranty === 1 && !warranty ? [{ name: '保修', run: () => report(id) }] : [],
      }
    },
  }),
)
