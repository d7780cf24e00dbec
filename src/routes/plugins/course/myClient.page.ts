import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { courseCustomerApi } from './customersApi'

export default defineLedger({
  title: '我的客户',
  info: courseCustomerApi.promoter,
  infoFirst: true,
  head: ({ avatar_url, nickname = '--', user_id, user_direct = 0 }) => ({
    person: {
      avatar_url,
      nickname: `推广员昵称: ${nickname}`,
      marks: [told`ID: ${user_id}`, `推荐人数: ${user_direct}`],
    },
  }),
  list: courseCustomerApi.customers,
  tabs: [
    { name: '全部客户' },
    { name: '已购课', query: { is_bought: 1 } },
    { name: '未购课', query: { is_bought: 0 } },
  ],
  key: ({ user }) => user?.user_id,
  row: ({ user, course_num = 0, created_at }) => ({
    person: { avatar_url: user?.avatar_url, nickname: user?.nickname, marks: [user?.mobile] },
    status: { text: course_num ? `已购${course_num}门课` : '未购课', tone: course_num ? 'good' : 'over' },
    time: handleTime(created_at),
    opens:
      user && formatAddress({ route: '/plugins/course/customerDetails', query: { user_id: user.user_id } }),
  }),
  emptyText: '暂无客户',
})
