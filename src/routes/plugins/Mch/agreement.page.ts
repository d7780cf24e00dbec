import { defineDocument } from '@/modules/document/defineDocument'
import { withQuery } from '@/utils/page/withQuery'

/** The page that opens it has the text already. */
export default withQuery({ content: '' }, ({ content }) =>
  defineDocument({ title: '服务协议', text: async () => content }),
)
