/*
 * Follows someone who applies to become a merchant, from the mall's offer through both steps of
 * the form to the approval, and checks what the offer shows for sparse replies and for conditions.
 * The simulated mall keeps its state during a test, so the order of the steps matters.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { typeCode } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { merchantApi } from './api'

/**
 * After this time the simulated mall has approved an application.
 */
const reviewMs = 60_000

// The text in the address must not replace the one from the server.
it('shows the mall’s own agreement, whatever a link says', async () => {
  const app = await openApp('/plugins/Mch/agreement?content=免费入驻', { as: 'shopper' })
  expect([app.has('商户入驻服务协议'), app.text.includes('免费入驻')]).toEqual([true, false])
})

it('leads from the mall’s offer to a merchant with a back office of their own', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  await app.open('/plugins/Mch/index')
  await app.tap('《服务协议》')
  expect([app.route, app.has('商户入驻服务协议')]).toEqual(['/plugins/Mch/agreement', true])
  await app.back()
  await app.tap('我已阅读并同意')
  await app.tap('申请入驻')

  await app.type('联系人', '林小满')
  await app.type('手机号', '13900000009')
  await typeCode(app)
  await app.type('详细地址', '3 幢 201 室')
  await app.tap('下一步')
  await app.type('商户名称', '小满织造')
  await app.tap('商户分类')
  await app.tap('确认')
  await addPicture(app, 'logo.png')
  // The missing licence stops this attempt before it reaches the mall, as the count of calls below
  // confirms.
  await app.tap('提交')
  expect(app.text).toContain('请上传营业执照')
  await addPicture(app, 'licence.png')

  // The code is used up: whoever is refused gets another where they typed the first.
  app.mall.refuseNext(merchantApi.enterApply, '店名已被使用')
  // The refusal leads back to the first step, where the name typed before is still filled in.
  await app.tap('提交')
  expect([app.has('店名已被使用'), app.text.includes('林小满')]).toEqual([true, true])
  await app.tap('下一步')
  await app.tap('请在地图上选择')
  await app.tap('西溪湿地')
  await app.doubleTap('提交')
  // One call was refused and one accepted: the double tap has sent a single application.
  expect(app.mall.callsOf(merchantApi.enterApply)).toHaveLength(2)
  // The latitude must be text, and it comes from the place picked on the map, while the typed
  // address stays as it was.
  expect(app.mall.callsOf(merchantApi.enterApply)[1]?.query).toMatchObject({
    id: 0,
    store_name: '小满织造',
    c_id: 1,
    storetype: '服饰',
    detail_address: '3 幢 201 室',
    shop_mobile: '13900000009',
    latitude: expect.stringMatching(/^30\./),
  })
  expect(app.text).toContain('审核中')

  await app.wait(reviewMs)
  await app.open('/plugins/Mch/index')
  expect([app.route, app.has('开通成功')]).toEqual(['/plugins/Mch/storeRecruit', true])
  expect(app.text).toContain('登录账号 13900000009')
})

// The offer then says that it isn't open, yet the application page still shows its form.
it.each([null, {}])('takes applications also where the mall answers no more than %j', async (data) => {
  answer(merchantApi.storeRecruit, () => data as never)
  const app = await openApp('/plugins/Mch/index', { as: 'shopper' })
  expect([app.route, app.has('暂未开放入驻')]).toEqual(['/plugins/Mch/index', true])
  await app.open('/plugins/Mch/storeRecruit')
  expect(app.has('联系人信息')).toBe(true)
})

// The condition is named only in mode 2, and there only for those who aren't admitted yet.
it.each([
  [1, 0, false],
  [2, 0, true],
  [2, 1, false],
])('names what has to be bought first: mode %i, admitted %i', async (mode, is_can_enter, isDue) => {
  answer(merchantApi.storeRecruit, () => ({
    apply_step: 0,
    settings: { recruit_content: '开店', mode, is_can_enter },
    categorys: [],
  }))
  const app = await openApp('/plugins/Mch/index', { as: 'shopper' })
  expect(app.has('入驻条件')).toBe(isDue)
})
