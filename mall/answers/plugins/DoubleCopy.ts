/*
 * Sets up sample pages for the plugin and hands its team bonus and entrance to the shared helpers.
 * The login gate is answered here: it blocks nobody and marks those who have a team.
 */
import { doubleCopyApi } from '@/routes/plugins/DoubleCopy/api'
import { loginGates } from '@/routes/pages/public/afterLogin'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'
import { hasTeam } from '../../stock/people/teamOrders'
import { answerEntrance, answerTeamBonus } from '../teamBonus'

for (const page of ['index', 'bonusDetail', 'myClient']) {
  sample(`/plugins/DoubleCopy/${page}`, {}, { as: 'promoter' })
}
sample('/plugins/DoubleCopy/goods/list', {}, { as: 'newcomer' })

answerTeamBonus(doubleCopyApi, { rate: 5, key: 'DoubleCopy', refusal: '您还不是双倍复制会员' })
answerEntrance(doubleCopyApi)

// Nobody is kept from the shop for it.
answer(loginGates.doubleCopy, (_, visit) => ({ is_enable_login: 0, is_dcuser: Number(hasTeam(visit)) }))
