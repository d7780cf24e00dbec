import { choosePictures, lightenPicture, type PickedFile, type PictureQuestion } from '@/platform/pictures'
import { useIsClosed } from '@/utils/page/useIsClosed'
import { mayHaveArrived } from '@/utils/server/transport'
import { useSubmit } from '@/utils/session/useSubmit'

/**
 * A button that asks for a picture and does something with it. It is busy only once a picture is there: some phones never
 * tell that their chooser was left.
 */
export function useChosenPicture(work: (picture: PickedFile) => Promise<unknown>) {
  const isClosed = useIsClosed()
  const { submit: use, busy } = useSubmit(async (chosen: PickedFile) => {
    try {
      await work(await lightenPicture(chosen))
    } catch (failure) {
      if (!isClosed() || mayHaveArrived(failure)) throw failure
    }
  })

  async function choose(question?: PictureQuestion) {
    if (busy.value) return
    const [chosen] = await choosePictures(question)
    if (chosen) await use(chosen)
  }
  return { choose, use, busy }
}
