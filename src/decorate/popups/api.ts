import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export interface WonBargain {
  /** The bargain order. */
  id: number
  bargain_active_id: number
  goods_name?: string
  cover_pic?: string
  min_price?: number | string
}

/** What the add-ons behind page popups have to say to the person. */
export const popupApi = coreApi('', {
  wonBargains: get<{ show_times?: number }, WonBargain[]>('bargain/v1/default/success-popup'),
  invitationBonus: get<{}, { is_popup_quota: number; is_popup_redpack: number } | null>(
    'invitation-bonus/v1/redpack/get-popup',
  ),
})
