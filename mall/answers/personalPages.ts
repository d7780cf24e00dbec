import { profileApi } from '@/routes/plugins/public/pers-home-page/api'
import { mallApi } from '@/utils/api'
import { answer, refuse } from '../engine'
import { paged } from '../engine/paging'
import { people } from '../stock/people/people'
import { personalPages } from '../stock/people/personalPages'
import { sample } from '../engine/samples'

sample('/plugins/public/pers-home-page/index', { type: 'grass', userId: 77 }, { title: '个人主页' })

answer(profileApi.detail, ({ user_id }, visit) => {
  const person = user_id ? visit.of(people).byId(Number(user_id)) : visit.user
  return visit.of(personalPages).profile(person ?? refuse('用户不存在'), visit.guest?.user_id ?? 0)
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
    pages.around(Number(user_id), type).map((person) => pages.as(person, viewer)),
    page,
  )
})

answer(profileApi.posts, ({ user_id, type, ...page }, visit) => {
  const posts = visit.of(personalPages).postsOf(Number(user_id), type)
  const isAuthor = visit.guest?.user_id === Number(user_id)
  return paged(isAuthor ? posts : posts.filter(({ status }) => status !== 2), page)
})

answer(profileApi.removePost, ({ type, id }, visit) => {
  visit.of(personalPages).remove(visit.user.user_id, type, Number(id))
  visit.msg = '已删除'
  return null
})

answer(profileApi.report, (_, visit) => {
  visit.msg = '感谢反馈，我们会尽快处理'
  return null
})

answer(mallApi.public.follow, ({ follow_id }, visit) => {
  visit.of(personalPages).toggleFollow(visit.user.user_id, Number(follow_id))
  return null
})
