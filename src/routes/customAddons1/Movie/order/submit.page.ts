import { h } from 'vue'
import { filmOrderApi, FilmOrderStatus } from '@/editions/filmOrders/api'
import { renewable } from '@/modules/cashier/trades'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import { choose } from '@/platform/choice'
import { pageInFront } from '@/platform/pages'
import type { OrderData } from '@/utils/api/records/checkout'
import { withQuery } from '@/utils/page/withQuery'
import { Refusal } from '@/utils/server/failure'
import { handleTime } from '@/utils/values/dates'
import { isSameAmount } from '@/utils/values/money'
import { filmApi, type FilmOrderCheck } from '../api'
import { filmCity } from '../filmCity'
import FilmTickets from './FilmTickets.vue'

const allOrders = '/customAddons1/Movie/order/list?tabIndex=0'

/** Who comes by a link hasn't chosen a city yet. */
async function chooseCity() {
  const page = pageInFront()
  const { list } = await filmApi.cities({}, { showLoading: true })
  if (page.isLeaving()) return
  const city = await choose(
    list.map((value) => ({ text: value.cityName, value })),
    { title: '请选择城市' },
  )
  if (city) filmCity.set(city)
  return city
}

async function findUnpaid(film: FilmOrderCheck) {
  const unpaid = { page: 1, limit: 10, order_status: FilmOrderStatus.unpaid }
  const { list } = await filmOrderApi.list(unpaid, { showLoading: true })
  const order = list.find(
    ({ order_title, order_sub_title, order_desc }) =>
      order_title === film.orderTitle &&
      order_sub_title === film.orderSubTitle &&
      order_desc === film.orderDesc,
  )
  // Made with or without the buying card, other than is shown by now: the list tells what it costs.
  if (order && !isSameAmount(order.total_pay_price, film.sysTotalSaleAmount)) return 'waiting'
  return order && { order_ids: [order.id], trade: () => renewable(() => filmOrderApi.pay({ id: order.id })) }
}

/** One flag for the server, in the price and in the order. */
const cardUse = ({ is_use_buying_card: isUsed }: OrderData) =>
  ({ is_use_buying_card: isUsed ? 1 : 0 }) as const

const opened = { showId: '', seatIds: '', cinemaId: '', movieId: '', regionName: '', regionCode: '' }

export default withQuery({ ...opened, showTime: '' }, ({ showTime, ...chosen }) => {
  const { showId, seatIds } = chosen
  return defineCheckout({
    order: { is_use_buying_card: true },
    async preview({ data }) {
      const reply = await filmApi.order.check({ showId, seatIds, ...cardUse(data) })
      const { errCode: code, errMessage: msg = '', mobile, data: film } = reply
      if (code !== 0 || !film) throw new Refusal({ code, msg, data: null })
      return { film, mobile, total_pay_money: film.sysTotalSaleAmount }
    },
    ask: async () => (filmCity.get().cityCode || (await chooseCity()) ? {} : undefined),
    create: filmApi.order.create,
    body({ data }, { film }) {
      const { orderTitle, orderSubTitle, orderDesc, orderPicUrl } = film
      const { cityCode, cityName } = filmCity.get()
      return {
        ...chosen,
        orderTitle,
        orderSubTitle,
        orderDesc,
        orderPicUrl,
        cityCode: String(cityCode),
        cityName,
        showTime: handleTime(showTime),
        ...cardUse(data),
      }
    },
    findLost: ({ film }) => findUnpaid(film),
    order_type: 'CordwynMovie',
    successPage: allOrders,
    results: ({ pay_success_page }) => ({ success: resultRoute(pay_success_page) || allOrders }),
    failPage: '/customAddons1/Movie/order/list?tabIndex=1',
    totalName: '最终应付',
    submitName: '确认支付',
    delivery: (checkout, { film, mobile }) => h(FilmTickets, { checkout, film, mobile }),
  })
})
