import { accent } from './icons'
import { css, ellipse, Paint, path } from './paint'

/** "radar" is the ground, "search" what turns over it. */
export function radarPicture(name: string) {
  if (!['radar', 'search'].includes(name)) return undefined
  const paint = new Paint()
  const rings = [190, 130, 70, 14].map((radius) =>
    ellipse(200, 200, radius, radius, css(accent, 0, 0.14), `stroke="${css(accent, 0, 0.4)}"`),
  )
  const beam = path('M200 200V10A190 190 0 0 1 364 105Z', css(accent, 0, 0.35))
  return paint.svg(name === 'radar' ? rings.join('') : beam, 400, 400)
}
