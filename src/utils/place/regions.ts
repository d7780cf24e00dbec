import type { RegionRecord, RegionReply } from '@/utils/api/records/region'

export interface RegionNode {
  id: number
  name: string
  /** Absent on the last level that is offered. */
  children?: RegionNode[]
}

export interface PlaceNames {
  province: string
  city?: string
  district?: string
  town?: string
  detail?: string
}

const districtLevel = 3

/** The tree of a flat collection, in the order of the collection, cut off below `depth` levels. */
export function treeOfRecords(reply: RegionReply, depth = districtLevel): RegionNode[] {
  const records = Object.values(reply ?? {}).filter(({ level }) => level <= depth)
  const toNode = ({ id, name, level }: RegionRecord): RegionNode =>
    level < depth ? { id, name, children: [] } : { id, name }
  const nodes = new Map(records.map((record) => [record.id, toNode(record)]))
  const provinces: RegionNode[] = []
  for (const { id, level, parent_id } of records) {
    const node = nodes.get(id)
    const siblings = level === 1 ? provinces : nodes.get(parent_id)?.children
    if (node) siblings?.push(node)
  }
  return provinces
}

function withoutRank(name: string) {
  return name.replace(/(特别行政区|自治[区州县]|地区|[省市区县])$/, '') || name
}

/** Whole names first, then without their rank ("浙江省", "浙江"), then a short name for a long one ("新疆", "新疆维吾尔自治区"). */
export function findByName<Node extends { name: string }>(
  nodes: readonly Node[],
  name: string,
): Node | undefined {
  const short = withoutRank(name)
  const begins = (long: string, part: string) => part.length > 1 && long.startsWith(part)
  return (
    nodes.find((node) => node.name === name) ??
    nodes.find((node) => withoutRank(node.name) === short) ??
    nodes.find(
      (node) => begins(name, withoutRank(node.name)) || begins(node.name, name) || begins(node.name, short),
    )
  )
}

/**
 * The regions that a place's names mean, level by level; ends at the first name that no region of its level bears.
 * "江苏省昆山市" names no city: the district is then looked for in all of them.
 */
export function findPlace(
  tree: readonly RegionNode[],
  { province, city = '', district = '' }: PlaceNames,
): RegionNode[] {
  const inProvince = findByName(tree, province)
  if (!inProvince) return []
  const cities = inProvince.children ?? []
  const named = findByName(cities, city)
  // Beijing is a city of its own, below which some malls list "市辖区".
  const isOpen = !city || withoutRank(city) === withoutRank(province)
  const searched = named?.children ?? (isOpen ? cities.flatMap(({ children = [] }) => children) : [])
  const inCity = findByName(searched, district)
  const around = named ?? cities.find(({ children = [] }) => inCity && children.includes(inCity))
  return [inProvince, around, inCity].filter((node) => node !== undefined)
}
