import { computed, ref } from 'vue'
import type { DiyBlock } from '@/decorate/types'
import { onPageShow, onPullDown } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { capitalOf } from '@/utils/mall/capital'
import { useAppEvent } from '@/utils/page/eventHub'
import { getToken, isLogin, setUserInfo } from '@/utils/session/session'
import { isInstallAddons } from '@/utils/mall/addons'
import { userCentreApi } from './api'
import { knownAssets } from './assets'

export interface MemberCardData {
  /** 1: the person on the page's ground; 2: on a member card. */
  typeIndex?: number
  /** Keys of the assets that are shown. */
  contentList2?: string[]
  levelSel?: object
}

/** The person and what they own, as new as the last showing of the page. */
export function useMemberCard(block: () => DiyBlock<MemberCardData>) {
  const root = useRootStore()
  const isWechatWithdraw = ref(false)

  const keys = computed(() =>
    Object.values(block().data.contentList2 ?? []).filter(
      (key) => key !== 'coupon' || isInstallAddons('coupon'),
    ),
  )
  const assets = computed(() =>
    keys.value.flatMap((key) => {
      const asset = knownAssets().find((known) => known.key === key)
      return asset ? [{ ...asset, amount: String(capitalOf(root.userMsg, key)) }] : []
    }),
  )

  async function askForPerson() {
    const { contentList2, levelSel } = block().data
    if (!contentList2 || !getToken()) return
    await setUserInfo(undefined, {
      capital: JSON.stringify(keys.value),
      level_sel: levelSel && JSON.stringify(levelSel),
    })
  }
  onPageShow(() => void askForPerson())
  onPullDown(askForPerson)

  async function askForWithdrawals() {
    if (isLogin() !== 'login') return
    try {
      const { is_wechat_withdraw } = await userCentreApi.withdrawReminder({ withdraw_source: 2 })
      isWechatWithdraw.value = is_wechat_withdraw
    } catch (error) {
      console.info('no withdrawal reminder', error)
    }
  }
  void askForWithdrawals()
  onPullDown(askForWithdrawals)
  useAppEvent('loginSuccess', askForWithdrawals)

  return { user: computed(() => root.userMsg), assets, isWechatWithdraw }
}
