import { profileApi } from '@/modules/posts/profileApi'
import { mallApi } from '@/utils/api'
import type { PostKind } from '@/modules/posts/records'
import { answer, refuse, type Visit } from '../engine'
import { paged } from '../engine/paging'
import { personalPages } from '../stock/people/personalPages'
import { materialRecord, noteRow, posts } from '../stock/people/posts'
import { sample } from '../engine/samples'

sample('/plugins/public/pers-home-page/index', { type: 'grass' }, { title: '个人主页' })
sample('/plugins/public/pers-home-page/index', { type: 'grass', userId: 77 })

answer(profileApi.detail, ({ user_id }, visit) => {
  const pages = visit.of(personalPages)
  const person = user_id ? pages.find(user_id) : visit.user
  return pages.profile(person ?? refuse('用户不存在'), visit.guest?.user_id ?? 0)
})

answer(profileApi.save, (changed, visit) => {
  visit.of(personalPages).save(visit.user.user_id, changed)
  visit.msg = '保存成功'
  return null
})

answer(profileApi.people, ({ user_id, type, ...page }, visit) => {
  const pages = visit.of(personalPages)
  const viewer = visit.guest?.user_id ?? 0
  return paged(
    pages.around(user_id, type).map((person) => pages.as(person, viewer)),
    page,
  )
})

const postsOf = (kind: PostKind, userId: number | string, visit: Visit) =>
  visit.of(posts).search({ kind, userId: Number(userId) }, visit.guest?.user_id)

answer(profileApi.materials, ({ user_id, ...page }, visit) =>
  paged(
    postsOf('material', user_id, visit).map((post) => materialRecord(post, visit)),
    page,
  ),
)

answer(profileApi.posts, ({ user_id, type, ...page }, visit) =>
  paged(
    postsOf(type, user_id, visit).map((post) => noteRow(post, visit)),
    page,
  ),
)

answer(profileApi.removePost, ({ type, id }, visit) => {
  visit.of(posts).remove(type, id, visit.user.user_id)
  visit.msg = '已删除'
  return null
})

answer(profileApi.report, (_, visit) => {
  visit.msg = '感谢反馈，我们会尽快处理'
  return null
})

answer(mallApi.public.follow, ({ follow_id }, visit) => {
  visit.of(personalPages).toggleFollow(visit.user.user_id, follow_id)
  return null
})
