import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { logInFirst, Refusal } from '@/utils/server/failure'
import { demoPeople } from '@mall/stock/people/people'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { askForm } from './askForm'

/** A page with an order whose remark can be changed; the mall answers as `send` does. */
async function openOrder(send: (remark: string) => Promise<unknown>) {
  const order = defineComponent(() => {
    const remark = ref('放门口')
    const outcome = ref('')
    async function edit() {
      const isSaved = await askForm({
        title: '货品备注',
        values: { remark: remark.value },
        fields: [{ name: 'remark', kind: 'textarea', label: '备注', required: '请输入备注内容' }],
        send: (_, changes) => send(changes.remark ?? ''),
      })
      outcome.value = isSaved ? '备注已改' : '没有改'
    }
    return () => [h('button', { onClick: edit }, '修改备注'), outcome.value]
  })
  const app = await openApp('/order', { pages: { '/order': async () => ({ default: order }) } })
  await app.tap('修改备注')
  return app
}

it('asks until the mall agrees, and keeps what was typed when it refuses', async () => {
  const sent: string[] = []
  const app = await openOrder(async (remark) => {
    sent.push(remark)
    if (sent.length === 1) throw new Refusal({ code: 1, msg: '备注太长', data: null })
  })
  await app.type('备注', ' ')
  await app.tap('确定')
  expect(app.text).toContain('请输入备注内容')
  await app.type('备注', '放前台')
  await app.tap('确定')
  expect(app.text).toContain('备注太长')
  expect(app.text).toContain('放前台')
  await app.doubleTap('确定')
  await app.wait(500)
  expect(sent).toEqual(['放前台', '放前台'])
  expect(app.text).toContain('备注已改')
})

it('is there again, as it was typed, after a login that the mall asked for', async () => {
  const sent: string[] = []
  const app = await openOrder(async (remark) => {
    sent.push(remark)
    if (sent.length === 1) throw new Refusal({ code: logInFirst, msg: '请先登录', data: null })
  })
  await app.type('备注', '放前台')
  await app.tap('确定')
  await logIn(app, demoPeople.shopper.mobile)
  await app.tap('确定')
  await app.wait(500)
  expect([sent, app.text]).toEqual([['放前台', '放前台'], expect.stringContaining('备注已改')])
})

it.each([
  ['before anything was sent', false, '没有改'],
  ['before the reply has come', true, '备注已改'],
])('knows what became of a sheet that was closed %s', async (_, isSent, outcome) => {
  let reply = () => {}
  const app = await openOrder(() => new Promise<void>((resolve) => (reply = resolve)))
  if (isSent) await app.tap('确定')
  await app.browserBack()
  await app.wait(500)
  reply()
  await app.wait(500)
  expect(app.text).toContain(outcome)
})

it('leaves who has closed it and gone on in peace when the refusal comes late', async () => {
  let refuse = () => {}
  const refusal = new Refusal({ code: 1, msg: '订单已发货', data: null })
  const app = await openOrder(() => new Promise((_, reject) => (refuse = () => reject(refusal))))
  await app.type('备注', '放前台')
  await app.tap('确定')
  await app.browserBack()
  await app.wait(500)
  await app.open('/plugins/pages/goods/list')
  refuse()
  await app.settle()
  await app.back()
  expect([app.text, app.has('确定')]).toEqual([expect.stringContaining('没有改'), false])
})
