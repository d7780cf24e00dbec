import type { Visit } from '../engine'

const pages = new Map<string, string>()

/**
 * A page of an outside service, which the demo mall's own server plays; answers the address by which a caller opens it.
 * `content` is what stands in its body.
 */
export function outsidePage(name: string, title: string, content: string) {
  const path = `/static/${name}.html`
  const page = `<!doctype html>
<html lang="zh-CN">
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { margin: 0; padding: 16px; background: #f5f6f8; font: 15px/1.6 system-ui, sans-serif; color: #1f2329 }
  button { width: 100%; height: 44px; border: 0; border-radius: 22px; background: #1677ff; color: #fff; font: inherit }
</style>
${content}`
  pages.set(path, page)
  return (visit: Visit, query: Record<string, string> = {}) => {
    const address = new URL(path, visit.webAddress)
    address.search = String(new URLSearchParams(query))
    return address.href
  }
}

/** The page at this path, when an outside service has it. */
export function servicePage(path: string) {
  const page = pages.get(path)
  return page ? { type: 'text/html; charset=utf-8', body: page } : undefined
}
