/** Finds pages and questions that open after the server's answer, over whatever page the person has gone to meanwhile. */
import ts from 'typescript'

const opens =
  /^(openPage|redirectTo|askModal|openDialog|loadDialog|showNotice|choose(OnWheels|Day|Month|Time|TimeRange|Appointment))$/
/** Who leaves the page that asks has answered. A cashier waits on its page for a reply of its own. */
const asks = /^await (ask(?!Payment)\w+|choose\w*|openDialog|loadDialog|showNotice|untilSeen)\b/

function linesOf(text: string) {
  const [tag = ''] = /<script[^>]*>/.exec(text) ?? []
  const start = text.indexOf(tag) + tag.length
  const code = tag ? text.slice(start, text.indexOf('</script>')) : text
  const lines: number[] = []

  /** `run`: the function around the node, with what it has waited for last. */
  function visit(node: ts.Node, run: { wait?: string }) {
    const own = ts.isFunctionLike(node) ? {} : run
    ts.forEachChild(node, (child) => visit(child, own))
    if (ts.isAwaitExpression(node)) own.wait = node.getText()
    if (!ts.isCallExpression(node)) return
    const called = node.expression.getText()
    // Who has left by then is thought of.
    if (/\.(isLeaving|hasLeft)$/.test(called)) own.wait = undefined
    if (!opens.test(called)) return
    if (own.wait && !asks.test(own.wait))
      lines.push(text.slice(0, start + node.getStart()).split('\n').length)
  }
  visit(ts.createSourceFile('', code, ts.ScriptTarget.Latest, true), {})
  return lines
}

export function lateOpeningsOf(files: Record<string, string>) {
  return Object.entries(files)
    .filter(([file]) => /^src\/(?!platform|utils)/.test(file) && !file.endsWith('.test.ts'))
    .flatMap(([file, text]) => linesOf(text).map((line) => `${file}:${line}`))
    .map(
      (place) =>
        `${place}: the person may have left the page: open the next with its own page.open, and ask unless page.isLeaving()`,
    )
}
