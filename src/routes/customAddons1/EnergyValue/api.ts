import type { SentAmount } from '@/modules/transfer/accountTransfers'
import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface AccountTile {
  value: Amount
  text: string
  /** What the server calls the account. */
  wallet: string
}

interface EnergyHome {
  list: AccountTile[]
  /** Ways on; those with 1 in `hid` show. */
  payArr: { hid: number; icon: string; text: string; nav: string }[]
}

interface CeSetting {
  title: string
  balance: Amount
  /** The CE that one unit gives. */
  trasfer_scale: Amount
}

/** `source_ratio` of the one asset give `single_ratio` of the other. */
interface ConversionSetting {
  from_text: string
  to_text: string
  currency_value: Amount
  source_ratio: Amount
  single_ratio: Amount
}

/** The accounts that a link names. */
interface Assets {
  from: string
  to: string
}

export const energyValueApi = addonApi('energy-value/v1/default', {
  numbers: ['hid'],
  texts: ['from_type'],
  home: get<{}, EnergyHome>('index'),
  log: get<PageQuery & { wallet: string }, PageList<AssetLogRow> & Pick<AccountTile, 'text' | 'value'>>(
    'log-list',
  ),
  ceSetting: get<{}, CeSetting>('ce-setting'),
  convertToCe: post<SentAmount, null>('to-ce', { showLoading: true }),
  conversionSetting: get<Assets, ConversionSetting>('convert-setting'),
  convert: post<Assets & SentAmount, null>('convert', { showLoading: true }),
})
