/*
 * Answers the red envelope pages and the popup that offers bonuses to a promoter. The state lives
 * in the redEnvelopes stock, which is reached through the visit; the code here picks the caller's
 * part of it and turns cents, states and times into the form the pages read. An envelope is
 * reached by scanning an activity's code and then opening it, while the popup first asks what is
 * on offer and then claims it by kind.
 */
import { popupApi } from '@/decorate/popups/api'
import {
  ActivityFilter,
  EnvelopeStatus,
  LogType,
  redEnvelopeApi,
} from '@/routes/customAddons4/RedEnvelopeActivity/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { redEnvelopes } from '../../stock/campaigns/redEnvelopes'
import { isPromoter } from '../../stock/people/callers'

const folder = '/customAddons4/RedEnvelopeActivity'
const drawn = JSON.stringify({ activity_name: '元旦开门红', redpack_money: '6.66' })

sample(`${folder}/index`, {}, { title: '红包活动' })
sample(`${folder}/index`, { id: 2 })
sample(`${folder}/detail`, { type: 1, id: 1, info: drawn })
sample(`${folder}/detail`, { type: 2, is_popup_quota: 1, is_popup_redpack: 0 })
sample(`${folder}/rewardList`)

/** A filter's code and that of its activities. */
const states = {
  coming: { filter: ActivityFilter.coming, status: EnvelopeStatus.coming },
  running: { filter: ActivityFilter.running, status: EnvelopeStatus.open },
  ended: { filter: ActivityFilter.ended, status: EnvelopeStatus.ended },
}

// The same table serves twice: its filter code selects the activities, its status code is what
// each row shows. A state added to the stock needs an entry in it, or the lookup fails.
answer(redEnvelopeApi.getRedpackList, ({ status, ...page }, visit) =>
  paged(
    visit
      .of(redEnvelopes)
      .activities.filter(({ state }) => states[state].filter === status)
      .map(({ id, name, picture, state }) => ({ id, name, img: picture, status: states[state].status })),
    page,
  ),
)

answer(redEnvelopeApi.toScanQrcode, ({ activity_id }, visit) => {
  visit.of(redEnvelopes).scan(visit.user.user_id, activity_id)
  visit.msg = '扫码成功，快去开红包吧'
  return null
})

answer(redEnvelopeApi.receiveRedpack, ({ activity_id }, visit) => {
  // An envelope may come without an activity, and its name is then undefined. The log tells the
  // two kinds apart by just that: with an activity it is LogType.activity, without one
  // LogType.daily.
  const { activity, cents } = visit.of(redEnvelopes).open(visit.user.user_id, activity_id)
  return { activity_name: activity?.name, redpack_money: priceText(cents) }
})

answer(redEnvelopeApi.getActivityLog, ({ type, ...page }, visit) =>
  paged(
    visit
      .of(redEnvelopes)
      .of(visit.user.user_id)
      .filter(({ activity }) => (activity ? LogType.activity : LogType.daily) === type)
      .map(({ activity, cents, at }) => ({
        type: activity ? LogType.activity : LogType.daily,
        redpack_money: priceText(cents),
        name: activity?.name,
        created_at: Math.floor(at / 1000),
      })),
    page,
  ),
)

// --- what a page's popup offers ---

answer(popupApi.invitationBonus, (_, visit) => {
  const { user_id } = visit.user
  // For a caller who is no promoter the stock isn't asked at all, and Number(false) gives 0. The
  // page gets a number for each flag, not a boolean.
  const offers = (kind: 'redpack' | 'quota') =>
    Number(isPromoter(visit) && visit.of(redEnvelopes).offers(user_id, kind))
  return { is_popup_redpack: offers('redpack'), is_popup_quota: offers('quota') }
})

// This claim and the next differ in the kind alone, which has to be one of the two names used for
// the offers above.
answer(redEnvelopeApi.receiveRedpackPopup, (_, visit) => ({
  redpack_num: priceText(visit.of(redEnvelopes).claim(visit.user.user_id, 'redpack')),
}))
answer(redEnvelopeApi.receiveQuotaPopup, (_, visit) => ({
  redpack_num: priceText(visit.of(redEnvelopes).claim(visit.user.user_id, 'quota')),
}))
