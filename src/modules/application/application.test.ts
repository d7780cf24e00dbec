import { beforeEach, expect, it } from 'vitest'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { defineApplication } from './defineApplication'

interface Shop {
  id: number
  shop_name: string
  mobile: string
  vcode: string
}

interface Standing {
  state: number
  remark?: string
  last?: Shop
}

const api = coreApi('test/v1/shop', {
  standing: get<{}, Standing>('standing'),
  apply: post<Shop, null>('apply'),
})

const State = { none: 0, waiting: 1, refused: 3 } as const

const shop = {
  title: '商家入驻',
  load: () => api.standing(),
  outcome: ({ state, remark }: Standing) =>
    ({
      [State.waiting]: { look: 'waiting' as const, title: '审核中', buttons: [{ name: '返回' }] },
      [State.refused]: {
        look: 'failed' as const,
        title: '审核不通过',
        text: `驳回原因：${remark}`,
        buttons: [{ name: '重新提交', again: true as const }],
      },
    })[state],
}
const entry = defineApplication({
  ...shop,
  pages: { form: '/shop/apply', result: '/shop/result', again: 'applyAgain' },
  values: ({ last }) => last ?? { id: 0, shop_name: '', mobile: '13800000001', vcode: '' },
  steps: [
    {
      name: '店铺信息',
      fields: () => [{ name: 'shop_name', kind: 'text', label: '店名', required: '请输入店名' }],
    },
    {
      name: '店长信息',
      fields: ({ mobile }) => [
        { name: 'vcode', kind: 'code', label: '验证码', required: '请输入验证码', button: { mobile } },
      ],
    },
  ],
  async send(values) {
    await api.apply(values)
  },
})
const page = (component: typeof entry) => async () => ({ default: component })
const pages = { '/shop/apply': page(entry), '/shop/result': page(entry) }

let standing: Standing
let applied: Shop[]
beforeEach(() => {
  standing = { state: State.none }
  applied = []
  answer(api.standing, () => standing)
  answer(api.apply, (sent) => {
    applied.push({ ...sent })
    standing = { state: State.waiting }
    return null
  })
})

it('asks step by step, keeps what was typed on the way back, and ends on the result', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper', pages })
  await app.open('/shop/apply')
  await app.tap('下一步')
  expect(app.text).toContain('请输入店名')
  await app.type('店名', '小满茶铺')
  await app.tap('下一步')
  await app.type('验证码', '123456')
  await app.tap('上一步')
  expect(app.text).toContain('小满茶铺')
  await app.tap('下一步')
  await app.tap('提交')
  expect(app.text).toContain('请输入验证码')
  await app.type('验证码', '654321')
  await app.browserBack()
  expect([app.route, app.has('小满茶铺')]).toEqual(['/shop/apply', true])
  await app.tap('下一步')
  await app.doubleTap('提交')
  expect(applied).toEqual([{ id: 0, shop_name: '小满茶铺', mobile: '13800000001', vcode: '654321' }])
  expect([app.route, app.has('审核中')]).toEqual(['/shop/result', true])
  await app.tap('返回')
  expect(app.route).toBe('/plugins7/AboutUs/index')
})

it('shows what has become of an application whose reply got lost, and else keeps what was typed', async () => {
  const app = await openApp('/shop/apply', { as: 'shopper', pages })
  await app.type('店名', '小满茶铺')
  await app.tap('下一步')
  await app.type('验证码', '654321')
  app.mall.lose(api.apply)
  await app.tap('提交')
  expect(app.find('验证码').closest('.van-cell')?.querySelector('input')?.value).toBe('654321')
  app.mall.loseReply(api.apply)
  await app.tap('提交')
  expect([app.route, app.has('审核中')]).toEqual(['/shop/result', true])
  expect(applied).toHaveLength(1)
})

it('keeps what was typed though the mall refuses it and has something else to say of the person by now', async () => {
  const app = await openApp('/shop/apply', { as: 'shopper', pages })
  await app.type('店名', '小满茶铺')
  await app.tap('下一步')
  await app.type('验证码', '654321')
  standing = { state: State.none, remark: '名额不多' }
  app.mall.refuseNext(api.apply, '验证码不正确')
  await app.tap('提交')
  await app.tap('上一步')
  expect([app.route, app.has('小满茶铺')]).toEqual(['/shop/apply', true])
})

it('goes on to the page of the result, where the form says nothing of it, though the reply got lost', async () => {
  const form = defineApplication({
    title: '商家入驻',
    load: () => api.standing(),
    pages: { form: '/shop/form', result: '/shop/result' },
    values: () => ({ id: 0, shop_name: '茶铺', mobile: '', vcode: '' }),
    fields: () => [{ name: 'shop_name', kind: 'text', label: '店名' }],
    async send(values) {
      await api.apply(values)
    },
  })
  const app = await openApp('/shop/form', { as: 'shopper', pages: { ...pages, '/shop/form': page(form) } })
  app.mall.loseReply(api.apply)
  await app.tap('提交')
  expect([app.route, app.has('审核中')]).toEqual(['/shop/result', true])
})

it('shows each page the part that is due, and opens what was refused for another try', async () => {
  standing = {
    state: State.refused,
    remark: '照片不清晰',
    last: { id: 7, shop_name: '旧茶铺', mobile: '', vcode: '' },
  }
  const app = await openApp('/shop/apply', { as: 'shopper', pages })
  expect([app.route, app.has('驳回原因：照片不清晰')]).toEqual(['/shop/result', true])
  await app.tap('重新提交')
  expect([app.route, app.query, app.has('旧茶铺')]).toEqual(['/shop/apply', { applyAgain: '1' }, true])
  standing = { state: State.none }
  await app.open('/shop/result')
  expect(app.route).toBe('/shop/apply')
})

it('tells the result on the same page, opened as it was, where there is no other', async () => {
  const single = defineApplication({
    ...shop,
    values: () => ({ id: 0, shop_name: '茶铺', mobile: '', vcode: '' }),
    fields: () => [{ name: 'shop_name', kind: 'text', label: '店名' }],
    async send(values) {
      await api.apply(values)
    },
  })
  const app = await openApp('/shop?level=2', { as: 'shopper', pages: { '/shop': page(single) } })
  await app.tap('提交')
  expect([app.route, app.query, app.has('审核中')]).toEqual(['/shop', { level: '2' }, true])
  standing = { state: State.refused }
  await app.open('/shop', { level: 2 })
  await app.tap('重新提交')
  expect([app.query, app.has('茶铺')]).toEqual([{ level: '2', again: '1' }, true])
})

it('leads who must prove who they are to the check', async () => {
  answer(api.standing, () => refuse('请先认证', -201))
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper', pages })
  await app.open('/shop/apply')
  expect(app.text).toContain('请先完成实名认证')
  expect(app.has('下一步')).toBe(false)
  await app.tap('去认证')
  answer(api.standing, () => standing)
  await app.back()
  expect(app.has('下一步')).toBe(true)
})
