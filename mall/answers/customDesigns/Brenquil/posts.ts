/*
 * Answers the calls for two kinds of dating post, square and wall, out of one stock. The four list
 * calls are written out because their checks and dialog texts differ, while the loop gives each
 * kind the same seven calls. The kind handed to the stock tells it which posts are meant.
 */
import { brenquilApi } from '@/routes/customDesigns/Brenquil/api'
import { PostKind } from '@/routes/customDesigns/Brenquil/community'
import { postKinds } from '@/routes/customDesigns/Brenquil/posts/kinds'
import { answer, refuse } from '../../../engine'
import { sample } from '../../../engine/samples'
import { datingMembers } from '../../../stock/dating/members'
import { datingPosts } from '../../../stock/dating/posts'

const folder = '/customDesigns/Brenquil/Sarvelle'
sample(`${folder}/dynamicSquare/index`, { isTab: 0 })
sample(`${folder}/dynamicSquare/releaseInfo`, { type: 1 })
sample(`${folder}/dynamicSquare/releaseInfo`, { type: 2 })
sample(`${folder}/personal/dynmicsList`, { id: 101, sex: -1 })
sample(`${folder}/personal/dynmicsDetail`, { id: 1, type: 1 })
sample(`${folder}/personal/dynmicsDetail`, { id: 1, type: 2 })
sample(`${folder}/coupleWall/index`)
sample(`${folder}/personal/couleWallList`, { id: 101 })

answer(brenquilApi.getCoupleList, (asked, visit) => ({
  ...visit.of(datingPosts).page(PostKind.square, asked, visit),
  dynamic_dialog_title: '发布须知',
  dynamic_dialog_rule:
    '<p>1. 请发布真实、友善的内容。</p><p>2. 请勿留下电话、微信等联系方式。</p><p>3. 广告和不实信息会被删除。</p>',
  // Without a type it shows once a day.
}))
// user_id is taken out of the query and passed on as the person whose posts are wanted. A missing,
// empty or 0 id means the caller's own posts.
answer(brenquilApi.getUserCoupleList, ({ user_id, ...asked }, visit) =>
  visit.of(datingPosts).page(PostKind.square, asked, visit, user_id || visit.user.user_id),
)
answer(brenquilApi.getWallList, (asked, visit) => {
  const members = visit.of(datingMembers)
  if (!members.isFilledIn(members.own(visit))) refuse('请先完善您的交友资料，再查看情侣墙')
  return visit.of(datingPosts).page(PostKind.wall, asked, visit)
})
answer(brenquilApi.getUserWallList, ({ user_id, ...asked }, visit) => ({
  ...visit.of(datingPosts).page(PostKind.wall, asked, visit, user_id || visit.user.user_id),
  couple_dialog_title: '情侣墙公约',
  couple_dialog_rule: '<p>写下两个人的故事，发布前请征得对方同意。</p>',
  couple_dialog_type: '1',
}))

// Each value of PostKind needs its entry in postKinds, or the destructuring below throws as soon
// as this module loads.
for (const kind of Object.values(PostKind)) {
  const { detail, publish, like, remove, comments, comment, removeComment } = postKinds[kind]
  answer(detail, ({ id }, visit) => visit.of(datingPosts).detail(kind, id, visit))
  answer(publish, (draft, visit) => {
    // What publish gives back is dropped: null is the whole reply, so the page has to load the
    // list again to see the new post.
    visit.of(datingPosts).publish(kind, draft, visit)
    return null
  })
  answer(like, ({ id }, visit) => {
    visit.of(datingPosts).toggleLike(kind, id, visit)
    return null
  })
  answer(remove, ({ id }, visit) => {
    visit.of(datingPosts).remove(kind, id, visit)
    return null
  })
  answer(comments, (asked, visit) => visit.of(datingPosts).comments(kind, asked, visit))
  answer(comment, (draft, visit) => {
    visit.of(datingPosts).comment(kind, draft, visit)
    return null
  })
  answer(removeComment, ({ id }, visit) => {
    // No kind is passed here, so the id alone must tell comments of both kinds apart.
    visit.of(datingPosts).removeComment(id, visit)
    return null
  })
}
