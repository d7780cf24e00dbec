const blocks = 'p, div, li, h1, h2, h3, h4, h5, h6, tr'

/** What a phrase says, as it is sent in a chat. */
export function plainText(html: string) {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  for (const lineEnd of body.querySelectorAll('br')) lineEnd.replaceWith('\n')
  for (const block of body.querySelectorAll(blocks)) block.append('\n')
  return (body.textContent ?? '').trim()
}

/** What was typed, a paragraph for each line. */
export function asParagraphs(text: string) {
  const lines = text.trim().split('\n')
  return lines
    .map((line) => Object.assign(document.createElement('p'), { textContent: line }).outerHTML)
    .join('')
}
