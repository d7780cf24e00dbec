import { openDialog } from '@/platform/dialogs'
import { openPage, pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { requireLogin } from '@/utils/session/session'
import { datingApi } from './api'
import RefusalPopup from './RefusalPopup.vue'

const folder = '/customDesigns/Brenquil/Sarvelle'

/** What a page or an action is called when the mall is asked whether the member may use it. */
export type AccessType =
  | `${typeof folder}/${string}`
  | `/${'dynamic' | 'couple'}/${'comments' | 'like' | 'submit'}`
  | '/activity/join'
  | '/level/rights'

export function openProfileForm() {
  openPage(`${folder}/user/userEntry`, { id: useRootStore().userInfo?.user_id ?? 0, isUser: 1 })
}
function openMemberCentre() {
  openPage(`${folder}/user/center`)
}

/** Where a refused member can go: the button's words, and where it leads. */
const waysOn = {
  profile: { button: '前往', open: openProfileForm, text: '请先完善您的资料，再使用该功能' },
  centre: {
    button: '前往会员中心',
    open: openMemberCentre,
    text: '您的当前等级暂不支持使用该功能，前往会员中心升级，解锁更多特权~',
  },
  none: { button: '我知道了', open: () => {}, text: '您暂时不能使用该功能' },
}
type Way = keyof typeof waysOn
/** "missing": whichever of profile and level the member lacks. */
type WayOn = Way | 'missing'

/** No level opens anything while the profile isn't filled in: nobody is to pay for one first. */
async function missingWay(): Promise<Way> {
  try {
    const profile = await datingApi.profile({ use_pending_audit_for_required_check: 1 })
    return profile.level_required_field_done === 0 ? 'profile' : 'centre'
  } catch (failure) {
    console.info('profile not known', failure)
    return 'centre'
  }
}

/** Tells the member why something is refused; answers whether they went where the button leads. */
export async function showRefusal(text: string, wayOn: WayOn) {
  const page = pageInFront()
  const way = waysOn[wayOn === 'missing' ? await missingWay() : wayOn]
  // Who has left the page meanwhile no longer wants to know.
  if (page.isLeaving()) return false
  const goesOn = await openDialog<boolean>(RefusalPopup, { text: text || way.text, button: way.button })
  if (goesOn) way.open()
  return goesOn ?? false
}

/**
 * Asks the mall whether the member's level and profile allow something, and tells why not:
 * `if (await mayUse('/dynamic/submit')) page.open(…)`.
 */
export async function mayUse(type: AccessType, wayOn: WayOn = 'profile') {
  if (!requireLogin()) return false
  const page = pageInFront()
  const reply = await datingApi.pageAccess.reply({ type }).catch((error: unknown) => {
    console.error(`${type}权限检验接口调用失败:`, error)
    toast('系统繁忙，请稍后再试')
  })
  if (!reply || page.isLeaving()) return false
  if (reply.code === 0 && reply.data?.result) return true
  // With code 0 the words are those of any success.
  await showRefusal(reply.code === 0 ? '' : reply.msg, wayOn)
  return false
}
