import { scoreShopApi, ServingState } from '@/editions/scoreGame/shopApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { useProjectOrder } from './projectOrder'

/** Who serves a project; one of those who are free can be booked. */
export default withQuery({ project_id: 0, shop_id: 0 }, (project) => {
  const order = useProjectOrder()
  return defineLedger({
    title: '选择理疗师',
    list: scoreShopApi.therapists,
    query: project,
    limit: 10,
    emptyText: '暂无理疗师',
    row({ id, nickname, avatar_url, service_status, service_status_text }) {
      const isFree = service_status === ServingState.free
      return {
        person: { avatar_url, nickname },
        status: { text: service_status_text, tone: isFree ? 'good' : 'over' },
        actions: isFree
          ? [{ name: '选择', run: () => order({ ...project, project_source_id: id, device_code: 0 }) }]
          : [],
      }
    },
  })
})
