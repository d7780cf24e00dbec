import type { AddressRecord } from '@/utils/api/records/account'

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** The new address form saved its address. */
    getAddressInfo: AddressRecord
    /** An address was picked from the list. */
    getAddressData: AddressRecord
    /** The same, for openers that load the address themselves. */
    setAddressId: { id: number }
  }
}

export const emptyAddress = (): AddressRecord => ({
  id: 0,
  name: '',
  mobile: '',
  province: '',
  province_id: 0,
  city: '',
  city_id: 0,
  district: '',
  district_id: 0,
  town: '',
  town_id: 0,
  community: '',
  community_id: 0,
  detail: '',
  is_default: 0,
})

/** The whole address in one line. */
export function addressText({ province, city, district, town, community, detail }: Partial<AddressRecord>) {
  return [province, city, district, town, community, detail].join('')
}

const emoji = /\p{Extended_Pictographic}|\p{Regional_Indicator}|\p{Emoji_Modifier}|\u200d|\ufe0f|\u20e3/gu

export function withoutEmoji(text: string) {
  return text.replace(emoji, '')
}

/** A name keeps what it was when an emoji is put into it; an empty one takes the rest. */
export function acceptedName(typed: string, before: string) {
  const rest = withoutEmoji(typed)
  return rest === typed ? typed : before || rest
}
