import { expect, it } from 'vitest'
import { drawLabel } from './drawLabel'
import { dragged, type Grip } from './dragging'
import { getScaleSize, layOutText, type LabelElement, type LabelPicture, type LabelText } from './labels'

const phone = { windowWidth: 375, windowHeight: 812, statusBarHeight: 44 }

it.each([
  ['a high label', [365.2, 810.4], phone, [362, 804]],
  ['a broad label', [1000, 200], phone, [726, 145]],
  ['a label without a size', [0, 0], phone, [726, 726]],
  ['a high label on a low phone', [365.2, 810.4], { ...phone, windowHeight: 500 }, [252, 560]],
] as const)('edits %s as large as the page has room for', (_, [width, height], screen, [wide, high]) => {
  expect(getScaleSize({ width, height }, screen)).toEqual({ width: wide, height: high })
})

const text: LabelText = {
  id: 1,
  left: 20,
  top: 40,
  width: 0,
  rotate: 0,
  zIndex: 1,
  value: '',
  fontSize: 20,
  color: '#000',
  font: '',
  letterSpacing: 0,
  textAlign: 'left',
}
const label = { width: 100, height: 200 }

it.each([
  ['as wide as its words', { value: '高端定制' }, ['高端定制'], 50, [0, 10, 20, 30]],
  ['no wider than the label', { value: '一二三四五六七八九十' }, ['一二三四五六七八九', '十'], 100, [0]],
  ['broken at its width', { value: '高端定制', width: 30 }, ['高端', '定制'], 30, [0, 10]],
  ['with a character in each line at least', { value: '高端', width: 5 }, ['高', '端'], 5, [0]],
  ['with room between letters', { value: '高端', letterSpacing: 3 }, ['高端'], 33, [0, 13]],
  ['centred', { value: '高端', width: 60, textAlign: 'center' }, ['高端'], 60, [20, 30]],
  ['short of its right edge', { value: '高端', width: 60, textAlign: 'right' }, ['高端'], 60, [30, 40]],
] as const)('lays a text out %s', (_, looks, lines, width, starts) => {
  const laid = layOutText({ ...text, ...looks }, label, () => 10)
  const written = lines.map(
    (line, at) =>
      laid.characters
        .filter(({ y }) => y === at * 20)
        .map(({ character }) => character)
        .join('') === line,
  )
  expect(written).not.toContain(false)
  expect(laid).toMatchObject({ width, height: lines.length * 20 })
  expect(laid.characters.slice(0, starts.length).map(({ x }) => x)).toEqual(starts)
})

const picture: LabelPicture = {
  id: 2,
  left: 10,
  top: 10,
  width: 40,
  height: 30,
  rotate: 0,
  zIndex: 2,
  picture: new Image(),
}
const turned = { ...picture, rotate: 90 }

it.each<[string, LabelElement, Grip, [number, number], [number, number], object]>([
  ['moved', picture, 'move', [20, 20], [25, 12], { left: 15, top: 2 }],
  ['kept in reach', picture, 'move', [20, 20], [-500, 900], { left: -20, top: 180 }],
  ['turned about its middle', picture, 'turn', [50, 25], [30, 45], { rotate: 90 }],
  ['turned about its corner', text, 'turn', [70, 45], [20, 95], { rotate: 90 }],
  ['grown on both sides alike', picture, 'corner', [40, 50], [58, 74], { width: 55, height: 45 }],
  ['kept above nothing', picture, 'corner', [50, 40], [10, 10], { width: 15, height: 10 }],
  ['narrowed from the left', picture, 'left', [10, 20], [900, 20], { left: 40, width: 10 }],
  ['widened up to the left edge', picture, 'left', [10, 20], [-90, 20], { left: 0, width: 50 }],
  ['widened up to the right edge', picture, 'right', [50, 20], [900, 20], { width: 90 }],
  ['lowered from below', picture, 'bottom', [20, 40], [20, -90], { height: 10 }],
  ['widened along itself', turned, 'right', [30, 45], [30, 55], { width: 50 }],
  ['set larger from above', text, 'top', [40, 40], [40, 30], { top: 30, fontSize: 30 }],
  ['set smaller from below', text, 'bottom', [40, 60], [40, 0], { fontSize: 10 }],
  ['broken earlier', text, 'right', [70, 50], [0, 50], { width: 20 }],
])('an element is %s', (_, element, grip, [fromX, fromY], [toX, toY], changes) => {
  const size = element === text ? { width: 50, height: 20 } : picture
  const changed = dragged(
    element,
    size,
    grip,
    [
      { x: fromX, y: fromY },
      { x: toX, y: toY },
    ],
    label,
  )
  const rounded = Object.entries(changed).map(([name, value]) => [name, Math.round(value * 100) / 100])
  expect(Object.fromEntries(rounded)).toEqual(changes)
})

it('prints what lies on top last, whatever it is', () => {
  const drawn: string[] = []
  const draws = { drawImage: () => drawn.push('picture'), fillText: (letter: string) => drawn.push(letter) }
  const context = new Proxy({}, { get: (_, name) => Reflect.get(draws, name) ?? (() => {}), set: () => true })
  const elements = [picture, { ...text, value: '下' }, { ...text, value: '上', zIndex: 3 }]
  drawLabel(context as CanvasRenderingContext2D, { size: label, background: new Image(), elements }, 1)
  expect(drawn).toEqual(['picture', '下', 'picture', '上'])
})
