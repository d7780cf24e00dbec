import { gravenelApi } from '@/routes/customAddons1/Gravenel/api'
import { inviterApi } from '@/routes/customAddons1/Gravenel/entry.Gravenel'
import { answer, refuse } from '../../engine'
import { sample } from '../../engine/samples'
import { rightsIn } from '../../stock/people/levelRights'
import { people } from '../../stock/people/people'
import { answerTeamBonus } from '../teamBonus'

for (const page of ['index', 'myClient', 'equityCenter', 'bonusPool']) {
  sample(`/customAddons1/Gravenel/${page}`, {}, { as: 'promoter' })
}

answerTeamBonus(gravenelApi, { rate: 4, key: 'Gravenel', refusal: '您还不是合伙人' })
answer(gravenelApi.levels, (_, visit) => rightsIn('Gravenel', visit))

answer(inviterApi.bind, ({ pid }, visit) => {
  const inviter = visit.of(people).byId(Number(pid)) ?? refuse('邀请人不存在')
  if (inviter === visit.user) refuse('不能邀请自己')
  visit.of(people).invite(visit.user, inviter.user_id, visit.now)
  visit.msg = `您已接受${inviter.nickname}的邀请`
  return null
})
