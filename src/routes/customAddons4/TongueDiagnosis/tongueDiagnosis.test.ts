import { describe, expect, it } from 'vitest'
import { storedText } from '@/platform/storage'
import { cartApi } from '@/utils/api/cart'
import { mallApi } from '@/utils/api'
import { openApp, type OpenApp } from '@tests/kit'
import { chooseFiles } from '@tests/phone'
import { tongueApi } from './api'
import { axisOf } from './constitutions'

const folder = '/customAddons4/TongueDiagnosis'
const open = (page: string) => openApp(folder + page, { as: 'shopper' })

async function takePhoto(app: OpenApp) {
  await app.tap('拍照')
  chooseFiles(new File(['tongue'], 'tongue.jpg', { type: 'image/jpeg' }))
  await app.settle()
}

async function answerAll(app: OpenApp) {
  for (const answer of ['是', '否', '否', '否']) await app.tap(answer)
  await app.wait(1500)
}

/** What lies in the cart, by name. */
async function inCart(app: OpenApp) {
  const groups = await mallApi.cart.list()
  await app.settle()
  return Object.fromEntries(
    groups.flatMap(({ list }) => list).map(({ goods_name, num }) => [goods_name, num]),
  )
}

it('leads from the block of a composed page through a new tester’s check to goods in the cart', async () => {
  const app = await openApp('/plugins/pages/diy_page/detail?id=3', { as: 'shopper' })
  await app.tap('重新检测')
  await app.tap('立即检测')
  await app.tap('新增测试人')
  await app.tap('保存')
  expect(app.text).toContain('请选择关系')
  for (const [place, choice] of ['子女', '男'].entries()) {
    await app.tap('请选择', place)
    await app.tap(choice)
    await app.tap('确认')
  }
  await app.type('姓名', '小树 & 小花')
  await app.type('年龄', '0')
  await app.doubleTap('保存')
  await app.wait(1500)
  expect(app.mall.callsOf(tongueApi.addTester).map(({ query }) => query)).toEqual([
    { relationship: 3, name: '小树 & 小花', sex: 1, age: '0', height: '', weight: '', contact: '' },
  ])

  expect(app.text).toContain('0岁')
  await app.tap('小树 & 小花 男')
  expect(app.text).toContain('测试人：小树 & 小花')
  await takePhoto(app)
  await app.tap('我已知晓')
  await takePhoto(app)
  await answerAll(app)
  expect(app.route).toBe(`${folder}/report`)
  expect(app.text).toContain('姓名：小树 & 小花')

  await app.tap('全部加入购物车')
  await app.tap('购物车')
  expect(app.route).toBe('/pages/cart/index')
  const goods = await inCart(app)
  expect(goods).toMatchObject({ '桂花乌龙 三角茶包': 1, '秦岭土蜂蜜 500g': 1 })
  expect(goods).not.toHaveProperty('肩颈舒缓推拿')

  await app.open(`${folder}/history-report`)
  expect(app.text).toMatch(/^\s*历史报告\s*湿热内蕴，脾胃偏弱 姓名：小树 & 小花/)
  await app.open('/plugins/pages/diy_page/detail', { id: 3 })
  expect(app.text).toMatch(/湿热内蕴，脾胃偏弱 等级：中高风险/)
})

describe('taking the pictures', () => {
  it('goes on to the underside only from its tips, and sends again what got lost', async () => {
    const app = await open('/tongue-camera?testerId=1')
    await takePhoto(app)
    await app.tap('关闭')
    expect(app.text).toContain('1.拍摄舌面照片')
    await takePhoto(app)
    await app.tap('我已知晓')
    expect(app.text).toContain('2.拍摄舌下照片')
    app.mall.loseReply(tongueApi.begin)
    await takePhoto(app)
    // Nothing is there to look at before all is answered.
    expect([app.route, app.has('网络不给力，请稍后重试')]).toEqual([`${folder}/tongue-camera`, true])
    await app.tap('提交照片')
    expect(app.route).toBe(`${folder}/supplement-info`)
  })

  it.each([
    ['at once', true],
    ['at the next tap', false],
  ])('leads to the report %s though the reply to the last answer got lost', async (_, isOnline) => {
    const app = await open('/supplement-info?receiptNo=TD100&question=一&radioCode=q1')
    for (const answer of ['是', '否', '否']) await app.tap(answer)
    app.mall.loseReply(tongueApi.answer)
    if (!isOnline) app.mall.lose(tongueApi.reports)
    await app.tap('否')
    if (!isOnline) await app.tap('是')
    await app.wait(1500)
    expect(app.route).toBe(`${folder}/report`)
  })

  it('asks the present question again after a reload and after a refusal', async () => {
    const app = await open('/supplement-info?receiptNo=TD100&question=一&radioCode=q1')
    await app.tap('是')
    await app.reload()
    app.mall.refuseNext(tongueApi.answer, '')
    await app.tap('否')
    expect(app.text).toContain('提交失败')
    expect(app.text).toContain('您的面部或鼻尖是否容易出油？')
    await app.tap('否')
    expect(app.mall.callsOf(tongueApi.answer).map(({ query }) => query.radio_code)).toEqual([
      'q1',
      'q2',
      'q2',
    ])
  })
})

it('lets nobody begin who has had the free checks of the day, and leads back to that from a new report', async () => {
  const app = await open('/index')
  await app.tap('立即检测')
  await app.open(`${folder}/supplement-info`, { receiptNo: 'TD100', question: '一', radioCode: 'q1' })
  await answerAll(app)
  await app.back()
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('立即检测')
  expect(app.text).toContain('今日检测次数已用完')
  storedText('dailyLimit').set('2')
  await app.reload()
  await app.tap('立即检测')
  expect(app.route).toBe(`${folder}/tester`)
})

describe('recommended goods', () => {
  const tea = '正山小种 松烟香'

  it('show what the cart holds, up to a hundred, and leave it when that is confirmed', async () => {
    const app = await open('/report?id=1&type=history')
    await app.tap('加入购物车')
    const field = () => app.screen.flatMap((layer) => [...layer.querySelectorAll('input')])[0]
    const type = async (text: string) => {
      const input = field()
      input?.focus()
      if (input) input.value = text
      input?.dispatchEvent(new Event('input'))
      await app.settle()
      input?.blur()
      await app.settle()
    }
    await type('7')
    expect(await inCart(app)).toMatchObject({ [tea]: 7 })
    await type('')
    expect(field()?.value).toBe('7')
    await type('150')
    expect(app.mall.callsOf(mallApi.cart.updateCart).at(-1)?.query).toMatchObject({ num: 100 })

    await type('1')
    const minus = app.screen.flatMap((layer) => [
      ...layer.querySelectorAll<HTMLElement>('.van-stepper__minus'),
    ])[0]
    minus?.click()
    await app.settle()
    await app.tap('取消')
    expect(await inCart(app)).toMatchObject({ [tea]: 1 })
    minus?.click()
    await app.settle()
    await app.tap('是')
    expect(await inCart(app)).not.toHaveProperty([tea])
  })

  it('are put there once each, though two lists name them, and never when they are reserved', async () => {
    const app = await open('/report?id=1&type=history')
    await app.tap('加入购物车', 4)
    expect(app.text).toContain('预约商品无法加入购物车')
    await app.tap('全部加入购物车')
    expect(app.mall.callsOf(cartApi.batchAdd)[0]?.query.goods_list).toHaveLength(3)
    expect(app.mall.callsOf(cartApi.add)).toEqual([])
  })
})

it.each([
  ['气虚体质', 8],
  ['气虚质', 8],
  ['气虚', 8],
  ['痰湿质', 0],
  ['怕冷', -1],
  ['', -1],
  [undefined, -1],
])('finds the axis of %s', (name, axis) => {
  expect(axisOf(name)).toBe(axis)
})

it('shows the organ that is named, wherever it stands in the list', async () => {
  const app = await open('/report?id=1')
  const picture = () => document.querySelector('img[src*=Anatomy]')?.getAttribute('src')
  expect(picture()).toContain('/liverAnatomy')
  await app.tap('心')
  expect(picture()).toContain('/heartAnatomy')
  await app.tap('胃')
  expect(picture()).toBeUndefined()
})
