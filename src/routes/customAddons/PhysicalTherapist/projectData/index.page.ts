import { defineLedger } from '@/modules/ledger/defineLedger'
import type { QueryOf } from '@/utils/server/contract'
import { told } from '@/utils/values/told'
import { therapistApi } from '../api'
import { keepTherapistTitle } from '../therapistTitle'
import { withTabBar } from '../withTabBar'

async function projects(query: QueryOf<typeof therapistApi.projects>) {
  const served = await therapistApi.projects(query)
  keepTherapistTitle(served?.physiotherapist_name)
  return served
}

/** How often a therapist has served each of their projects. */
export default withTabBar(
  defineLedger({
    title: '项目数据',
    list: projects,
    limit: 10,
    filters: [{ kind: 'search', placeholder: '请输入项目名称', query: (name) => ({ name }) }],
    emptyText: '暂无项目',
    row: ({ project, service_num }) => ({
      goods: [
        {
          pic_url: project.cover_pic,
          goods_name: project.project_name,
          note: told`项目次数：${service_num}`,
        },
      ],
    }),
  }),
)
