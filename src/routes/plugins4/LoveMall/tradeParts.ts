/*
 * Builds what the pages of trades share: the lines that describe a trade, the check of a typed
 * amount, and the buttons. isSale tells from which side a trade is seen; it decides who the
 * partner is, which words are used and how stageOf reads the two states. The detail view is made
 * from the list's content, so both show the same values. Buttons that decide on a payment hand
 * their reply to desk.settle, while calling and paying only open something.
 */
import { askForm } from '@/modules/form/askForm'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { callPhone } from '@/platform/phoneCall'
import type { ApiReply, Endpoint } from '@/utils/server/contract'
import { moneyText, type Amount } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { stageOf, stageState } from './tradeStages'
import type { PayWay, TradeOrder } from './trades'
import type { TextObj } from './texts'

/** The addresses of pictures that come joined by ",". */
export const picturesOf = (joined = '') => joined.split(',').filter(Boolean)

/** For calls that say in `data` what has come of them. */
export async function saidInData(call: Promise<ApiReply<string>>) {
  const reply = await call
  // Text in `data` takes the place of `msg`; when it is empty, the reply keeps its own message.
  return { ...reply, msg: reply.data || reply.msg }
}

/** What is wrong with an amount of points that is to be traded. */
export function amountProblem(amount: string, most: Amount = Infinity, tooMuch = '') {
  // Takes digits with at most two decimals: "1.50" passes, while "", ".5", "-1" and "1.234" fail.
  // "0.00" fits the pattern and is refused by the second test.
  if (!/^\d+(\.\d{1,2})?$/.test(amount) || !Number(amount)) return '请输入正确的数量'
  // An amount equal to the limit passes, and without a limit Infinity lets every well-formed
  // amount through.
  return Number(amount) > Number(most) ? tooMuch : undefined
}

const partnerOf = ({ seller, buyer }: TradeOrder, isSale: boolean) => (isSale ? buyer : seller)

/** What list and page show of a trade. */
export function tradeContent(trade: TradeOrder, isSale: boolean, { tong_securities_name }: TextObj) {
  // Missing while nobody has bought, so the partner's line then gets no text.
  const partner = partnerOf(trade, isSale)
  return {
    head: { name: told`订单号：${trade.order_sn}` ?? '', copies: trade.order_sn },
    status: stageState(stageOf(trade, isSale), isSale),
    lines: {
      数量: told`${trade.num}${tong_securities_name}`,
      单价: moneyText(trade.price),
      [isSale ? '买家' : '卖家']:
        partner && `${partner.nickname ?? ''}${told`（ID：${partner.user_id}）` ?? ''}`,
      下单时间: trade.created_at,
      驳回原因: trade.refuse_reason || undefined,
    },
    total: { words: isSale ? '应收：' : '应付：', amount: moneyText(trade.seller_income_price) },
  }
}

/** On the trade's own page. */
export function tradeDetail(trade: TradeOrder, isSale: boolean, texts: TextObj) {
  // The head is left out here: its order number returns as a line that can be copied, and the
  // total becomes a line as well.
  const { status, lines, total } = tradeContent(trade, isSale, texts)
  return {
    status,
    lines: {
      订单号: { text: trade.order_sn, copy: true },
      ...lines,
      [isSale ? '应收' : '应付']: total.amount,
    },
  }
}

/** What a buyer has still to pay, and to which accounts. */
export function dueOf(trade: TradeOrder & { pay_ways?: PayWay[] }) {
  const stage = stageOf(trade, false)
  // A buyer owes something before paying and again after a refusal. With both states at 2 the
  // stage is 'reviewing', so nothing is shown as due.
  if (stage !== 'open' && stage !== 'refused') return undefined
  return { ways: trade.pay_ways ?? [], total: moneyText(trade.seller_income_price) }
}

/**
 * Gives a list so that callers can spread it: empty without a partner or a mobile number.
 */
export function callButton(trade: TradeOrder, isSale: boolean): OrderButton<TradeOrder>[] {
  const { mobile } = partnerOf(trade, isSale) ?? {}
  if (!mobile) return []
  return [{ key: 'call', name: isSale ? '联系买家' : '联系卖家', act: () => callPhone(mobile) }]
}

export const payButton: OrderButton<TradeOrder> = {
  key: 'pay',
  name: '去支付',
  look: 'main',
  act: ({ id }) => openPage('/plugins4/LoveMall/bind-buy', { order_id: id }),
}

interface Review {
  agree: Endpoint<{ order_id: number }, null>
  refuse: Endpoint<{ order_id: number; refuse_reason: string }, null>
}

/** With which a seller says whether the payment has arrived. */
export const reviewButtons = ({ agree, refuse }: Review): OrderButton<TradeOrder>[] => [
  {
    key: 'refuse',
    name: '驳回',
    // Refusing needs a reason, so a form takes the place of the plain question that agreeing asks.
    act: ({ id }, desk) =>
      askForm({
        title: '驳回原因',
        values: { refuse_reason: '' },
        fields: [
          { name: 'refuse_reason', kind: 'textarea', placeholder: '请输入原因', required: '请输入原因' },
        ],
        send: ({ refuse_reason }) => desk.settle(refuse.reply({ order_id: id, refuse_reason })),
      }),
  },
  {
    key: 'agree',
    name: '通过审核',
    look: 'main',
    // Without a confirmation no request is made and the trade stays under review.
    async act({ id }, desk) {
      if (await askModal({ title: '提醒', content: '是否确认通过审核？' }))
        await desk.settle(agree.reply({ order_id: id }))
    },
  },
]
