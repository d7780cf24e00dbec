import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import type { Action, Tone } from '@/modules/records/types'
import { askModal } from '@/platform/modal'
import { submitAddress } from '@/utils/mall/submitAddress'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { bidApi, BidStatus, type BidRecord } from '../bidApi'
import BidForm from '../BidForm.vue'

const states: Record<number, { text: string; tone?: Tone }> = {
  [BidStatus.waiting]: { text: '待回应', tone: 'waiting' },
  [BidStatus.accepted]: { text: '已同意', tone: 'good' },
  [BidStatus.ordered]: { text: '已下单', tone: 'over' },
  [BidStatus.refused]: { text: '未同意', tone: 'bad' },
}

const reply = ({ id, price }: BidRecord, name: string, status: 1 | -1): Action => ({
  name,
  async run() {
    if (!(await askModal({ content: `确定${name}${moneyText(price)}的出价吗？` }))) return undefined
    await bidApi.answer({ id, status }, { showLoading: true, showDone: true })
    return 'changed'
  },
})

const order = ({ goods_id, attr_id }: BidRecord): Action => ({
  name: '去下单',
  opens: submitAddress({
    type: 'buy_now',
    key: 'MiniMall',
    order: { goods_id, attr_id, num: 1 },
    goodsIds: [goods_id],
  }),
})

/** The bids of one side, with what that side can do. */
const bids = (name: string, type: 'made' | 'received', actionsOf: (bid: BidRecord) => Action[]) => ({
  name,
  own: ledgerList({
    list: bidApi.list,
    query: { type },
    emptyText: '暂无出价',
    row: (bid) => {
      const { goods_name, cover_pic: pic_url, price, status, created_at, user } = bid
      return {
        person: user,
        status: states[status],
        goods: [{ goods_name, pic_url, price: moneyText(price) }],
        time: handleTime(created_at),
        actions: actionsOf(bid),
      }
    },
  }),
})

/** Opened for a goods, it takes a bid too. */
export default withQuery({ goods_id: 0 }, ({ goods_id }) =>
  defineLedger({
    title: '我的出价',
    reload: 'show',
    panel: () => (goods_id ? h(BidForm, { goodsId: goods_id }) : undefined),
    tabs: [
      bids('我的出价', 'made', (bid) => (bid.status === BidStatus.accepted ? [order(bid)] : [])),
      bids('收到的出价', 'received', (bid) =>
        bid.status === BidStatus.waiting ? [reply(bid, '婉拒', -1), reply(bid, '同意', 1)] : [],
      ),
    ],
  }),
)
