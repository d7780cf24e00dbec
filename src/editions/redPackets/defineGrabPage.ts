import { h } from 'vue'
import { mobile } from '@/utils/values/filters'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { defineLedger } from '@/modules/ledger/defineLedger'
import GrabCard from './GrabCard.vue'
import { GrabbedBy, noCampaign, type RedpackData } from './grabCalls'
import type { Grabbing } from './types'

/** The amount that a campaign is about. */
export const amountOf = ({ redpack_type, redpack_wallet, all_award }: Partial<RedpackData>) =>
  (redpack_type === 1 ? redpack_wallet : all_award) ?? 0

/** The page on which members grab the red packets of a campaign, and see who has grabbed what. */
export const defineGrabPage = (grabbing: Grabbing) =>
  withQuery({ rid: 0, mtaShareFlag: false }, ({ rid, mtaShareFlag: isInvited }) => {
    const { calls, view, money } = grabbing
    return defineLedger({
      title: (campaign) => `抢${view(campaign).name}`,
      info: () => calls.campaign(rid ? { rid } : {}),
      infoFirst: true,
      gate: ({ code, msg }) =>
        code === noCampaign
          ? { leads: formatAddress({ route: '/plugins/Redpack/noactive', query: { msg } }) }
          : undefined,
      panel: (campaign) => h(GrabCard, { campaign, grabbing, isInvited }),
      tabs: [
        { name: (campaign) => `${view(campaign).recordName}记录`, query: { type: GrabbedBy.oneself } },
        { name: '好友记录', query: { type: GrabbedBy.friends } },
      ],
      list: calls.records,
      emptyText: '暂无记录',
      row: (record) => ({
        person: { avatar_url: record.avatar_url, nickname: mobile(record.mobile) },
        amount: { text: money(record.num) },
        time: handleTime(record.created_at),
      }),
    })
  })
