import { defineCardShop } from '@/editions/serviceCards/defineCardShop'
import { onPageShare } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { $share } from '@/utils/sharing/share'
import { scoreCardApi } from './api'

export default withQuery({}, () => {
  onPageShare(() => $share.initShareUrl())
  return defineCardShop(scoreCardApi.cards)
})
