import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { favouriteStoreApi } from '@/modules/shop/storeApi'

it('takes a store off the favourites once the mall has done so', async () => {
  const app = await openApp('/plugins/pages/center/keep', { as: 'shopper' })
  await app.tap('店铺')
  expect(app.text).toContain('营业中 09:00-21:00')
  app.mall.refuseNext(favouriteStoreApi.collect, '稍后再试')
  await app.tap('取消收藏')
  await app.tap('确定')
  expect(app.text).toContain('稍后再试')
  for (const left of [1, 0]) {
    await app.tap('取消收藏')
    await app.tap('确定')
    expect(app.text.split('营业中')).toHaveLength(left + 1)
  }
  expect(app.text).toContain('当前还没有收藏哦，快去收藏你喜欢的店铺吧~')
})

it.each([
  ['shopper', 'L2', '升级钻石会员'],
  ['promoter', 'L3', '您已升到最高等级，享受所有权益'],
] as const)('tells a %s of level %s: %s', async (as, level, words) => {
  const app = await openApp('/plugins/pages/center/vipCenter', { as })
  expect(app.text).toContain(level)
  expect(app.text).toContain(words)
})
