import { filmApi, type Film, type FilmDetail } from '@/routes/customAddons1/Movie/api'
import { answer, refuse } from '../../../engine'
import { dayMs, midnightOf, priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import {
  cinemaBrands,
  cinemaById,
  cinemas,
  filmById,
  filmCities,
  films,
  lowestPrice,
  posterOf,
  showingsOf,
  shownShowing,
} from '../../../stock/films'

type StockFilm = (typeof films)[number]

const publishedAt = ({ startsIn }: StockFilm, now: number) => (midnightOf(now) + startsIn * dayMs) / 1000

function filmRow(film: StockFilm, now: number): Film {
  const { movieId, name, grade, filmTypes, duration } = film
  const pic = posterOf(movieId)
  return { movieId, name, pic, picHd: pic, grade, filmTypes, duration, publishDate: publishedAt(film, now) }
}

function filmDetail(film: StockFilm, now: number): FilmDetail {
  const { language, versionTypes, movieArea, intro, actors, stills = 0 } = film
  const photos = Array.from({ length: stills }, (_, at) => ({
    image: `/static/film/${film.movieId}-${at + 1}.svg`,
  }))
  const cover = photos[0]?.image
  const videos = cover ? [{ cover, url: '/static/video/teahouse.mp4' }] : undefined
  return { ...filmRow(film, now), language, versionTypes, movieArea, intro, actors, photos, videos }
}

const fits = (name: string, keyword = '') => name.includes(keyword)

answer(filmApi.cities, () => ({ list: filmCities }))

answer(filmApi.films, ({ type, cityCode, keyword, ...page }, { now }) => {
  const shown = cinemas.filter((cinema) => !cityCode || cinema.cityCode === cityCode)
  const found = films.filter(({ movieId, name, startsIn }) => {
    const isOnShelf = type === 'show' ? shown.some(({ shows }) => shows.includes(movieId)) : startsIn > 0
    return isOnShelf && fits(name, keyword)
  })
  return paged(
    found.map((film) => filmRow(film, now)),
    page,
  )
})
answer(filmApi.film, ({ movieId }, { now }) => filmDetail(filmById(movieId) ?? refuse('影片不存在'), now))

answer(filmApi.cinemaChoices, ({ cityCode, movieId }, { now }) => {
  const inCity = cinemas.filter((cinema) => cinema.cityCode === cityCode)
  const showing = inCity.filter(({ shows }) => movieId && shows.includes(movieId))
  const film = filmById(movieId ?? '')
  const days = showing.flatMap((cinema) =>
    film ? showingsOf(cinema, film, now).flatMap(({ date, shows }) => (shows.length ? date : [])) : [],
  )
  return {
    through_city_list: inCity.map(({ regionCode: id, regionName: name }) => ({ id, name })),
    movie_brand_list: cinemaBrands,
    ...(movieId && { days: [...new Set(days)].sort() }),
  }
})

answer(filmApi.cinemas, ({ cityCode, keyword, regionCode, brandId, movieId, date, ...page }, { now }) => {
  const film = filmById(movieId ?? '')
  const found = cinemas.filter((cinema) => {
    const isPlace =
      cinema.cityCode === cityCode &&
      (!regionCode || cinema.regionCode === regionCode) &&
      (!brandId || cinema.brandId === brandId) &&
      fits(cinema.cinemaName, keyword)
    if (!isPlace || !movieId) return isPlace
    return (
      film !== undefined &&
      cinema.shows.includes(movieId) &&
      showingsOf(cinema, film, now).some((day) => (!date || day.date === date) && day.shows.length)
    )
  })
  return paged(
    found.map(({ cityCode: _city, brandId: _brand, shows: _shows, ...cinema }) => ({
      ...cinema,
      minPrice: priceText(lowestPrice),
    })),
    page,
  )
})

answer(filmApi.cinema, ({ cinemaId }, { now }) => {
  const { cinemaName, cinemaAddress, latitude, longitude, shows } =
    cinemaById(cinemaId) ?? refuse('影院不存在')
  const movies = films.filter(({ movieId }) => shows.includes(movieId)).map((film) => filmRow(film, now))
  return { cinemaName, cinemaAddress, latitude, longitude, movies }
})

answer(filmApi.showings, ({ cinemaId, movieId }, { now }) => {
  const cinema = cinemaById(cinemaId) ?? refuse('影院不存在')
  const film = filmById(movieId) ?? refuse('影片不存在')
  const days = cinema.shows.includes(film.movieId) ? showingsOf(cinema, film, now) : []
  return { days: days.map(({ date, shows }) => ({ date, list: shows.map(shownShowing) })) }
})

const region = { regionCode: '330102', regionName: '上城区' }
sample('/customAddons1/Movie/index', {}, { title: '电影购票' })
sample('/customAddons1/Movie/movie_details', { movieId: 1 })
sample('/customAddons1/Movie/past_movies_buy', { movieId: 1 })
sample('/customAddons1/Movie/cinema_buy', { cinemaId: 1, movieId: 2, ...region })
