import { glyphs } from './glyphs'
import { accent, entryIcon } from './icons'
import { css, line, Paint, path, rect } from './paint'

const waves = 'M8 9.5a4 4 0 0 1 0 5M12 7a7.5 7.5 0 0 1 0 10M16 4.5a11 11 0 0 1 0 15'
const ring = 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17z'

/** Line drawings on a field of 24 by 24. */
const drawings: Record<string, string> = {
  'file-light': 'M6 3.5h8l4.5 4.5v12.5H6zM14 3.5V8h4.5M9 12.5h6M9 16h6',
  'msg-audio': waves,
  back: 'M15 5l-7 7 7 7',
  'right-icon': glyphs.arrow,
  'down-icon': 'M5 9l7 7 7-7',
  'double-arrow': 'M6 5.5l6 6 6-6M6 12.5l6 6 6-6',
  mute: 'M6 17V11a6 6 0 0 1 9.6-4.8M18 11v6l1.5 1.5H8M10 20.5h4M4 4l16 16',
  edit: glyphs.edit,
  'add-circle': `${ring}M12 8v8M8 12h8`,
  'check-sm': glyphs.tick,
  'icon-close': glyphs.close,
  'forward-each': 'M4 6h9M4 12h6M4 18h9M14.5 8l4.5 4-4.5 4M19 12h-6',
  'forward-merge': 'M4 5h16v9H4zM8 18h8M12 14v6M9.5 8.5h5M9.5 11h3',
  audio: `${ring}M9 10a3 3 0 0 1 0 4M12 8a6 6 0 0 1 0 8`,
  keyboard: `${ring}M8 10h.01M12 10h.01M16 10h.01M8 13h.01M12 13h.01M16 13h.01M9 16h6`,
  'more-uni': `${ring}M12 8v8M8 12h8`,
  'image-uni': 'M4 5h16v14H4zM4 16l4.5-4.5 4 4 2.5-2.5 5 5M15.5 8.2a1.3 1.3 0 1 0 0 2.6 1.3 1.3 0 0 0 0-2.6z',
  'camera-uni': 'M3.5 7h11v10h-11zM14.5 11l6-3.5v9l-6-3.5',
  'gift-uni': glyphs.gift,
}

/** What the chat's pages show. */
export function chatPicture(name: string) {
  const paint = new Paint()
  if (name === 'new-contacts') return entryIcon('user')
  if (name === 'groups') return entryIcon('team')
  if (name === 'black-list') return entryIcon('lock')
  if (name === 'video-play')
    return paint.svg(
      rect(0, 0, 24, 24, 12, 'rgb(0 0 0 / 45%)') + path('M9.5 7.5l7.5 4.5-7.5 4.5z', '#fff'),
      24,
      24,
    )
  if (name === 'radio')
    return paint.svg(rect(1, 1, 22, 22, 11, css(accent)) + line('M7 12.4l3.5 3.4L17 9', '#fff', 2), 24, 24)
  if (name === 'msg-audio-in')
    return paint.svg(`<g transform="matrix(-1 0 0 1 24 0)">${line(waves, '#333', 1.8)}</g>`, 24, 24)
  const drawing = drawings[name]
  return drawing && paint.svg(line(drawing, '#333', 1.6), 24, 24)
}
