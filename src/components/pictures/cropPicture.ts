import { openDialog } from '@/platform/dialogs'
import type { PickedFile } from '@/platform/pictures'
import type { Size } from '../floating'

/** Lets the person cut a picture to a shape, and answers it in that size; nothing when they thought better of it. */
export async function cropPicture(picture: string, { width, height }: Size) {
  const { default: CropDialog } = await import('./CropDialog.vue')
  return openDialog<PickedFile>(CropDialog, { picture, width, height })
}
