import { h } from 'vue'
import ActionButton from '@/components/ActionButton.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { openPage } from '@/platform/pages'
import { AgentLevel, type AgentRegion } from '@/utils/api/records/regionAgent'
import { orLost } from '@/utils/server/failure'
import type { AgentEdition } from './edition'
import RegionBrowser from './RegionBrowser.vue'

/** The way from the regions to the application for one. */
const applyButton = (folder: string) =>
  h(PageFoot, () => h(ActionButton, { onClick: () => openPage(`${folder}/apply`) }, () => '申请代理'))

function regionsBelow({ calls }: AgentEdition, region?: AgentRegion) {
  if (region?.level === AgentLevel.district)
    return orLost(
      calls.getTownList({ district_id: region.id, type: 1 }, { showLoading: true }),
      '加载乡镇失败，请稍后重试',
    )
  if (region?.level === AgentLevel.town)
    return orLost(
      calls.getCommunityList({ town_id: region.id, type: 1 }, { showLoading: true }),
      '加载小区失败，请稍后重试',
    )
  return orLost(calls.getRegion({ parent_id: region?.id ?? '' }), '加载区域失败，请稍后重试')
}

/** Which regions have an agent already, for who would like to be one. */
export const defineAgentRegions = (edition: AgentEdition) =>
  defineLedger({
    title: '申请代理',
    info: () => orLost(edition.calls.center(), '加载区域信息失败，请稍后重试'),
    infoFirst: true,
    head: ({ area_agents, btnsConfig }) => ({
      person: oneself(),
      figures:
        btnsConfig?.[0] && btnsConfig[0].is_show !== 1
          ? []
          : (area_agents ?? []).map(({ name, counts }) => ({ title: name, value: counts ?? 0 })),
      buttons: [{ name: '申请记录', opens: `${edition.folder}/audit-list` }],
    }),
    panel: (centre) =>
      h('div', [
        h(RegionBrowser, {
          below: (region?: AgentRegion) => regionsBelow(edition, region),
          nameOf: edition.regionName,
          hides: (region: AgentRegion) => edition.hidesAgents?.(region, centre) ?? false,
        }),
        centre.is_enable_apply === 1 ? applyButton(edition.folder) : undefined,
      ]),
  })
