import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { housekeeperApi } from './api'
import { isRelativesType, relatives } from './relatives'

export default withQuery({ id: 0, type: '' }, ({ id, type }) => {
  const kind = isRelativesType(type) ? type : 'superior'
  return defineLedger({
    title: relatives[kind].title,
    list: housekeeperApi.relatives[kind],
    query: { id },
    limit: 10,
    row: ({ name, avatar_url, region_name, category, mobile }) => ({
      person: { avatar_url, nickname: name },
      lines: {
        ...(kind === 'master' ? { 类型: category?.name ?? '' } : { 管辖区域: region_name ?? '' }),
        联系方式: mobile ?? '',
      },
    }),
  })
})
