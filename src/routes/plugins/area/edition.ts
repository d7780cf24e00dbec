import type { AgentEdition } from '@/editions/regionAgents/edition'
import { redirectTo } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import { safeParseJSON } from '@/utils/values/data'

const folder = '/plugins/area'
const { area: calls } = addonCalls

export const area: AgentEdition = {
  calls,
  folder,
  // Not every mall has the other add-on, too.
  regions: {
    getDistrictList: calls.getDistrictList,
    getTownList: (query, options) => calls.getTownList({ ...query, type: 1 }, options),
    communityList: (query, options) => calls.getCommunityList({ ...query, type: 1 }, options),
  },
  listsWithoutCentre: true,
  emptiesTabs: true,
  regionName: ({ name, level }) => [name, level].join(' '),
  hidesAgents: ({ level = 0 }, centre) => Boolean(Number(centre[`level_${level}_info_is_show`])),
  applyAgain: ({ level, realname, mobile }) =>
    redirectTo(`${folder}/apply`, { dataForm: JSON.stringify({ level, realname, mobile }) }),
  known: ({ dataForm }) => safeParseJSON(dataForm, {}),
}
