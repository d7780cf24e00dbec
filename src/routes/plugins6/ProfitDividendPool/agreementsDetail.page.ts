import { defineDocument } from '@/modules/document/defineDocument'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { profitDividendPoolApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineDocument({
    title: '协议详情',
    text: async () => (await given(profitDividendPoolApi.agreement({ id }))).content,
  }),
)
