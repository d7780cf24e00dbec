import { h } from 'vue'
import { subscriptionPage } from '@/decorate/campaigns/subscription'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import type { PageRequest } from '@/utils/server/usePagedList'
import ListHead from './ListHead.vue'

export default withQuery({ cate_id: '' }, ({ cate_id }) =>
  defineGoodsList({
    title: (_, { addons_name }) => addons_name || '预约活动',
    async list(page: PageRequest) {
      const { goods_list: list, ...reply } = await mallApi.subscribe.index(
        { ...page, cate_id },
        { showLoading: true },
      )
      return { list, ...reply }
    },
    reload: 'list',
    emptyText: '暂无数据',
    panel: (_, { banner = [] }) => h(ListHead, { banner }),
    card: ({ cover_pic, goods_name, price, subscribe_time, use_time }) => ({
      picture: cover_pic,
      title: goods_name,
      notes: [`开始预约时间:${subscribe_time}`, `开始发货时间:${use_time}`],
      price,
    }),
    link: subscriptionPage,
  }),
)
