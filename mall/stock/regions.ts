/*
 * Reads an indented text once, at load, into a flat list of provinces, cities and districts that
 * are tied together by `parent_id`. Lookups search that list or climb it from a district to its
 * province. Towns and communities aren't stored: they are made on request, with ids that continue
 * those of their parent.
 */
import type { CommunityRecord, RegionRecord, TownRecord } from '@/utils/api/records/region'

/** Province, then a line for each city with its districts; one city has none. */
const places = `
浙江省
  杭州市 西湖区 上城区 拱墅区 滨江区 萧山区 余杭区 临平区 钱塘区 富阳区 临安区 桐庐县
  宁波市 海曙区 江北区 北仑区 镇海区 鄞州区 奉化区 余姚市 慈溪市
  温州市 鹿城区 龙湾区 瓯海区 乐清市 瑞安市
  嘉兴市 南湖区 秀洲区 桐乡市 海宁市
  绍兴市 越城区 柯桥区 上虞区 诸暨市
江苏省
  南京市 玄武区 秦淮区 建邺区 鼓楼区 浦口区 栖霞区 雨花台区 江宁区
  苏州市 姑苏区 虎丘区 吴中区 相城区 吴江区 昆山市 常熟市
  无锡市 梁溪区 锡山区 惠山区 滨湖区 新吴区 江阴市 宜兴市
  常州市 天宁区 钟楼区 新北区 武进区
上海市
  上海市 黄浦区 徐汇区 长宁区 静安区 普陀区 虹口区 杨浦区 闵行区 浦东新区 松江区
北京市
  北京市 东城区 西城区 朝阳区 海淀区 丰台区 石景山区 通州区 昌平区 大兴区
广东省
  广州市 越秀区 荔湾区 海珠区 天河区 白云区 黄埔区 番禺区
  深圳市 福田区 罗湖区 南山区 盐田区 宝安区 龙岗区 龙华区
  佛山市 禅城区 南海区 顺德区
  珠海市 香洲区 斗门区 金湾区
  中山市
四川省
  成都市 锦江区 青羊区 金牛区 武侯区 成华区 龙泉驿区 双流区 郫都区 都江堰市
  绵阳市 涪城区 游仙区 江油市
  乐山市 市中区 峨眉山市
`

const townNames: Record<string, string[]> = {
  西湖区: ['翠苑街道', '文新街道', '古荡街道', '西溪街道', '北山街道', '转塘街道', '三墩镇'],
  余杭区: ['五常街道', '仓前街道', '闲林街道', '良渚街道', '瓶窑镇'],
  姑苏区: ['平江街道', '沧浪街道', '金阊街道', '双塔街道'],
  浦东新区: ['陆家嘴街道', '花木街道', '张江镇', '川沙新镇'],
  朝阳区: ['建外街道', '三里屯街道', '望京街道', '酒仙桥街道'],
  天河区: ['石牌街道', '林和街道', '猎德街道', '五山街道'],
  南山区: ['粤海街道', '南头街道', '蛇口街道', '沙河街道'],
  武侯区: ['浆洗街街道', '玉林街道', '桂溪街道'],
}
const usualTowns = ['城中街道', '城东街道', '城西街道', '城南街道']
const communityNames = ['青禾苑', '湖畔花园', '桂语里', '秋水新村']

function readPlaces() {
  const found: RegionRecord[] = []
  let provinceId = 0
  for (const line of places.trim().split('\n')) {
    const [first = '', ...districts] = line.trim().split(' ')
    // Indentation alone tells a city from a province, so a city line that lost its blanks would
    // start a new province.
    if (!line.startsWith(' ')) {
      provinceId += 10_000
      found.push({ id: provinceId, name: first, level: 1, parent_id: 0 })
      continue
    }
    // Counts the cities found so far, as districts have the city for a parent: 杭州市 gets 10100, 宁波市
    // 10200, and 西湖区, the first district of 杭州市, 10101. A city has room for 99 districts.
    const cities = found.filter((region) => region.parent_id === provinceId)
    const cityId = provinceId + (cities.length + 1) * 100
    found.push({ id: cityId, name: first, level: 2, parent_id: provinceId })
    districts.forEach((name, index) =>
      found.push({ id: cityId + index + 1, name, level: 3, parent_id: cityId }),
    )
  }
  return found
}

/** Six provinces with their main cities and districts. */
export const regions: readonly RegionRecord[] = readPlaces()

/**
 * Gives an empty list for an id that is no district's, and the usual four towns where the district
 * has no names of its own. The first town of 10101 is 1010101.
 */
export function townsOf(districtId: number): TownRecord[] {
  const district = regions.find(({ id, level }) => level === 3 && id === districtId)
  const names = district ? (townNames[district.name] ?? usualTowns) : []
  return names.map((name, index) => ({ id: districtId * 100 + index + 1, name }))
}

/**
 * Doesn't look the town up: any number gets the same four names.
 */
export function communitiesOf(townId: number): CommunityRecord[] {
  return communityNames.map((community_name, index) => ({ id: townId * 100 + index + 1, community_name }))
}

/** The district and what it lies in. */
export function districtAt(id: number) {
  // Only a district has two regions above it, so the id of a city or province ends in undefined.
  const [district, city, province] = upwards(id)
  if (!district || !city || !province) return undefined
  return {
    province: province.name,
    province_id: province.id,
    city: city.name,
    city_id: city.id,
    district: district.name,
    district_id: district.id,
  }
}

/** As most records name a place: without the ids. */
export const regionNames = (place: ReturnType<typeof districtAt>) =>
  place && { province: place.province, city: place.city, district: place.district }

/**
 * The climb ends at `parent_id` 0, which no region has as its id; an unknown id gives an empty
 * list.
 */
function upwards(id: number): RegionRecord[] {
  const region = regions.find((one) => one.id === id)
  return region ? [region, ...upwards(region.parent_id)] : []
}

/** Finds the district that a text names, with or without its province. */
export function districtIn(text: string) {
  const named = (region: RegionRecord) => text.includes(region.name.replace(/[省市]$/, ''))
  // The district must stand in full, its city may lack 市, and the province isn't asked for:
  // `slice(1, 2)` leaves just the city. The first match in list order wins.
  const district = regions.find(
    (region) =>
      region.level === 3 && text.includes(region.name) && upwards(region.id).slice(1, 2).every(named),
  )
  return district && districtAt(district.id)
}
