/*
 * Answers the requests of a shop that sells by instalments, from the goods list through bank cards
 * to orders and early payment. Binding a card and paying early share one path: sendCode stores
 * what is to happen under a unique code, and confirm checks the SMS code and then carries it out.
 * Orders part by provider: a card order needs a bound card, while an Alipay order is answered with
 * a link into the app. Cards, waiting requests and instalment orders live in slices, so a later
 * step finds what an earlier one changed.
 */
import {
  CardType,
  InstalmentStatus,
  leaseMallGoodsApi,
  type InstalmentBankCard,
  type InstalmentOrder,
} from '@/routes/customAddons4/LeaseMallGoods/api'
import { Provider } from '@/routes/customAddons4/LeaseMallGoods/providers'
import type { SubmitRequest } from '@/utils/api/records/checkout'
import { answer, refuse, slice, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { instalments, planOf, type Instalments } from '../../stock/orders/instalments'
import { receiverOf } from '../../stock/people/addresses'
import { demoPeople } from '../../stock/people/people'
import { smsCodes } from '../../stock/people/smsCodes'
import { merchantById } from '../../stock/shops/merchants'

const folder = '/customAddons4/LeaseMallGoods'
const { mobile } = demoPeople.shopper
/**
 * Both OrderSubmit samples spread this same purchase and differ in payType alone.
 */
const choice = { type: 'buy_now', params: JSON.stringify({ goods_id: 3, num: 1 }), goods_ids: '[3]' }
sample(`${folder}/index`, {}, { title: '分期购' })
sample(`${folder}/goodsDetail/goodsDetail`, { goods_id: 3 })
sample(`${folder}/order/OrderSubmit`, { ...choice, payType: 1 })
sample(`${folder}/order/OrderSubmit`, { ...choice, payType: 2 })
sample(`${folder}/order/toPay`, { alipayUrl: 'alipays://platformapi/startapp?appId=1', orderNo: 'FQ1' })
sample(`${folder}/order/detail`, { id: 2 })
sample(`${folder}/order/detail`, { id: 3 })
sample(`${folder}/bank/list`, {}, { title: '分期银行卡' })
sample(`${folder}/bank/sendCode`, { type: 1, bankId: 3, mobile })
sample(`${folder}/bank/sendCode`, { type: 2, orderId: 2, agreement_bank_id: 'XY1', mobile })

// --- goods ---

/** Most goods are offered with both providers. */
const offers: Record<number, string[]> = { 1: ['baofu'], 4: ['anxinfu'] }

answer(leaseMallGoodsApi.getGoodsList, (query, visit) => {
  const goods = visit.of(catalogue).search({ sort: 'price', cheapestFirst: false })
  // Sold-out goods go before the cut, so they take up none of the 24 places.
  const rows = goods.filter(({ state }) => state !== 'sold out').slice(0, 24)
  return paged(
    rows.map(({ id, name, subtitle, gallery, price, sold }) => ({
      goods_id: id,
      goods: {
        cover_pic: gallery[0] ?? '',
        goods_name: name,
        subtitle,
        price: priceText(price),
        sales_num: sold,
      },
    })),
    query,
  )
})

answer(leaseMallGoodsApi.getGoodsConfig, ({ goods_id }) => {
  // Goods 9 gives 9 % 8 = 1 and is offered with baofu alone; goods 3 finds no entry and gets both.
  const pay_type = offers[goods_id % 8] ?? ['anxinfu', 'baofu']
  return { pay_type, baofu_diy_name: '微信分期购', anxinfu_diy_name: '支付宝安心付' }
})

// --- bank cards ---

const directory = {
  全国性银行:
    '中国工商银行 中国农业银行 中国银行 中国建设银行 交通银行 中国邮政储蓄银行 招商银行 浦发银行 中信银行 中国光大银行 中国民生银行 兴业银行 平安银行 华夏银行 广发银行',
  城市商业银行:
    '青禾银行 江南银行 云岭银行 听雨银行 临溪银行 松江湾银行 望山银行 海棠银行 南浦银行 白鹭银行 长亭银行 石桥银行',
  农村商业银行: '稻香农商银行 杏花农商银行 竹溪农商银行 麦田农商银行 桑园农商银行 荷塘农商银行',
}
/**
 * An id is made of the group's number and the bank's place in it: the first bank of the second
 * group is 0200, the eleventh of the first is 01010. Adding a bank in the middle of a line
 * therefore shifts the ids after it.
 */
const bankGroups = Object.entries(directory).map(([name, banks], group) => ({
  name,
  list: banks.split(' ').map((bank, index) => ({ id: `0${group + 1}0${index}`, name: bank })),
}))
/**
 * A flat list lets addBankCard look up a bank_code without knowing its group.
 */
const banks = bankGroups.flatMap(({ list }) => list)

answer(leaseMallGoodsApi.getBankList, () => bankGroups)
answer(leaseMallGoodsApi.getBankConfig, () => ({
  early_payment_notice: '提前付款后，后续期数的扣款日不变。\n款项到账后不可撤回，请核对期数后再输入验证码。',
  bank_card_agreement:
    '<h3>一、服务内容</h3><p>您绑定的银行卡用于按期支付分期购订单，扣款日和金额以订单中的分期购计划为准。</p><h3>二、信息使用</h3><p>姓名、身份证号和手机号仅用于向发卡银行核实身份。</p>',
}))

/**
 * A card together with whose it is and whether it may be used. A card is held from the moment it
 * is added, but it cannot pay until isBound is true.
 */
interface HeldCard {
  userId: number
  /** The bank has agreed. */
  isBound: boolean
  card: InstalmentBankCard
}

const cards = slice(() =>
  [
    '中国工商银行 6222021202041234565',
    '江南银行 6228480402564890018',
    '中国建设银行 6217003810026896707',
  ].map((text, index): HeldCard => {
    // Bank name and card number are parted by a single space, so a bank name here must not contain
    // one.
    const [bank_name, bank_card] = text.split(' ')
    const id = index + 1
    return {
      userId: demoPeople.shopper.user_id,
      // The last one waits for its code.
      isBound: id < 3,
      card: { id, agreement_bank_id: `XY${id}`, bank_name, bank_card, type: CardType.debit, mobile },
    }
  }),
)
/**
 * The filtered array is new, but its entries are the very objects in the slice, so setting isBound
 * or card on one of them changes the stored card.
 */
const cardsOf = (visit: Visit) => visit.of(cards).filter(({ userId }) => userId === visit.user.user_id)

answer(leaseMallGoodsApi.getUserBankList, (query, visit) => {
  // Cards still waiting for their code stay out of the list.
  const bound = cardsOf(visit).filter(({ isBound }) => isBound)
  return paged(
    bound.map(({ card }) => card),
    query,
  )
})

answer(leaseMallGoodsApi.addBankCard, ({ bank_card, bank_code, type, mobile: to }, visit) => {
  const bank = banks.find(({ id }) => id === bank_code) ?? refuse('暂不支持该银行')
  // Somebody may add a card, leave before entering the code and come back. The unbound entry is
  // then taken up again under its old id instead of a second one being made.
  const known = cardsOf(visit).find(({ card }) => card.bank_card === bank_card)
  if (known?.isBound) refuse('该银行卡已绑定')
  const id = known?.card.id ?? visit.mall.nextId()
  const card = { id, agreement_bank_id: `XY${id}`, bank_name: bank.name, bank_card, type, mobile: to }
  // The holder is kept and just its details are replaced, so a change to isBound through an
  // earlier reference still reaches it. A new card goes to the front of the slice, unbound.
  if (known) known.card = card
  else visit.of(cards).unshift({ userId: visit.user.user_id, isBound: false, card })
  return { id }
})

/** What a bank was asked to agree to, by the name of the request. */
const requests = slice(() => new Map<string, { mobile: string; agrees: () => void }>())

/**
 * Starts a step that needs the member's consent. The action is not run here but kept as a callback
 * under unique_code, which the client must send back together with the SMS code.
 */
function sendCode(to: string, agrees: () => void, visit: Visit) {
  const unique_code = `DX${visit.mall.nextId()}`
  visit.of(requests).set(unique_code, { mobile: to, agrees })
  visit.msg = `演示验证码：${visit.of(smsCodes).send(to)}`
  return { unique_code }
}

/**
 * Second half of sendCode, for binding and for paying alike. It needs to know nothing of the
 * action, since the stored callback already holds the card or the order.
 */
function confirm({ SMSStr, unique_code }: { SMSStr: string; unique_code: string }, visit: Visit) {
  const request = visit.of(requests).get(unique_code) ?? refuse('请先获取验证码')
  // The code is checked against the number it was sent to, not one given now. This comes before
  // the delete, so if use throws, the request is still there for another try.
  visit.of(smsCodes).use(request.mobile, SMSStr)
  // Deleting first means the same unique_code cannot set off the action twice.
  visit.of(requests).delete(unique_code)
  request.agrees()
  visit.msg = ''
  return null
}

answer(leaseMallGoodsApi.preBindCard, ({ id, mobile: to }, visit) => {
  // The search covers the visitor's own cards, so the id of somebody else's card is refused like
  // an unknown one.
  const held = cardsOf(visit).find(({ card }) => card.id === id) ?? refuse('银行卡不存在')
  // The card becomes bound when confirmBindCard runs this callback, not when the code is sent.
  return sendCode(to, () => (held.isBound = true), visit)
})
answer(leaseMallGoodsApi.confirmBindCard, confirm)

/**
 * The agreement comes unchecked from the request, hence unknown. It must belong to a card that is
 * the visitor's own and already bound; a missing one matches nothing and is refused.
 */
const checkCard = (agreement: unknown, visit: Visit) =>
  cardsOf(visit).some(({ isBound, card }) => isBound && card.agreement_bank_id === agreement) ||
  refuse('请选择银行卡')

// --- orders ---

const totalOf = ({ line }: Pick<Instalments, 'line'>) => priceText(line.price * line.count)
const deductionsOf = (one: Parameters<typeof planOf>[0]) =>
  planOf(one).map(({ period, date, cents }) => ({ period, date, price: priceText(cents) }))
/**
 * Anything but 'baofu' counts as Alipay, a missing pay_type included.
 */
const providerOf = ({ data }: SubmitRequest) => (data.pay_type === 'baofu' ? Provider.card : Provider.alipay)

answer(leaseMallGoodsApi.leasePreview, (request, visit) => {
  const { line, address } = visit.of(instalments).price(visit.user.user_id, request.data)
  const provider = providerOf(request)
  // There is no order yet, so the present moment serves as createdAt for working out the plan.
  const plan = deductionsOf({ line, provider, createdAt: visit.now })
  const total = totalOf({ line })
  // The baofu fields appear for the card provider alone: for Alipay the condition is false, and
  // spreading false adds no fields.
  return {
    // An empty list, where there is none.
    address_info: address ?? ([] as []),
    group_order_goods: [
      {
        goods: [
          {
            goods_name: line.name,
            num: line.count,
            goods_details: [{ pic_url: line.picture, price: priceText(line.price) }],
          },
        ],
      },
    ],
    total_pay_money: total,
    ...(provider === Provider.card && {
      baofu_info: {
        original_price: total,
        periods: plan.length,
        first_price: plan[0]?.price,
        date: plan[0]?.date,
      },
      baofu_deduct_info: plan,
    }),
  }
})

/**
 * Notes the time of leaving for Alipay on the order and builds the link. Both leaveCreate's
 * counterpart for new orders and toPay for waiting ones come through here, so a repeated jump
 * moves jumpedAt forward.
 */
function jump(one: Instalments, visit: Visit) {
  one.jumpedAt = visit.now
  // The inner address has to be encoded because it is itself a parameter of the outer one; its
  // colon and slashes become %3A and %2F.
  const bill = encodeURIComponent(`https://qr.alipay.com/${one.no}`)
  return { scheme: `alipays://platformapi/startapp?appId=20000067&url=${bill}`, order_no: one.no }
}

// Address and card are checked before add, so a refused request leaves no order behind. An Alipay
// order jumps at once, while a card order is answered with an empty object.
answer(leaseMallGoodsApi.leaseCreate, (request, visit) => {
  const provider = providerOf(request)
  if (!request.data.address_id) refuse('请选择收货地址')
  if (provider === Provider.card) checkCard(request.data.agreement_bank_id, visit)
  const made = visit.of(instalments).add(visit.user.user_id, request.data, provider)
  return provider === Provider.card ? {} : jump(made, visit)
})

const statusTexts: Record<number, string> = {
  [InstalmentStatus.unconfirmed]: '未履约',
  [InstalmentStatus.underway]: '履约中',
  [InstalmentStatus.completed]: '已完成',
}

/**
 * Turns a stored order into the shape that both the list and the detail page receive. The amounts
 * are worked out afresh from the plan and the payments on each call.
 */
function record(one: Instalments): InstalmentOrder {
  const { id, no, cardId, provider, line, status, createdAt, paid, address } = one
  const plan = planOf(one)
  // Payments are taken to settle the plan from its start: with two entries in paid, the first two
  // instalments are added up. With none, the sum is 0.
  const paidCents = plan.slice(0, paid.length).reduce((sum, { cents }) => sum + cents, 0)
  return {
    id,
    order_no: no,
    card_id: cardId,
    order_type: provider,
    order_status: status,
    order_status_text: statusTexts[status],
    mall_name: merchantById(line.mchId).name,
    goods_id: line.goodsId,
    goods: { pic_url: line.picture, goods_name: line.name, price: priceText(line.price) },
    num: line.count,
    pay_money: totalOf(one),
    nums: paid.length,
    total_num: plan.length,
    pay_nums: paid.length,
    total_pay_money: priceText(paidCents),
    created_at: timeText(createdAt),
    pay_time: paid[0] && timeText(paid[0].at),
    address: address && receiverOf(address),
    detail: paid.map((order, index) => ({ nums: index + 1, order_no: order.no })),
    ...(provider === Provider.card && { baofu_deduct_info: deductionsOf(one) }),
  }
}

// Without an order_status the orders of all statuses are kept. The keyword is looked for within
// cardId, and its default of an empty text matches every order.
answer(leaseMallGoodsApi.getLeaseOrderList, ({ keyword = '', order_status, ...page }, visit) => {
  const wanted = visit
    .of(instalments)
    .of(visit)
    .filter(
      ({ cardId, status }) =>
        cardId.includes(keyword) && (order_status === undefined || status === order_status),
    )
  return paged(wanted.map(record), page)
})
answer(leaseMallGoodsApi.getLeaseOrderDetail, ({ id }, visit) => record(visit.of(instalments).own(id, visit)))

answer(leaseMallGoodsApi.toPay, ({ id, agreement_bank_id }, visit) => {
  const one = visit.of(instalments).own(id, visit)
  if (one.status !== InstalmentStatus.unconfirmed) refuse('订单已确认')
  // An Alipay order is sent to the app again and its status is left as it is; the card check below
  // does not concern it.
  if (one.provider === Provider.alipay) return jump(one, visit)
  checkCard(agreement_bank_id, visit)
  // For a card order the choice of a bound card is itself the confirmation, so no SMS code is
  // asked for here.
  one.status = InstalmentStatus.underway
  return null
})

answer(leaseMallGoodsApi.refreshOrderStatus, ({ order_no }, visit) => {
  const one = visit
    .of(instalments)
    .of(visit)
    .find(({ no }) => no === order_no)
  // An order number that is not found gives is_jump false rather than a refusal, because undefined
  // differs from the completed status.
  return {
    is_jump: one?.status === InstalmentStatus.completed,
    operation_steps:
      '<p>1. 打开支付宝，扫描上方二维码</p><p>2. 核对金额后确认付款</p><p>3. 回到本页刷新状态</p>',
  }
})

answer(leaseMallGoodsApi.prePay, ({ id, agreement_bank_id, mobile: to }, visit) => {
  const one = visit.of(instalments).own(id, visit)
  // Paying ahead is open to orders under way; unconfirmed and completed ones are both turned away.
  if (one.status !== InstalmentStatus.underway) refuse('订单已付清')
  checkCard(agreement_bank_id, visit)
  // Nothing is paid yet: the payment waits in the callback until confirmPay brings the right code.
  return sendCode(to, () => visit.of(instalments).pay(one), visit)
})
answer(leaseMallGoodsApi.confirmPay, confirm)
