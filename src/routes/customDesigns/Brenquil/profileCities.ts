import { isRecord } from '@/utils/values/data'
import type { MemberProfile, OptionKey } from './members'

/** A city that a partner may come from. */
export interface WantedCity {
  label: string
  cityId: OptionKey
}

/** The name of a city in any of the forms in which profiles have kept it. */
export function formatCityLabel(city: unknown): string {
  if (!isRecord(city)) return String(city ?? '')
  const { label, name, reg_prov_name, reg_area_name, cityName } = city
  if (typeof label === 'string') return label
  if (typeof name === 'string') return name
  if (reg_prov_name || reg_area_name) return [reg_prov_name, reg_area_name].filter(Boolean).join(' ')
  return String(cityName ?? '')
}

function idOf(city: unknown): OptionKey {
  const { cityId, value, label } = isRecord(city) ? city : { cityId: city }
  const id = [cityId, value, label].find((known) => known !== undefined && known !== null && known !== '')
  return typeof id === 'number' || typeof id === 'string' ? id : formatCityLabel(city)
}

/** The cities of a profile, which keeps their ids and their names apart, and in some records only one of both. */
export function normalizeCityList({
  domicile_require,
  domicile_require_name,
}: Pick<MemberProfile, 'domicile_require' | 'domicile_require_name'>): WantedCity[] {
  const names = domicile_require_name ?? []
  if (!domicile_require?.length)
    return names.map((city) => ({ label: formatCityLabel(city), cityId: idOf(city) }))
  return domicile_require.map((cityId, index) => ({ label: formatCityLabel(names[index] ?? cityId), cityId }))
}
