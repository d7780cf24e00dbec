/*
 * Holds the catalogue of hotels, rooms and plans, and answers the city, list and detail queries
 * from it. The city table is flattened once, at load, into a single array with running codes;
 * later queries only read it. A nightly price is the sum of three parts in cents: the hotel's own,
 * the room's surcharge and the plan's. The lookups and nightsIn are exported so that bookings
 * price a stay by the same figures that the detail page shows.
 */
import { domesticHotelsApi, SortType, type BookedPlan } from '@/routes/customAddons3/DomesticHotels/api'
import { answer, refuse } from '../../../engine'
import { metresBetween } from '../../../engine/distance'
import { dayMs, priceText, readCents } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'

const folder = '/customAddons3/DomesticHotels'
sample(`${folder}/index`, {}, { title: '酒店预订' })
sample(`${folder}/hotelsDetail`, { hotelCode: 'H1', distince: 1.2 })
sample(`${folder}/hotelsDetail`, { hotelCode: 'H13' })

type HotelLine = [
  name: string,
  street: string,
  latitude: number,
  longitude: number,
  points: number,
  /** What its plainest room costs a night. */
  yuan: number,
]

const cities: Record<string, { code: string; hotels: HotelLine[] }> = {
  杭州市: {
    code: '330100',
    hotels: [
      ['湖山居酒店', '上城区南山路 88 号', 30.2405, 120.1532, 4.8, 568],
      ['文三路云栖酒店', '西湖区文三路 396 号', 30.2786, 120.1311, 4.6, 329],
      ['武林门静安酒店', '拱墅区环城北路 62 号', 30.2772, 120.1598, 4.5, 388],
      ['西溪听芦民宿', '西湖区天目山路 520 号', 30.2699, 120.0652, 4.9, 460],
      ['河坊街清和客栈', '上城区河坊街 96 号', 30.2412, 120.1681, 4.4, 268],
      ['钱江新城观澜酒店', '上城区解放东路 33 号', 30.2455, 120.2118, 4.7, 628],
      ['东站便捷酒店', '上城区天城路 18 号', 30.2902, 120.2099, 4.1, 199],
      ['星光江畔酒店', '滨江区江南大道 260 号', 30.2101, 120.2033, 4.5, 358],
      ['未来科技城青年酒店', '余杭区文一西路 1008 号', 30.2811, 120.0187, 4.3, 239],
      ['临平山房', '临平区迎宾路 488 号', 30.4202, 120.2994, 4.6, 299],
      ['黄龙商务酒店', '西湖区黄龙路 5 号', 30.2683, 120.1305, 4.2, 318],
      ['运河里酒店', '拱墅区小河路 458 号', 30.3162, 120.1369, 4.7, 418],
    ],
  },
  南京市: {
    code: '320100',
    hotels: [
      ['秦淮灯影酒店', '秦淮区贡院街 136 号', 32.0208, 118.789, 4.7, 438],
      ['玄武湖畔酒店', '玄武区龙蟠路 77 号', 32.0801, 118.801, 4.5, 366],
    ],
  },
}

/**
 * The index runs on across cities, so codes depend on the order of the table: Hangzhou takes H1 to
 * H12 and Nanjing begins at H13. Samples and seeded orders name hotels by these codes, so add new
 * lines at the very end or those names will point elsewhere.
 */
const hotels = Object.entries(cities)
  .flatMap(([city, { code, hotels: lines }]) => lines.map((line) => ({ city, cityCode: code, line })))
  .map(({ city, cityCode, line: [name, street, latitude, longitude, points, yuan] }, index) => ({
    code: `H${index + 1}`,
    cityCode,
    name,
    address: city + street,
    latitude,
    longitude,
    points,
    cents: yuan * 100,
    // Two lines where the house is large.
    tel: yuan > 400 ? `0571-8800${1100 + index}/13800001${100 + index}` : `0571-8800${1100 + index}`,
  }))
type Hotel = (typeof hotels)[number]

/**
 * The surcharge is in cents a night on top of the hotel's price. KING adds nothing, and neither
 * does SAVER among the plans, which is why the list can show the hotel's own price as the lowest;
 * keep one of each at zero. The bed text doubles as the filter value and is matched exactly.
 */
export const rooms = [
  { code: 'KING', name: '雅致大床房', bed: '大床', more: 0, picture: 'bedroom-2' },
  { code: 'TWIN', name: '舒适双床房', bed: '双床', more: 4000, picture: 'bedroom-3' },
  { code: 'SUITE', name: '家庭套房', bed: '多床', more: 26_000, picture: '' },
]
const breakfasts = { B4: '无早餐', B2: '含双早' }
/**
 * The breakfast must be a key of breakfasts, as the detail filter compares the two. A plan marked
 * final cannot be refunded.
 */
export const plans = [
  { code: 'SAVER', breakfast: 'B4', more: 0, rules: ['不含早餐', '不可取消'], isFinal: true },
  { code: 'FLEX', breakfast: 'B2', more: 5000, rules: ['含双早', '入住前可免费取消'], isFinal: false },
]

export const hotelWith = (code: string) => hotels.find((hotel) => hotel.code === code) ?? refuse('酒店不存在')
const urlsOf = ({ name }: Hotel) => [
  { url: `/static/store/${name}.svg` },
  { url: '/static/room/bedroom-2.svg' },
  { url: '/static/room/living-1.svg' },
]
export const picturesOf = ({ picture }: (typeof rooms)[number]) =>
  picture ? [`/static/room/${picture}.svg`] : []
export const rulesOf = ({ rules }: (typeof plans)[number]) => rules.map((desc) => ({ desc }))

/** Without days a night is told. */
export function nightsIn({ checkInDate, checkOutDate }: Pick<BookedPlan, 'checkInDate' | 'checkOutDate'>) {
  // Plain dates are read as UTC midnight at both ends, so the difference is whole days: the 8th to
  // the 10th gives 2. Missing dates give NaN, and the fallback turns that, like zero, into one
  // night.
  return (Date.parse(checkOutDate) - Date.parse(checkInDate)) / dayMs || 1
}

answer(domesticHotelsApi.getCityCode, ({ city }) => ({
  cityCode: cities[city]?.code ?? refuse('该城市暂未开通酒店预订'),
}))

// Without a usable latitude each distance is 0: the distance sort then leaves the catalogue order
// as it is, and the reply leaves the distance out. Rating sorts from high to low, price from low
// to high, and other sort types go by nearness. A hotel 1234 metres away is shown as 1.2.
answer(domesticHotelsApi.getHotelsList, ({ cityCode, keyword, sortType, page, row, ...query }) => {
  const here = { latitude: Number(query.latitude), longitude: Number(query.longitude) }
  const found = hotels
    .filter((hotel) => (!cityCode || hotel.cityCode === String(cityCode)) && hotel.name.includes(keyword))
    .map((hotel) => ({ hotel, metres: here.latitude ? metresBetween(hotel, here) : 0 }))
    .sort((one, other) => {
      if (sortType === SortType.rating) return other.hotel.points - one.hotel.points
      return sortType === SortType.price ? one.hotel.cents - other.hotel.cents : one.metres - other.metres
    })
  return paged(
    found.map(({ hotel, metres }) => ({
      hotelCode: hotel.code,
      hotelName: hotel.name,
      address: hotel.address,
      commentPoint: hotel.points,
      distince: metres ? (metres / 1000).toFixed(1) : undefined,
      minPrice: priceText(hotel.cents),
      images: urlsOf(hotel),
      latitude: String(hotel.latitude),
      longitude: String(hotel.longitude),
    })),
    { page, limit: row },
  )
})

answer(
  domesticHotelsApi.getHotelsDetail,
  ({ hotelCode, bedType, breakfast, minPrice, maxPrice, ...days }) => {
    const hotel = hotelWith(hotelCode)
    // Small houses name their breakfasts in a list, by whose places they are asked for.
    const isListed = hotel.cents < 40_000
    // The order of keys is what gives a listed place its meaning: 0 is B4 and 1 is B2. Reordering
    // breakfasts would silently change what small hotels are asked for.
    const codes = Object.keys(breakfasts)
    // H2, at 329 yuan, gets a place such as "1" and turns it into B2, while H1, at 568 yuan, is
    // sent the code itself. A place beyond the list gives undefined, which filters nothing.
    const wanted = isListed && breakfast ? codes[Number(breakfast)] : breakfast
    // Rooms are crossed with plans before the price filter, so one room may remain with only one
    // of its plans. The limits apply to a single night, whereas the price returned covers the
    // stay: KING with FLEX in H2 is tested at 37900 cents and shown as 75800 for two nights.
    const found = rooms
      .filter(({ bed }) => !bedType || bed === bedType)
      .flatMap((room) => plans.map((plan) => ({ room, plan, cents: hotel.cents + room.more + plan.more })))
      .filter(
        ({ plan, cents }) =>
          (!wanted || plan.breakfast === wanted) &&
          cents >= readCents(minPrice || 0) &&
          cents <= (maxPrice ? readCents(maxPrice) : Infinity),
      )
    return {
      hotelCode,
      hotelName: hotel.name,
      tel: hotel.tel,
      address: hotel.address,
      latitudeGd: String(hotel.latitude),
      longitudeGd: hotel.longitude,
      shortDesc: `<p>${hotel.name}临近地铁站，步行可达商圈与公园。</p><p>全部客房配有独立卫浴、空调与高速无线网络；前台二十四小时有人，可寄存行李、代订车票。</p><p>入住时间 14:00 以后，离店时间 12:00 以前。</p>`,
      images: urlsOf(hotel),
      bedType: rooms.map(({ bed }) => bed),
      breakfastType: isListed ? Object.values(breakfasts) : breakfasts,
      data: found.map(({ room, plan, cents }) => ({
        roomCode: room.code,
        planCode: plan.code,
        roomName: room.name,
        images: picturesOf(room),
        breakfast: plan.breakfast,
        policyRules: rulesOf(plan),
        goods_price: priceText(cents * nightsIn(days)),
      })),
    }
  },
)
