/*
 * Answers the goods and shop comment calls. Publishing marks the member's own order through the
 * orders book and then puts a comment on each good in the shared catalogue. The shop list gathers
 * comments from those same goods, so a new one can show up there at once.
 */
import { commentApi } from '@/modules/goods/commentApi'
import { shopCommentApi } from '@/modules/shop/commentApi'
import { answer } from '../engine'
import { timeText } from '../engine/format'
import { commentPage } from '../stock/goods/comments'
import { catalogue } from '../stock/goods/goods'
import { orders } from '../stock/orders/orders'
import { merchantOf } from '../stock/shops/merchants'
import { stores } from '../stock/shops/stores'
import { sample } from '../engine/samples'

answer(commentApi.publish, ({ order_id, comments }, visit) => {
  const { user } = visit
  visit.of(orders).comment(visit.of(orders).own(user.user_id, order_id))
  for (const { goods_id, score, content, pic_url } of comments) {
    visit
      .of(catalogue)
      .find(goods_id)
      .comments.unshift({
        id: visit.mall.nextId(),
        avatar_url: user.avatar_url,
        nickname: user.nickname,
        level: user.level,
        created_at: timeText(visit.now),
        score,
        content,
        pic_url,
      })
  }
  visit.msg = '评价成功'
  return null
})

sample('/plugins/pages/comment/success', { name: 'comment' })

answer(shopCommentApi.list, ({ store_id, mch_id, ...query }, visit) => {
  const store = visit.of(stores).find(({ id }) => id === Number(store_id))
  // A store id that matches no store, or is missing, falls through to the goods of the merchant.
  const goods =
    store?.goods ??
    visit
      .of(catalogue)
      .search({})
      .filter((one) => merchantOf(one).id === Number(mch_id))
  const comments = goods.flatMap((one) => one.comments)
  // Sorting in place is harmless, since flatMap has built a new array.
  const reply = commentPage(
    comments.sort((a, b) => b.created_at.localeCompare(a.created_at)),
    query,
  )
  // Scores are blanked on copies, so the listed objects keep theirs.
  const list = reply.comments.list.map((comment) => ({ ...comment, score: undefined }))
  return { ...reply, comments: { ...reply.comments, list } }
})
