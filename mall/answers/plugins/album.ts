/*
 * Answers the page of a single audio album that is sold as ordinary goods from the catalogue. A
 * paid order for those goods opens all tracks; otherwise only the first few carry an address to
 * play.
 */
import { albumApi } from '@/routes/plugins/album/api'
import { answer, refuse, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { orders } from '../../stock/orders/orders'

sample('/plugins/album/detail', { id: 1 }, { title: '有声专辑' })

const tracks = ['立春 新芽', '惊蛰 春雷', '清明 头采', '谷雨 揉捻', '立夏 凉茶', '白露 乌龙', '大雪 围炉']
/** Anybody may hear how it begins. */
const freeTracks = 2

/**
 * An order counts once it is paid and has a line for the goods. A visitor without an account is
 * looked up as user 0.
 */
const hasBought = (goodsId: number, visit: Visit) =>
  visit
    .of(orders)
    .ofUser(visit.guest?.user_id ?? 0)
    .some(({ paidAt, price }) => paidAt && price.lines.some((line) => line.goodsId === goodsId))

answer(albumApi.detail, ({ id }, visit) => {
  const [goods] = visit.of(catalogue).search({ keyword: '有声专辑' })
  if (!goods || id !== 1) refuse('专辑不存在')
  const isBought = hasBought(goods.id, visit)
  // Durations grow out of the position: the first track reads 05:20, the seventh 07:50. A ninth
  // would reach 60 seconds.
  return {
    id: 1,
    title: goods.name,
    author: '青禾生活馆',
    cover_pic: goods.gallery[0],
    intro: goods.story.map((text) => `<p>${text}</p>`).join(''),
    goods_id: goods.id,
    price: priceText(goods.price),
    is_buy: isBought ? 1 : 0,
    tracks: tracks.map((title, index) => ({
      id: index + 1,
      title,
      duration: `0${5 + (index % 4)}:${20 + index * 5}`,
      url: isBought || index < freeTracks ? `/static/sound/${index + 1}.wav` : '',
    })),
  }
})
