import type { ClinicStore } from '@/routes/customDesigns/Zentaro/api'
import { asPlace, knownPlaces } from '@/platform/standInPlaces'
import { refuse, slice, type Mall } from '../../engine'
import { nearestFirst, type From } from '../../engine/distance'

/** Whoever tries the mall can run these: what is given back to them waits for an answer. */
export const staffedClinics = [1, 2]

/** The chain's clinics. One keeps its hours to itself. */
const clinics = slice(() =>
  knownPlaces.map(asPlace).map(({ name, address, latitude, longitude }, index) => ({
    id: index + 1,
    store_name: `安和门诊·${name}店`,
    address,
    latitude,
    longitude,
    shop_mobile: `0571-8800${1001 + index}`,
    ...(index % 4 !== 2 && { business_time_start: '08:00', business_time_end: '17:30' }),
    ...(index % 3 !== 1 && { logo_img: `/static/store/${index + 1}.svg` }),
  })),
)

export const clinicById = (mall: Mall, id: number | string) =>
  mall.of(clinics).find((clinic) => clinic.id === Number(id)) ?? refuse('门诊不存在')

/** The nearest first, with how far it is in kilometres. */
export function clinicsNear(mall: Mall, query: From): ClinicStore[] {
  return nearestFirst(mall.of(clinics), query).map(({ one, metres }) => ({
    ...one,
    distance: Number((metres / 1000).toFixed(2)),
  }))
}
