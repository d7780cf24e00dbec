/*
 * Wraps a fixed greeting, with delivery terms and opening hours, in a page made by outsidePage and
 * exports the result as the customer service address.
 */
import { outsidePage } from './outsidePages'

const talk = `<style>
  p { max-width: 80%; margin: 0 0 12px; padding: 10px 14px; border-radius: 4px 14px 14px; background: #fff }
</style>
<p>您好，这里是青禾生活馆客服小禾，很高兴为您服务。</p>
<p>现货商品 48 小时内发货，签收后七天无理由退换，破损包赔。</p>
<p>人工客服每天 9:00 至 21:00 在线：<a href="tel:057188886666">0571-8888 6666</a></p>
`

/** Where the demo mall's customer service answers. */
export const serviceAddress = outsidePage('service', '在线客服', talk)
