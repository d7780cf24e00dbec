import type { Ref } from 'vue'
import { openPage } from '@/platform/pages'
import { uploadPicture } from '@/utils/api/uploadPicture'
import { useIsClosed } from '@/utils/page/useIsClosed'
import { useSubmit } from '@/utils/session/useSubmit'
import { tellPending } from './pendingPictures'

/** For a field whose picture is cut on a page of its own, a `CropPage`: `change` opens that and uploads what it answers. */
export function useCropPage(picture: Ref<string>, route: string, query: Record<string, string | number>) {
  const isClosed = useIsClosed()
  const { submit: update, busy } = useSubmit(async (path: string) => {
    try {
      picture.value = await uploadPicture(path)
    } catch (failure) {
      if (!isClosed()) throw failure
    }
  })
  tellPending(busy)
  const change = () => openPage(route, query, { on: { pictureCropped: update } })
  return { change, busy }
}
