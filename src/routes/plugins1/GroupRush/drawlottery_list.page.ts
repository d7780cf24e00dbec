import { defineLedger } from '@/modules/ledger/defineLedger'
import { withUnit } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { moneyText, scoreName } from '@/utils/values/money'
import { groupRushApi, RewardType, type GroupRushDraw } from './api'

function rewardText({ reward_type, reward_value }: GroupRushDraw) {
  if (reward_type === RewardType.money) return moneyText(reward_value)
  return reward_type === RewardType.score ? withUnit(reward_value, scoreName()) : reward_value
}

const folder = '/plugins1/GroupRush'
/** Its orders lead to their draws. */
const succeeded = `${folder}/order/list?index=3`

/** `asked` is the order whose draws are shown, if only one's are. */
function claim(
  { groupOrder, reward_type, is_receive }: GroupRushDraw,
  asked: { activity_id: string; order_id: string },
) {
  if (reward_type !== RewardType.goods || is_receive) return []
  const order_id = groupOrder?.id ?? asked.order_id
  const query = { order_id, activity_id: groupOrder?.activity_id ?? asked.activity_id }
  const opens = order_id ? formatAddress({ route: `${folder}/award_pay`, query }) : succeeded
  return [{ name: '立即领取', opens }]
}

export default withQuery({ activity_id: '', order_id: '' }, (query) =>
  defineLedger({
    title: '我的抽奖',
    list: groupRushApi.draws,
    query,
    reload: 'list',
    emptyText: '暂无抽奖记录',
    row: (draw) => ({
      title: `抽奖时间：${draw.created_at ?? ''}`,
      status: { text: draw.group_status_text },
      goods: [
        {
          pic_url: draw.groupOrder?.goods?.cover_pic ?? '',
          goods_name: draw.groupOrder?.goods?.goods_name ?? '',
          price: moneyText(draw.groupOrder?.price),
          num: draw.groupOrder?.num,
        },
      ],
      lines: {
        '拼团订单：': draw.groupOrder?.order_no,
        获得抽奖结果: [draw.reward_name, rewardText(draw)].filter(Boolean).join(' '),
      },
      note: draw.text,
      actions: claim(draw, query),
    }),
  }),
)
