import { PurchaserState, type PurchaserApplication } from '@/routes/plugins1/Purchase/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople } from './people'

const reviewMs = 60_000
const approved = 1

/** Who may buy as a purchaser. The mall says yes after a minute, unless it has said no. */
export class Purchasers {
  private readonly all = new Map<number, { form: PurchaserApplication; at: number; isRefused?: boolean }>()

  constructor(private readonly mall: Mall) {}

  of(userId: number): PurchaserApplication | null {
    const sent = this.all.get(userId)
    if (!sent) return null
    const isReviewed = this.mall.now() - sent.at >= reviewMs
    const is_poss = sent.isRefused ? PurchaserState.refused : isReviewed ? approved : PurchaserState.open
    return { ...sent.form, is_poss }
  }

  apply(userId: number, form: PurchaserApplication, at = this.mall.now()) {
    if (this.of(userId)?.is_poss === approved) refuse('您已是采购商')
    this.all.set(userId, { form, at })
  }

  refuse(userId: number) {
    const sent = this.all.get(userId)
    if (sent) sent.isRefused = true
  }

  /** Nobody else buys as one. */
  admit(userId: number) {
    if (this.of(userId)?.is_poss !== approved) refuse('采购商资料审核中，请稍后再来')
  }
}

export const purchasers = slice((mall) => {
  const all = new Purchasers(mall)
  const { user_id, mobile } = demoPeople.shopper
  const picture = (name: string) => `/static/certificate/${name}.svg`
  const form: PurchaserApplication = {
    store_info: '小满茶铺，杭州市西湖区文三路 478 号',
    mobile,
    license: picture('license'),
    idcart_front: picture('front'),
    idcart_back: picture('back'),
    idcart_hands: picture('hands'),
    is_poss: PurchaserState.open,
  }
  all.apply(user_id, form, mall.now() - dayMs)
  return all
})
