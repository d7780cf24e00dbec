import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { courseApi } from './api'

const folder = '/plugins/course'
const text = '每一步都讲得很清楚' // nine characters

it('takes a comment with stars and ten characters, and shows it on the way back', async () => {
  const app = await openApp(`${folder}/details?courseId=8`, { as: 'shopper' })
  await app.tap('课程互动')
  await app.tap('评价课程')
  await app.type('评论内容', `${text}！`)
  await app.tap('发表评论')
  expect(app.has('请给课程打个分')).toBe(true)
  document.querySelectorAll<HTMLElement>('.van-rate__item')[3]?.click()
  await app.type('评论内容', text)
  await app.tap('发表评论')
  expect(app.has('请填写评论内容，需10字以上')).toBe(true)

  await app.type('评论内容', `${text}！`)
  await app.tap('匿名评论', 1)
  app.mall.refuseNext(courseApi.addDiscuss, '内容含有敏感词')
  await app.tap('发表评论')
  expect([app.has('评论失败'), app.route]).toEqual([true, `${folder}/comment/comment`])
  await app.tap('发表评论')
  expect(app.mall.callsOf(courseApi.addDiscuss).at(-1)?.query).toEqual({
    cid: 8,
    content: `${text}！`,
    score: 4,
    is_anonymous: 1,
  })
  expect([app.route, app.has(`${text}！`), app.has('匿名用户')]).toEqual([`${folder}/details`, true, true])
})

it('lets a promoter call a customer and see how they go on', async () => {
  const app = await openApp(`${folder}/myClient`, { as: 'promoter' })
  expect(app.text).toMatch(/推广员昵称: 周启航 .*ID: 77 .*推荐人数: \d+/)
  await app.tap('已购课')
  await app.tap('一颗栗子')
  expect([app.route, app.has('意向强烈')]).toEqual([`${folder}/customerDetails`, true])
  await app.tap('学习')
  expect(app.has('先认识你手里的壶')).toBe(true)
  // What is left of it is the tab.
  expect(app.text.match(/购课/g)).toHaveLength(1)
  await app.tap('13906062222')
  expect(app.has('呼叫 13906062222')).toBe(true)
})

it('publishes a comment once whose reply gets lost', async () => {
  const app = await openApp(`${folder}/details?courseId=8`, { as: 'shopper' })
  await app.tap('课程互动')
  await app.tap('评价课程')
  document.querySelectorAll<HTMLElement>('.van-rate__item')[3]?.click()
  await app.type('评论内容', `${text}！`)
  app.mall.loseReply(courseApi.addDiscuss)
  await app.tap('发表评论')
  expect(app.route).toBe(`${folder}/details`)
  expect(app.text.split(text)).toHaveLength(2)
})
