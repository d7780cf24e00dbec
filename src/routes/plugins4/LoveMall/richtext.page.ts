import { defineDocument } from '@/modules/document/defineDocument'
import { withQuery } from '@/utils/page/withQuery'
import { loveMallApiMap } from './api'

/** The rules of the pool, or with `type` "grade" those of the grades. */
export default withQuery({ type: '' }, ({ type }) =>
  defineDocument({
    title: type === 'grade' ? '等级规则' : '流通池规则',
    text: async () => (await loveMallApiMap.rules({ type: type === 'grade' ? type : 'pool' })).content,
  }),
)
