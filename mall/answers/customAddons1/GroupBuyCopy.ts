import { groupBuyCopy } from '@/editions/groupBuy/editions'
import { answerGroupBuy } from '../groupBuys'

answerGroupBuy(groupBuyCopy, {
  folder: '/customAddons1/GroupBuyCopy',
  kind: 'GroupBuyCopy',
  title: '品牌拼团',
  groupId: 925,
  question: '成团后不支持取消订单，确定参与拼团吗？',
})
