import { listed, Refusal } from '@/utils/server/failure'
import { brandFoodApi } from './api'
import { chainAnswer } from './chainAnswer'

const nowhere = '获取城市列表失败'

/** How the chains name a city; fails where they don't know it. */
export async function findCityId(city = '') {
  const call = brandFoodApi.getCityCode.reply({ keyword: city }, { showLoading: true })
  const list = await listed(chainAnswer(call, nowhere))
  // Asked for nothing they answer all cities.
  const cityId = city && list[0]?.cityId
  if (!cityId) throw new Refusal({ code: 1, msg: nowhere, data: null })
  return cityId
}
