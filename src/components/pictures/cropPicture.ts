import { loadDialog } from '@/platform/dialogs'
import type { PickedFile } from '@/platform/pictures'
import type { Size } from '../floating'

/** Lets the person cut a picture to a shape, and answers it in that size; nothing when they thought better of it. */
export async function cropPicture(picture: string, { width, height }: Size) {
  return loadDialog<PickedFile>(() => import('./CropDialog.vue'), { picture, width, height })
}
