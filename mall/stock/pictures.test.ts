import { expect, it } from 'vitest'
import { drawPicture, pageCode } from './pictures'
import { shapeNames } from './pictures/names'
import { codePicture } from './pictures/scenes'

function problemOf(path: string) {
  const drawn = new DOMParser().parseFromString(drawPicture(path), 'image/svg+xml')
  const problem =
    drawn.querySelector('parsererror')?.textContent ?? /undefined|NaN/.exec(drawPicture(path))?.[0]
  return problem && `${path}: ${problem}`
}

it('draws every goods, light or dark, in every view', () => {
  const names = shapeNames.flatMap((shape) => [`${shape}-cream`, `${shape}-charcoal`])
  const paths = [...names, 'mug-mist-scene', 'mug-mist-close'].map((name) => `/static/goods/${name}.svg`)
  expect(paths.map(problemOf).filter(Boolean)).toEqual([])
})

it.each([
  ['a banner of its own', '/static/diy/banner/tea-tile.svg', '春茶上新'],
  ['a store by its number', '/static/store/2.svg', '青禾生活馆'],
  ['a store without a picture, under no name', '/static/diy/default-store.png', '欢迎光临'],
  ['a room that has been done up', '/static/room/kitchen-3.svg', '<svg'],
  ['a shop by its name', '/static/store/巷口咖啡.svg', '巷口咖啡'],
  ['a button by its words', '/static/addons/scratch/start_btn.png', '立即开始'],
  ['an address that nobody drew', '/static/addons/Unheard/of/thing.gif', '<svg'],
  ['a name with letters that XML reserves', '/static/store/茶 & <酒>.svg', '茶酒'],
])('draws %s', (_, path, words) => {
  expect(problemOf(path)).toBeUndefined()
  expect(drawPicture(path)).toContain(words)
})

it('leads by its codes to the mall that has drawn them', () => {
  const path = decodeURIComponent(pageCode('/plugins/Recommen/detail', { id: 1 }))
  const home = 'http://192.168.0.7:5173'
  expect(drawPicture(path, home)).toBe(codePicture(`${home}/plugins/Recommen/detail?id=1`))
})
