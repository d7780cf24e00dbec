import { defineDocument } from '@/modules/document/defineDocument'
import { withQuery } from '@/utils/page/withQuery'
import { profitDividendPoolApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineDocument({
    title: '协议详情',
    text: async () => (await profitDividendPoolApi.agreement({ id })).content,
  }),
)
