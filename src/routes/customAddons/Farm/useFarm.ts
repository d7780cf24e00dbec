import { computed, reactive, ref, shallowRef } from 'vue'
import { onPageShowAgain, openPage, relaunch, usePage } from '@/platform/pages'
import { accepted } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'
import { farmApi, FarmTreeStatus, type LevelChange } from './api'

interface FarmQuery {
  type: string
  friend_id: number
  share_user_id: number
  user_tree_id: number
}

export interface Notice {
  title: string
  text: string
  confirmText: string
  cancelText: string
  answer: (isConfirmed: boolean) => void
}

const afterCollectMs = 200
const collectEffectMs = 1000

/**
 * One's own tree with what it asks of its planter, or a friend's, which can only be looked at. Who plants one may be
 * asked a few questions.
 */
export function useFarm({ type, friend_id, ...links }: FarmQuery, offerQuestions: () => void) {
  const page = usePage()
  const isFriend = type === 'friend'
  /** What lies over the farm. */
  const shown = reactive({
    fruiter: false,
    task: false,
    ripe: false,
    synspecies: false,
    inviteFriend: false,
  })
  let sharer = links.share_user_id

  const { submit: consentFriend } = useSubmit(async () => {
    const reply = await farmApi.friend.bind.reply({ friend_user_id: sharer })
    // Once for each link, whatever has come of it.
    sharer = 0
    await accepted(reply)
    void farm.load()
  })

  /** Each small task loads the farm anew; what it asks in a state it asks once for a visit. */
  let askedIn: number | undefined
  function askFor(status: number) {
    if (status === askedIn) return
    askedIn = status
    if (status === FarmTreeStatus.none) shown.fruiter = true
    if (status === FarmTreeStatus.growing || status === FarmTreeStatus.ripe) offerQuestions()
    if (status === FarmTreeStatus.ripe) shown.ripe = true
    if (status === FarmTreeStatus.harvested) shown.synspecies = true
  }

  /** Null while nothing is planted. */
  const farm = useLoad(async () => {
    if (isFriend) return farmApi.friend.home({ user_id: friend_id })
    const { status } = await farmApi.tree.check()
    askFor(status)
    if (sharer) void consentFriend()
    return status === FarmTreeStatus.none ? null : farmApi.tree.info()
  })
  /** Whoever comes to the farm is asked anew. */
  function visit() {
    askedIn = undefined
    return farm.load()
  }
  onPageShowAgain(() => {
    if (farm.data !== undefined) void visit()
  })

  // --- somebody asks to plant their tree together ---
  const treeToJoin = ref(links.user_tree_id)
  /** Only who is logged in can answer. */
  const isInvited = computed(() => treeToJoin.value > 0 && farm.data !== undefined)
  const { submit: combine } = useSubmit(async () => {
    const user_tree_id = treeToJoin.value
    treeToJoin.value = 0
    page.reloadAs('/customAddons/Farm/index')
    shown.fruiter = false
    try {
      await farmApi.combine.do({ user_tree_id })
    } finally {
      // Who was refused, or got no answer, may still have to choose a tree of their own.
      void visit()
    }
  })

  /** What the farm has to say or ask, one at a time. */
  const notice = computed((): Notice | undefined => {
    if (isInvited.value)
      return {
        title: '邀请你合种果树',
        text: '一起收集阳光，一起收获水果',
        confirmText: '同意合种',
        cancelText: '婉拒',
        answer: (agrees) => (agrees ? void combine() : relaunch('/pages/user/index')),
      }
    if (shown.ripe)
      return {
        title: '水果成熟啦！',
        text: '快去兑换，免费送到家',
        confirmText: '去兑换',
        cancelText: '取消',
        answer(goes) {
          shown.ripe = false
          if (goes) openPage('./conversion_list')
        },
      }
    if (shown.synspecies)
      return {
        title: '再种一棵吧',
        text: '水果已经兑换，选一棵新的果树吧',
        confirmText: '选择果树',
        cancelText: '取消',
        answer(chooses) {
          shown.synspecies = false
          shown.fruiter = chooses
        },
      }
    return undefined
  })

  // --- sunshine for the tree ---
  const levelChanges = shallowRef<LevelChange[]>([])
  const isCollecting = ref(false)
  const { submit: collectSunshine } = useSubmit(async () => {
    const tree = farm.data
    if (!tree || (tree.sunshine ?? 0) <= 0) return void (shown.task = true)
    const changes = (await farmApi.tree.collect())?.change_level_list ?? []
    farm.data = { ...tree, sunshine: 0, radio: changes.length ? 0 : tree.radio }
    // The tree is loaded anew once its new levels have been shown.
    if (changes.length) levelChanges.value = changes
    else page.moveOnLater(afterCollectMs, farm.load)
    isCollecting.value = true
    setTimeout(() => (isCollecting.value = false), collectEffectMs)
  })

  return {
    farm,
    visit,
    isFriend,
    shown,
    notice,
    levelChanges,
    isCollecting,
    collectSunshine,
  }
}
