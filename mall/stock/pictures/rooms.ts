import { pickBy } from './icons'
import { css, ellipse, line, Paint, rect, wood, type Colour } from './paint'
import { tones, type ShapeName, type ToneName } from './names'
import { shapes } from './shapes'

const width = 800
const height = 600
const floor = 450

const walls = ['cream', 'sage', 'mist', 'sand', 'rose'] as const

/** A thing from the mall's goods, standing in the room. */
const stand = (paint: Paint, shape: ShapeName, tone: ToneName, x: number, y: number, scale: number) =>
  `<g transform="translate(${x - 200 * scale} ${y - 310 * scale}) scale(${scale})">${shapes[shape](paint, tones[tone])}</g>`

function sofa(paint: Paint, colour: Colour) {
  const cushion = (x: number) => rect(x, 366, 150, 56, 14, paint.flat(colour, 0.8))
  return (
    rect(210, 290, 380, 130, 26, paint.flat(colour)) +
    cushion(246) +
    cushion(404) +
    rect(186, 340, 64, 112, 22, css(colour, -5)) +
    rect(550, 340, 64, 112, 22, css(colour, -5)) +
    rect(210, 420, 380, 40, 10, css(colour, -9)) +
    rect(222, 460, 12, 22, 3, css(wood, -20)) +
    rect(566, 460, 12, 22, 3, css(wood, -20))
  )
}

function bed(paint: Paint, colour: Colour) {
  return (
    rect(190, 240, 420, 200, 18, paint.flat(wood)) +
    rect(206, 360, 388, 100, 18, '#fbf8f2') +
    rect(240, 330, 140, 54, 20, '#fff') +
    rect(420, 330, 140, 54, 20, '#fff') +
    rect(198, 396, 404, 92, 16, paint.flat(colour))
  )
}

function kitchen(paint: Paint, colour: Colour) {
  const door = (x: number, y: number, tall: number) =>
    rect(x, y, 116, tall, 4, paint.flat(colour)) + rect(x + 92, y + tall / 2 - 14, 5, 28, 2, css(wood, -18))
  return (
    [150, 274, 398, 522].map((x) => door(x, 336, 138)).join('') +
    rect(138, 318, 512, 18, 3, '#f4f1ec') +
    [150, 274].map((x) => door(x, 96, 104)).join('') +
    stand(paint, 'casserole', 'berry', 470, 318, 0.36) +
    stand(paint, 'jar', 'sand', 590, 318, 0.3)
  )
}

const furniture: Record<string, typeof sofa> = { living: sofa, bedroom: bed, kitchen }

/** A room that has been done up: "living-2"; the number picks its colours. */
export function roomPicture(name: string) {
  const paint = new Paint()
  const [kind = ''] = name.split('-')
  const wall = tones[pickBy(name, walls) ?? 'cream']
  const colour = tones[pickBy(`${name}s`, ['moss', 'clay', 'ink', 'amber', 'jade'] as const) ?? 'moss']
  const boards = [0, 1, 2, 3].map((at) =>
    line(`M0 ${floor + 22 + at * 36}H${width}`, css(wood, 6), 2, 'opacity=".6"'),
  )
  const pane = (x: number) => rect(x, 110, 76, 150, 2, paint.flat([200, 48, 84]))
  return paint
    .svg(
      rect(0, 0, width, height, 0, paint.flat([wall[0], wall[1] * 0.6, 88])) +
        rect(0, floor, width, height - floor, 0, paint.flat([wood[0], 38, 68])) +
        boards.join('') +
        rect(0, floor - 12, width, 12, 0, '#fff') +
        rect(628, 100, 172, 170, 4, '#fff') +
        pane(636) +
        pane(718) +
        ellipse(400, 506, 330, 44, css(colour, 30), 'opacity=".55"') +
        (furniture[kind] ?? sofa)(paint, colour) +
        stand(paint, 'plant', 'white', 706, 482, 0.62) +
        (kind === 'kitchen' ? '' : stand(paint, 'lamp', 'cream', 92, 478, 0.7)),
      width,
      height,
    )
    .replace('<svg ', '<svg preserveAspectRatio="xMidYMid slice" ')
}
