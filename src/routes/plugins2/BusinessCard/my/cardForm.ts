import type { CardRecord, CardSaveRequest, CardTemplate } from '@/editions/businessCards/records'

/** Department and position, as one reads them. */
export type CardPosition = Pick<CardSaveRequest, 'department_id' | 'position_id'> & { text: string }
export type CompanyPlace = Pick<CardSaveRequest, 'address' | 'lat' | 'lng'>
export type ActiveCity = Pick<CardSaveRequest, 'active_city' | 'province_id' | 'city_id'>

type ChosenTogether = keyof CardPosition | keyof CompanyPlace | keyof ActiveCity
type Typed = Omit<CardSaveRequest, ChosenTogether | 'card_token' | 'delete_tag'>

/** A card while it is written: what is chosen together is one value. */
export interface CardForm extends Typed {
  wechat_code: string
  position: CardPosition
  place: CompanyPlace
  city: ActiveCity
  person?: undefined
  shown?: undefined
}

/** The first position that the organisation presets. */
function presetPosition({ department = [], default_department_id }: CardTemplate): CardPosition {
  for (const { id: department_id, name, departmentPosition = [] } of department) {
    const position = departmentPosition.find(({ id }) => id === default_department_id)
    if (position) return { department_id, position_id: position.id, text: `${name}/${position.name}` }
  }
  return { department_id: 0, position_id: 0, text: '' }
}

function positionOf({ department_id, position_id = 0, department_name, position_name }: CardRecord) {
  if (!department_id) return undefined
  return { department_id, position_id, text: [department_name, position_name].join(' / ') }
}

/** What the organisation gives a new card to begin with. */
function presetCard({ video_url, ...template }: CardTemplate): CardRecord {
  const { images, company, address, lat, lng, video_cover_pic, share_pic } = template
  return { images, company, address, lat, lng, video_cover_pic, share_pic, video: video_url }
}

/** A saved card keeps what it has: of the organisation's it takes only the introduction, and a position, when it has none. */
export function cardFormOf(template: CardTemplate, saved?: CardRecord): CardForm {
  const card = saved ?? presetCard(template)
  const { address, lat, lng } = card
  return {
    id: card.id ?? '',
    avatar_url: card.avatar_url ?? '',
    position: positionOf(card) ?? presetPosition(template),
    mobile: card.mobile ?? '',
    nickname: card.nickname ?? '',
    phone_key_text: card.phone_key_text || '座机',
    phone: card.phone ?? '',
    email: card.email ?? '',
    wechat: card.wechat ?? '',
    company: card.company ?? '',
    place: { address: address ?? '', lat, lng },
    wechat_code: card.wechat_code ?? '',
    sex: card.sex ?? '',
    marry_status: card.marry_status ?? '',
    zodiac: String(card.zodiac ?? ''),
    education_id: card.education_id ?? '',
    city: { active_city: card.active_city ?? '', province_id: '', city_id: '' },
    industry: card.industry ?? [],
    identity_tags: card.identity_tags ?? [],
    supply_resources: card.supply_resources ?? [],
    need_resources: card.need_resources ?? [],
    tags: card.tags ?? [],
    sign: card.sign || template.sign || '',
    video: card.video ?? '',
    video_cover_pic: card.video_cover_pic ?? '',
    share_pic: card.share_pic ?? '',
    images: card.images ?? [],
  }
}

export function cardRequestOf(form: CardForm, card_token: string): CardSaveRequest {
  const { position, place, city, wechat_code, ...typed } = form
  const { department_id, position_id } = position
  return {
    ...typed,
    ...place,
    ...city,
    department_id,
    position_id,
    wechat_code: wechat_code || undefined,
    card_token,
    delete_tag: [],
  }
}
