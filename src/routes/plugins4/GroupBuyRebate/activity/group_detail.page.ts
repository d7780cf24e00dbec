import { h } from 'vue'
import { GroupBuyStatus } from '@/editions/groupBuy/api'
import { defineGroupPage } from '@/editions/groupBuy/defineGroupPage'
import type { GroupState } from '@/editions/groupBuy/groupPage'
import { formatAddress } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { told } from '@/utils/values/told'
import { rebateApi } from '../api'
import QuestionPop from '../QuestionPop.vue'

const folder = '/plugins4/GroupBuyRebate'

function stateOf(status: number, missing: number | undefined): GroupState | undefined {
  const states: Record<number, GroupState> = {
    [GroupBuyStatus.open]: { button: '邀请好友' },
    [GroupBuyStatus.formed]: {
      title: '恭喜您成团成功',
      button: '返回我参与的活动',
      opens: `${folder}/index?tabIndex=1`,
      isWayBack: true,
    },
    [GroupBuyStatus.failed]: {
      title: told`成团失败-还差${missing}为成团` ?? '成团失败',
      button: '返回首页',
      opens: useRootStore().indexPageUrl,
    },
  }
  return states[status]
}

export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineGroupPage({
    async load() {
      const {
        groupData = {},
        order_status,
        open_group_id,
        group_user_list,
        qrcode_img,
      } = await rebateApi.group({ order_id })
      const { id: active_id, activity_pic, activity_name = '', group_price = '', surplus_size } = groupData
      const route = `${folder}/activity/details`
      return {
        goods: {
          picture: activity_pic,
          title: activity_name,
          price: group_price,
          opens: formatAddress({ route, query: { active_id } }),
        },
        members: group_user_list ?? [],
        missing: surplus_size,
        state: stateOf(order_status, surplus_size),
        invitation: {
          route: formatAddress({ route, query: { active_id, open_group_id } }),
          code: qrcode_img,
        },
      }
    },
    below: () => h(QuestionPop),
  }),
)
