import { h } from 'vue'
import { membersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import type { Action } from '@/modules/records/types'
import { agencyColour, countFigures, hasInitiator, personLine, regionText } from './agency'
import { partnerDistributorApi, type AgencyCentre, type PartnerProxyRecord } from './api'

interface Centre {
  type: 'partner' | 'distributor'
  title: string
  showsRegion(proxy: PartnerProxyRecord): boolean
  buttons?(proxy: PartnerProxyRecord): Action[]
  /** Ways from the counts. */
  ways?(centre: Partial<AgencyCentre>): Action[]
}

/** What a member with an agency of a region is, under whom, and has earned. */
export function defineAgencyCentre({ type, title, showsRegion, buttons, ways }: Centre) {
  return defineLedger({
    title,
    info: () => partnerDistributorApi.centre({ type }),
    infoFirst: true,
    gate: membersOnly,
    head: ({ proxy, optionList, ...member }) => ({
      colour: agencyColour,
      person: personOf(member, proxy && `当前身份：${proxy.identity ?? ''}`),
      buttons: proxy ? buttons?.(proxy) : [],
      figures: countFigures(optionList),
      lines: [
        proxy && showsRegion(proxy) ? `所属区域：${regionText(proxy)}` : '',
        ...(ways?.({ optionList }) ?? []),
      ],
    }),
    panel: ({ proxy }) =>
      proxy?.parent && hasInitiator(proxy)
        ? h(RecordPanel, {
            record: {
              lines: {
                所属服务商发起人: personLine(proxy.parent.user) ?? '',
                所属服务商发起人代理区域: regionText({ ...proxy.parent, district: '' }),
              },
            },
          })
        : undefined,
    caption: '收益明细',
    list: partnerDistributorApi.incomes,
    limit: 10,
    emptyText: '暂无数据~',
    row: ({ created_at, intro }) => ({ title: created_at, note: intro }),
  })
}
