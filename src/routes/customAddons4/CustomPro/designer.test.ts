import { expect, it, vi } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { addPicture, phone } from '@tests/phone'
import { customProApi } from './api'
import { boxChoice } from './boxChoice'

const folder = '/customAddons4/CustomPro'
const box = { id: 1, goods_id: 60_201, attr_id: 602_010, num: 3, attrValue: 1500 }
const noWine = { wine_config: {}, wine_box_config: {} }

async function openDesigner(is_new: '0' | '1') {
  localStorage.clear()
  boxChoice.set(box)
  return openApp(`${folder}/toCustom?id=1&is_new=${is_new}`, { as: 'shopper', freshPhone: false })
}

it('saves a fresh design with its box, and goes on to a wine that fits', async () => {
  const app = await openDesigner('1')
  expect(app.text).toContain('500ml')
  await app.tap('定制酒体')
  const [saved] = app.mall.callsOf(customProApi.toSaveConfig)
  const { id: _, ...choice } = box
  const stored = expect.stringContaining('/static/upload/')
  const preview_pic = { wine_view: stored, box_view: stored, overview: stored }
  expect(saved?.query).toEqual({ wine_config: {}, wine_box_config: { ...choice, preview_pic } })
  expect(app.route).toBe(`${folder}/wineBody/index`)
  expect(app.query).toEqual({ is_new: '0', capacity: '1500', num: '3' })
})

it('keeps the wine that was chosen before, also when it comes late', async () => {
  const wine = { goods_id: 60_101, attr_id: 601_010, num: 2, attrValue: 1000 }
  answer(customProApi.getSaveConfig, () => refuse('系统繁忙'))
  const app = await openDesigner('0')
  await app.tap('完成定制')
  expect(app.text).toContain('系统繁忙')
  expect(app.mall.callsOf(customProApi.toSaveConfig)).toEqual([])
  answer(customProApi.getSaveConfig, () => ({ ...noWine, wine_config: wine }))
  await app.tap('完成定制')
  expect(app.mall.callsOf(customProApi.toSaveConfig)[0]?.query).toMatchObject({ wine_config: wine })
  expect(app.route).toBe(`${folder}/orderSubmit`)
})

it('designs nothing on a label that has not come', async () => {
  answer(customProApi.getBoxConfig, () => {
    const label = { previewUrl: '/static/lost.png', x: 0, y: 0, width: 1, height: 1 }
    return { url: '/static/scene.png', wine_box_config: label, wine_config: label }
  })
  const app = await openDesigner('1')
  expect(app.text).toContain('图片加载失败')
  expect(app.has('重新加载')).toBe(true)
  expect(app.has('购买酒盒')).toBe(false)
})

it('writes on the label that is shown, and in a font only once it has come', async () => {
  answer(customProApi.getResourceList, () => ({
    list: [{ id: 1, url: '/static/lost.woff2', name: '行书' }],
    page_count: 1,
  }))
  const app = await openDesigner('1')
  await app.tap('酒瓶')
  await app.tap('文字素材')
  await app.type('输入文字', '永结同心')
  await app.tap('添加')
  await app.tap('行书')
  expect(app.text).toContain('字体加载失败')
  await app.tap('字体特效')
  await app.tap('减小字间距')
  expect(app.text).toContain('字间距:-1px')
  phone.drawn = []
  await app.tap('预览效果')
  expect(phone.drawn.join('')).toContain('高端定制永结同心')
  await app.tap('保存到相册')
  expect(phone.saved).toHaveLength(1)
})

it('lets a text be emptied and written anew', async () => {
  const app = await openDesigner('1')
  await app.tap('文字素材')
  await app.type('输入文字', '永结')
  await app.type('输入文字', '')
  expect(app.text).toContain('输入文字')
})

it('draws nothing before the chosen fonts have come', async () => {
  let come = () => {}
  const coming = new Promise<FontFace>((resolve) => (come = () => resolve(new FontFace('', ''))))
  vi.spyOn(FontFace.prototype, 'load').mockReturnValue(coming)
  const app = await openDesigner('1')
  await app.tap('预览效果')
  expect(app.has('保存到相册')).toBe(false)
  come()
  await app.settle()
  expect(app.has('保存到相册')).toBe(true)
})

it('lays a new picture onto the label, or into the own collection', async () => {
  const app = await openDesigner('1')
  await addPicture(app, 'flower.png', '上传图片')
  expect(app.has('图片')).toBe(true)
  await app.tap('我的收藏')
  await addPicture(app, 'flower.png', '上传图片')
  expect(app.mall.callsOf(customProApi.toSaveImage)).toHaveLength(1)
  await app.tap('删除图片')
  expect(app.has('删除图片')).toBe(false)
})

it('lays a picture onto the label for which it was chosen, though another shows by the time it comes', async () => {
  const app = await openDesigner('1')
  app.find('添加图片').click()
  await app.tap('酒瓶')
  expect(app.has('图片')).toBe(false)
  await app.tap('酒盒')
  expect(app.has('图片')).toBe(true)
})

it('asks before a design is left', async () => {
  const app = await openApp(`${folder}/toCustom?id=1`, { as: 'shopper' })
  await app.back()
  expect(app.text).toContain('返回上一步将清空此次酒盒设计样式！')
  await app.tap('取消并继续定制')
  expect(app.route).toBe(`${folder}/toCustom`)
  await app.back()
  await app.tap('确认返回')
  expect(app.route).toBe('/pages/index/index')
})
