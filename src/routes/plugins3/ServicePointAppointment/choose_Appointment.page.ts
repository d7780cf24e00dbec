import { defineLedger } from '@/modules/ledger/defineLedger'
import { usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { servicePointApi, type ServicePointRow } from './api'

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    chooseServicePoint: ServicePointRow
  }
}

/** Hands the chosen service point to the page that asks for one. */
export default withQuery({}, () => {
  const page = usePage()
  return defineLedger({
    title: '选择服务点',
    list: servicePointApi.points,
    key: ({ id }) => id,
    filters: [{ kind: 'search', placeholder: '搜索订单', query: (keyword) => ({ keyword }) }],
    row: (point) => ({
      person: { avatar_url: point.logo, nickname: point.name },
      status: { text: '选择', tone: 'own' },
      lines: {
        负责人: point.contact_name,
        ID: point.user_id,
        服务点地址: point.address,
        服务点介绍: point.desc || undefined,
      },
      tap() {
        page.answer('chooseServicePoint', point)
        page.back()
      },
    }),
  })
})
