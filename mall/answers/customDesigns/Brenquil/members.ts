/*
 * Answers the dating pages about the caller's own profile, the search for other members and the
 * notices. Profiles come from the datingMembers stock, where approved values are kept apart from
 * pending ones, and requests say which of them they want to see. Settings, options and regions are
 * fixed data, while the rights and page access depend on the member.
 */
import { blockApi } from '@/decorate/blocks/api'
import { brenquilApi, datingApi, regionApi } from '@/routes/customDesigns/Brenquil/api'
import { FollowList, type MemberProfile } from '@/routes/customDesigns/Brenquil/members'
import { answer, refuse } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { rightsOf } from '../../../stock/dating/levels'
import {
  ageOf,
  briefOf,
  cardOf,
  datingMembers,
  placeOf,
  requiredFields,
  type DatingMember,
} from '../../../stock/dating/members'
import { datingNotices } from '../../../stock/dating/notices'
import { datingOptions } from '../../../stock/dating/options'
import { planningForms } from '../../../stock/dating/planning'
import { regions } from '../../../stock/regions'

sample('/customDesigns/Brenquil/Sarvelle/index', {}, { title: '婚恋交友' })

answer(datingApi.settings, () => ({
  banner_img: [
    {
      pic_path: '/static/Brenquil/banner.svg',
      pic_link: '/customDesigns/Brenquil/Sarvelle/eventRegistration/index?isUser=0',
    },
    { pic_path: '/static/banner/outdoor.svg' },
  ],
  report: {
    1: '虚假资料',
    2: '广告推销',
    3: '骚扰辱骂',
    4: '疑似诈骗',
    5: '盗用他人照片',
    6: '其他',
  },
  customer_questions: [
    { question: '怎样提高资料的可信度？', answer: '上传学历、工作等证明，审核通过后会显示认证标识。' },
    { question: '会员到期后还能聊天吗？', answer: '可以继续已有的聊天，新的聊天需要续费后发起。' },
    '如何注销交友资料？',
  ],
  customer_img: ['/static/other/kefu_qrcode.png'],
}))

answer(datingApi.pageAccess, ({ type }, visit) => {
  const members = visit.of(datingMembers)
  // The stock gives a text if the page is closed to this member, and that text becomes the
  // refusal.
  const refusal = members.refusalOf(members.own(visit), type)
  return refusal ? refuse(refusal) : { result: true }
})

answer(datingApi.options, () => datingOptions)

answer(brenquilApi.getUserLevelConfig, (_, visit) => {
  // Only an approved name locks the three fields; while it is pending they can still be edited.
  const { level, approved } = visit.of(datingMembers).own(visit)
  return {
    ...rightsOf(level),
    required_field: requiredFields,
    // Who has proven who they are stays that.
    ...(approved.true_name && { uneditable_fields: ['true_name', 'idcard', 'sex'] }),
  }
})

answer(datingApi.profile, ({ use_pending_audit_for_required_check, is_cover_pending_audit }, visit) => {
  const members = visit.of(datingMembers)
  const member = members.own(visit)
  const { user_id, approved, pending, level, isAdFree } = member
  // Pending values lie over the approved ones if asked for; otherwise the spread adds nothing. The
  // age below is worked out from this mix, so it fits the birthday shown.
  const profile: MemberProfile = { ...approved, ...(is_cover_pending_audit && pending) }
  const count = (list: FollowList) => members.circleOf(user_id, list).length
  // A separate flag from the one above: a page can show pending values and still judge
  // completeness without them.
  const isDone = members.isFilledIn(member, Boolean(use_pending_audit_for_required_check))
  // The order of the spreads matters: birthday 0 is a fallback that a birthday in the profile
  // replaces, and the fields after the profile win over anything of the same name in it.
  return {
    ...briefOf(member),
    // Of who hasn't said.
    birthday: 0,
    ...profile,
    age: ageOf(profile, visit.now),
    level,
    fans_count: count(FollowList.fans),
    follow_count: count(FollowList.followed),
    mutual_count: count(FollowList.mutual),
    is_block_ads: Number(isAdFree),
    level_required_field_done: Number(isDone),
  }
})

answer(datingApi.saveProfile, (changed, visit) => {
  const members = visit.of(datingMembers)
  members.save(members.own(visit), changed)
  return null
})

answer(blockApi.isProfileFilled, ({ type }, visit) => {
  const members = visit.of(datingMembers)
  // Type 1 asks about the profile; any other type asks whether the caller has a planning form.
  const isFilled =
    type === 1 ? members.isFilledIn(members.own(visit)) : visit.of(planningForms).has(visit.user.user_id)
  return { is_have: Number(isFilled) }
})

// A new array, so that sorting or cutting the answer leaves the stock's own list alone.
answer(regionApi.regions, () => [...regions])

answer(datingApi.members, ({ page, sort, ...search }, visit) => {
  const isWanted = (member: DatingMember) => {
    // An unknown age counts as 0 and drops out as soon as age_start is above 0. Sex, province and
    // city are skipped when empty, but the age bounds are not: both must be given, since a
    // comparison with undefined is false and would empty the list.
    const age = ageOf(member.approved, visit.now) ?? 0
    const place = placeOf(member)
    return (
      (!search.sex || search.sex === Number(member.approved.sex)) &&
      (!search.province_id || search.province_id === place?.province_id) &&
      (!search.city_id || search.city_id === place?.city_id) &&
      age >= search.age_start &&
      age <= search.age_end
    )
  }
  const found = visit.of(datingMembers).others(visit).filter(isWanted)
  // Takes a higher id as a newer member. The sort changes the array in place, which is harmless to
  // the stock because filter has just made a new one; other values of sort keep the order others
  // returned.
  if (sort === 'newest') found.sort((one, other) => other.user_id - one.user_id)
  return paged(
    found.map((member) => cardOf(member, visit.now)),
    { page },
  )
})

answer(datingApi.unread, (_, visit) => ({
  unread_count: visit.of(datingNotices).unread(visit.user.user_id),
}))
answer(datingApi.markRead, (_, visit) => {
  visit.of(datingNotices).markRead(visit.user.user_id)
  return null
})
answer(datingApi.notices, (page, visit) => paged(visit.of(datingNotices).list(visit.user.user_id), page))
