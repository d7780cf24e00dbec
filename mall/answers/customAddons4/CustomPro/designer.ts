import { customProApi, ResourceType } from '@/routes/customAddons4/CustomPro/api'
import type { CustomResource, UserCustomConfig } from '@/routes/customAddons4/CustomPro/api'
import { answer, refuse, slice } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { boxes, configOf, goodsOf, keptIn, kindOf, savedChoice, saveConfig, smellOf, wines } from './cellar'

const folder = '/customAddons4/CustomPro'
sample(`${folder}/toCustom`, { id: 1, is_new: 1 })
sample(`${folder}/toCustom`, { id: 1, is_new: 0 })

answer(customProApi.getBoxConfig, ({ id }) => {
  keptIn(boxes, id)
  return {
    url: '/static/wine/scene.svg',
    wine_box_config: {
      previewUrl: '/static/wine/box-label.svg',
      x: 0.14,
      y: '0.2625',
      width: 0.26,
      height: 0.525,
    },
    wine_config: { previewUrl: '/static/wine/bottle-label.svg', x: 0.62, y: 0.5, width: 0.16, height: 0.225 },
  }
})

// --- pictures and fonts ---

const pictures = ['seal', 'joy', 'grain', 'grapes', 'mountain', 'crane', 'frame', 'ribbon'].map(
  (name, index): CustomResource => ({ id: index + 1, url: `/static/wine/${name}.svg` }),
)

/** What each member has collected, newest first. */
const collected = slice(() => new Map<number, CustomResource[]>())

answer(customProApi.getResourceList, ({ type, ...page }, visit) => {
  switch (Number(type)) {
    case ResourceType.systemPicture:
      return paged(pictures, page)
    case ResourceType.ownPicture:
      return paged(visit.of(collected).get(visit.user.user_id) ?? [], page)
    default:
      return paged<CustomResource>([], page)
  }
})

answer(customProApi.toSaveImage, ({ url }, visit) => {
  const { user_id } = visit.user
  const own = visit.of(collected).get(user_id) ?? []
  visit.of(collected).set(user_id, [{ id: visit.mall.nextId(), url }, ...own])
  return null
})

answer(customProApi.toDeleteImage, ({ id }, visit) => {
  const { user_id } = visit.user
  const own = visit.of(collected).get(user_id) ?? []
  if (!own.some((picture) => picture.id === Number(id))) refuse('图片不存在')
  visit.of(collected).set(
    user_id,
    own.filter((picture) => picture.id !== Number(id)),
  )
  return null
})

// --- what the next order is made of ---

answer(customProApi.getSaveConfig, ({ is_new }, visit): UserCustomConfig => {
  if (is_new === '1') return { wine_config: {}, wine_box_config: {} }
  const { wine_config, wine_box_config } = configOf(visit)
  const wine = savedChoice(wines, wine_config)
  const box = savedChoice(boxes, wine_box_config)
  const shown = ({ one, cents }: NonNullable<typeof wine>) => {
    const { goods_name, cover_pic } = goodsOf(one)
    return { goods_name, cover_pic, price: priceText(cents) }
  }
  return {
    wine_config: {
      ...wine_config,
      ...(wine && { goods: { ...shown(wine), smell_name: smellOf(wine.one), type_name: kindOf(wine.one) } }),
    },
    wine_box_config: { ...wine_box_config, ...(box && { goods: shown(box) }) },
  }
})

answer(customProApi.toSaveConfig, saveConfig)
