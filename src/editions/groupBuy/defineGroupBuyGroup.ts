import { h } from 'vue'
import krGoodsList from '@/components/krGoodsList.vue'
import { formatAddress, usePage } from '@/platform/pages'
import { goodsApi } from '@/utils/api/goods'
import { withQuery } from '@/utils/page/withQuery'
import { GroupBuyStatus, type GroupBuyEdition, type GroupBuyGroup } from './api'
import { defineGroupPage } from './defineGroupPage'
import { activityPage } from './defineGroupBuyList'
import type { GroupState } from './groupPage'
import { groupSale, pricedForGroups } from './groupSale'
import { endOf } from './timedGroups'

const isStranger = ({ is_join, num }: GroupBuyGroup) => !(is_join ?? num)

/** A link says how the group stood when it was made. */
function statusOf({ surplus_size, surplus_time }: GroupBuyGroup, linked: number) {
  if (linked !== GroupBuyStatus.open) return linked
  if (surplus_size === 0) return GroupBuyStatus.formed
  return surplus_time <= 0 ? GroupBuyStatus.failed : linked
}

function stateOf(group: GroupBuyGroup, status: number): GroupState | undefined {
  const { id, win_time: time, goods } = group
  const opens = activityPage(id)
  const states: Record<number, GroupState> = {
    [GroupBuyStatus.open]: isStranger(group)
      ? // The activity's own page has what is bought, and the group among those that are open.
        { button: '参与拼团', opens: goods ? undefined : opens }
      : { button: '邀请好友' },
    [GroupBuyStatus.formed]: { title: '拼团成功', icon: 'passed', time, button: '再开一团', opens },
    [GroupBuyStatus.failed]: { title: '拼团失败', icon: 'close', time, button: '重新开团', opens },
  }
  return states[status]
}

/** A group that buys the goods of an activity. */
export function defineGroupBuyGroup(edition: GroupBuyEdition) {
  return withQuery(
    { open_group_id: 0, order_status: GroupBuyStatus.open as number },
    ({ open_group_id, order_status }) => {
      const { route } = usePage()
      return defineGroupPage({
        async load() {
          const group = await edition.api.group({ open_group_id })
          const status = statusOf(group, order_status)
          const isOpen = status === GroupBuyStatus.open
          const { id: active_id, goods, group_check_content: question } = group
          const sale = groupSale(edition, { name: '参与拼团', active_id, open_group_id, question })
          return {
            goods: {
              picture: goods?.cover_pic,
              title: group.title,
              size: group.group_size,
              price: group.group_buy_price,
              listPrice: group.price,
              num: group.num,
              opens: activityPage(active_id),
            },
            endsAt: isOpen ? endOf(group) : undefined,
            members: group.list ?? [],
            missing: group.surplus_size,
            state: stateOf(group, status),
            // Who comes by it isn't in the group yet, and may get no state from the mall.
            invitation: {
              route: formatAddress({ route, query: { open_group_id, order_status: GroupBuyStatus.open } }),
            },
            entry:
              goods && isOpen && isStranger(group)
                ? { goods: pricedForGroups(goods, edition), sale }
                : undefined,
          }
        },
        below: () =>
          h(krGoodsList, { title: '猜你喜欢', is_grid: true, requestUrl: goodsApi.recommended.url }),
      })
    },
  )
}
