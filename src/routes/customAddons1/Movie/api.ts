import type { CreatedOrder, Deduction } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import type { FilmCity } from './filmCity'

export interface Film {
  movieId: string
  name: string
  /** The poster, and a large one. */
  pic: string
  picHd?: string
  /** What the audience gives it; nothing before it has been shown. */
  grade?: Amount
  filmTypes?: string
  /** In minutes. */
  duration?: number
  publishDate?: Moment
}

export interface FilmDetail extends Film {
  language?: string
  versionTypes?: string
  movieArea?: string
  intro?: string
  actors?: { profile?: string; name: string; roleName?: string }[]
  videos?: { cover: string; url: string }[]
  photos?: { image: string }[]
}

/** Films that run, and those that will. */
export type FilmShelf = 'show' | 'be_shown'

interface CinemaInfo {
  cinemaName: string
  cinemaAddress: string
  latitude?: Amount
  longitude?: Amount
}

export interface Cinema extends CinemaInfo {
  cinemaId: string
  /** Its part of the city. */
  regionCode: string
  regionName: string
  minPrice?: Amount
}

/** What cinemas can be narrowed to. */
export interface CinemaChoices {
  through_city_list?: { id: string; name: string }[]
  movie_brand_list?: { id: string; name: string }[]
  /** On which the asked film runs: "2027-01-01". */
  days?: string[]
}

interface CinemaQuery extends PageQuery {
  cityCode: string
  keyword?: string
  regionCode?: string
  brandId?: string
  /** Only where this film runs, on this day. */
  movieId?: string
  date?: string
}

export interface Showing {
  showId: string
  showTime: Moment
  /** In minutes. */
  duration?: number
  showVersionType: string
  hallName: string
  sysSalePrice: Amount
}

export const SeatState = { free: 0, chosen: 1, sold: 2 } as const

export interface Seat {
  SeatCode: string
  /** As people read it: "6排5座". */
  SeatNo: string
  Price: Amount
  /** Where it stands, counted from the screen and from the left; places without a seat are aisles. */
  Row: number
  Column: number
  /** What is written at the row's end. */
  RowName: string
  Status: typeof SeatState.free | typeof SeatState.sold
}

/** A hall at one showing. */
export interface SeatPlan {
  cinemaId: string
  movieId: string
  movieName: string
  hallName: string
  showTime: Moment
  showVersionType: string
  /** How many seats an order takes. */
  max: number
  seatList: Seat[]
}

export interface FilmTicket {
  /** What the cinema's machine scans. */
  ticketQrCode: string
  ticketId: string
  ticketSecret?: string
}

export interface FilmOrder {
  movie_id: string
  /** The cinema. */
  order_sub_title: string
  cinema_address?: string
  latitude?: Amount
  longitude?: Amount
  order_title: string
  order_desc: string
  versionType?: string
  status: number
  tickets?: FilmTicket[]
  /** Why there are no tickets to show. */
  blank_tip?: string
  marketing?: { deduct?: Record<string, { name?: string; money?: Amount }> }
  total_pay_price: Amount
  quantity: number
  mobile?: string
  channel_order_no?: string
  created_at: string
}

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
  /** Their codes, with commas between. */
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
  numbers: ['Column', 'Row', 'Status', 'duration', 'errCode', 'max'],
  texts: ['days', 'id', 'movie_id'],
  cities: getRecord<{}, { list: FilmCity[] }>('city/list'),
  films: get<PageQuery & { type: FilmShelf; cityCode: string; keyword?: string }, PageList<Film>>(
    'movie/list',
  ),
  film: get<{ movieId: string }, FilmDetail>('movie/detail'),
  cinemas: get<CinemaQuery, PageList<Cinema>>('cinema/list'),
  cinemaChoices: get<{ cityCode: string; movieId?: string }, CinemaChoices>('cinema/filter'),
  /** A cinema with what it shows. */
  cinema: getRecord<{ cinemaId: string }, CinemaInfo & { movies?: Film[] }>('cinema/detail'),
  showings: getRecord<{ cinemaId: string; movieId: string }, { days?: { date: string; list?: Showing[] }[] }>(
    'show/list',
  ),
  seats: getRecord<{ showId: string }, SeatPlan>('show/seats'),
  order: {
    /** `errCode` 0: the seats can be had. */
    check: getRecord<
      ChosenSeats,
      { errCode: number; errMessage?: string; mobile?: string; data?: FilmOrderCheck }
    >('order/order-check', { showLoading: true }),
    create: post<FilmOrderData, CreatedOrder>('order/create'),
    detail: getRecord<{ id: number }, FilmOrder>('order/detail', { numbers: ['id'] }),
  },
})
