import type { ChosenLine } from '@/components/goodsAttr/krGoodsAttr.vue'
import type { Sale } from '@/modules/goods/sale'
import { formatAddress, usePage } from '@/platform/pages'
import { GoodsType } from '@/utils/api/records/goods'
import { given } from '@/utils/server/failure'
import { exactMultiply } from '@/utils/values/exact'
import type { WineBody, WineBox, WineChoice } from './api'

/** What led here. `is_new` "0": wine or box has been chosen before, and the other has to go with it. */
export const opened = { is_new: '0', capacity: '', num: '1' }
export type Opened = typeof opened

/** What a friend opens who is sent this page: their own box has another size than the sharer's. */
export function useFreshLink(query: { id?: number } = {}) {
  const { route } = usePage()
  return { share_url: formatAddress({ route, query: { ...query, is_new: 1 } }) }
}

/** How many bottles there have to be, where the other half says so. */
const settledBottles = ({ capacity, num }: Opened) => (Number(capacity) && Number(num)) || undefined

/** A wine or a box as goods of the mall are shown and chosen, in the sizes of bottle that are still possible. */
export function asGoods<One extends WineBody | WineBox>(one: One, chosen: Opened) {
  const bottles = settledBottles(chosen)
  const { attr, attr_groups } = one.attr_config
  const fitting = attr.filter(
    ({ attr_value }) => !bottles || exactMultiply(attr_value, bottles) === Number(chosen.capacity),
  )
  return {
    bannar_pic: '',
    detail: '',
    ...one.goods,
    is_attr: 1,
    attr_groups,
    attr: fitting,
    stock: fitting.reduce((sum, { stock }) => sum + stock, 0),
    sales_num: 0,
    is_show_sales: false,
    is_on_sale: 1,
    goods_type: GoodsType.normal,
    one,
  }
}
type BottleGoods<One extends WineBody | WineBox> = ReturnType<typeof asGoods<One>>

/** What was chosen, with the millilitres of all its bottles and the price of one. */
function readChoice({ attr }: BottleGoods<WineBody | WineBox>, { goods_id, attr_id, num }: ChosenLine) {
  const { attr_value = 0, price = 0 } = attr.find(({ id }) => id === attr_id) ?? {}
  const choice: WineChoice = { goods_id, attr_id, num, attrValue: exactMultiply(attr_value, num) }
  return { choice, price }
}

/** How wines or boxes are loaded, and how one is had from its page or from a list; `take` gets what was chosen of it. */
export function bottleSales<One extends WineBody | WineBox>(
  chosen: Opened,
  find: (query: { id: number; capacity: string }) => Promise<One>,
  take: (one: One, chosen: ReturnType<typeof readChoice>) => unknown,
) {
  const load = async (id: number) => asGoods(await given(find({ id, capacity: chosen.capacity })), chosen)
  const saleOf = (name: string, goods: () => BottleGoods<One>): Sale => ({
    name,
    num: settledBottles(chosen),
    take: (line) => take(goods().one, readChoice(goods(), line)),
  })
  return {
    load,
    sale: (name: string, goods: BottleGoods<One>) => saleOf(name, () => goods),
    listed(name: string, id: number) {
      let goods: BottleGoods<One>
      return { ...saleOf(name, () => goods), goods: { id }, load: async () => (goods = await load(id)) }
    },
  }
}
