import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { merchantAuthApi } from './api'

it('hands in the store and waits for the review', async () => {
  const app = await openApp('/plugins/public/merchantAuth/index', { as: 'shopper' })
  await app.tap('去认证')
  await app.type('请输入店铺名称', '拾光杂货')
  await app.type('请输入联系人姓名', '林小满')
  await app.tap('保存')
  expect(app.text).toMatch(/请输入联系电话 $/)
  expect(app.mall.callsOf(merchantAuthApi.save)).toEqual([])
  await app.type('联系电话', '138-0000-0001')
  await app.type('身份证号', '33010619900307432x')
  await app.type('经营面积', '45.5')
  await app.type('经营类目', '日用百货')
  await app.tap('保存')
  expect(app.mall.callsOf(merchantAuthApi.save)[0]?.query).toMatchObject({
    form: { mobile: '13800000001', id_number: '33010619900307432X', area: '45.5' },
  })
  expect(app.text).toContain('资料已提交')
  expect(app.has('保存')).toBe(false)
  await app.tap('确认')
  expect(app.text).toContain('审核中')
})
