import { describe, expect, it } from 'vitest'
import { regions } from '@mall/stock/regions'
import { findByName, findPlace, treeOfRecords } from '@/utils/place/regions'
import { isComplete, pathTo, treeOfBranches } from './regions'

const tree = treeOfRecords([...regions])
const names = (path: { name: string }[]) => path.map(({ name }) => name).join(' ')

describe('a place by its names', () => {
  it.each([
    ['as written', ['浙江省', '杭州市', '西湖区'], '浙江省 杭州市 西湖区'],
    ['without ranks', ['浙江', '杭州', '西湖'], '浙江省 杭州市 西湖区'],
    ['a municipality', ['上海市', '上海市', '浦东新区'], '上海市 上海市 浦东新区'],
    ['a district of another city', ['浙江省', '宁波市', '西湖区'], '浙江省 宁波市'],
    ['an unknown province', ['海南省', '海口市', '秀英区'], ''],
    ['no district', ['广东省', '深圳市', ''], '广东省 深圳市'],
    ['no city', ['江苏省', '', '姑苏区'], '江苏省 苏州市 姑苏区'],
    ['a municipality without itself', ['北京', '', '朝阳区'], '北京市 北京市 朝阳区'],
    ['neither city nor district', ['江苏省', '', ''], '江苏省'],
  ])('%s', (_, [province = '', city, district], found) => {
    const path = findPlace(tree, { province, city, district })
    expect(names(path)).toBe(found)
    expect(isComplete(path)).toBe(found.split(' ').length === 3)
  })

  it('lies in a municipality also where the mall has no city of that name', () => {
    const beijing = {
      id: 1,
      name: '北京市',
      children: [{ id: 2, name: '市辖区', children: [{ id: 3, name: '朝阳区' }] }],
    }
    const path = findPlace([beijing], { province: '北京市', city: '北京市', district: '朝阳区' })
    expect(path.map(({ id }) => id)).toEqual([1, 2, 3])
  })

  it.each([
    ['江北区', ['江北新区', '江北区'], '江北区'],
    ['沙市', ['荆州区', '沙市区'], '沙市区'],
    ['新疆维吾尔自治区', ['内蒙古', '新疆'], '新疆'],
    ['内蒙古', ['新疆', '内蒙古自治区'], '内蒙古自治区'],
    ['城关区', ['城区', '关城区'], undefined],
    ['', ['城区'], undefined],
  ])('"%s" among %j is %s', (name, nodes, found) => {
    expect(
      findByName(
        nodes.map((node) => ({ name: node })),
        name,
      )?.name,
    ).toBe(found)
  })
})

describe('the tree', () => {
  it('is the same from a record keyed by id as from a list', () => {
    const keyed = Object.fromEntries(regions.map((region) => [region.id, region]))
    expect(treeOfRecords(keyed)).toEqual(tree)
  })

  it('ends above the level that is not offered', () => {
    const branches = [
      { id: 1, name: '浙江省', list: [{ id: 2, name: '杭州市', list: [{ id: 3, name: '西湖区' }] }] },
    ]
    expect(treeOfBranches(branches, 2)).toEqual([
      { id: 1, name: '浙江省', children: [{ id: 2, name: '杭州市' }] },
    ])
  })

  it('leads to a district by its id alone', () => {
    const shenzhen = findPlace(tree, { province: '广东', city: '深圳', district: '南山' })
    expect(pathTo(tree, shenzhen[2]?.id ?? 0)).toEqual(shenzhen)
    expect(pathTo(tree, 999)).toEqual([])
  })
})
