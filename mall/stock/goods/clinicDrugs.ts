import type { Product } from './products'

type Row = [name: string, subtitle: string, price: number, shape: 'giftbox' | 'jar', tone: 'mist' | 'sage']

const rows: Row[] = [
  ['阿莫西林胶囊 0.25g×24粒', '门诊处方药房，凭处方配药', 16.8, 'giftbox', 'mist'],
  ['布洛芬缓释胶囊 0.3g×20粒', '门诊处方药房，凭处方配药', 22.5, 'giftbox', 'sage'],
  ['二甲双胍缓释片 0.5g×30片', '门诊处方药房，凭处方配药', 35.9, 'giftbox', 'mist'],
  ['维生素D滴剂 400单位×36粒', '门诊推荐，一天一粒', 58, 'jar', 'sage'],
]

/** What the outpatient clinics sell, most of it on their own prescriptions. Their numbers begin at `firstClinicDrug`. */
export const clinicDrugs = rows.map(([name, subtitle, price, shape, tone]): Product => ({
  name,
  subtitle,
  price,
  shape,
  tone,
  category: '',
  sold: 86,
  story: ['由门诊药房按处方配齐，当天寄出。', '请遵医嘱服用，如有不适请及时复诊。'],
}))
export const firstClinicDrug = 941
