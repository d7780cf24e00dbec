/*
 * Serves the label designer: where the previews lie on a box and bottle, which pictures and fonts
 * can be picked, and the member's own pictures. Own pictures are kept per user id in the collected
 * slice; saving and deleting replace the member's list, and getResourceList pages through it.
 * System pictures and fonts are fixed lists shared by everybody.
 */
import { customProApi, ResourceType, type CustomResource } from '@/routes/customAddons4/CustomPro/api'
import { answer, refuse, slice } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { keptIn } from './cellar'

const folder = '/customAddons4/CustomPro'
sample(`${folder}/toCustom`, { id: 1, is_new: 1 })
sample(`${folder}/toCustom`, { id: 1, is_new: 0 })

const picture = (name: string) => `/static/addons/CustomPro/${name}.svg`

// An unknown box is refused inside keptIn before its kind is read.
answer(customProApi.getBoxConfig, ({ id }, visit) => {
  // The paper box has no scene of its own.
  if (keptIn('box', id, visit).kind === 2) return {}
  return {
    url: picture('scene'),
    wine_box_config: {
      previewUrl: picture('box_label'),
      x: 0.0995,
      y: '0.2241',
      width: 0.1826,
      height: 0.5065,
    },
    wine_config: { previewUrl: picture('bottle_label'), x: 0.4196, y: 0.431, width: 0.049, height: 0.1358 },
  }
})

// --- pictures and fonts ---

const pictures = ['seal', 'joy', 'grain', 'grapes', 'mountain', 'crane', 'frame', 'ribbon'].map(
  (name, index): CustomResource => ({ id: index + 1, url: picture(name) }),
)

/**
 * Font ids start at 101, apart from the system pictures, which take 1 to 8.
 */
const fonts = [
  { id: 101, url: '/static/font/brush.woff2', name: '行书', is_default: 1 },
  { id: 102, url: '/static/font/round.woff2', name: '快乐体' },
]

/** What each member has collected, newest first. */
const collected = slice(() => new Map<number, CustomResource[]>())

answer(customProApi.getResourceList, ({ type, ...page }, visit) => {
  // Any type other than the two kinds of picture gets the fonts.
  switch (type) {
    case ResourceType.systemPicture:
      return paged(pictures, page)
    case ResourceType.ownPicture:
      return paged(visit.of(collected).get(visit.user.user_id) ?? [], page)
    default:
      return paged<CustomResource>(fonts, page)
  }
})

answer(customProApi.toSaveImage, ({ url }, visit) => {
  const { user_id } = visit.user
  const own = visit.of(collected).get(user_id) ?? []
  // Putting the new picture in front is what keeps the list newest first, as nothing sorts it
  // later.
  visit.of(collected).set(user_id, [{ id: visit.mall.nextId(), url }, ...own])
  return null
})

answer(customProApi.toDeleteImage, ({ id }, visit) => {
  const { user_id } = visit.user
  const own = visit.of(collected).get(user_id) ?? []
  // Only the member's own list is searched, so an id from the system pictures or another member's
  // list is refused here.
  if (!own.some((picture) => picture.id === id)) refuse('图片不存在')
  visit.of(collected).set(
    user_id,
    own.filter((picture) => picture.id !== id),
  )
  return null
})
