import type { PayWay } from '@/routes/plugins4/LoveMall/trades'
import type { TradeStage } from '@/routes/plugins4/LoveMall/tradeStages'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, hourMs } from '../../engine/format'
import { petAccount, petPoints, petPrices } from '../money/petPoints'
import { demoPeople, people } from '../people/people'
import { orderById } from './orderBook'

/** Where a city's members sell and buy token securities. */
export interface PetCentre {
  id: number
  ownerId: number
  province: string
  city: string
  name: string
  mobile: string
  /** In cents. */
  prices: { greenPoint: number; security: number }
}

export interface PetTrade {
  id: number
  /** Without one it is a trade between members. */
  centre?: PetCentre
  sellerId: number
  buyerId: number
  /** Token securities in hundredths, like what the mall takes of them for itself. */
  amount: number
  fee: number
  /** Of one, in cents. */
  price: number
  stage: TradeStage
  time: number
  /** From then on the buyer has a day to pay. */
  since: number
  ways: PayWay[]
  payment: string[]
  receipts: string[]
  reason?: string
}

type Side = 'sellerId' | 'buyerId'
type Offer = Pick<PetTrade, 'centre' | 'sellerId' | 'buyerId' | 'amount' | 'fee' | 'ways'>

const securities = petAccount(4)
const voucher = '/static/certificate/transfer.svg'

const { shopper, promoter } = demoPeople
type Past = [
  isAtCentre: boolean,
  shopperDoes: 'sells' | 'buys',
  stage: TradeStage,
  amount: number,
  hours: number,
]

const history: Past[] = [
  [true, 'sells', 'open', 2000, 2],
  [true, 'sells', 'reviewing', 1500, 5],
  [true, 'sells', 'refused', 500, 7],
  [true, 'sells', 'closed', 3000, 90],
  // More than a page of the list holds.
  ...Array.from({ length: 8 }, (_, index): Past => [true, 'sells', 'done', 1000, 120 + index * 50]),
  [true, 'buys', 'open', 1000, 1],
  [true, 'buys', 'reviewing', 1200, 4],
  [true, 'buys', 'refused', 600, 6],
  [true, 'buys', 'cancelled', 900, 70],
  [true, 'buys', 'closed', 700, 95],
  [true, 'buys', 'done', 800, 140],
  [false, 'sells', 'open', 1000, 3],
  [false, 'sells', 'reviewing', 800, 6],
  [false, 'sells', 'done', 500, 75],
  [false, 'sells', 'closed', 600, 100],
  [false, 'buys', 'open', 700, 2],
  [false, 'buys', 'reviewing', 500, 8],
  [false, 'buys', 'refused', 300, 9],
  [false, 'buys', 'done', 400, 130],
]

class PetTrades {
  readonly centres: PetCentre[] = [
    {
      id: 1,
      ownerId: promoter.user_id,
      province: '浙江省',
      city: '杭州市',
      name: '西湖通证中心',
      mobile: promoter.mobile,
      prices: { ...petPrices },
    },
  ]
  private trades: PetTrade[]

  constructor(private readonly mall: Mall) {
    // What people hold is what these have left them.
    this.trades = history.map(([isAtCentre, shopperDoes, stage, amount, hours], index) => {
      const [sellerId, buyerId] =
        shopperDoes === 'sells' ? [shopper.user_id, promoter.user_id] : [promoter.user_id, shopper.user_id]
      const time = mall.now() - hours * hourMs
      const isPaid = stage === 'reviewing' || stage === 'refused' || stage === 'done'
      return {
        id: index + 1,
        centre: isAtCentre ? this.centres[0] : undefined,
        sellerId,
        buyerId,
        amount,
        fee: 0,
        price: petPrices.security,
        stage,
        time,
        since: time,
        ways: this.waysOf(sellerId),
        payment: isPaid ? ['/static/certificate/payment.svg'] : [],
        receipts: stage === 'done' ? [voucher] : [],
        reason: stage === 'refused' ? '未查询到该笔款项' : undefined,
      }
    })
  }

  centre(id: number | string) {
    return this.centres.find((centre) => centre.id === Number(id)) ?? refuse('通证中心不存在')
  }

  centreOf({ user }: Visit) {
    return this.centres.find(({ ownerId }) => ownerId === user.user_id)
  }

  /** Who trades with somebody: the owner of the centre, else another member. */
  partnerOf(userId: number, centre?: PetCentre) {
    const others = [centre?.ownerId, promoter.user_id, shopper.user_id]
    return others.find((id) => id !== undefined && id !== userId) ?? promoter.user_id
  }

  /** What somebody was paid to last time; nothing for who has never sold any. */
  lastWays(sellerId: number) {
    return this.trades.findLast((trade) => trade.sellerId === sellerId)?.ways
  }

  waysOf(sellerId: number): PayWay[] {
    const { nickname = '', mobile = '' } = this.mall.of(people).byId(sellerId) ?? {}
    return [
      { type: 'wechat', name: nickname, account: `wx${mobile}` },
      { type: 'zhifubao', name: nickname, account: mobile },
      { type: 'card', name: nickname, account: `62220200${mobile}`, bank: '中国工商银行' },
    ]
  }

  /** The newest first. */
  list({ user }: Visit, side: Side, isAtCentre: boolean) {
    this.closeLapsed()
    return this.trades
      .filter((trade) => trade[side] === user.user_id && Boolean(trade.centre) === isAtCentre)
      .sort((one, other) => other.time - one.time)
  }

  /** One that who calls has a part in; with a side, that part. */
  own(id: number | string, visit: Visit, side?: Side) {
    this.closeLapsed()
    const { user_id } = visit.user
    const sides: Side[] = side ? [side] : ['sellerId', 'buyerId']
    return orderById(
      this.trades.filter((trade) => sides.some((one) => trade[one] === user_id)),
      id,
    )
  }

  /** What is sold leaves the seller's account at once. */
  place(offer: Offer) {
    const { centre, sellerId, amount, fee } = offer
    if (!(amount > 0)) refuse('请输入正确的数量')
    this.mall.of(petPoints).debit(sellerId, securities, amount + fee, '售卖通证')
    const time = this.mall.now()
    const trade: PetTrade = {
      ...offer,
      id: this.mall.nextId(),
      price: centre?.prices.security ?? petPrices.security,
      stage: 'open',
      time,
      since: time,
      payment: [],
      receipts: [],
    }
    this.trades.push(trade)
    return trade
  }

  pay(trade: PetTrade, payment: string[]) {
    if (!['open', 'reviewing', 'refused'].includes(trade.stage)) refuse('订单已完成或已关闭')
    if (!payment.length) refuse('请上传图片')
    Object.assign(trade, { payment, stage: 'reviewing', reason: undefined })
  }

  agree(trade: PetTrade) {
    this.review(trade).stage = 'done'
    this.mall.of(petPoints).credit(trade.buyerId, securities, trade.amount, '购买通证')
  }

  refuse(trade: PetTrade, reason: string) {
    if (!reason) refuse('请输入原因')
    Object.assign(this.review(trade), { stage: 'refused', reason, since: this.mall.now() })
  }

  cancel(trade: PetTrade) {
    if (trade.stage !== 'open' && trade.stage !== 'refused') refuse('当前订单无法取消')
    this.close(trade)
  }

  secondsToPay({ since }: PetTrade) {
    return Math.max(0, Math.floor((since + dayMs - this.mall.now()) / 1000))
  }

  private review(trade: PetTrade) {
    return trade.stage === 'reviewing' ? trade : refuse('订单不在审核中')
  }

  private close(trade: PetTrade) {
    trade.stage = 'closed'
    const { sellerId, amount, fee } = trade
    this.mall.of(petPoints).credit(sellerId, securities, amount + fee, '售卖退回')
  }

  private closeLapsed() {
    for (const trade of this.trades)
      if ((trade.stage === 'open' || trade.stage === 'refused') && !this.secondsToPay(trade))
        this.close(trade)
  }
}

export const petTrades = slice((mall) => new PetTrades(mall))
