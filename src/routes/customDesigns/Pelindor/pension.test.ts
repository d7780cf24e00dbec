import { expect, it } from 'vitest'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { pensionApi } from './api'

it('asks for a week, a day or days of the calendar, and keeps them for the next tab', async () => {
  const app = await openApp('/customDesigns/Pelindor/pension', { as: 'shopper' })
  await app.tap('今天')
  await app.tap('未结算', 1)
  await app.tap('自定义时间')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(app.mall.callsOf(pensionApi.log).map(({ query }) => [query.time, query.type])).toEqual([
    ['2026-12-25,2027-01-01', ''],
    ['2027-1-1', ''],
    ['2027-1-1', 'no_settle'],
    ['2027-01-01,2027-01-01', 'no_settle'],
  ])
})

it('tells what a paid order of a local shop has brought', async () => {
  const app = await openApp('/customDesigns/Pelindor/pension', { as: 'shopper' })
  const earned = /林小满 商品名称 正山小种 松烟香 获取养老金 5.88/
  expect(app.text).not.toMatch(earned)
  const params = { store_id: 301, num: 2, attr_id: 301 }
  await app.open('/customDesigns/Pelindor/order/orderSubmit', { type: 'buy_now', params, goods_ids: [3] })
  await app.tap('提交订单')
  await payFromBalance(app)
  await app.open('/customDesigns/Pelindor/pension')
  expect(app.text).toMatch(earned)
})

it('takes the proof of who somebody is once all is filled in, and lets them change it', async () => {
  const app = await openApp('/customDesigns/Pelindor/real', { as: 'promoter' })
  expect(app.text).toContain('恭喜您，您已通过实名认证！')
  await app.tap('去修改')
  expect(app.text).toContain('13800000003')
  await app.type('身份证号', '330106199001011234')
  await app.tap('提交')
  expect(app.text).toContain('资料未填写完整')
  await app.type('真实姓名', '周启航')
  for (let side = 0; side < 2; side += 1) await addPicture(app, 'card.png', '点击上传')
  app.mall.lose(pensionApi.person)
  await app.tap('提交')
  expect(app.text).toContain('认证成功')
  expect(app.text).toContain('恭喜您，您已通过实名认证！')
  const [sent] = app.mall.callsOf(pensionApi.provePerson)
  expect(Object.values(sent?.query ?? {})).not.toContain('')
})
