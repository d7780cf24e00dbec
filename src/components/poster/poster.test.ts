import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { playsWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'
import { breakLines, drawPoster, goodsPoster } from '@/utils/sharing/poster'
import { showGoodsPoster, showPoster } from '.'

it('draws the poster of some goods and saves it', async () => {
  const app = await openApp('/nowhere', { as: 'shopper' })
  void showGoodsPoster({ goods_id: 1 })
  await app.settle()
  expect(phone.drawn).toEqual(expect.arrayContaining([expect.stringMatching(/^￥\d+\.\d\d$/), '林小满 推荐']))
  await app.tap('保存图片')
  expect(phone.saved).toHaveLength(1)
  expect(app.has('保存图片')).toBe(false)
})

it('lays the poster into the web where WeChat’s browser shows it, which saves pictures from there alone', async () => {
  playsWeChat.set('1')
  const app = await openApp('/nowhere', { as: 'shopper', freshPhone: false })
  void showGoodsPoster({ goods_id: 1 })
  await app.settle()
  app.mall.refuseNext(mallApi.default.posterUpload, '系统繁忙')
  await app.tap('保存图片')
  expect(app.text).toContain('系统繁忙')
  await app.tap('保存图片')
  expect(app.text).toContain('长按图片即可保存')
  expect(document.querySelector('.van-image-preview img')).not.toBeNull()
  expect(phone.saved).toEqual([])
})

const drawnGoods = { picture: '', title: '茶', price: '8', avatar: '', nickname: '小满', code: '' }

it('goes on without a portrait that can’t be fetched', async () => {
  const app = await openApp('/nowhere')
  const poster = goodsPoster({ ...drawnGoods, avatar: '/lost.png' })
  expect(await drawPoster(poster)).toMatch(/^data:image\/png;base64,/)
  await app.settle()
  expect(app.text).toContain('图片下载异常')
  expect(phone.drawn).toContain('茶')
})

it('offers no poster without its picture or its code', async () => {
  const app = await openApp('/nowhere')
  await showPoster(async () => goodsPoster({ ...drawnGoods, code: '/lost.png' }))
  await app.settle()
  expect(app.text).toContain('海报生成失败，点击重试')
  await app.tap('保存图片')
  expect(phone.saved).toEqual([])
})

it.each([
  ['一二三四五六七', 2, ['一二三', '四五…']],
  ['一二三四五六', 2, ['一二三', '四五六']],
  ['一二', 2, ['一二']],
  ['', 2, []],
])('breaks %j into %i lines at most: %j', (text, maxLines, lines) => {
  expect(breakLines(text, { maxW: 30, maxLines }, (part) => part.length * 10)).toEqual(lines)
})
