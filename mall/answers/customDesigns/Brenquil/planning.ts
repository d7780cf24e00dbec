/*
 * Answers the two calls of a celebration planning form: one hands out the choices together with
 * what the caller saved before, the other saves. Forms are kept by user_id, so each user has one
 * and a new save replaces the old.
 */
import { datingApi } from '@/routes/customDesigns/Brenquil/api'
import { planningRoute } from '../../../decoration/planningPage'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { planningForms } from '../../../stock/dating/planning'

sample('/customDesigns/Brenquil/Brenquil/basic-information', {
  url: planningRoute,
  permanentLink: '/plugins/pages/goods/list',
})

const config = {
  event_type: { 1: '婚礼', 2: '订婚宴', 3: '寿宴', 4: '满月宴', 5: '乔迁宴' },
  scale: { 1: '10桌以内', 2: '10至20桌', 3: '20至40桌', 4: '40桌以上' },
  is_need_service: { 0: '否', 1: '是' },
}

answer(datingApi.planning, (_, visit) => ({
  config,
  user_info: visit.of(planningForms).get(visit.user.user_id),
}))

answer(datingApi.savePlanning, (info, visit) => {
  const { user_id } = visit.user
  // An id of 0 or none draws a new number.
  const id = info.id || visit.mall.nextId()
  visit.of(planningForms).set(user_id, { ...info, id, user_id })
  return null
})
