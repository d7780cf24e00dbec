import { giftPackageApi, type PackageOrder } from '@/routes/customAddons/PriceDifferenceGiftPackage/api'
import { answer, refuse, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { addresses } from '../../stock/people/addresses'
import { cloudStock } from '../../stock/orders/cloudStock'
import { catalogue } from '../../stock/goods/goods'
import { bills } from '../../stock/money/bills'
import { perCent, sumOf } from '../../stock/people/teamOrders'

const folder = '/customAddons/PriceDifferenceGiftPackage'
const order: PackageOrder = {
  price_difference_gift_package_id: 1,
  goods_ids: [{ goods_id: 3, self_pickup_num: 2, cloud_warehouse_num: 8 }],
}

sample(`${folder}/index`, {}, { title: '差价礼包' })
sample(`${folder}/choose/index`, { id: 1 })
sample(`${folder}/order_details/index`, { data: JSON.stringify(order) })
sample(`${folder}/pay/paysuccess`)

const packages = [
  { id: 1, name: '新手进货礼包', cents: 50_000, shows: 0 },
  { id: 2, name: '开店进货礼包', cents: 200_000, shows: 12 },
  { id: 3, name: '旗舰进货礼包', cents: 1_000_000, shows: 31 },
]
const packageOf = (id: number | string) =>
  packages.find((one) => one.id === Number(id)) ?? refuse('礼包不存在')

/** Who buys for a warehouse pays less. */
const priceOf = (cents: number) => perCent(cents, 70)
const postage = 800

answer(giftPackageApi.packages, (page, visit) =>
  paged(
    packages.map(({ id, name, cents, shows }) => ({
      id,
      name,
      price: priceText(cents),
      pic_type: shows ? 1 : 0,
      pic: shows ? visit.of(catalogue).find(shows).gallery[0] : '',
    })),
    page,
  ),
)

answer(giftPackageApi.goods, ({ id }, visit) => ({
  price: priceText(packageOf(id).cents),
  list: visit
    .of(catalogue)
    .search({ sort: 'sales' })
    .filter(({ state }) => state !== 'sold out')
    .slice(0, 12)
    .map((goods) => ({
      goods_id: goods.id,
      goods_name: goods.name,
      cover_pic: goods.gallery[0],
      price: priceText(priceOf(goods.price)),
      stock: sumOf(goods.skus, ({ stock }) => stock),
    })),
}))

function priced({ price_difference_gift_package_id, goods_ids }: PackageOrder, visit: Visit) {
  const lines = goods_ids.map((line) => {
    const goods = visit.of(catalogue).find(line.goods_id)
    return { ...line, goods, cents: priceOf(goods.price) }
  })
  const sum = sumOf(lines, (line) => line.cents * (line.self_pickup_num + line.cloud_warehouse_num))
  if (sum < packageOf(price_difference_gift_package_id).cents) refuse('未满足礼包金额条件')
  const shipping = lines.some(({ self_pickup_num }) => self_pickup_num > 0) ? postage : 0
  return { lines, shipping, total: sum + shipping }
}

answer(giftPackageApi.preview, (request, visit) => {
  const { lines, shipping, total } = priced(request, visit)
  const book = visit.of(addresses).of(visit.user.user_id)
  const chosen = book.find(({ id }) => id === request.address_id)
  return {
    is_show_address: shipping > 0,
    address_info: chosen ?? book[0] ?? null,
    list: lines.map(({ goods, cents, goods_id, self_pickup_num, cloud_warehouse_num }) => ({
      goods_id,
      goods_name: goods.name,
      cover_pic: goods.gallery[0],
      price: priceText(cents),
      self_pickup_num,
      cloud_warehouse_num,
    })),
    shipping_fee: priceText(shipping),
    pay_money: priceText(total),
  }
})

answer(giftPackageApi.create, (request, visit) => {
  const { lines, total, shipping } = priced(request, visit)
  if (shipping && !request.address_id) refuse('请选择地址')
  const { user_id } = visit.user
  const { address_id, remark } = request
  const address = shipping ? visit.of(addresses).find(user_id, address_id) : undefined
  const bill = visit.of(bills).open(user_id, total, () => {
    const stock = visit.of(cloudStock)
    for (const { goods, self_pickup_num, cloud_warehouse_num } of lines) {
      stock.add(user_id, { goodsId: goods.id, count: self_pickup_num + cloud_warehouse_num }, 'package')
    }
    const sent = lines
      .filter(({ self_pickup_num }) => self_pickup_num > 0)
      .map(({ goods, self_pickup_num }) => ({ goodsId: goods.id, count: self_pickup_num }))
    // Its freight is paid with the package.
    if (sent.length) stock.send({ userId: user_id, lines: sent, address, remark, cents: 0 })
  })
  return { transaction: { trade_no: bill.no, trade_id: bill.id, order_ids: [] } }
})
