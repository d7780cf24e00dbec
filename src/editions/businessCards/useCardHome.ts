import { computed, reactive, ref, watch } from 'vue'
import { onPageShowAgain, useQuery } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { turnRound } from '@/utils/server/sendOnce'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'
import { businessCardApi } from './api'
import type { CardEdition } from './editions'
import type { CardStars } from './records'
import { useCardSharing } from './useCardSharing'

/** Whether the visitor likes the card or, with its name, one of its labels. */
const isLiked = ({ is_star, tag_stars }: CardStars, label?: string) =>
  (label ? tag_stars?.find(({ name }) => name === label)?.is_star : is_star) === 1

/** The card that a link names, else one's own; who has none sees that of the organisation. */
export function useCardHome(edition: CardEdition) {
  const { card_id, id, pid } = useQuery({ card_id: 0, id: 0, pid: 0 })
  const view = useLoad(() =>
    businessCardApi.view({ card_id: card_id || undefined, id: id || undefined, pid: pid || undefined }),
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

  const liked = () => ({ card_id: card.value?.id ?? 0 })
  const setLike = turnRound(
    async (name: string | undefined) => {
      const stars = await (name
        ? businessCardApi.starLabel({ ...liked(), name })
        : businessCardApi.star(liked()))
      if (view.data) view.data = { ...view.data, ...stars }
    },
    async (name) => isLiked((view.data = await businessCardApi.view(liked())), name),
  )
  /** A card, or one of its labels. */
  const { submit: changeStar } = useSubmit(async (name?: string) => {
    if (view.data?.card.id) await setLike(name, !isLiked(view.data, name))
  })

  const { share } = useCardSharing(edition, () => card.value)
  return reactive({ card_id, view, isAuthor, isPopupOpen, changeStar, share })
}

export type CardHomeState = ReturnType<typeof useCardHome>
