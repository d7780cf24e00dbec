/*
 * Shows card merchants and what they sell to whoever looks, without asking for a store of their
 * own. Merchants come from the visit's records, while cards and services come from fixed lists
 * that are the same for each caller. A merchant's page also hands its owner two addresses for QR
 * codes, and a short code of merchant and tab is turned back into the same kind of page query.
 */
import { formatAddress } from '@/platform/pages'
import { cardRightsApi } from '@/routes/customAddons2/CardRights/api'
import { answer, refuse } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { mainCardReply, merchantReply } from '../../../stock/orders/memberCardReplies'
import {
  cardMerchants,
  cardServiceById,
  cardServices,
  mainCardById,
  mainCards,
  type CardService,
} from '../../../stock/shops/cardMerchants'

const folder = '/customAddons2/CardRights/MerchantList'
sample(`${folder}/index`, {}, { title: '会员卡商家' })
sample(`${folder}/detail`, { id: 1 })
// The scene has the form that the content code call splits: merchant 1, tab 1.
sample(`${folder}/detail`, { scene: '1-1' })
for (const isQrCode of ['0', '1']) {
  sample(`${folder}/cardDetail`, { id: 1, merchantId: 1, isQrCode })
  sample(`${folder}/serviceDetail`, { id: 1, merchantId: 1, isQrCode })
}

answer(cardRightsApi.getMerchantList, ({ merchant_keyword: words = '', ...query }, visit) => {
  // Without a keyword the search text is empty, and each name includes the empty text, so the
  // whole list stays. The rest of the query serves both the reply and the paging.
  const found = visit.of(cardMerchants).all.filter(({ name }) => name.includes(words))
  return paged(
    found.map((merchant) => merchantReply(merchant, query)),
    query,
  )
})

answer(cardRightsApi.getMerchantInfo, ({ id, ...from }, visit) => {
  const merchant = visit.of(cardMerchants).find(id)
  // The guest may be missing, as this page also opens without a known user; then no owner is
  // matched.
  const isOwn = visit.guest && merchant.ownerId === visit.guest.user_id
  // The address carries the owner's id as pid, so whoever scans the code arrives with the
  // merchant's owner named in the query.
  const code = (qrCurrent: number) =>
    formatAddress({
      route: `${folder}/detail`,
      query: { id: merchant.id, isQrCode: 1, qrCurrent, pid: merchant.ownerId },
    })
  // Spreading false or undefined adds nothing, so other callers get a reply without the two
  // address fields.
  return {
    ...merchantReply(merchant, from),
    ...(isOwn && { h5_main_card_url: code(0), h5_service_url: code(1) }),
  }
})

/** A store's small code: merchant and tab. */
answer(cardRightsApi.getContentCode, ({ code }, visit) => {
  // The code '1-1' gives id '1' and tab '1', both still text, hence the Number calls below.
  const [id = '', qrCurrent] = code.split('-')
  const { ownerId } =
    visit.of(cardMerchants).all.find((one) => one.id === Number(id)) ?? refuse('二维码已失效')
  // The flag is the text '1' here, as in a query read from an address.
  return { id: Number(id), isQrCode: '1', qrCurrent: Number(qrCurrent), pid: ownerId }
})

/** Only the service itself tells all. */
const serviceReply = ({ id, name, cents, sold, picture }: CardService) => ({
  id,
  name,
  price: priceText(cents),
  total_sales: sold,
  cover_pic: `/static/goods/${picture}-scene.svg`,
})

answer(cardRightsApi.getCardList, (query) => paged(mainCards.map(mainCardReply), query))
answer(cardRightsApi.getServiceList, (query) => paged(cardServices.map(serviceReply), query))
answer(cardRightsApi.getCardDetail, ({ id }) => mainCardReply(mainCardById(id)))
answer(cardRightsApi.getServiceDetail, ({ id }) => {
  const service = cardServiceById(id)
  // An id divisible by 3 has one picture, others have three: service 3 shows just its scene,
  // service 4 also the plain and the close view. The empty entry stands for the file name without
  // a suffix.
  const views = id % 3 ? ['-scene', '', '-close'] : ['-scene']
  return {
    ...serviceReply(service),
    banner_pic: views.map((view) => `/static/goods/${service.picture}${view}.svg`).join(','),
    rule: `<p>${service.name}由持证技师一对一服务，使用一次性用品。</p><p>请提前十分钟到店；孕期或有伤口时请先告知技师。</p>`,
  }
})
