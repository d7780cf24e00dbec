import type { AgentEdition } from '@/editions/regionAgents/edition'
import { redirectTo } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import { safeParseJSON } from '@/utils/values/data'

const folder = '/plugins/area'

export const area: AgentEdition = {
  calls: addonCalls.area,
  folder,
  listsWithoutCentre: true,
  emptiesTabs: true,
  regionName: ({ name, level }) => [name, level].join(' '),
  hidesAgents: ({ level = 0 }, centre) => Boolean(Number(centre[`level_${level}_info_is_show`])),
  applyAgain: ({ level, realname, mobile }) =>
    redirectTo(`${folder}/apply`, { dataForm: JSON.stringify({ level, realname, mobile }) }),
  known: ({ dataForm }) => safeParseJSON(dataForm, {}),
}
