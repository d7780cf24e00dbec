/*
 * Leads through a choice of car step by step: brand, model, displacement, year and trim. The
 * brands come grouped by letter, and each further question carries the choices made so far, so no
 * state is kept between steps.
 */
import { carModelApi, type CarBrand } from '@/routes/plugins3/CarModel/api'
import { answer, refuse } from '../../engine'
import { sample } from '../../engine/samples'

sample('/plugins3/CarModel/query', {}, { title: '车型查询' })

/** Models of each brand, by the kind of car. */
const brands: { letter: string; name: string; models: Record<string, string[]> }[] = [
  { letter: 'B', name: '白鹭', models: { 轿车: ['E3', 'E5'], 微型车: ['Mini'] } },
  { letter: 'B', name: '北辰', models: { 轿车: ['N5', 'N7'], SUV: ['X5'] } },
  { letter: 'C', name: '长汀', models: { SUV: ['H6', 'H9'] } },
  { letter: 'C', name: '晨野', models: { 皮卡: ['P1'], SUV: ['C2'] } },
  { letter: 'Q', name: '青骓', models: { 轿车: ['A4', 'A6'], 旅行车: ['V6'] } },
  { letter: 'Y', name: '远屿', models: { 轿车: ['S3'], SUV: ['X7'], MPV: ['M8'] } },
]

const names = (texts: readonly string[]) => texts.map((levelName) => ({ levelName }))

answer(carModelApi.brands, () => {
  const found: Record<string, CarBrand[]> = {}
  // The id is the position in brands plus one, and the next step subtracts it again. Reordering
  // the list therefore changes what an id means.
  for (const [index, { letter, name }] of brands.entries())
    (found[letter] ??= []).push({ levelId: index + 1, levelName: name, imageUrl: `/static/car/${name}.svg` })
  return found
})

answer(carModelApi.next, ({ levelId, model, displacement, year }) => {
  // An id of 0 or one past the end finds no brand and is refused.
  const { models } = brands[levelId - 1] ?? refuse('品牌不存在')
  // The first choice still missing decides the reply. With all of them given, the trims come as
  // full names, such as 2025款 1.5T 豪华版.
  if (!model)
    return Object.entries(models).map(([levelName, found]) => ({ levelName, children: names(found) }))
  if (!displacement) return names(['1.5L', '1.5T', '2.0T'])
  if (!year) return names(['2026款', '2025款', '2024款'])
  return names(['舒适版', '豪华版', '旗舰版'].map((level) => `${year} ${displacement} ${level}`))
})
