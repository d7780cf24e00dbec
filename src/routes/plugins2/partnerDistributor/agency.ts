import { memberLine } from '@/modules/records/recordParts'
import type { Figure } from '@/modules/records/types'
import type { AgencyUser, CountTile, PartnerProxyRecord } from './api'

/** These pages have a colour of their own in every mall. */
export const agencyColour = '#930606'

export const regionText = ({ province = '', city = '', district = '' }) => province + city + district

export const countFigures = (tiles: CountTile[] = []) =>
  tiles.map(({ name, counts = 0 }): Figure => ({ title: name, value: counts }))

export const roleLabel = (isChannelProvider: number) =>
  isChannelProvider === 1 ? '渠道商身份' : '合伙人身份'

/** Partners of the third level belong to a service provider's initiator. */
export const hasInitiator = ({ is_channel_provider, regional_level }: PartnerProxyRecord) =>
  is_channel_provider === 0 && regional_level === 3

/** Somebody who is named in a line. */
export const personLine = (user: AgencyUser | null | undefined) =>
  memberLine(user, (name, id) => `${name} ID：${id}`)
