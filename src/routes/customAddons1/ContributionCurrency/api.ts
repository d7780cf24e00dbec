import type { PasswordRule } from '@/modules/payPassword/passwordRule'
import { addonApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'

/** What the contribution value is turned into. */
export const ContributionTarget = { redPacket: 1, plovi: 2 } as const

interface ContriButionInfo {
  contribution_value_text?: string
  contribution_value: string
  change_red_packet_open?: { red_packet_switch: number; text: string }
  change_plovi_bei_open?: { change_plovibei_switch: number; text: string }
}

interface ContributionChange {
  id: number
  created_at: string
  reward_type: string
  remarks?: string
  change_type: string
  change_num: string
}

interface ConversionInfo extends PasswordRule {
  contribution: { text: string; contribution_value: string }
  input_text: string
  name_text: string
  /** The ratio. */
  scale_text: string
  /** What `num` gives, or without one the whole account, as rich text. */
  can_exchange?: string
}

export const contributionCurrencyApi = addonApi('contribution-currency/v1/default', {
  numbers: ['change_plovibei_switch', 'red_packet_switch'],
  texts: ['reward_type'],
  account: get<{}, ContriButionInfo>('index'),
  log: get<PageQuery, PageList<ContributionChange>>('list'),
  conversion: get<{ type: number; num?: string }, ConversionInfo>('conversion', {
    texts: ['can_exchange', 'num'],
  }),
  convert: post<{ type: number; num: string }, null>('convert'),
})
