import type { RecruitSettings } from '@/utils/api/records/recruitment'
import type { Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { catalogue } from './goods'
import { orders } from '../orders/orders'

export const entryGoods = [3, 12, 31]

/** Whether who calls has paid for one of these goods. */
export const hasBought = (goods: readonly number[], { mall, user }: Visit) =>
  mall
    .of(orders)
    .ofUser(user.user_id)
    .some(({ paidAt, price }) => paidAt && price.lines.some(({ goodsId }) => goods.includes(goodsId)))

/** Who wants a shop in the mall has to buy one of these first. */
export const entryTerms = (visit: Visit) =>
  ({
    mode: 2,
    is_can_enter: hasBought(entryGoods, visit) ? 1 : 0,
    good_list: entryGoods.map((goodsId) => {
      const { id, name, gallery, price } = visit.of(catalogue).find(goodsId)
      return { id, goods_name: name, cover_pic: gallery[0], price: priceText(price) }
    }),
  }) satisfies Partial<RecruitSettings>
