import { defineLevelRights } from '@/modules/distribution/defineLevelRights'
import { withQuery } from '@/utils/page/withQuery'
import { promotionApi } from './api'

/** What the levels of a programme grant; its centre leads here with its key. */
export default withQuery({ type: '' }, ({ type }) =>
  defineLevelRights({
    load: () => promotionApi.rights({ type }),
    levelName: type === 'AmbrelDoubleCopy' ? '身份' : undefined,
  }),
)
