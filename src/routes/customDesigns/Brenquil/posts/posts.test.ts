import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { onPage } from '@tests/onPage'
import { h } from 'vue'
import { brenquilApi, datingApi } from '../api'
import dynamics from './dynamics.vue'

const folder = '/customDesigns/Brenquil/Sarvelle'
const hint = '说说最近的新鲜事吧~'

it('publishes a post, tells its author of a comment, and takes it off the square', async () => {
  const author = await openApp(`${folder}/dynamicSquare/index?isTab=0`, { as: 'shopper' })
  const { mall } = author
  await author.tap('发布动态')
  expect([author.query, author.has('发布须知')]).toEqual([{ type: '1' }, true])
  await author.tap('我已知晓')
  await author.type(hint, '第一次做蛋糕')
  await addPicture(author)
  await author.tap('我的位置')
  await author.tap('武林广场')
  await author.tap('发布')
  await author.wait(1500)
  expect([author.route, author.has('第一次做蛋糕')]).toEqual([`${folder}/dynamicSquare/index`, true])
  expect(mall.callsOf(brenquilApi.addDynamicData)[0]?.query).toEqual({
    content: '第一次做蛋糕',
    img: [expect.any(String)],
    address: '武林广场',
    longitude: expect.stringMatching(/^120\./),
    latitude: expect.stringMatching(/^30\./),
  })

  const reader = await openApp(`${folder}/dynamicSquare/index`, { as: 'promoter', mall })
  await reader.tap('第一次做蛋糕')
  expect([reader.has('删除'), reader.has('暂无评论')]).toEqual([false, true])
  await reader.type('说点什么…', '看着就好吃')
  await reader.tap('发送')
  await reader.tap('看着就好吃')
  await reader.type('回复 周启航', '求配方')
  await reader.tap('发送')
  expect(reader.text).toContain('周启航 回复 周启航 求配方')

  const told = await openApp(`${folder}/index`, { as: 'shopper', mall })
  await told.tap('系统消息')
  expect(told.text).toContain('周启航评论了您的动态')
  await told.tap('查看')
  expect([told.route, told.query?.type]).toEqual([`${folder}/personal/dynmicsDetail`, '1'])
  expect(told.text).toContain('求配方')
  await told.open(`${folder}/personal/dynmicsList`, { id: 101 })
  await told.tap('第一次做蛋糕')
  await told.tap('删除')
  await told.tap('确定')
  expect(told.route).toBe(`${folder}/personal/dynmicsList`)
  expect(told.text).toContain('我的动态')
  expect(told.text).not.toContain('第一次做蛋糕')
})

it('publishes once, though the reply got lost, and keeps what the mall refuses', async () => {
  const app = await openApp(`${folder}/dynamicSquare/releaseInfo?type=1`, { as: 'promoter' })
  await app.tap('关闭')
  await app.type(hint, '早安')
  app.mall.loseReply(brenquilApi.addDynamicData)
  await app.tap('发布')
  expect(app.has('发布成功')).toBe(true)
  expect(app.mall.callsOf(brenquilApi.addDynamicData)).toHaveLength(1)

  await app.open(`${folder}/dynamicSquare/releaseInfo`, { type: 1 })
  await app.type(hint, '早安')
  await app.tap('发布')
  expect(app.has('今日发布次数已用完，升级会员可以发布更多')).toBe(true)
  await app.tap('关闭')
  expect(app.find(hint)).toHaveProperty('value', '早安')
})

it('shows a like wherever the post stands, and none that was refused', async () => {
  const app = await openApp(`${folder}/dynamicSquare/index`, { as: 'shopper' })
  const likes = () => app.find(app.has('取消点赞') ? '取消点赞' : '点赞').textContent?.trim()
  await app.tap('周末去龙井村走了一圈，茶园里全是桂花香。下次想走一走九溪，有一起的吗？')
  expect(likes()).toBe('12')
  app.mall.refuseNext(brenquilApi.userLikeDynamic, '点赞太快了')
  await app.tap('点赞')
  expect([likes(), app.has('点赞太快了')]).toEqual(['12', true])
  app.mall.loseReply(brenquilApi.userLikeDynamic)
  await app.tap('点赞')
  expect([likes(), app.has('取消点赞')]).toEqual(['13', true])
  await app.tap('取消点赞')
  await app.tap('点赞')
  await app.back()
  expect(likes()).toBe('13')
})

it('closes the couple wall to who has told nothing about themselves, and leads them there, not to a level', async () => {
  const app = await openApp(`${folder}/coupleWall/index`, { as: 'newcomer' })
  await app.tap('关闭')
  expect(app.has('前往')).toBe(false)
  await app.open(`${folder}/index`)
  await app.back()
  expect([app.has('请先完善您的交友资料，再查看情侣墙'), app.has('前往会员中心')]).toEqual([true, false])
  await app.tap('关闭')
  expect(app.mall.callsOf(brenquilApi.getWallList)).toHaveLength(2)
  await app.tap('发布动态')
  await app.tap('前往')
  expect(app.route).toBe(`${folder}/user/userEntry`)
})

it('asks for a level on the couple wall, but not on one’s own', async () => {
  const app = await openApp(`${folder}/coupleWall/index`, { as: 'shopper' })
  await app.tap('发布动态')
  expect([app.has('挚爱会员及以上等级才能使用该功能'), app.has('前往会员中心')]).toEqual([true, true])
  await app.tap('关闭')
  answer(datingApi.pageAccess, () => ({ result: false }))
  await app.tap('发布动态')
  expect(app.has('您的当前等级暂不支持使用该功能，前往会员中心升级，解锁更多特权~')).toBe(true)
  await app.tap('关闭')
  await app.open(`${folder}/personal/couleWallList`, { id: 101 })
  const asked = app.mall.callsOf(datingApi.pageAccess).length
  await app.tap('发布动态')
  expect([app.route, app.query]).toEqual([`${folder}/dynamicSquare/releaseInfo`, { type: '2' }])
  expect(app.mall.callsOf(datingApi.pageAccess)).toHaveLength(asked)
})

it.each([
  [63, '1', false, ['点赞', '评论']],
  [64, '1', false, ['展开', '点赞', '评论']],
  [5, '1', true, ['删除', '更多']],
  [5, '2', true, ['删除']],
] as const)(
  'a text of %i characters of the kind %s, alone %s, offers %j',
  async (length, type, isAlone, offers) => {
    const item = { id: 1, user: {}, content: '茶'.repeat(length), is_can_delete: true }
    const app = await onPage(() => h(dynamics, { item, type, isLikesComments: isAlone, isMore: isAlone }))
    expect(['展开', '删除', '点赞', '评论', '更多'].filter((words) => app.has(words))).toEqual(offers)
  },
)
