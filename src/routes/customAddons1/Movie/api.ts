import type { CreatedOrder, Deduction } from '@/utils/api/records/order'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import type { FilmCity } from './filmCity'

/** What the cinema says to the chosen seats. */
export interface FilmOrderCheck {
  orderPicUrl: string
  orderTitle: string
  orderSubTitle: string
  orderDesc: string
  quantity: number
  sysTotalOriginAmount: Amount
  totalPayAmount?: Amount
  deduct?: Record<string, Deduction>
  /** What is left to pay. */
  sysTotalSaleAmount: Amount
}

interface ChosenSeats {
  showId: string
  seatIds: string
  /** 1: the shopper's buying card pays what it can. */
  is_use_buying_card: 0 | 1
}

interface FilmOrderData extends ChosenSeats, FilmCity {
  cinemaId: string
  movieId: string
  regionName: string
  regionCode: string
  orderTitle: string
  orderSubTitle: string
  orderDesc: string
  orderPicUrl: string
  showTime: string
}

export const filmApi = coreApi('cordwyn-movie/v1', {
  cities: get<{}, { list: FilmCity[] }>('city/list'),
  order: {
    /** `errCode` 0: the seats can be had. */
    check: get<ChosenSeats, { errCode: number; errMessage?: string; mobile?: string; data?: FilmOrderCheck }>(
      'order/order-check',
      { numbers: ['errCode', 'quantity'], showLoading: true },
    ),
    create: post<FilmOrderData, CreatedOrder>('order/create'),
  },
})
