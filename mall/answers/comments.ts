import { commentApi } from '@/modules/goods/commentApi'
import { answer } from '../engine'
import { timeText } from '../engine/format'
import { catalogue } from '../stock/goods/goods'
import { orders } from '../stock/orders/orders'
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
