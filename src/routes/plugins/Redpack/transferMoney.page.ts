import { sentKind } from '@/editions/redPackets/defineRedpackAccount'
import { defineMemberTransfer } from '@/modules/transfer/defineMemberTransfer'
import { RedpackKind } from '@/utils/api/records/redpack'
import { withQuery } from '@/utils/page/withQuery'
import { redpackApi } from './api'

export default withQuery({ item: '' }, ({ item }) =>
  defineMemberTransfer({
    title: (name) => `${name || '红包'}转账`,
    async load() {
      const { redpack_name: name, frozen_redpack, redpack, money_service: fee } = await redpackApi.account()
      return {
        name,
        fee,
        kinds: [
          { type: String(RedpackKind.frozen), name: `冻结${name || '红包'}`, money: frozen_redpack },
          { type: String(RedpackKind.active), name: `激活${name || '红包'}`, money: redpack },
        ],
      }
    },
    initial: String(sentKind(item) ?? RedpackKind.active),
    send: (gift) => redpackApi.transfer.reply(gift),
  }),
)
