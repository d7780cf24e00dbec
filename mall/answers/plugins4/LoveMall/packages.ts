/*
 * Serves the pet mall's calls about packages: their prices, buying them, the orders made and the
 * daily video task. Each handler reaches the shared petPackages store through the visit, lets it
 * do the buying and the task, and only shapes the result into rows. An order counts as releasing
 * when the store's releasing lists it, and both the order tabs and the task offer depend on that.
 */
import { loveMallApiMap, type PetPackageOrder } from '@/routes/plugins4/LoveMall/api'
import { answer, refuse } from '../../../engine'
import { priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { checkPayPassword } from '../../../stock/money/payPassword'
import {
  petGoods,
  petPackages,
  PetPayment,
  type PetGoods,
  type PetOrder,
} from '../../../stock/orders/petPackages'

const folder = '/plugins4/LoveMall'
sample(`${folder}/index`, {}, { title: '宠物商城' })
sample(`${folder}/order-detail`, { order_id: 1 })
sample(`${folder}/order-detail`, { order_id: 2 })
sample(`${folder}/task/index`)

/**
 * A goods item without a picture passes its empty value through, so no path to a missing file is
 * built.
 */
const pictureOf = ({ picture }: PetGoods) => picture && `/static/goods/${picture}.svg`

const record = (order: PetOrder): PetPackageOrder => {
  const { goods, num, released, payType } = order
  // Every total below grows from this one figure. With a daily yield of 250, 2 packages, 30 days
  // and 12 released, it is 500: the whole is 15000, 6000 is out and 9000 is still to come, so the
  // two parts add up to the whole.
  const daily = goods.daily * num
  // A gift was not paid for, so its pay_time stays undefined while created_at still carries the
  // order's time.
  const isGift = payType === PetPayment.gift
  return {
    id: order.id,
    pet: {
      pet_image: pictureOf(goods),
      pet_name: goods.name,
      get_reward_ecology_num: priceText(daily * goods.days),
      get_activity_num: goods.activity * num,
    },
    already_release_day: released,
    release_day: goods.days,
    get_reward_ecology_num: priceText(daily * released),
    no_release_ecology_num: priceText(daily * (goods.days - released)),
    pay_type: payType,
    pay_money: priceText(order.paid),
    num,
    order_sn: `STB${String(order.id).padStart(10, '0')}`,
    pay_time: isGift ? undefined : timeText(order.time),
    created_at: timeText(order.time),
  }
}

answer(loveMallApiMap.petAllPrice, (_, visit) => {
  const held = visit.of(petPackages).of(visit)
  // Uses the first list price rather than what was paid, so gifts count too: two at 30000 and one
  // at 50000 make 110000.
  return { price: priceText(held.reduce((sum, { goods, num }) => sum + goods.prices[0] * num, 0)) }
})

answer(loveMallApiMap.petList, (page, visit) => {
  const shop = visit.of(petPackages)
  const rows = petGoods.map((goods) => ({
    id: goods.id,
    pet_image: pictureOf(goods),
    pet_name: goods.name,
    my_pet_num: shop.heldOf(goods, visit),
    most_hold_num: goods.most,
    green_point_adopt_num: priceText(goods.prices[0]),
    ecological_point_adopt_num: priceText(goods.prices[1]),
  }))
  return { list: paged(rows, page).list }
})

answer(loveMallApiMap.petOrderList, ({ status, ...page }, visit) => {
  const shop = visit.of(petPackages)
  const releasing = shop.releasing(visit)
  // Any status but 1, a missing one included, gives the rest. The includes test compares by
  // identity, so releasing and of must hand out the same order objects, not copies.
  const wanted = status === 1 ? releasing : shop.of(visit).filter((one) => !releasing.includes(one))
  return { list: paged(wanted.map(record), page).list }
})

answer(loveMallApiMap.orderDetail, ({ order_id }, visit) => {
  const order = visit
    .of(petPackages)
    .of(visit)
    .find(({ id }) => id === order_id)
  return { order: record(order ?? refuse('订单不存在')) }
})

answer(loveMallApiMap.petExchange, ({ id, what_point, num, pay_password }, visit) => {
  // Comes first, so that a rejected password stops the exchange before buy changes anything.
  checkPayPassword(pay_password, visit)
  const payType = what_point === 'green' ? PetPayment.green : PetPayment.ecological
  visit.msg = '兑换成功'
  return { order_id: visit.of(petPackages).buy(id ?? 0, num, payType, visit).id }
})

// --- the day's task ---

answer(loveMallApiMap.adOffer, (_, visit) => {
  const shop = visit.of(petPackages)
  // Someone with nothing releasing, or who has done the task, is not asked to watch.
  const isDue = shop.releasing(visit).length > 0 && !shop.hasDoneTask(visit)
  if (!isDue) return { is_show: 0 }
  return {
    is_show: 1,
    adContentTip: '观看一段视频，释放今日生态积分',
    cancelText: '稍后再看',
    confirmText: '立即观看',
  }
})

answer(loveMallApiMap.finishAd, (_, visit) => visit.of(petPackages).doTask(visit))

answer(loveMallApiMap.dayTask, (_, visit) => {
  const shop = visit.of(petPackages)
  return {
    title: '观看广告视频',
    content: '每天看完一段视频，释放中的生态包即发放当日的生态积分',
    ad_status: shop.hasDoneTask(visit) ? 1 : 0,
    release_num: shop.releasing(visit).length,
  }
})

answer(loveMallApiMap.dayTaskLog, (page, visit) => {
  // The task list is shared by users, hence the filter. It also makes a new array, so the sort
  // leaves the store's own order alone.
  const rows = visit
    .of(petPackages)
    .tasks.filter(({ userId }) => userId === visit.user.user_id)
    .sort((one, other) => other.time - one.time)
    .map(({ id, time, amount }) => ({
      id,
      created_at: timeText(time),
      get_reward_ecology_num: priceText(amount),
    }))
  return { list: paged(rows, page).list }
})
