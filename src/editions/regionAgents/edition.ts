import type { addonCalls } from '@/utils/api/addons'
import type { AgentApplicationRecord, AgentCentre, AgentRegion } from '@/utils/api/records/regionAgent'
import type { AgencyRegions } from '@/utils/api/regionAgents'
import { failureText, isLoginMissing, refusalText, reportFailure } from '@/utils/server/failure'
import type { AgentForm } from './application'

/** What the add-ons for the agents of regions differ in. */
export interface AgentEdition {
  calls: typeof addonCalls.area
  /** Where its pages lie. */
  folder: string
  /** Income and applications are listed also where the centre's own figures can't be had. */
  listsWithoutCentre?: true
  /** What can be applied for, where the add-on has regions of its own. */
  regions?: AgencyRegions
  tileIcon?(tile: NonNullable<AgentCentre['arrangeConfig']>[number]): string | undefined
  regionName?(region: AgentRegion): string
  hidesAgents?(region: AgentRegion, centre: Partial<AgentCentre>): boolean
  mobile?(mobile: string): string
  /** An empty list of levels takes the tabs away. */
  emptiesTabs?: true
  /** Opens the form with what a refused application said. */
  applyAgain(application: AgentApplicationRecord): void
  /** What the form begins with, as the page's query says. */
  known(query: { type: string; dataForm: string }): Partial<Pick<AgentForm, 'realname' | 'mobile'>> & {
    level?: unknown
  }
}

/** `failure`: the lists stand without the rest, and why. */
type ShownCentre = AgentCentre & { failure?: string }

export async function centreOf({ calls, listsWithoutCentre }: AgentEdition): Promise<ShownCentre> {
  try {
    return (await calls.center()) ?? {}
  } catch (failure) {
    if (!listsWithoutCentre || isLoginMissing(failure)) throw failure
    reportFailure(failure)
    return { failure: failureText(failure) ?? refusalText }
  }
}
