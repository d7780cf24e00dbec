import { useQuery } from '@/platform/pages'
import type { BankInfo } from '@/utils/api/records/bankCards'

/** What a card is signed with, and for whom. */
export interface SigningForm extends BankInfo {
  /** The second step: the card's number stands. */
  isNext: boolean
  /** A card that the person has bound; 0 for a new one. */
  card_id: number
  /** "default" signs a known card; any other origin adds the card too. */
  from: string
  pay_type: string
  id_no: string
  mobile: string
}

/** How the page is asked to begin. `from` may hold the pay type: "order?pay_type=8". */
export function useSigningStart(): SigningForm {
  const query = useQuery({ id: 0, bank_card_no: '', pay_type: '', from: '' })
  const [from, payType = ''] = query.from.split('?pay_type=')
  return {
    isNext: false,
    card_id: query.id,
    from: from || 'default',
    pay_type: query.pay_type || payType,
    bank_card_no: query.bank_card_no,
    bank_name: '',
    bank_code: '',
    card_type: '',
    card_type_name: '',
    payer_name: '',
    id_no: '',
    mobile: '',
  }
}

export const isKnownCard = ({ from }: SigningForm) => from === 'default'

export function bankInfoOf(card: Partial<BankInfo>): BankInfo {
  const { bank_card_no = '', bank_name = '', bank_code = '' } = card
  const { card_type = '', card_type_name = '', payer_name = '' } = card
  return { bank_card_no, bank_name, bank_code, card_type, card_type_name, payer_name }
}

/** What every channel wants to know. */
export function signingRequest(form: SigningForm) {
  return {
    id_type: 1 as const,
    id_no: form.id_no,
    mobile_no: form.mobile,
    mobile: form.mobile,
    validdate: '' as const,
    cvv2: '' as const,
    ...(isKnownCard(form) && { card_id: form.card_id }),
  }
}
