/** A place picked on the map, split as address forms keep it. */
export interface AddressParts {
  REGION_PROVINCE: string
  REGION_CITY: string
  /** The district or county. */
  REGION_COUNTRY: string
  ADDRESS: string
}

const municipalities = ['北京市', '天津市', '上海市', '重庆市']
const province = /^(.{2,8}?(?:省|自治区|特别行政区)|北京市|天津市|上海市|重庆市)/
const city = /^(.{2,12}?(?:自治州|地区|盟|市))/
// 新市区, 沙市区 and 津市市 have a sign of their kind in their names. Some cities have no districts: there the town or quarter
// stands in their place.
const district = /^(.市[区市]|.[^街镇号\d]{0,14}?(?:自治县|自治旗|区|县|市|旗)|.{1,10}?(?:街道|镇))/

/** Splits the address of a picked place; nothing when it doesn't begin with province, city and district. */
export function getAddrInfo({ address, name }: { address: string; name: string }): AddressParts | undefined {
  const text = address.replace(/\s+/g, '')
  const [, REGION_PROVINCE] = province.exec(text) ?? []
  if (!REGION_PROVINCE) return undefined
  let rest = text.slice(REGION_PROVINCE.length)
  // A municipality is its own city, and some maps write it twice.
  if (municipalities.includes(REGION_PROVINCE) && !rest.startsWith(REGION_PROVINCE))
    rest = REGION_PROVINCE + rest
  const [, REGION_CITY] = city.exec(rest) ?? []
  if (!REGION_CITY) return undefined
  rest = rest.slice(REGION_CITY.length)
  const [, REGION_COUNTRY] = district.exec(rest) ?? []
  if (!REGION_COUNTRY) return undefined
  const street = rest.slice(REGION_COUNTRY.length)
  return {
    REGION_PROVINCE,
    REGION_CITY,
    REGION_COUNTRY,
    ADDRESS: street.includes(name) ? street : street + name,
  }
}
