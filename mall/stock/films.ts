/*
 * Holds a fixed stock of films and cinemas and works out showings and seats from it on demand.
 * `showingsOf` builds the coming days for a cinema and a film from the current time, and
 * `showingById` rebuilds them to find one by its id. `seatsOf` draws one hall plan and marks what
 * the caller says is taken. No showing is stored, so ids must come out the same on each rebuild.
 */
import {
  SeatState,
  type Cinema,
  type FilmDetail,
  type Seat,
  type Showing,
} from '@/routes/customAddons1/Movie/api'
import { dayMs, dayText, midnightOf, minuteMs, priceText } from '../engine/format'

export const filmCities = [
  { cityCode: '330100', cityName: '杭州市' },
  { cityCode: '310100', cityName: '上海市' },
]

/**
 * Pictures, videos, id and release date are left out of the seed type; `startsIn` keeps the
 * release relative to today.
 */
interface FilmSeed extends Omit<
  FilmDetail,
  'movieId' | 'pic' | 'picHd' | 'publishDate' | 'photos' | 'videos'
> {
  /** Days until it runs; below zero since then. */
  startsIn: number
  stills?: number
}

/**
 * The portrait's file name comes from the first character's code, so people who share a surname
 * character share a portrait.
 */
const cast = (...people: [name: string, roleName?: string][]) =>
  people.map(([name, roleName]) => ({
    name,
    ...(roleName && { roleName }),
    profile: `/static/avatar/${name.charCodeAt(0)}.svg`,
  }))

/**
 * The order matters, since a film's id is its place in this list. Append new films at the end, or
 * the `shows` of the cinemas will point to other ones.
 */
const seeds: FilmSeed[] = [
  {
    name: '长夜行船',
    grade: '9.1',
    filmTypes: '剧情,家庭',
    language: '国语',
    versionTypes: '2D,IMAX',
    movieArea: '中国',
    duration: 126,
    startsIn: -6,
    stills: 3,
    intro:
      '老船工顾长河在运河上跑了四十年夜船。最后一趟，他载着多年未归的女儿和一船准备送往博物馆的旧物，从拱宸桥一路向北。夜里起了雾，父女俩第一次把没有说出口的话，一句一句说给对方听。天亮时，船到了终点，岸上有人在等。',
    actors: cast(['沈望川', '导演'], ['林见山', '顾长河'], ['周小满', '顾念'], ['许知远']),
  },
  {
    name: '山茶花开时',
    grade: 8.7,
    filmTypes: '爱情',
    language: '国语',
    movieArea: '中国',
    duration: 108,
    startsIn: -13,
    stills: 2,
    intro: '两个人在同一座茶山上种花，约好花开时见面。花开了七次，他们才真正见到。',
    actors: cast(['苏晚', '导演'], ['陈一舟', '阿岩'], ['叶青', '茶茶']),
  },
  {
    name: '候鸟来信',
    grade: '8.9',
    filmTypes: '冒险,动画',
    language: '国语',
    versionTypes: '2D,3D',
    movieArea: '中国',
    duration: 96,
    startsIn: -3,
    stills: 1,
    intro: '一只不肯南飞的小雁，替全村的孩子送了一整个冬天的信。',
    actors: cast(['何北', '导演']),
  },
  {
    name: '云上的村庄',
    filmTypes: '纪录片',
    duration: 88,
    movieArea: '中国',
    startsIn: 0,
  },
  {
    name: '灯塔以北',
    filmTypes: '悬疑,剧情',
    language: '国语',
    movieArea: '中国',
    duration: 117,
    startsIn: 9,
    stills: 2,
    intro: '守塔人失踪的第三天，灯塔自己亮了。',
    actors: cast(['魏然', '导演'], ['江树', '守塔人']),
  },
  { name: '春天的第七站', filmTypes: '喜剧', duration: 102, movieArea: '中国', startsIn: 23 },
]

/**
 * Counts from one as text: 长夜行船 is '1' and 候鸟来信 is '3'.
 */
export const films = seeds.map((seed, at) => ({ ...seed, movieId: String(at + 1) }))
type StockFilm = (typeof films)[number]
/**
 * Converts the id to text first, so a number passed at run time is found as well; an unknown id
 * gives undefined.
 */
export const filmById = (id: string) => films.find(({ movieId }) => movieId === String(id))

export const posterOf = (movieId: string) => `/static/film/${movieId}.svg`

export interface StockCinema extends Cinema {
  cityCode: string
  brandId: string
  /** What runs there. */
  shows: string[]
}

export const cinemaBrands = [
  { id: '1', name: '湖滨影城' },
  { id: '2', name: '国际影城' },
]
/**
 * `shows` holds film ids and `brandId` an id from `cinemaBrands`. Coordinates come as numbers, as
 * text or not at all, so readers have to cope with all three.
 */
export const cinemas: StockCinema[] = [
  {
    cinemaId: '1',
    cinemaName: '湖滨影城',
    cityCode: '330100',
    regionCode: '330102',
    regionName: '上城区',
    cinemaAddress: '延安路 258 号 6 楼',
    latitude: 30.2541,
    longitude: 120.1648,
    brandId: '1',
    shows: ['1', '2', '3'],
  },
  {
    cinemaId: '2',
    cinemaName: '运河国际影城',
    cityCode: '330100',
    regionCode: '330105',
    regionName: '拱墅区',
    cinemaAddress: '丽水路 58 号',
    latitude: '30.3199',
    longitude: '120.1353',
    brandId: '2',
    shows: ['1', '3', '4'],
  },
  {
    cinemaId: '3',
    cinemaName: '城西影城',
    cityCode: '330100',
    regionCode: '330106',
    regionName: '西湖区',
    cinemaAddress: '文二西路 551 号',
    brandId: '1',
    shows: ['2', '4'],
  },
  {
    cinemaId: '4',
    cinemaName: '滨江国际影城',
    cityCode: '310100',
    regionCode: '310101',
    regionName: '黄浦区',
    cinemaAddress: '中山南路 505 号',
    latitude: 31.2207,
    longitude: 121.5021,
    brandId: '2',
    shows: ['1', '2', '3', '4'],
  },
]
export const cinemaById = (id: string) => cinemas.find(({ cinemaId }) => cinemaId === String(id))

/** Minutes of a day at which films begin. */
const starts = [11 * 60 + 30, 14 * 60 + 10, 19 * 60, 21 * 60 + 20]
/**
 * Today is the first of them. It is also the divisor for `turn` below, which keeps the ids of
 * these days apart.
 */
const daysAhead = 3
const halls = ['1号激光厅', '2号厅', '3号杜比厅']
/**
 * Price of the rows before the last, and the one that `shownShowing` quotes for a showing.
 */
export const lowestPrice = 4990
const dearest = 5990

/**
 * `startsAt` is in milliseconds; `shownShowing` divides it by 1000 for the reply.
 */
export interface StockShowing {
  showId: string
  startsAt: number
  cinema: StockCinema
  film: StockFilm
  hallName: string
  versionType: string
}

/**
 * A showing's id names cinema, film, day and start: "1-2-0-3". The days take turns, so that each id names one of the days
 * ahead whenever the mall is opened.
 */
export function showingsOf(
  cinema: StockCinema,
  film: StockFilm,
  now: number,
): { date: string; shows: StockShowing[] }[] {
  return Array.from({ length: daysAhead }, (_, day) => {
    const midnight = midnightOf(now) + day * dayMs
    // Days since 1970, modulo three. Day 20000 gives 2 and the two after it 0 and 1, so the three
    // days never share a turn, and a date keeps its turn when tomorrow becomes today.
    const turn = Math.floor(midnight / dayMs) % daysAhead
    // The last day isn't planned everywhere yet.
    const planned = day === daysAhead - 1 && cinema.cinemaId === '1' ? [] : starts
    // `at` is the place in `starts` and goes into the id. It also picks the hall: film 1 at 19:00
    // has (2 + 1) % 3 = 0, the first hall. 3D is given to the 19:00 start alone, and just for
    // films that offer it.
    const shows = planned.map((minutes, at) => ({
      showId: [cinema.cinemaId, film.movieId, turn, at].join('-'),
      startsAt: midnight + minutes * minuteMs,
      cinema,
      film,
      hallName: halls[(at + Number(film.movieId)) % halls.length] ?? '',
      versionType: `${film.language ?? '原版'} ${at === 2 && film.versionTypes?.includes('3D') ? '3D' : '2D'}`,
    }))
    // Past starts are dropped after the ids are made. Filtering `starts` earlier would shift `at`
    // and change the ids of the remaining showings during the day. A day with nothing left stays,
    // with an empty list.
    return { date: dayText(midnight), shows: shows.filter(({ startsAt }) => startsAt > now) }
  })
}

/**
 * Reads just cinema and film from the id; day and start are settled by comparing the whole id with
 * the rebuilt showings. A showing that has begun is therefore undefined, like an unknown id.
 */
export function showingById(showId: string, now: number) {
  const [cinemaId = '', movieId = ''] = String(showId).split('-')
  const [cinema, film] = [cinemaById(cinemaId), filmById(movieId)]
  if (!cinema || !film) return undefined
  return showingsOf(cinema, film, now)
    .flatMap(({ shows }) => shows)
    .find((show) => show.showId === showId)
}

export const shownShowing = ({ showId, startsAt, film, versionType, hallName }: StockShowing): Showing => ({
  showId,
  showTime: startsAt / 1000,
  duration: film.duration ?? 0,
  showVersionType: versionType,
  hallName,
  sysSalePrice: priceText(lowestPrice),
})

// "." is an aisle, "x" a seat that is sold before anybody comes, "o" one that is free.
const hall = [
  '...oooooooo...',
  'oo.oooooooo.oo',
  'oo.oxxooooo.oo',
  'oo.oooooxxo.oo',
  'oo.ooxxxxxo.xx',
  'oo.oooooooo.oo',
  'ox.oxxxoooo.oo',
  '..............',
  'oo.oooxxooo.oo',
]

/** The same hall for all showings; `taken` are the codes of seats that the mall's members have. */
export function seatsOf(taken: readonly string[]): Seat[] {
  return hall.flatMap((line, row) => {
    // Counts the rows with seats up to and including this one; `\w` matches "x" and "o" but not
    // ".". The empty eighth line is skipped, so the last row is labelled 8 while its `Row` is 9.
    const label = hall.slice(0, row + 1).filter((other) => /\w/.test(other)).length
    let number = 0
    return [...line].flatMap((sign, column): Seat[] => {
      // Aisles leave before the number rises, so seat numbers have no gaps while `Column` counts
      // aisles too. The first seat of the first row is 1_1 in column 4.
      if (sign === '.') return []
      number += 1
      const SeatCode = `${label}_${number}`
      const isSold = sign === 'x' || taken.includes(SeatCode)
      return [
        {
          SeatCode,
          SeatNo: `${label}排${number}座`,
          // The last row has sofas.
          Price: priceText(row === hall.length - 1 ? dearest : lowestPrice),
          Row: row + 1,
          Column: column + 1,
          RowName: String(label),
          Status: isSold ? SeatState.sold : SeatState.free,
        },
      ]
    })
  })
}
