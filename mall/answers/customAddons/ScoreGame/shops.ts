/*
 * Shows the score shops to shoppers: list, details, projects, therapists, device seats and
 * explanations of the kinds of points. `shopRow` gives list and detail the same basic fields.
 * Therapist and seat answers first ask whether the shop is open, and only then for the state of
 * each person or seat. These answers only read the stock and change nothing.
 */
import {
  ScoreProjectType,
  scoreShopApi,
  ServingState,
  type ScoreIntroduction,
  type ScoreShop,
} from '@/editions/scoreGame/shopApi'
import { answer, refuse, type Visit } from '../../../engine'
import { metresBetween, readPoint } from '../../../engine/distance'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { outOfService, seatState, therapistState } from '../../../stock/orders/scoreOrders'
import {
  isScoreShopOpen,
  scoreProject,
  scoreProjects,
  scoreShop,
  scoreShopHours,
  scoreShopLogo,
  scoreShops,
  type ScoreShopStock,
} from '../../../stock/shops/scoreShops'

const folder = '/customAddons/ScoreGame/physicalStore'
/**
 * Shared parameters for the therapist list; the device list needs another project, because the
 * project's type decides who or what serves it.
 */
const project = { project_id: 1, shop_id: 1 }
sample(`${folder}/storeList`, {}, { title: '理疗馆' })
sample(`${folder}/storeList`, { type: 'select' })
// What the code in the shop says.
sample(`${folder}/storeDetails`, { scene: 'shop-1' }, { title: '理疗馆扫码' })
sample(`${folder}/storeDetails`, { shop_id: 2 })
sample(`${folder}/techList`, project, { title: '选择理疗师' })
sample(`${folder}/deviceList`, { project_id: 4, shop_id: 1 }, { title: '选择理疗设备' })
sample(`${folder}/projectDetail`, { goods_id: 1, shop_id: 1, type: 1, isCode: 'true' })
sample(`${folder}/projectDetail`, { goods_id: 4, shop_id: 1, type: 2, isCode: 'false' })

type From = { latitude?: number | string; longitude?: number | string }
/**
 * Takes the shopper's position as sent, as numbers or text, and leaves the reading to `readPoint`.
 */
function shopRow(shop: ScoreShopStock, from: From, { mall }: Visit) {
  const [business_time_start, business_time_end] = scoreShopHours(shop)
  // The distance is turned from metres into kilometres with one decimal, so 1234 metres become
  // "1.2". Coordinates are sent as text.
  const row: ScoreShop = {
    id: shop.id,
    shop_name: shop.name,
    pic_url: `/static/room/score-${shop.id}.svg`,
    shop_status: isScoreShopOpen(shop, mall),
    business_time_start,
    business_time_end,
    distance: (metresBetween(readPoint(from), shop.place) / 1000).toFixed(1),
    address: shop.place.address,
    latitude: String(shop.place.latitude),
    longitude: String(shop.place.longitude),
  }
  return row
}

// An empty keyword keeps every shop, because every name includes the empty text.
answer(scoreShopApi.list, ({ keyword = '', latitude, longitude, ...page }, visit) =>
  paged(
    visit
      .of(scoreShops)
      .filter(({ name }) => name.includes(keyword))
      .map((shop) => shopRow(shop, { latitude, longitude }, visit)),
    page,
  ),
)

// What remains of the request after `shop_id` is the shopper's position, passed on to `shopRow`
// for the distance.
answer(scoreShopApi.detail, ({ shop_id, ...from }, visit) => {
  const shop = scoreShop(visit, shop_id)
  // A shop without therapists gets an empty description.
  return {
    ...shopRow(shop, from, visit),
    logo_img: scoreShopLogo,
    shop_desc: shop.therapists.length
      ? `<p>${shop.name}，手法与仪器结合，每位客人一间安静的小房间。</p><p>到店扫码即可下单，无需预约。</p>`
      : '',
    physiotherapist_name: shop.therapistTitle,
    contact_number: ['0571-8600 1210', '13800008888'],
  }
})

// The whole code must be `shop-` followed by digits: `shop-2` leads to shop 2, while `shop-2x`
// gives no match and is refused.
answer(scoreShopApi.scanned, ({ code }, visit) => ({
  shop_id: scoreShop(visit, /^shop-(\d+)$/.exec(code)?.[1] ?? refuse('二维码已失效')).id,
}))

answer(scoreShopApi.projects, ({ shop_id, type, ...page }, visit) => {
  const { therapists } = scoreShop(visit, shop_id)
  // A shop without therapists offers nothing at all, not even projects done with a device.
  const offered = therapists.length ? scoreProjects.filter((one) => one.type === type) : []
  // The rest object `terms` is there because the name `type` is already taken by the request's
  // filter.
  return paged(
    offered.map(({ id, name, picture, cents, sold, ...terms }) => ({
      id,
      type: terms.type,
      project_name: name,
      cover_pic: picture,
      price: priceText(cents),
      sales_volume: sold,
    })),
    page,
  )
})

answer(scoreShopApi.project, ({ project_id, shop_id }, visit) => {
  // The second banner is found by name: `a.svg` leads to `a-scene.svg`, so a project's picture
  // needs a scene file next to it.
  const { name, cents, sold, minutes, picture, story } = scoreProject(project_id)
  return {
    project_name: name,
    price: priceText(cents),
    sales_volume: sold,
    service_min: minutes,
    detail: `<p>${story}</p><p>服务时长约 ${minutes} 分钟，请提前 5 分钟到店更衣。</p>`,
    bannar_pic: [picture, picture.replace('.svg', '-scene.svg')],
    physiotherapist_name: scoreShop(visit, shop_id).therapistTitle,
  }
})

/**
 * Indexed by the service state, including `outOfService`; the order has to match those numbers.
 */
const therapistWords = ['空闲中', '服务中', '休息中']
answer(scoreShopApi.therapists, ({ shop_id, project_id, ...page }, visit) => {
  const { type } = scoreProject(project_id)
  const shop = scoreShop(visit, shop_id)
  const isOpen = isScoreShopOpen(shop, visit.mall)
  // A project that is not done by a therapist gives an empty list instead of a refusal.
  const team = type === ScoreProjectType.therapist ? shop.therapists : []
  return paged(
    team.map((therapist) => {
      // Closing overrides the personal state, so outside opening hours the whole team shows as out
      // of service.
      const service_status = isOpen ? therapistState(therapist, visit.mall) : outOfService
      return {
        id: therapist.id,
        nickname: therapist.name,
        avatar_url: therapist.avatar,
        service_status,
        service_status_text: therapistWords[service_status],
      }
    }),
    page,
  )
})

const seatWords = ['空闲中', '使用中', '暂停使用']
answer(scoreShopApi.seats, ({ shop_id, project_id }, visit) => {
  const shop = scoreShop(visit, shop_id)
  const isOpen = isScoreShopOpen(shop, visit.mall)
  // Only devices meant for this project are used, and their seats are joined into one flat list.
  return shop.devices
    .filter(({ projectId }) => projectId === project_id)
    .flatMap((device) =>
      device.seats.map((seat) => {
        // The row id joins device and seat: device 102 with seat 3 gives 10203. It stays unique
        // while seat codes are below 100.
        const device_status = isOpen ? seatState(device, seat, visit.mall) : outOfService
        return {
          id: device.id * 100 + seat.code,
          device_id: device.id,
          device_name: device.name,
          cover_pic: device.picture,
          code: seat.code,
          code_text: `${seat.code}号位`,
          device_status,
          device_status_text: seatWords[device_status],
          wait_time: device_status === ServingState.busy ? '约15分钟' : undefined,
        }
      }),
    )
})

/**
 * The `Record` type makes the compiler demand a text for each kind of points.
 */
const introductions: Record<ScoreIntroduction, string> = {
  shop_score: '在实体店消费后，门店会赠送店积分，可在赠送的门店使用。',
  gold_score: '金币积分由充值得来，可用于实体店消费，并会随时间增值。',
  cost_score: '每笔消费都会返还消费积分，结算后可以提现。',
  partner_score: '合伙人积分是您在平台和各实体店所得积分的总和。',
  score: '积分可用来抵扣订单金额，也可以转换为余额。',
}
// The field names depend on the requested type: `gold_score` gives `gold_score_img` and
// `gold_score_desc`.
answer(scoreShopApi.introduction, ({ type }) => ({
  [`${type}_img`]: '/static/banner/points.svg',
  [`${type}_desc`]: `<p>${introductions[type]}</p>`,
}))
