import type { Plugin } from 'vite'

/**
 * Runs in the page by itself: it knows nothing but what stands here. Whoever comes while a release is being laid out, or
 * loses a file on the way, would keep an empty page, as browsers keep what they got in a file's place.
 */
export function mendStart() {
  const isMended = 'startMended'
  /** The owner may have added scripts of others, which some browsers block. */
  const ofApp = '[src^="/assets/"], [href^="/assets/"]'
  const files = () =>
    [...document.querySelectorAll(ofApp)].map(
      (file) => file.getAttribute('src') ?? file.getAttribute('href') ?? '',
    )
  /** A server that has no such file may send the first page in its place. */
  const fetchAnew = async (file: string) => {
    const reply = await fetch(file, { cache: 'reload' })
    if (!reply.ok || /html/.test(reply.headers.get('content-type') ?? ''))
      throw new Error(`${file} is missing`)
    // Only what has come in full is kept.
    await reply.blob()
  }
  const say = (words: string, tryAgain?: () => void) => {
    const cover = document.createElement('div')
    cover.style.cssText =
      'position:fixed;inset:0;z-index:9999;padding-top:30vh;background:#fff;color:#666;text-align:center'
    cover.append(words)
    if (tryAgain) {
      const button = document.createElement('button')
      button.style.cssText = 'display:block;margin:16px auto;padding:8px 32px'
      button.textContent = '重新加载'
      button.addEventListener('click', tryAgain)
      cover.append(button)
    }
    document.body.append(cover)
    return cover
  }

  let isBroken = false
  const note = ({ target }: Event) => {
    if (target instanceof Element && target.matches(ofApp)) isBroken = true
  }
  addEventListener('error', note, true)
  addEventListener('DOMContentLoaded', async () => {
    removeEventListener('error', note, true)
    if (!isBroken) return sessionStorage.removeItem(isMended)
    const waiting = say('正在重新加载…')
    const isWhole = await Promise.all(files().map(fetchAnew)).then(
      () => true,
      () => false,
    )
    // Once by itself: what stays broken would begin again for ever.
    if (isWhole && !sessionStorage.getItem(isMended)) {
      sessionStorage.setItem(isMended, '1')
      return location.reload()
    }
    waiting.remove()
    say('页面加载失败', () => {
      sessionStorage.removeItem(isMended)
      location.reload()
    })
  })
}

/** Has the page notice files of the app that can't be read, and get them anew. */
export function lostFiles(): Plugin {
  return {
    name: 'lost-files',
    apply: 'build',
    transformIndexHtml: () => [{ tag: 'script', children: `(${mendStart})()`, injectTo: 'head-prepend' }],
  }
}
