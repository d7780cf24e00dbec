/** Hue, saturation and lightness. */
export type Colour = readonly [hue: number, saturation: number, lightness: number]

export function css([hue, saturation, lightness]: Colour, lighter = 0, alpha = 1) {
  const light = Math.max(0, Math.min(100, lightness + lighter))
  return `hsl(${hue} ${saturation}% ${light}%${alpha < 1 ? ` / ${alpha}` : ''})`
}

type Stop = [offset: number, colour: string]

/** Collects the gradients and filters of one picture; its methods return what `fill` and `filter` take. */
export class Paint {
  private readonly defs: string[] = []

  private define(element: (id: string) => string) {
    const id = `d${this.defs.length}`
    this.defs.push(element(id))
    return `url(#${id})`
  }

  gradient(stops: readonly Stop[], vector = 'x2="0" y2="1"', kind: 'linear' | 'radial' = 'linear') {
    const marks = stops.map(([offset, colour]) => `<stop offset="${offset}" stop-color="${colour}"/>`)
    return this.define((id) => `<${kind}Gradient id="${id}" ${vector}>${marks.join('')}</${kind}Gradient>`)
  }

  /** Something round that stands: lit from the left. */
  round(colour: Colour, depth = 1) {
    const stops = [
      [0, -9],
      [0.14, 1],
      [0.32, 7],
      [0.55, 0],
      [0.85, -10],
      [1, -14],
    ] as const
    return this.gradient(
      stops.map(([offset, lighter]) => [offset, css(colour, lighter * depth)]),
      'x2="1" y2="0"',
    )
  }

  /** Something flat: lit from above. */
  flat(colour: Colour, depth = 1) {
    return this.gradient(
      [
        [0, css(colour, 4 * depth)],
        [1, css(colour, -6 * depth)],
      ],
      'x2=".35" y2="1"',
    )
  }

  ball(colour: Colour) {
    return this.gradient(
      [
        [0, css(colour, 11)],
        [0.5, css(colour)],
        [1, css(colour, -15)],
      ],
      'cx=".36" cy=".3" r=".75"',
      'radial',
    )
  }

  /** A light that fades to nothing. */
  glow(colour: Colour, alpha = 0.8) {
    return this.gradient(
      [
        [0, css(colour, 0, alpha)],
        [1, css(colour, 0, 0)],
      ],
      'r=".5"',
      'radial',
    )
  }

  blur(radius: number) {
    return this.define(
      (id) =>
        `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${radius}"/></filter>`,
    )
  }

  clip(shape: string) {
    return this.define((id) => `<clipPath id="${id}">${shape}</clipPath>`)
  }

  svg(content: string, width = 400, height = 400) {
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><defs>${this.defs.join('')}</defs>${content}</svg>`
  }
}

/** Draws a thing of some colour on a field of 400 by 400, standing at 310. */
export type Draw = (paint: Paint, colour: Colour) => string

export const serif = `font-family="'Songti SC','Noto Serif CJK SC',serif"`
export const sans = `font-family="'PingFang SC','Noto Sans CJK SC',sans-serif"`

export const wood: Colour = [30, 40, 58]
export const paper: Colour = [40, 36, 94]
export const steel: Colour = [210, 6, 74]
export const brass: Colour = [40, 50, 58]
export const leaf: Colour = [118, 26, 38]

/** The shadow that a thing throws on the table: a dark line where it stands, and a soft one to the right. */
export function shadow(paint: Paint, x: number, width: number, y = 312) {
  return `<ellipse cx="${x + width * 0.28}" cy="${y + 4}" rx="${width * 1.05}" ry="${width * 0.13 + 6}" fill="#3b2f2a" opacity=".2" filter="${paint.blur(11)}"/><ellipse cx="${x + 3}" cy="${y}" rx="${width}" ry="${Math.max(4, width * 0.07)}" fill="#2d2320" opacity=".42" filter="${paint.blur(4)}"/>`
}

export function rect(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
  more = '',
) {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`
}

export function path(d: string, fill: string, more = '') {
  return `<path d="${d}" fill="${fill}" ${more}/>`
}

export function line(d: string, colour: string, width: number, more = '') {
  return `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`
}

export function ellipse(cx: number, cy: number, rx: number, ry: number, fill: string, more = '') {
  return `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`
}

/** A standing cylinder, seen a little from above. */
export function cylinder(
  x: number,
  top: number,
  bottom: number,
  rx: number,
  fill: string,
  lid?: string,
  ry = rx * 0.16,
) {
  const wall = `M${x - rx} ${top}V${bottom}A${rx} ${ry} 0 0 0 ${x + rx} ${bottom}V${top}Z`
  return path(wall, fill) + (lid ? ellipse(x, top, rx, ry, lid) : '')
}

/** A long soft reflection of the window. */
export function shine(x: number, y: number, width: number, height: number, alpha = 0.4) {
  return rect(x, y, width, height, width / 2, '#fff', `opacity="${alpha}"`)
}

/** The shop's paper label with the name written downwards. */
export function label(paint: Paint, x: number, y: number, width: number, height: number, words = '青禾') {
  const middle = x + width / 2
  const size = Math.min(width * 0.42, (height * 0.62) / words.length)
  const letters = [...words].map(
    (letter, at) =>
      `<text x="${middle}" y="${y + height * 0.18 + size * (at + 0.9)}" ${serif} font-size="${size}" text-anchor="middle" fill="#4a4038">${letter}</text>`,
  )
  return (
    rect(x, y, width, height, 2, paint.round(paper, 0.55)) +
    rect(x + 4, y + 4, width - 8, height - 8, 1, 'none', 'stroke="#9b8c7a" stroke-width=".8"') +
    letters.join('') +
    line(`M${middle - width * 0.16} ${y + height * 0.87}h${width * 0.32}`, '#b5533f', 1.6)
  )
}

/** Larger or smaller, standing on the same spot. */
export function scaled(factor: number, content: string) {
  return `<g transform="translate(${200 * (1 - factor)} ${310 * (1 - factor)}) scale(${factor})">${content}</g>`
}
