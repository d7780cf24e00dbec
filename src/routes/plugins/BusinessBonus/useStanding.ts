import { openPage, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useLoad } from '@/utils/server/useLoad'
import { bonusShopApi } from './api'
import { loadInfo, roles } from './roles'

/** What the mall wants of who isn't a promoter yet. */
const UpgradeRule = { joinFirst: 1, buyGoods: 3 } as const

/** Loads what the member is in each role, and the shops whose bonuses can be looked at. */
export function useStanding() {
  const page = usePage()
  const shops = useLoad(() => bonusShopApi.storeList({}, { showLoading: true }), { isPart: true })
  let followedRule = 0

  function follow(rule: number) {
    if (!rule || rule === followedRule || page.isLeaving()) return
    followedRule = rule
    if (rule === UpgradeRule.joinFirst) toast('请先成为推广员')
    else if (rule === UpgradeRule.buyGoods) openPage('/plugins/BusinessBonus/beBusinessUser')
  }

  async function load() {
    const [promoter, center] = await Promise.all([loadInfo(roles[0]), loadInfo(roles[1])])
    // Who is only a centre sees that tab, and its reply counts.
    const { upgrade_type = 0 } = center.center_user ? center : promoter
    if (!promoter.is_business_user) follow(upgrade_type)
    return {
      user: promoter.user_info,
      /** By role; nothing where the member hasn't got it. */
      records: [
        promoter.is_business_user ? (promoter.business_user ?? {}) : undefined,
        center.center_user ?? undefined,
      ],
      counts: [promoter.bonus_count, center.bonus_count],
    }
  }
  return { load, shops }
}
