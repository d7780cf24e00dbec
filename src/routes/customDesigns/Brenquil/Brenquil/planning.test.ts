import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { datingApi } from '../api'

const route = '/customDesigns/Brenquil/Brenquil/basic-information'
const service = '/plugins/pages/diy_page/detail?id=5'

async function choose(app: OpenApp, label: string, answer?: string) {
  const row = app.find(label).closest('.van-cell')
  const opener = row?.querySelector<HTMLElement>('.chosen') ?? row?.querySelector('input')
  opener?.click()
  await app.wait(300)
  if (answer) await app.tap(answer)
  await app.wait(500)
  await app.tap('确认')
  await app.wait(300)
}

it('tells one after another what is missing, and leads on to the planning service', async () => {
  const app = await openApp(`${route}?url=${encodeURIComponent(service)}&permanentLink=/pages/goods`, {
    as: 'shopper',
  })
  const steps: [told: string, fill: () => Promise<void>][] = [
    ['请填写姓名', () => app.type('姓名', '林小满')],
    ['请填写手机号', () => app.type('联系方式', '1380000000')],
    ['请填写正确的手机号', () => app.type('联系方式', '13800000001')],
    ['请选择所属区域', () => choose(app, '所属区域')],
    ['请选择喜事类型', () => choose(app, '喜事类型')],
    ['请选择喜事时间', () => choose(app, '喜事时间')],
    ['请选择喜事规模', () => choose(app, '喜事规模')],
    ['请填写喜事预算', () => app.type('喜事预算', '50000')],
  ]
  for (const [told, fill] of steps) {
    await app.tap('提交')
    expect(app.text).toContain(told)
    await fill()
  }
  await choose(app, '是否需要策划服务', '是')
  await app.tap('提交')
  expect([app.route, app.query]).toEqual(['/plugins/pages/diy_page/detail', { id: '5' }])
})

it('shows what was saved with the name of its region, and goes back when no page waits', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  await datingApi.savePlanning({
    nickname: '林小满',
    mobile: '13800000001',
    province_id: 20_000,
    city_id: 20_200,
    event_type: 1,
    event_time: '2027-5-1',
    event_scale: 2,
    budget: 50000,
    is_need_service: 0,
  })
  await app.open(route)
  for (const words of ['江苏省 苏州市', '婚礼', '10至20桌', '否']) expect(app.text).toContain(words)
  await app.tap('提交')
  expect([app.route, app.has('修改成功')]).toEqual(['/pages/index/index', true])
  expect(app.mall.callsOf(datingApi.savePlanning).at(-1)?.query).toMatchObject({
    city_id: 20_200,
    user_id: 101,
  })
})
