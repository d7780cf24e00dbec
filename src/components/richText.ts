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

/** A film's shape is known before the film is: as its editor wrote it, else upright, as phones record. */
function shapeFilm(film: HTMLVideoElement) {
  const side = (name: 'width' | 'height') =>
    [film.getAttribute(name) ?? '', film.style[name]]
      .map((size) => (size.includes('%') ? 0 : Number.parseFloat(size)))
      .find((px) => px > 0)
  const [width, height] = [side('width'), side('height')]
  film.setAttribute('width', String(width && height ? width : 9))
  film.setAttribute('height', String(width && height ? height : 16))
}

// An instance of its own: its rules bind nobody else.
const purifier = DOMPurify(window)
purifier.addHook('afterSanitizeAttributes', (element) => {
  if (element instanceof HTMLElement && element.hasAttribute('style')) keepInPlace(element)
  if (element instanceof HTMLImageElement) element.setAttribute('loading', 'lazy')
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
