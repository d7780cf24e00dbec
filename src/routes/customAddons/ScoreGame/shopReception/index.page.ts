import type { DateRange } from '@/components/calendar'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { frontDeskApi } from './api'
import { withTabBar } from './withTabBar'

const manages = (name: string, type: number, icon: string) => ({
  name,
  icon,
  opens: formatAddress({ route: '/customAddons/ScoreGame/shopReception/manage', query: { type } }),
})

const between = ({ startDate: start_date, endDate: end_date }: DateRange) => ({ start_date, end_date })

/** What a shop has sold in some days, and the ways to who and what serves there. */
export default withTabBar(
  defineLedger({
    title: '数据统计',
    info: frontDeskApi.statistics,
    head: ({ shop_name, pay_money, order_num, user_num, wait_num, service_num }) => ({
      main: { title: `${shop_name ?? ''}营业额`, value: pay_money },
      figures: [
        { title: '订单数', value: order_num },
        { title: '顾客数', value: user_num },
        { title: '待接单', value: wait_num },
        { title: '服务中', value: service_num },
      ],
      fourInRow: true,
      tiles: [
        manages('项目管理', 1, 'notes-o'),
        manages('理疗师管理', 2, 'friends-o'),
        manages('设备管理', 3, 'tv-o'),
      ],
    }),
    filters: [
      {
        kind: 'period',
        options: [
          { name: '今天', days: 1 },
          { name: '近7天', days: 7 },
          { name: '近30天', days: 30 },
        ],
        initial: 1,
        own: '自定义',
        query: between,
        info: between,
      },
    ],
    caption: '项目销量',
    list: frontDeskApi.sales,
    limit: 10,
    reload: 'show',
    emptyText: '这段时间还没有订单',
    row: ({ project_name, cover_pic, num, pay_money }) => ({
      goods: [
        { pic_url: cover_pic, goods_name: project_name, note: told`已售${num}`, price: moneyText(pay_money) },
      ],
    }),
  }),
)
