import { expect, it } from 'vitest'
import { cloudStockApi } from '@/editions/cloudStock/api'
import { transferApis, withdrawalApi } from '@/routes/plugins/pages/assets/api'
import { courseApi } from '@/routes/plugins/course/api'
import { drawApi } from '@/routes/plugins1/Draw/api'
import { electronCouponApi } from '@/routes/plugins2/ElectronCoupon/api'
import { reserveApi } from '@/routes/plugins2/reserveService/api'
import { mallApi } from '@/utils/api'
import type { AnyEndpoint } from '@/utils/server/contract'
import { openApp, type OpenApp } from './kit'

type Step = string | readonly [field: string, text: string] | ((app: OpenApp) => unknown)

const giveStars = (app: OpenApp) =>
  app.screen
    .flatMap((layer) => [...layer.querySelectorAll<HTMLElement>('.van-rate__item')])
    .at(-1)
    ?.click()

/** What each page changes, and how people get there. */
const changes: Record<string, [route: string, call: AnyEndpoint, steps: Step[]]> = {
  'a transfer': [
    '/plugins/pages/assets/balance/transferMoney?modal_type=get_user',
    transferApis.mall.send,
    [['请输入会员ID/手机号', '77'], ['请输入余额', '100'], '确认转赠', '确定'],
  ],
  'a withdrawal': [
    '/plugins/pages/assets/withdraw/edit?from=2',
    withdrawalApi.submit,
    [
      '提现到支付宝',
      ['支付宝用户名', '林小满'],
      ['支付宝账号', 'lin@example.com'],
      ['最高可提现1688.00元', '100'],
      '确认提现',
    ],
  ],
  'an order for points': [
    '/plugins/score_mall/index',
    mallApi.order.create,
    ['手工拉坯马克杯', '立即下单', '雾蓝', '立即购买', '提交订单', '确定'],
  ],
  'tickets for a draw': ['/plugins1/Draw/index', drawApi.exchange, ['兑换抽奖券', '确定']],
  'a coupon for a friend': [
    '/plugins2/ElectronCoupon/index?tabIndex=1',
    electronCouponApi.give,
    ['去赠送', ['请输入好友ID', '77'], ['赠送数量', '1'], '确定', '确认'],
  ],
  'a parcel out of the stock': [
    '/plugins/CloudStock/pickUpGoodsPay?goods_id=3&num=10',
    cloudStockApi.pickOffline,
    ['确定'],
  ],
  'a use of a service card': [
    '/plugins2/reserveService/technicianSelect?secondary_card_id=1&order_no=SC1&reservation_service_type=2&pageType=1&store_id=3&goods_id=807&sku_id=80701',
    reserveApi.reserve,
    ['门店分配', '确认选择（门店分配）'],
  ],
  'a comment': [
    '/plugins/course/comment/comment?courseId=1',
    courseApi.addDiscuss,
    [giveStars, ['说说这门课程怎么样，10字以上', '老师讲得非常仔细，受益匪浅'], '发表评论'],
  ],
}

const home = '/plugins7/AboutUs/index'
async function change(app: OpenApp, [route, , steps]: (typeof changes)[string]) {
  await app.open(route)
  for (const step of steps) {
    await app.wait(500)
    await (typeof step === 'string'
      ? app.tap(step)
      : typeof step === 'function'
        ? step(app)
        : app.type(...step))
  }
  if (app.has('请输入支付密码')) await app.press('123456')
}

it.each(
  Object.entries(changes).flatMap(([name, wanted]) => [
    [name, 'leaves the page', wanted] as const,
    [name, 'starts the app anew', wanted] as const,
  ]),
)('asks before %s goes out again after who waits for its reply %s', async (_, leaving, wanted) => {
  const app = await openApp(home, { as: 'shopper' })
  const [, call] = wanted
  app.mall.hold(call)
  await change(app, wanted)
  if (leaving === 'starts the app anew') await app.reload()
  while (app.route !== home) await app.back()
  await change(app, wanted)
  expect([app.has('再次提交'), app.mall.callsOf(call).length]).toEqual([true, 1])
})
