import { defineMemberTransfer } from '@/modules/transfer/defineMemberTransfer'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { scoreExpansionApi } from './api'
import { initialKind, kindsOf } from './kindsOf'

export default withQuery({ item: '' }, ({ item }) =>
  defineMemberTransfer({
    initial: initialKind(item),
    title: '转给好友',
    async load() {
      const account = await given(scoreExpansionApi.account())
      const { integral_name, money_service } = account.config ?? {}
      return { name: integral_name || '积分', kinds: kindsOf(account), fee: money_service }
    },
    moved: (kind) => kind?.name,
    send: ({ type: transfertype, ...gift }) => scoreExpansionApi.give.reply({ transfertype, ...gift }),
  }),
)
