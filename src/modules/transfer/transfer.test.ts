import { describe, expect, it } from 'vitest'
import { digitalApi } from '@/routes/plugins3/ContributionRelease/api'
import { transferApis } from '@/routes/plugins/pages/assets/api'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { typeCode } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { converted } from './converted'
import { defineTransfer } from './defineTransfer'

const { shopper, newcomer, promoter } = demoPeople
const points = ({ mall }: OpenApp, { user_id }: { user_id: number }) =>
  mall.of(wallet).holds(user_id, 'score')

async function nameReceiver(app: OpenApp, id: number) {
  await app.type('请输入会员ID/手机号', String(id))
  await app.wait(500)
}

it('gives points to the member on the screen, after a pay password has been set on the way', async () => {
  const mall = new Mall()
  mall.of(wallet).credit(newcomer.user_id, 'score', 500, '活动奖励')
  const app = await openApp('/plugins/pages/assets/currency/index', { as: 'newcomer', mall })
  await app.tap('积分转赠')
  await nameReceiver(app, promoter.user_id)
  await app.type('请输入积分', '120')
  await app.tap('确认转赠')
  expect(app.text).toContain('120积分 将转给 周启航（ID：77）')
  await app.tap('确定')
  await app.tap('去设置')

  expect(app.route).toBe('/plugins/pages/settings/paypass')
  await typeCode(app)
  await app.type('设置支付密码', '654321')
  await app.type('确认支付密码', '654321')
  await app.tap('确认提交')
  await app.wait(1500)

  expect(app.route).toBe('/plugins/pages/assets/balance/transferMoney')
  await app.doubleTap('确认转赠')
  await app.tap('确定')
  expect(app.text).toContain('请输入支付密码 120积分')
  await app.press('654321')
  expect(mall.callsOf(transferApis.mall.send)).toHaveLength(1)
  expect([points(app, newcomer), points(app, promoter), points(app, shopper)]).toEqual([380, 1100, 3620])

  await app.back()
  expect(app.text).toContain('可用积分 380.00')
  expect(app.text).toContain('会员转账')
})

describe('the receiver', () => {
  const open = (mall = new Mall()) =>
    openApp('/plugins/pages/assets/balance/transferMoney?modal_type=score', { as: 'shopper', mall })

  it('is forgotten with each edit, and no late answer brings them back', async () => {
    const app = await open()
    const answerFirst = app.mall.hold(mallApi.user.searchUser)
    await nameReceiver(app, promoter.user_id)
    await nameReceiver(app, newcomer.user_id)
    answerFirst()
    await app.settle()
    expect(app.text).toContain('新朋友')
    expect(app.text).not.toContain('周启航')
    await app.type('请输入会员ID/手机号', '7')
    expect(app.text).not.toContain('新朋友')
  })

  it('is found by mobile, and nothing goes to somebody who was not found', async () => {
    const app = await open()
    await app.type('请输入积分', '10')
    await nameReceiver(app, 999)
    expect(app.text).toContain('暂未搜索到相关会员')
    await app.tap('确认转赠')
    expect(app.has('确定')).toBe(false)
    const { mobile } = promoter
    await app.type(
      '请输入会员ID/手机号',
      `+86 ${mobile.slice(0, 3)}-${mobile.slice(3, 7)}-${mobile.slice(7)}`,
    )
    await app.wait(500)
    await app.tap('确认转赠')
    expect(app.text).toContain('10积分 将转给 周启航（ID：77）')
  })

  it("is found by an add-on's own search where it has one", async () => {
    const page = defineTransfer({
      title: '股权转让',
      load: async () => ({}),
      holding: () => ({ label: '当前股权', amount: 9 }),
      receiver: {
        label: '转让用户',
        needs: 'found',
        find: async (typed) => ({ id: 5, nickname: `股东${typed}` }),
      },
      amount: () => ({ label: '数量', placeholder: '请输入数量' }),
      unit: () => '股',
      button: '确认转让',
      question: '您确认转让吗？',
      send: async () => ({ code: 0, msg: '', data: null }),
    })
    const app = await openApp('/test/shares', {
      as: 'shopper',
      pages: { '/test/shares': async () => ({ default: page }) },
    })
    await nameReceiver(app, 88)
    expect(app.text).toContain('股东88')
    expect(app.mall.callsOf(mallApi.user.searchUser)).toEqual([])
  })

  it('is looked up before the question where a typed id will do', async () => {
    const app = await openApp('/plugins3/ContributionRelease/currency/transmit', { as: 'shopper' })
    await app.type('请输入会员ID', String(promoter.user_id))
    await app.type('请输入数量', '0')
    await app.tap('确认兑换')
    // The notice, over the field that asks for the same.
    expect(app.find('请输入数量').matches('input')).toBe(false)
    await app.type('转送青禾币', '5')
    await app.tap('确认兑换')
    expect(app.text).toContain('5青禾币 将转给 周启航（ID：77）')
  })
})

it('does not offer an amount above the holding', async () => {
  const app = await openApp('/plugins/pages/assets/balance/transferMoney?modal_type=score_balance', {
    as: 'shopper',
  })
  await app.type('请输入积分', '3621')
  expect(app.text).toContain('输入积分超过当前积分')
  await app.tap('确认兑换')
  expect(app.has('确定')).toBe(false)
  await app.type('请输入积分', '3620')
  expect(app.text).toContain('可兑换 362 余额')
})

it('has no title until the names are known that it turns into each other', async () => {
  const mall = new Mall()
  mall.lose(digitalApi.previewConvert)
  const app = await openApp(
    '/plugins3/ContributionRelease/currency/digitalTransmit?from=digital&to=balance',
    {
      as: 'shopper',
      mall,
    },
  )
  expect(app.text).toMatch(/^\s*网络不给力/)
  await app.tap('重新加载')
  expect(app.text).toMatch(/^\s*\S+转余额/)
})

it('turns balance into the currency of the mall', async () => {
  const app = await openApp('/plugins/pages/assets/balance/index', { as: 'shopper' })
  await app.tap('余额转货币')
  await app.type('请输入余额', '8.8')
  expect(app.text).toContain('可兑换 8.8 爱心豆')
  await app.tap('确认兑换')
  await app.tap('确定')
  await app.back()
  expect(app.text).toContain('当前余额(元) 1679.20')
})

it('says that the outcome is open when no reply comes, and shows what is left here and where one came from', async () => {
  const app = await openApp('/plugins3/ContributionRelease/currency/list', { as: 'shopper' })
  await app.tap('转送余额')
  await app.type('请输入青禾币', '38')
  app.mall.loseReply(digitalApi.convert)
  await app.tap('确认转换')
  await app.tap('确定')
  await app.press('123456')
  expect(app.text).toContain('操作可能已经成功')
  expect(app.text).toContain('300.00')
  await app.back()
  expect(app.text).toContain('可用青禾币 300.00')
})

it('shows no old holding when the refresh after a lost reply is lost too, and keeps what was typed', async () => {
  const app = await openApp('/plugins/pages/assets/balance/transferMoney?modal_type=quota', { as: 'shopper' })
  expect(app.text).toContain('当前瓶券额度')
  await app.type('请输入瓶券额度', '10')
  app.mall.loseReply(transferApis.bottleCoupon.send)
  app.mall.lose(transferApis.bottleCoupon.settings)
  await app.tap('确认转赠')
  await app.tap('确定')
  expect(app.text).toContain('操作可能已经成功')
  expect(app.text).not.toContain('当前瓶券额度')
  await app.tap('重新加载')
  expect(app.text).toMatch(/转赠瓶券额度 10 /)
})

it('lets a success be read, and shows no old holding when the fresh one is lost', async () => {
  const app = await openApp('/plugins/pages/assets/balance/transferMoney?modal_type=drip', { as: 'shopper' })
  await app.type('请输入酒滴', '19')
  app.mall.lose(transferApis.bonusPool.settings)
  await app.tap('确认兑换')
  await app.tap('确定')
  expect([app.has('兑换成功'), app.has('重新加载'), app.has('确认兑换')]).toEqual([true, true, false])
})

it('sends without a receiver where the account needs none, and says so though the reply has no words', async () => {
  answer(transferApis.bottleCoupon.send, (_, visit) => {
    visit.msg = ''
    return null
  })
  const app = await openApp('/plugins/pages/assets/balance/transferMoney?modal_type=quota', { as: 'shopper' })
  await app.type('请输入瓶券额度', '10')
  await app.type('请输入会员ID/手机号', '999')
  await app.tap('确认转赠')
  expect(app.has('确定')).toBe(false)
  await app.type('请输入会员ID/手机号', '')
  await app.tap('确认转赠')
  await app.tap('确定')
  expect(app.mall.callsOf(transferApis.bottleCoupon.send)).toHaveLength(1)
  expect(app.text).toContain('操作成功')
})

it.each([
  ['0.29', 1, 1, 0.29],
  ['0.015', 3, 1, 0.04],
  ['15', 1, 10, 1.5],
  ['10', '0.5', 1, 5],
  ['100', 1, '3', 33.33],
  ['1.1', 1.1, 1, 1.21],
  ['', 2, 1, 0],
  ['.', 2, 1, 0],
  ['5', 0, 0, 5],
])('%j at %j for %j gives %j', (amount, to, from, gives) => {
  expect(converted(amount, to, from)).toBe(gives)
})
