/*
 * Answers what members see of each other and do to each other: profile pages, following, blocking,
 * reporting and the lists of fans and follows. Members and their ties live in the datingMembers
 * stock, and following or reporting someone also leaves them a message in datingNotices. The
 * caller's own level decides on some things, such as opening a reserved page or hiding adverts.
 */
import { brenquilApi, datingApi } from '@/routes/customDesigns/Brenquil/api'
import { NoticeKind } from '@/routes/customDesigns/Brenquil/community'
import { profileFields, type ProfileField } from '@/routes/customDesigns/Brenquil/profileFields'
import { answer, refuse } from '../../../engine'
import { timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { datingLevels } from '../../../stock/dating/levels'
import { ageOf, briefOf, datingMembers } from '../../../stock/dating/members'
import { datingNotices } from '../../../stock/dating/notices'
import { levelOffers, rightsFor } from '../../../stock/dating/offers'

const folder = '/customDesigns/Brenquil/Sarvelle'
sample(`${folder}/personal/index`, { id: 201 })
sample(`${folder}/personal/report`, { id: 201, cid: 3 })
sample(`${folder}/user/fans-follow`, { current: 1 })

/** They show their page to members of the highest level alone. */
const reserved = [206]

/**
 * Widened so that any name can be looked up. One that profileFields doesn't list gives undefined
 * and counts as not private, so a field is held back only if it is marked there.
 */
const fields: Record<string, ProfileField | undefined> = profileFields
const isPrivate = (name: string) => fields[name]?.isPrivate

answer(brenquilApi.getPeopleDetail, ({ user_id }, visit) => {
  const members = visit.of(datingMembers)
  const own = members.own(visit)
  const member = members.find(user_id)
  if (reserved.includes(member.user_id) && own.level < 3)
    refuse(`对方的主页仅对${datingLevels[3].name}开放`, 1)
  // Reads approved values alone, so changes still waiting for approval don't show to others. The
  // spread comes first below, and the brief, pictures and age then replace fields of the same
  // name.
  const told = Object.entries(member.approved).filter(([name]) => !isPrivate(name))
  return {
    ...Object.fromEntries(told),
    ...briefOf(member),
    img: member.approved.img?.map((pic_path) => ({ pic_path })),
    age: ageOf(member.approved, visit.now),
    user_tab: member.tags,
    sign: member.sign,
    is_follow: Number(members.doesFollow(own.user_id, member.user_id)),
    is_block: Number(members.hasBlocked(own.user_id, member.user_id)),
  }
})

answer(brenquilApi.userLike, ({ user_id }, visit) => {
  const members = visit.of(datingMembers)
  const own = members.own(visit)
  // The notice and the tie both use the id of the member found, not the one sent.
  const { user_id: followed } = members.find(user_id)
  members.follow(own.user_id, followed)
  visit.of(datingNotices).tell(followed, NoticeKind.follow, `${own.approved.nickname}关注了您`)
  return null
})
answer(brenquilApi.userUnLike, ({ user_id }, visit) => {
  visit.of(datingMembers).unfollow(visit.user.user_id, user_id)
  return null
})
answer(brenquilApi.userBlockUser, ({ user_id }, visit) => {
  visit.of(datingMembers).block(visit.user.user_id, user_id)
  return null
})

answer(brenquilApi.sendReport, ({ user_id, cid }, visit) => {
  const { user_id: reported } = visit.of(datingMembers).find(user_id)
  const notices = visit.of(datingNotices)
  // With a cid the report concerns a post and the notice carries that id; without one it concerns
  // the member's page. Either way the notice goes to the one reported and doesn't say who
  // reported.
  if (cid) notices.tell(reported, NoticeKind.postReported, '有人举报了您的动态，请检查内容', cid)
  else notices.tell(reported, NoticeKind.memberReported, '有人举报了您的主页，请检查照片与签名')
  return null
})

answer(brenquilApi.userBlockAds, ({ is_block_ads }, visit) => {
  const own = visit.of(datingMembers).own(visit)
  // Stands before the switch in both directions, so a member below level 2 can't turn the setting
  // off here either.
  if (own.level < 2) refuse(`${datingLevels[2].name}及以上等级才能屏蔽广告`)
  own.isAdFree = is_block_ads === 1
  return null
})

answer(datingApi.rights, (_, visit) => rightsFor(visit.of(datingMembers).own(visit).level))
answer(datingApi.levels, () => levelOffers)

answer(datingApi.follows, ({ type, page }, visit) => {
  const members = visit.of(datingMembers)
  const own = visit.user.user_id
  // The rows are built for the whole circle and paged afterwards, so index is the place in the
  // full list. The rows at 2, 5, 8 and so on carry seconds and the others text, whatever page they
  // fall on; a reader has to cope with both forms.
  const rows = members.circleOf(own, type).map(({ userId, since }, index) => {
    const member = members.find(userId)
    return {
      user: { ...briefOf(member), last_login_time: timeText(member.lastLogin) },
      is_mutual: Number(members.doesFollow(own, userId) && members.doesFollow(userId, own)),
      // As some servers write it: in seconds.
      follow_time: index % 3 === 2 ? Math.floor(since / 1000) : timeText(since),
    }
  })
  return paged(rows, { page })
})
