/*
 * Turns one programme's entry into an income centre: its account amounts become tiles, and the
 * tiles choose between the lists of unsettled and settled commissions.
 */
import { commissionsIn } from '@/modules/distribution/commission'
import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { accountFigure } from '@/modules/records/recordParts'
import { CommissionList } from '@/utils/api/records/promotion'
import type { AgentProgramme } from './agentProgrammes'

/** What a programme has paid an agent; its first two amounts choose the list. */
export function defineProgrammeCentre({ title, api, rights }: AgentProgramme) {
  // The order must match that of `accountList`, as tiles and tabs are paired by position.
  const tabs = [CommissionList.unsettled, CommissionList.settled].map((kind) => ({
    own: commissionsIn(api.commissions, kind),
  }))
  return defineIncomeCentre({
    title,
    info: api.info,
    buttons: [{ name: '权益中心', opens: rights }],
    // Place 1 opens tab 1; place 2 finds no tab and stays a plain figure.
    tiles: ({ accountList = [] }) =>
      accountList.map((account, place) => ({
        ...accountFigure(account),
        tab: tabs[place] ? place : undefined,
      })),
    tabs,
  })
}
