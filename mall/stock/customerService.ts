import type { Visit } from '../engine'

const path = '/static/service.html'

/** Where the demo mall's customer service answers: a page of the same server. */
export const serviceAddress = (visit: Visit) => `http://${visit.header('host') || '127.0.0.1:5173'}${path}`

const page = `<!doctype html>
<html lang="zh-CN">
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>在线客服</title>
<style>
  body { margin: 0; padding: 16px; background: #f5f6f8; font: 15px/1.6 system-ui, sans-serif; color: #1f2329 }
  p { max-width: 80%; margin: 0 0 12px; padding: 10px 14px; border-radius: 4px 14px 14px; background: #fff }
</style>
<p>您好，这里是青禾生活馆客服小禾，很高兴为您服务。</p>
<p>现货商品 48 小时内发货，签收后七天无理由退换，破损包赔。</p>
<p>人工客服每天 9:00 至 21:00 在线：<a href="tel:057188886666">0571-8888 6666</a></p>
`

/** The page at this path, when it is the customer service's. */
export function servicePage(asked: string) {
  return asked === path ? { type: 'text/html; charset=utf-8', body: page } : undefined
}
