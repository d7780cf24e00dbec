import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { cloudClinicApi } from './api'

const home = '/customAddons/CloudClinic/index'

it('asks who is tested, sells further tests, and lists the report once it is made', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('检测')
  await app.type('请输入您的真实姓名', '林小满')
  await app.tap('确定完善')
  expect(app.text).toContain('手机号为必填项')
  await app.type('请输入您的手机号', '13800000001')
  await app.tap('女')
  await app.tap('请选择您的生日')
  await app.tap('确认')
  await app.doubleTap('确定完善')
  const tester = { name: '林小满', mobile: '13800000001', sex: 2, birthday: '1985-01-01' }
  const sent = () => app.mall.callsOf(cloudClinicApi.check).map(({ query }) => query)
  expect(sent()).toEqual([tester])
  expect(phone.opened).toEqual(['http://127.0.0.1:5173/static/ai-test.html'])

  document.dispatchEvent(new Event('visibilitychange'))
  await app.settle()
  await app.tap('检测')
  expect(app.text).toContain('无检测次数')
  await app.tap('确定')

  await app.tap('AI体质检测 1次')
  await app.tap('立即购买')
  await app.tap('立即购买')
  await app.tap('提交订单')
  await payFromBalance(app)
  // Past the list of orders and the goods.
  await app.back()
  await app.back()
  expect(app.text).toContain('可用AI检测次数：1')
  await app.tap('检测')
  expect(sent()).toEqual([tester, tester])

  await app.tap('查看报告')
  expect(app.text).toContain('报告生成中')
  await app.wait(60_000)
  await app.pullDown()
  await app.tap('查看报告', 1)
  expect(app.query?.reportUrl).toContain('ai-report')
})

it.each([
  [{ name: '甲', mobile: '13800000009', birthday: '1990-01-02', sex: 2 }, undefined],
  [{ name: '13800000009', mobile: '13800000009', birthday: '1990-01-02' }, '请输入您的真实姓名'],
  [{ name: '甲', mobile: '', birthday: '1990-01-02' }, '请输入您的手机号'],
  [{ name: '', mobile: '13800000009', birthday: '1990-01-02' }, '请输入您的真实姓名'],
])('asks of %j only when something is missing, and sends it with what is typed', async (known, field) => {
  answer(cloudClinicApi.user, () => ({ num: 1, ...known }))
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('检测')
  expect(app.has('请完善检测人信息')).toBe(Boolean(field))
  if (field) {
    await app.type(field, '13800000009')
    await app.tap('确定完善')
  }
  const typed = known.name ? {} : { name: '13800000009' }
  expect(app.mall.callsOf(cloudClinicApi.check).map(({ query }) => query)).toEqual([
    { sex: 1, ...known, mobile: '13800000009', ...typed },
  ])
})

it.each(['lost', 'empty'])(
  'asks before another test is spent where the reply to one is %s',
  async (reply) => {
    answer(cloudClinicApi.user, () => ({
      num: 2,
      name: '甲',
      mobile: '13800000009',
      birthday: '1990-01-02',
      sex: 2,
    }))
    const app = await openApp(home, { as: 'shopper' })
    if (reply === 'lost') app.mall.loseReply(cloudClinicApi.check)
    else answer(cloudClinicApi.check, () => [] as never)
    await app.tap('检测')
    await app.tap('检测')
    await app.tap('先去查看')
    expect(app.mall.callsOf(cloudClinicApi.check)).toHaveLength(1)
  },
)

it('searches reports by all that is set, and takes it back at once', async () => {
  const app = await openApp('/customAddons/CloudClinic/report', { as: 'shopper' })
  await app.type('检测人名字', '林建国')
  await app.type('手机号', '138')
  await app.tap('搜索')
  expect(app.text).toContain('平和质')
  expect(app.text).not.toContain('脾胃虚弱')
  await app.tap('清空')
  expect(app.text).toContain('脾胃虚弱')
  const dates = { start_time: '', end_time: '' }
  expect(app.mall.callsOf(cloudClinicApi.reports).map(({ query }) => query)).toEqual([
    { page: '1', limit: '10', name: '', phone: '', ...dates },
    { page: '1', limit: '10', name: '林建国', phone: '138', ...dates },
    { page: '1', limit: '10', name: '', phone: '', ...dates },
  ])
})
