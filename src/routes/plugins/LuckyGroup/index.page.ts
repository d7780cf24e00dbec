import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import { accepted } from '@/utils/server/failure'
import { safeParseJSON } from '@/utils/values/data'
import { luckyGroupApi } from './api'

const ground = 'group-goods/group_bg.png'

async function load() {
  const reply = await luckyGroupApi.index.reply({}, { showLoading: true })
  const { data } = reply
  // It was never decorated, whatever the code says.
  if (Array.isArray(data)) return {}
  await accepted(reply)
  if (!data) return {}
  const blocks = safeParseJSON(data.content)
  const content = JSON.stringify(Array.isArray(blocks) ? blocks : [])
  // The editor names its own ground by the folder that it has there.
  return { ...data, content: content.replaceAll(`resources/img/decorate/${ground}`, ground) }
}

export default defineDecoratedHome({
  title: '幸运拼团',
  load,
  blocks: {
    'carousel-img': {},
    'button-group': {},
    placard: {},
    'title-block': {},
    'img-ad': {},
    'auxiliary-blank': {},
    'lucky-group': {},
  },
  undecorated: '您还未装修,正在返回上一页',
})
