import { h } from 'vue'
import { subscriptionPage } from '@/decorate/campaigns/subscription'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import ListHead from '@/modules/goods/ListHead.vue'
import { withQuery } from '@/utils/page/withQuery'
import type { PageRequest } from '@/utils/server/pagedReply'
import { told } from '@/utils/values/told'
import { subscribeApi } from './api'

export default withQuery({ cate_id: '' }, ({ cate_id }) =>
  defineGoodsList({
    title: (_, { addons_name }) => addons_name || '预约活动',
    async list(page: PageRequest) {
      const { goods_list: list, ...reply } = await subscribeApi.index(
        { ...page, cate_id },
        { showLoading: true },
      )
      return { list, ...reply }
    },
    limit: 10,
    reload: 'list',
    emptyText: '暂无数据',
    panel: (_, { list, banner = [] }) =>
      h(ListHead, {
        slides: list && banner.map((pic_url) => ({ pic_url })),
        ground: 'addons/Subscribe/title_bg.png',
        links: [
          { name: '预约记录', opens: '/plugins1/Subscribe/activity' },
          { name: '活动规则', opens: '/plugins1/Subscribe/rules' },
        ],
      }),
    card: ({ cover_pic, goods_name, price, subscribe_time, use_time }) => ({
      picture: cover_pic,
      title: goods_name,
      notes: [told`开始预约时间:${subscribe_time}`, told`开始发货时间:${use_time}`],
      price,
    }),
    link: subscriptionPage,
  }),
)
