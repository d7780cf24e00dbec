import { defineDocument } from '@/modules/document/defineDocument'
import { usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { shopEntryApi } from './applicationApi'

export default withQuery({}, () => {
  const page = usePage()
  return defineDocument({
    async text() {
      const { recruit_title = '', recruit_content } = await shopEntryApi.agreement()
      page.setTitle(recruit_title)
      return recruit_content
    },
  })
})
