import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import { areaPartnerApi } from './api'
import { districtPage, statusTabs } from './rewardContent'

/** What the districts of a province or of a city have sold. */
export default withQuery({ type: '', province: 0, city: 0, cid: 0 }, ({ type, province, city, cid }) => {
  const isProvince = type === '1'

  const regions = useLoad(
    () => areaPartnerApi.getAreaList(isProvince ? { pid: province, level: 2 } : { pid: city, level: 3 }),
    { isPart: true },
  )
  const narrowedTo = (id: number | '') => (isProvince ? { city: id } : { area_id: id })

  return defineLedger({
    title: isProvince ? '省级业绩奖励' : '市级业绩奖励',
    info: areaPartnerApi.getUserData,
    tabs: statusTabs,
    list: areaPartnerApi.getProvinceAchievement,
    query: { province, city: isProvince ? '' : city, area_id: '', cid },
    limit: 10,
    filters: () => [
      {
        kind: 'choice',
        title: isProvince ? '选择城市' : '选择区域',
        placeholder: isProvince ? '请选择市级' : '请选择区级',
        options: [
          { name: '全部', query: narrowedTo('') },
          ...(regions.data ?? []).map(({ id, name }) => ({ name, query: narrowedTo(id) })),
        ],
      },
    ],
    row: (region, _, { config }) => ({
      title: [region.province_name, region.city_name, region.area_name].filter(Boolean).join(' '),
      opens: districtPage(region.area_id, region.cid),
      lines: {
        ...(config?.show_province && {
          [`${region.province_name || '全省'}总业绩(元)`]: region.province_achievement,
        }),
        ...(config?.show_city && { [`${region.city_name || '全市'}总业绩(元)`]: region.city_achievement }),
        ...(config?.show_area && { [`${region.area_name || '全区'}总业绩(元)`]: region.area_achievement }),
      },
    }),
  })
})
