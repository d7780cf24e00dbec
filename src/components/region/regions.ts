import type { RegionBranch, RegionRecord, RegionReply } from '@/utils/api/records/region'

export interface RegionNode {
  id: number
  name: string
  /** Absent on the last level that is offered. */
  children?: RegionNode[]
}

/** Where a picker gets its regions from. */
export interface RegionSource {
  regions: () => Promise<RegionNode[]>
  towns: (districtId: number) => Promise<RegionNode[]>
  communities: (chosen: ChosenRegion) => Promise<RegionNode[]>
}

/** The ids of what is chosen so far, 0 for none. */
export interface ChosenRegion {
  province_id: number
  city_id: number
  district_id: number
  town_id: number
}

export interface RegionChoice {
  province: string
  province_id: number | ''
  city: string
  city_id: number | ''
  district: string
  district_id: number | ''
  /** Where the picker offers towns too. */
  town?: string
  town_id?: number | ''
  /** What an address text or the map gave beyond the region. */
  detail: string
  latitude?: number
  longitude?: number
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

/** The tree of nested lists, cut off below `depth` levels. */
export function treeOfBranches(branches: readonly RegionBranch[], depth: number): RegionNode[] {
  return branches.map(({ id, name, list = [] }) =>
    depth > 1 ? { id, name, children: treeOfBranches(list, depth - 1) } : { id, name },
  )
}

/** From the province down to the region with this id; empty when it isn't in the tree. */
export function pathTo(tree: readonly RegionNode[], id: number): RegionNode[] {
  for (const node of tree) {
    if (node.id === id) return [node]
    const below = pathTo(node.children ?? [], id)
    if (below.length) return [node, ...below]
  }
  return []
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
  const searched = city ? (named?.children ?? []) : cities.flatMap(({ children = [] }) => children)
  const inCity = findByName(searched, district)
  const around = named ?? cities.find(({ children = [] }) => inCity && children.includes(inCity))
  return [inProvince, around, inCity].filter((node) => node !== undefined)
}

/** A region is fully named when nothing is left to choose below it. */
export function isComplete(path: readonly RegionNode[]) {
  return path.length > 0 && !path.at(-1)?.children?.length
}

export function choiceOf([province, city, district]: readonly RegionNode[]): RegionChoice {
  return {
    province: province?.name ?? '',
    province_id: province?.id ?? '',
    city: city?.name ?? '',
    city_id: city?.id ?? '',
    district: district?.name ?? '',
    district_id: district?.id ?? '',
    detail: '',
  }
}
