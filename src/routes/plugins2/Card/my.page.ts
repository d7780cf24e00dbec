import { h, shallowRef } from 'vue'
import { businessCardApi } from '@/editions/businessCards/api'
import { olderCard, withCardTabs } from '@/editions/businessCards/editions'
import { periods } from '@/editions/businessCards/periods'
import type { CardRecord, CardStatistics } from '@/editions/businessCards/records'
import { useCardSharing } from '@/editions/businessCards/useCardSharing'
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { noAmount } from '@/utils/values/money'
import { clueRow } from './clueRow'

type Told = Partial<CardStatistics> & { isTold?: true }
const figuresOf = ({ browse_num, visitor_num, goods_num, star_num, clue_num, isTold }: Told) =>
  Object.entries({
    访问量: browse_num,
    访客数: visitor_num,
    商品浏览: goods_num,
    获赞: star_num,
    新增线索: clue_num,
  }).map(([title, value = isTold ? 0 : noAmount]) => ({ title, value, colour: 'var(--accent)' }))

export default withCardTabs(
  withQuery({}, () => {
    const own = shallowRef<CardRecord>()
    const { share } = useCardSharing(olderCard, () => own.value)
    return defineLedger({
      title: '名片中心',
      async info(query: Parameters<typeof businessCardApi.statistics>[0]) {
        const statistics = (await businessCardApi.statistics(query)) ?? {}
        own.value = statistics.card
        return { ...statistics, isTold: true as const }
      },
      head: ({ card }) => ({
        person: card && {
          avatar_url: card.avatar_url,
          nickname: card.nickname,
          marks: [`职位：${card.position_name ?? ''}`],
        },
        buttons: [
          {
            name: card ? '编辑名片' : '创建名片',
            opens: formatAddress({ route: '/plugins2/BusinessCard/my/edit', query: { id: card?.id } }),
            // Else who has a card would make a second one.
            needs: 'info' as const,
          },
        ],
        tiles: [
          // Without a card there is nothing to hand out.
          ...(card ? [{ name: '发名片', icon: 'share-o', run: () => void share() }] : []),
          { name: '名片预览', icon: 'idcard', opens: '/plugins2/Card/index' },
          { name: '我的客户', icon: 'friends-o', opens: '/plugins2/Card/client' },
          { name: '我的线索', icon: 'flag-o', opens: '/plugins2/Card/my/clue' },
        ],
      }),
      tabs: periods.map(({ name, period }) => ({
        name,
        info: { period },
        query: { period },
        panel: (statistics) => h(RecordPanel, { record: { figures: figuresOf(statistics) } }),
      })),
      caption: '新增线索',
      list: businessCardApi.clues,
      limit: 10,
      row: clueRow,
      emptyText: '暂无新增线索',
      reload: 'show',
    })
  }),
)
