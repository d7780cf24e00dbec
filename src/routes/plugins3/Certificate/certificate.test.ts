import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { certificateApi } from './api'
import { certificatePoster } from './certificatePoster'

it('draws the member’s certificate in each design that is chosen, and records the one that is saved', async () => {
  const app = await openApp('/plugins3/Certificate/index', { as: 'shopper' })
  expect(phone.drawn).toEqual(expect.arrayContaining(['林小满', '黄金会员', 'QH101001']))
  await app.tap('证书样式2')
  expect(phone.drawn).toContain('QH101002')
  expect(app.mall.callsOf(mallApi.default.posterIndex).at(-1)?.query).toEqual({
    source: '17',
    active_id: '2',
  })
  await app.tap('保存图片到本地')
  expect(phone.saved).toHaveLength(1)
  expect(app.mall.callsOf(certificateApi.claim)).toMatchObject([{ query: { id: '2' } }])
})

it('gives no certificateApi without its code', async () => {
  const app = await openApp('/plugins3/Certificate/index', { as: 'shopper' })
  phone.drawn.length = 0
  app.mall.refuseNext(mallApi.default.posterIndex, '二维码生成失败')
  await app.tap('证书样式3')
  expect(app.text).toContain('二维码生成失败')
  expect(app.has('保存图片到本地')).toBe(false)
  expect(phone.drawn).toEqual([])
})

it('draws a design without what it lacks', () => {
  const name = { is_show: 1, top: 10, left: 10, color: '', font: 12 }
  const design = { id: 1, frame: { width: 300, height: 400 }, name, img: null }
  expect(certificatePoster(design, { standing: null }, 'code').items).toMatchObject([{ text: '暂无用户名' }])
})
