import { h } from 'vue'
import GoodsCards from '@/components/GoodsCards.vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { BargainFilter, type BargainOrderRow } from '@/utils/api/records/bargain'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { ownBargainsApi } from './api'
import RunningBargain from './RunningBargain.vue'

/** The server may still name some whose time is up. A first page of nothing else would end the list. */
async function runningBargains({ page = 1, limit }: PageQuery): Promise<PageList<BargainOrderRow>> {
  const reply = await ownBargainsApi.bargainList({ page, limit, order_status: BargainFilter.running })
  const { list: named = [], page_count = 0 } = reply
  const list = named.filter(({ finish_time_at }) => finish_time_at * 1000 > Date.now())
  // Pages may be counted without the filter: an empty one is the last.
  const goesOn = named.length > 0 && !list.length && page < page_count
  return goesOn ? runningBargains({ page: page + 1, limit }) : { ...reply, list }
}

const limit = 10

export default defineLedger({
  title: '我的砍价活动',
  reload: 'list',
  tabs: [
    {
      name: '进行中',
      own: ledgerList({
        list: runningBargains,
        limit,
        key: ({ bargain_order_id }) => bargain_order_id,
        row: (bargain) => h(RunningBargain, { bargain }),
      }),
    },
    {
      name: '已结束',
      own: ledgerList({
        list: ownBargainsApi.bargainList,
        query: { order_status: BargainFilter.over },
        limit,
        row(bargain) {
          const takesNew = bargain.status === 1
          return h(GoodsCards<BargainOrderRow>, {
            goods: [bargain],
            card: ({ cover_pic, goods_name, order_status }) => ({
              picture: cover_pic,
              title: goods_name,
              notes: [order_status === 1 ? '砍价成功' : '砍价失败'],
            }),
            layout: 'row',
            button: '重新砍价',
            buttonStyle: takesNew ? undefined : { background: '#c7c7c7' },
            onPress() {
              if (takesNew) openPage('./goodsDetail', { active_id: bargain.bargain_active_id })
            },
          })
        },
      }),
    },
  ],
})
