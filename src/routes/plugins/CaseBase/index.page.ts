import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { caseApi, type CaseHome } from './api'
import CaseCard from './CaseCard.vue'
import CaseHead from './CaseHead.vue'

const allCases = '全部案例'
const titleOf = ({ title }: CaseHome) => title || '经典案例'

export default withQuery({ pid: 0 }, (query) => {
  const pid = query.pid > 0 ? query.pid : undefined
  return defineLedger({
    title: titleOf,
    info: () => caseApi.home({ pid }),
    panel: (home) => h(CaseHead, { home, title: titleOf(home) }),
    list: caseApi.list,
    filters: ({ cate = [] }) => [
      {
        kind: 'choice',
        title: '选择分类',
        placeholder: allCases,
        options: [{ id: 0, name: allCases }, ...cate].map(({ id, name }) => ({
          name,
          query: { cate_id: id },
        })),
      },
    ],
    caption: (_, { row_count }) => (row_count === undefined ? '' : `共${row_count}篇`),
    key: ({ id }) => id,
    row: (item) => h(CaseCard, { item, pid }),
    emptyText: '暂无案例',
  })
})
