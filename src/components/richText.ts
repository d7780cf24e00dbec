import DOMPurify from 'dompurify'

const words = (text: string) => text.trim().split(/\s+/)

const tags = words(`
  p div span br hr h1 h2 h3 h4 h5 h6 section article center font
  strong b em i u s del ins sub sup small mark blockquote pre code
  ul ol li dl dt dd table caption colgroup col thead tbody tfoot tr th td
  a img figure figcaption video audio source
`)

const addresses = ['href', 'src', 'poster']
const attributes = words(`
  alt title style width height align valign color size colspan rowspan border start controls loop muted
`)

// What a text needs to look as written. Nothing that could leave its place and cover the page's own buttons.
const styles =
  /^(color|background-color|font(-(size|weight|style|family))?|text-(align|indent|decoration(-line)?)|line-height|letter-spacing|vertical-align|width|height|(padding|border|margin)(-.+)?|display|float|list-style-type|border-(radius|collapse))$/

function limitStyle(element: HTMLElement) {
  const { style } = element
  for (const name of Array.from(style)) {
    const value = style.getPropertyValue(name)
    if (!styles.test(name) || /url\(|expression|-\d/i.test(value)) style.removeProperty(name)
  }
  if (!style.length) element.removeAttribute('style')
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
  if (element instanceof HTMLElement && element.hasAttribute('style')) limitStyle(element)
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
