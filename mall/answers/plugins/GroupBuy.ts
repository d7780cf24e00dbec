/*
 * Sets up the shared group buying answers for this edition, with its own folder, kind, title and
 * group number.
 */
import { groupBuy } from '@/editions/groupBuy/editions'
import { answerGroupBuy } from '../groupBuys'

answerGroupBuy(groupBuy, {
  folder: '/plugins/group_buy',
  kind: 'GroupBuy',
  title: '拼团',
  groupId: 915,
})
