import { expect, it } from 'vitest'
import { h } from 'vue'
import { Refusal, unsureText } from '@/utils/server/failure'
import { NoReply } from '@/utils/server/transport'
import { onPage } from '@tests/onPage'
import { Mall, Visit } from '@mall/engine'
import { postComments } from '@mall/stock/people/postComments'
import type { CommentCalls, PostComment } from './comments'
import CommentThread from './CommentThread.vue'

async function openThread(changes: Partial<CommentCalls> = {}) {
  const mall = new Mall()
  const visit = new Visit(mall, { headers: { 'x-access-token': 'demo-101' } })
  const comments = mall.of(postComments)
  const calls: CommentCalls = {
    list: async (page) => comments.page('grass 1', page, visit),
    add: async (content, answered) => comments.add('grass 1', content, visit, { answered: answered?.id }),
    remove: async ({ id }) => comments.remove('grass 1', id, visit),
    like: async ({ id }) => comments.toggleLike('grass 1', id, visit),
    ...changes,
  }
  return onPage(() => h(CommentThread, { calls }), { mall })
}

it('lets people answer an answer, and take back their own words', async () => {
  const app = await openThread()
  expect(app.text).toContain('评论6')
  expect(app.text).not.toContain('收藏了')
  await app.tap('展开')
  await app.tap('收藏了')
  await app.type('回复 早睡早起', '我也收藏了')
  await app.tap('发送')
  expect(app.text).toContain('评论7')
  expect(app.text).toContain('林小满 回复')
  await app.tap('删除')
  await app.tap('确定')
  expect(app.text).toContain('评论6')
  expect(app.text).not.toContain('林小满')
})

it('keeps the words of a refused comment, and the count of a refused like', async () => {
  const refuse = () => Promise.reject(new Refusal({ code: 1, msg: '评论太频繁了', data: null }))
  const app = await openThread({ add: refuse, like: refuse })
  await app.type('说点什么…', '真好')
  await app.tap('发送')
  expect(app.text).toContain('评论太频繁了')
  expect(app.find('说点什么…')).toHaveProperty('value', '真好')
  await app.tap('点赞')
  expect(app.has('取消点赞')).toBe(false)
})

/** As a call to the mall fails that may have arrived. */
const lost = () => Promise.reject(Object.assign(new NoReply('lost'), { change: 'comment' }))

it('shows a comment that has arrived though its reply got lost', async () => {
  const said: PostComment[] = []
  const app = await openThread({
    list: async () => ({ list: said }),
    add(content) {
      said.push({ id: 1, content })
      return lost()
    },
  })
  await app.type('说点什么…', '真好')
  await app.tap('发送')
  expect([app.has(unsureText), app.has('暂无评论')]).toEqual([true, false])
})

it('answers who was chosen while the words before were on their way', async () => {
  const said: (number | undefined)[] = []
  let arrive = () => {}
  const app = await openThread({
    list: async () => ({ list: [{ id: 7, nickname: '阿青', content: '好茶' }] }),
    add(_, answered) {
      said.push(answered?.id)
      return new Promise<void>((resolve) => (arrive = resolve))
    },
  })
  await app.type('说点什么…', '真好')
  await app.tap('发送')
  await app.tap('好茶')
  arrive()
  await app.settle()
  await app.type('回复 阿青', '是的')
  await app.tap('发送')
  arrive()
  await app.settle()
  expect([said, app.has('说点什么…')]).toEqual([[undefined, 7], true])
})

it('shows a like of a comment that has arrived though its reply got lost', async () => {
  let is_likes = 0
  const app = await openThread({
    list: async () => ({ list: [{ id: 7, content: '好茶', is_likes, like_num: is_likes }] }),
    like() {
      is_likes = 1 - is_likes
      return lost()
    },
  })
  await app.tap('点赞')
  expect(app.has('取消点赞')).toBe(true)
})
