import { doubleCopyApi } from '@/routes/plugins/DoubleCopy/api'
import { loginGates } from '@/utils/session/afterLogin'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods'
import { goodsRow } from '../../stock/goodsReplies'
import { hasTeam } from '../../stock/teamOrders'
import { answerTeamBonus } from '../teamBonus'

for (const page of ['index', 'bonusDetail', 'myClient']) {
  sample(`/plugins/DoubleCopy/${page}`, {}, { as: 'promoter' })
}
sample('/plugins/DoubleCopy/goods/list', {}, { as: 'newcomer' })

answerTeamBonus(doubleCopyApi, { rate: 5, key: 'DoubleCopy', refusal: '您还不是双倍复制会员' })

answer(doubleCopyApi.goods, (page, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({ sort: 'price' })
      .map((goods) => goodsRow(goods, visit)),
    page,
  ),
)

// Nobody is kept from the shop for it.
answer(loginGates.doubleCopy, (_, visit) => ({ is_enable_login: 0, is_dcuser: Number(hasTeam(visit)) }))
