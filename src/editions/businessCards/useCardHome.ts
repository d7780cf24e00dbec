import { computed, reactive, ref, watch } from 'vue'
import { onPageShowAgain, useQuery } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { given } from '@/utils/server/failure'
import { NoReply } from '@/utils/server/transport'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/server/useSubmit'
import { businessCardApi } from './api'
import type { CardEdition } from './editions'
import { useCardSharing } from './useCardSharing'

/** The card that a link names, else one's own; who has none sees that of the organisation. */
export function useCardHome(edition: CardEdition) {
  const { card_id, id, pid } = useQuery({ card_id: 0, id: 0, pid: 0 })
  const view = useLoad(() =>
    given(
      businessCardApi.view({ card_id: card_id || undefined, id: id || undefined, pid: pid || undefined }),
    ),
  )
  const card = computed(() => view.data?.card)
  const isAuthor = computed(() => {
    const viewer = useRootStore().userInfo?.user_id
    return viewer !== undefined && card.value?.user_id === viewer
  })

  // Meanwhile its owner may have edited it. A visitor who only comes back from a goods would count twice.
  onPageShowAgain(() => {
    if (!card_id || isAuthor.value) void view.load()
  })

  /** Offers visitors the number as soon as they see the card. */
  const isPopupOpen = ref(false)
  watch(
    () => card.value?.id,
    (shown) => (isPopupOpen.value = Boolean(shown && card_id && !isAuthor.value)),
  )

  /** A card, or one of its labels. */
  const { submit: changeStar } = useSubmit(async (name?: string) => {
    const { data } = view
    if (!data?.card.id) return
    const liked = { card_id: data.card.id }
    const call = name ? businessCardApi.starLabel({ ...liked, name }) : businessCardApi.star(liked)
    const stars = await call.catch((failure: unknown) => {
      // It may have arrived: another one would take it back.
      if (failure instanceof NoReply) void view.load()
      throw failure
    })
    view.data = { ...data, ...stars }
  })

  const { share } = useCardSharing(edition, () => card.value)
  return reactive({ card_id, view, isAuthor, isPopupOpen, changeStar, share })
}

export type CardHomeState = ReturnType<typeof useCardHome>
