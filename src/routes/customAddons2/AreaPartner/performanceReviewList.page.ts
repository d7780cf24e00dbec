import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { isLoginMissing, reportFailure } from '@/utils/server/failure'
import { areaPartnerApi } from './api'
import { districtPage, statusTabs } from './rewardContent'

/** Totals and regions to choose from are there without each other. */
async function unlessRefused<Data>(call: Promise<Data>) {
  try {
    return await call
  } catch (failure) {
    if (isLoginMissing(failure)) throw failure
    reportFailure(failure)
    return undefined
  }
}

/** What the districts of a province or of a city have sold. */
export default withQuery({ type: '', province: 0, city: 0, cid: 0 }, ({ type, province, city, cid }) => {
  const isProvince = type === '1'

  async function load() {
    const [summary, regions] = await Promise.all([
      unlessRefused(areaPartnerApi.getUserData()),
      unlessRefused(
        areaPartnerApi.getAreaList(isProvince ? { pid: province, level: 2 } : { pid: city, level: 3 }),
      ),
    ])
    return { config: summary?.config, regions: regions ?? [] }
  }
  const narrowedTo = (id: number | '') => (isProvince ? { city: id } : { area_id: id })

  return defineLedger({
    title: isProvince ? '省级业绩奖励' : '市级业绩奖励',
    info: load,
    tabs: statusTabs,
    list: areaPartnerApi.getProvinceAchievement,
    query: { province, city: isProvince ? '' : city, area_id: '', cid },
    limit: 10,
    filters: ({ regions = [] }) => [
      {
        kind: 'choice',
        title: isProvince ? '选择城市' : '选择区域',
        placeholder: isProvince ? '请选择市级' : '请选择区级',
        options: [
          { name: '全部', query: narrowedTo('') },
          ...regions.map(({ id, name }) => ({ name, query: narrowedTo(id) })),
        ],
      },
    ],
    row: (region, _, { config }) => ({
      title: [region.province_name, region.city_name, region.area_name].filter(Boolean).join(' '),
      opens: districtPage(region.area_id, region.cid),
      lines: {
        ...(config?.show_province && { [`${region.province_name}总业绩(元)`]: region.province_achievement }),
        ...(config?.show_city && { [`${region.city_name}总业绩(元)`]: region.city_achievement }),
        ...(config?.show_area && { [`${region.area_name}总业绩(元)`]: region.area_achievement }),
      },
    }),
  })
})
