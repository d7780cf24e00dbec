import { openDialog } from '@/platform/dialogs'
import { formatAddress } from '@/platform/pages'
import { $share, sharePage } from '@/utils/sharing/share'
import type { CardEdition } from '../editions'
import { cardMaterialApi, type CardMaterial } from './api'
import ShareGuide from './ShareGuide.vue'

export const sharedMaterial = ({ material }: CardEdition, { id, title, intro, cover_img }: CardMaterial) =>
  $share.initShareUrl({
    share_title: title,
    share_desc: intro,
    share_pic: cover_img,
    share_url: formatAddress({ route: material.page, query: { id } }),
  })

/** Hands material on to a customer. Answers its new figures, if it was and they could be had. */
export async function shareMaterial(edition: CardEdition, material: CardMaterial) {
  const guide = async () => Boolean(await openDialog<boolean>(ShareGuide))
  if (!(await sharePage(sharedMaterial(edition, material), { guide }))) return undefined
  try {
    return await cardMaterialApi.countShare({ id: material.id })
  } catch (failure) {
    // It is with the customer all the same.
    console.info('share not counted', failure)
    return undefined
  }
}
