import { describe, expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { bankCards } from '@mall/stock/money/bankCards'
import { demoPeople } from '@mall/stock/people/people'
import { codeIn, payLate } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { pageStack } from '@/platform/pages'
import { paymentApi } from '@/utils/phone/pay'
import { signOut } from '@/utils/session/session'
import { huifuCardApi } from '@/routes/plugins4/HuifuPay/api'
import { joinPayCardApi, joinPaySigningApi, unionPaySigningApi } from '@/routes/plugins/JoinPay/api'

const { user_id } = demoPeople.shopper
const newNumber = '6230580000012345673'
const identity = '330106199205140028'

async function openCashier() {
  const app = await openApp('/nowhere', { as: 'shopper' })
  await app.open('/plugins/pages/order/submit', {
    type: 'buy_now',
    params: JSON.stringify({ goods_id: 3, num: 1 }),
    goods_ids: '[3]',
  })
  await app.tap('提交订单')
  return app
}

/** Types the code that the bank has sent. */
async function typeSentCode(app: OpenApp) {
  await app.type('验证码', codeIn(app.text))
}

async function signNewCard(app: OpenApp) {
  await app.tap('添加银行卡')
  await app.tap('添加银行卡', 1)
  await app.type('银行卡号', newNumber)
  await app.tap('下一步')
  await app.type('持卡人', '林小满')
  await app.type('身份证', identity)
  await app.type('手机号', '13800000001')
}

describe('a new card in the cashier', () => {
  it.each([
    ['银行卡快捷支付', '/plugins/JoinPay/send-code', joinPaySigningApi.addCardAndSign],
    ['银联快捷支付', '/plugins/JoinPay/send-code', unionPaySigningApi.bindCard],
    ['汇付快捷支付', '/plugins4/HuifuPay/send-code', huifuCardApi.addCardAndSign],
  ] as const)('is signed for %s, picked and pays', async (payType, codePage, signing) => {
    const app = await openCashier()
    const addresses: string[] = []
    const note = () => addresses.push(JSON.stringify(pageStack().open.map(({ address }) => address)))
    await app.tap(payType)
    await signNewCard(app)
    note()
    if (payType === '汇付快捷支付') {
      await app.tap('下一步')
      expect(app.text).toContain('需要选择证件有效期')
      await app.tap('长期有效')
      await app.tap('开始时间')
      await app.tap('确认')
    }
    await app.tap('下一步')
    expect(app.mall.callsOf(signing)).toHaveLength(1)
    expect(app.route).toBe(codePage)
    note()
    await typeSentCode(app)
    await app.tap('确认签约', 1)
    await app.wait(1000)

    expect(app.text).toContain('（5673）')
    await app.tap('确认支付 ￥101.10')
    expect(app.route).toBe(codePage)
    note()
    await typeSentCode(app)
    await app.tap('确认支付', 1)
    expect(app.text).toContain('支付成功')
    await app.tap('完成')
    expect([app.route, app.query]).toEqual(['/plugins/pages/order/list', { tabIndex: '2' }])
    expect(addresses.join()).not.toMatch(new RegExp(`${newNumber}|${identity}`))
  })
})

it('signs a new card with the code that the bank takes once, though the reply gets lost', async () => {
  const app = await openCashier()
  await app.tap('银行卡快捷支付')
  await signNewCard(app)
  await app.tap('下一步')
  await typeSentCode(app)
  app.mall.loseReply(joinPayCardApi.confirmSigning)
  await app.tap('确认签约', 1)
  expect(app.text).toContain('签约成功')
  await app.wait(1000)
  expect(app.text).toContain('（5673）')
})

async function openCodePage() {
  const app = await openCashier()
  await app.tap('银行卡快捷支付')
  await app.tap('添加银行卡')
  await app.tap('云岭银行（4565）')
  await app.tap('确认支付 ￥101.10')
  await typeSentCode(app)
  return app
}

describe('a card that its channel knows', () => {
  it('may be declined by its bank, and the trade be paid another way', async () => {
    const app = await openCodePage()
    answer(joinPayCardApi.pay, () => ({ status: 0 as const, amount: '101.10', order_no: 'T1' }))
    await app.tap('确认支付', 1)
    expect(app.text).toContain('支付失败')
    await app.tap('更换支付方式')
    expect(app.text).not.toContain('支付成功')
    expect(app.has('确认支付 ￥101.10')).toBe(true)
  })

  it('pays once when the bank’s reply gets lost', async () => {
    const app = await openCodePage()
    app.mall.loseReply(joinPayCardApi.pay)
    app.mall.lose(paymentApi.verify, 4)
    await app.tap('确认支付', 1)
    await app.wait(5000)
    expect(app.text).toContain('支付结果待确认')
    await app.tap('查询支付结果')
    expect(app.text).toContain('支付成功')
    await app.back()
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(app.mall.callsOf(joinPayCardApi.pay)).toHaveLength(1)
  })

  it('waits for no money where the code has never left the phone', async () => {
    const app = await openCodePage()
    app.mall.lose(joinPayCardApi.pay)
    await app.tap('确认支付', 1)
    expect(app.text).toContain('网络不给力')
    await app.tap('确认支付', 1)
    expect(app.text).toContain('支付成功')
  })

  it('starts over when the page with the code is loaded again', async () => {
    const app = await openCodePage()
    await app.reload()
    await app.tap('查看待付款订单')
    expect([app.route, app.query]).toEqual(['/plugins/pages/order/list', { tabIndex: '1' }])
  })

  it('is signed anew when its channel has forgotten it', async () => {
    const app = await openCashier()
    await app.tap('汇付快捷支付')
    await app.tap('添加银行卡')
    await app.tap('云岭银行（4565）')
    for (const card of app.mall.of(bankCards).of(user_id)) card.signedFor = []
    await app.tap('确认支付 ￥101.10')
    await app.tap('签约')
    expect(app.route).toBe('/plugins4/HuifuPay/certification')
    expect(app.find('银行卡号').closest('.van-cell')?.querySelector('input')?.value).toBe(
      '6222021202041234565',
    )
  })
})

describe('who leaves the page with the code while the bank is busy', () => {
  const vipCard = '/customAddons/SecondaryCard/cardDetail?id=1'

  async function pay(app: OpenApp) {
    await app.tap('确认支付 ￥1140.00')
    await typeSentCode(app)
    await app.tap('确认支付', 1)
  }

  async function payAndGoBack(prepare: (app: OpenApp) => void) {
    const app = await openApp(vipCard, { as: 'shopper' })
    await app.tap('立刻开通')
    await app.tap('银行卡快捷支付')
    await app.tap('添加银行卡')
    await app.tap('云岭银行（4565）')
    prepare(app)
    await pay(app)
    await app.back()
    return app
  }

  async function payAndLeave(prepare: (app: OpenApp) => void) {
    const app = await payAndGoBack(prepare)
    await app.tap('关闭')
    return app
  }

  it('is asked once before they pay again', async () => {
    const app = await payAndGoBack(({ mall }) => mall.hold(joinPayCardApi.pay))
    await app.tap('重新支付')
    await pay(app)
    expect(app.mall.callsOf(joinPayCardApi.pay)).toHaveLength(2)
  })

  it('is asked before they buy again', async () => {
    const app = await payAndLeave(({ mall }) => mall.hold(joinPayCardApi.pay))
    await app.tap('立刻开通')
    expect(app.text).toContain('上一笔 ￥1140.00 还没有支付结果')
  })

  it('hears that the money may still come where their order waits in the list, too', async () => {
    const app = await openCodePage()
    const arrive = app.mall.hold(joinPayCardApi.pay)
    await app.tap('确认支付', 1)
    await app.back()
    expect(app.text).toContain('请确认支付是否已完成')
    await app.tap('关闭')
    await app.tap('离开')
    expect(app.text).toContain('付款可能稍后到账')
    expect(app.text).toContain('合计: ￥101.10')
    arrive()
    await app.settle()
    expect(app.text).not.toContain('合计: ￥101.10')
  })

  it('hears of money that has come since', async () => {
    const app = await payAndLeave(() =>
      answer(joinPayCardApi.pay, () => ({ status: 1 as const, amount: '1140.00', order_no: 'T1' })),
    )
    payLate(app)
    await app.wait(5000)
    await app.tap('立刻开通')
    expect(app.text).toContain('上一笔 ￥1140.00 已支付成功')
  })
})

it('leaves an order unpaid whose large amount has still to be transferred', async () => {
  const app = await openCashier()
  await app.tap('大额转账支付')
  await app.tap('添加银行卡')
  await app.tap('江南银行（6707）')
  await app.tap('确认支付 ￥101.10')
  expect(app.route).toBe('/plugins4/HuifuPay/big')
  expect(app.text).toContain(`入账标识： ${app.query?.account_tis}`)
  await app.back()
  expect(app.has('确认支付 ￥101.10')).toBe(true)
})

describe('the face check', () => {
  async function demandFace() {
    const app = await openCashier()
    await app.tap('银行卡快捷支付')
    await app.tap('添加银行卡')
    // Not signed yet, and of those that need the check.
    await app.tap('云岭银行（0018）')
    await app.tap('下一步')
    await app.type('身份证', identity)
    await app.type('手机号', '13800000001')
    await app.tap('下一步')
    const frame = document.querySelector('iframe')
    const check = new URL(frame?.src ?? '').searchParams.get('check')
    expect([app.route, frame?.getAttribute('allow')]).toEqual(['/pages/index/webView', 'camera; microphone'])
    const { faceResult } = await import('@mall/answers/plugins/JoinPay')
    await faceResult({ check: Number(check) })
    return { app, frame }
  }

  it('leads back to the form as soon as the service has finished', async () => {
    const { app, frame } = await demandFace()
    window.dispatchEvent(new MessageEvent('message', { data: 'close-web-page' }))
    await app.settle()
    expect(app.route).toBe('/pages/index/webView')
    const source = frame?.contentWindow
    window.dispatchEvent(new MessageEvent('message', { data: 'close-web-page', source }))
    await app.settle()
    expect(app.text).toContain('请点“下一步”继续签约')
    await app.tap('下一步')
    await typeSentCode(app)
    await app.tap('确认签约', 1)
    expect(localStorage.getItem('joinPay_face_state')).toBeNull()
    await app.wait(1000)
    expect(app.text).toContain('云岭银行（0018）')
  })

  it('leads a browser of its own to the form as it was left, once', async () => {
    const { mall } = (await demandFace()).app
    const returned = () =>
      openApp('/plugins/JoinPay/faceCallback', { as: 'shopper', mall, freshPhone: false })
    const app = await returned()
    expect(app.route).toBe('/plugins/JoinPay/certification')
    expect(app.text).toContain(identity)
    expect(app.text).toContain('请点“下一步”继续签约')
    expect(localStorage.getItem('joinPay_face_state')).toBeNull()
    await app.tap('下一步')
    expect(app.route).toBe('/plugins/JoinPay/send-code')
    const outside = await returned()
    await outside.wait(3000)
    expect(outside.text.trim()).toBe('人脸识别 识别已结束，请返回 App 继续签约')
  })

  it('is waited for through a reload', async () => {
    const { app } = await demandFace()
    await app.reload()
    await app.back()
    expect(app.text).toContain(identity)
    expect(app.text).toContain('请点“下一步”继续签约')
    await app.reload()
    expect(app.text).toContain('6228480402564890018')
  })

  it.each(['while the app runs', 'while it is closed'])(
    'is given up a quarter of an hour later %s',
    async (how) => {
      const { app } = await demandFace()
      await app.open('/pages/user/index')
      await app.wait(14 * 60_000)
      expect(localStorage.getItem('joinPay_face_state')).toContain(identity)
      if (how === 'while it is closed') {
        vi.setSystemTime(Date.now() + 60_000)
        await app.reload()
      } else await app.wait(60_000)
      expect(localStorage.getItem('joinPay_face_state')).toBeNull()
    },
  )

  it('is given up with the next start where the phone’s clock was ahead', async () => {
    const now = Date.now()
    vi.setSystemTime(now + 25 * 86_400_000)
    const { app } = await demandFace()
    vi.setSystemTime(now)
    await app.reload()
    expect(localStorage.getItem('joinPay_face_state')).toBeNull()
  })

  it('is forgotten when somebody signs out or begins anew', async () => {
    const { app } = await demandFace()
    expect(localStorage.getItem('joinPay_face_state')).toContain(identity)
    await app.open('/plugins/JoinPay/certification?from=order?pay_type=8')
    expect(localStorage.getItem('joinPay_face_state')).toBeNull()
    await demandFace()
    signOut()
    expect(localStorage.getItem('joinPay_face_state')).toBeNull()
  })
})
