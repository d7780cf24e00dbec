import DOMPurify from 'dompurify'

const words = (text: string) => text.trim().split(/\s+/)

const tags = words(`
  p div span br hr h1 h2 h3 h4 h5 h6 section article header footer main aside nav address center font
  strong b em i u s strike del ins sub sup big small mark blockquote q cite pre code kbd wbr ruby rt
  ul ol li dl dt dd table caption colgroup col thead tbody tfoot tr th td
  a img figure figcaption video audio source
`)

const addresses = ['href', 'src', 'poster', 'background']
const attributes = words(`
  alt title style width height align valign color bgcolor face size colspan rowspan nowrap
  border cellpadding cellspacing start type reversed controls loop muted
`)

/** All else stays in the text's own box, which clips what reaches beyond it. */
const escapes = ['position', 'z-index']

function keepInPlace(element: HTMLElement) {
  for (const name of escapes) element.style.removeProperty(name)
  if (!element.style.length) element.removeAttribute('style')
}

/** As its editor wrote it, in pixels. */
const sideOf = (element: HTMLElement, name: 'width' | 'height') =>
  [element.getAttribute(name) ?? '', element.style[name]]
    .map((size) => (size.includes('%') ? 0 : Number.parseFloat(size)))
    .find((px) => px > 0)

function shape(element: HTMLElement, width: number, height: number) {
  element.setAttribute('width', String(width))
  element.setAttribute('height', String(height))
}

/** A film's shape is known before the film is: as its editor wrote it, else upright, as phones record. */
function shapeFilm(film: HTMLVideoElement) {
  const [width, height] = [sideOf(film, 'width'), sideOf(film, 'height')]
  if (width && height) shape(film, width, height)
  else shape(film, 9, 16)
}

const inLines = 'a, b, em, font, i, span, strong, u'
const isWords = (node: Node | null) =>
  (node instanceof Text || (node instanceof Element && node.matches(inLines))) &&
  Boolean(node.textContent?.trim())

/** Those between words are small. */
function isBetweenWords(picture: HTMLElement) {
  let part = picture
  while (part.parentElement?.matches(inLines)) part = part.parentElement
  return isWords(part.previousSibling) || isWords(part.nextSibling)
}

const smallPx = 200

/** What lies below a picture without any room would be in sight until that has come, and load at once. */
function keepRoom(picture: HTMLImageElement) {
  const [width, height] = [sideOf(picture, 'width'), sideOf(picture, 'height')]
  if (width && height) return shape(picture, width, height)
  const isSmall = (width ?? height ?? smallPx) < smallPx
  if (picture.hasAttribute('src') && !isSmall && !isBetweenWords(picture)) picture.className = 'awaited'
}

// An instance of its own: its rules bind nobody else.
const purifier = DOMPurify(window)
purifier.addHook('afterSanitizeAttributes', (element) => {
  if (element instanceof HTMLElement && element.hasAttribute('style')) keepInPlace(element)
  if (element instanceof HTMLImageElement) {
    element.setAttribute('loading', 'lazy')
    keepRoom(element)
  }
  if (element instanceof HTMLVideoElement) shapeFilm(element)
})

/** The mall's and the merchants' HTML without anything that runs, asks or leaves its place. */
export function cleanHtml(html: string) {
  return purifier.sanitize(html, {
    ALLOWED_TAGS: tags,
    ALLOWED_ATTR: [...addresses, ...attributes],
    ADD_URI_SAFE_ATTR: attributes,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
    // Web addresses and the app's routes; places in the text have no names to be found by.
    ALLOWED_URI_REGEXP: /^(https?:|\/|#\/|tel:|(plugins|customAddons|customDesigns|pages)\w*\/)/i,
  })
}
