/*
 * Answers the notes section: tabs, list, a single note, the video feed, likes and shares, and the
 * writing, pinning and removing of one's own notes. Notes live in a posts store that sorts by
 * kind, so looking up, searching and publishing here name the kind 'grass'. Reading goes through a
 * lookup by id, while editing and pinning go through one that also takes the member's id. Calls
 * about comments are set up by a function shared through the same kind.
 */
import { noteApi, noteShareApi } from '@/routes/plugins/littleRedBook/api'
import { answer, refuse, type Visit } from '../../engine'
import { timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { answerCommentCalls } from '../../stock/people/postActs'
import { noteRow, postGoods, posts, toggleLike, type Draft, type Post } from '../../stock/people/posts'

sample('/plugins/littleRedBook/index', {}, { title: '种草笔记' })
sample('/plugins/littleRedBook/detail/index', { id: 1 })
sample('/plugins/littleRedBook/detail/index', { id: 6 })
sample('/plugins/littleRedBook/video/index', { content_id: 4 })
sample('/plugins/littleRedBook/release/index', { name: 'image', forms: 'grass' })
sample('/plugins/littleRedBook/release/index', { name: 'video', forms: 'grass' })

const find = (id: number, visit: Visit) => visit.of(posts).find('grass', id)
/**
 * To be used before changing a note: unlike find, it passes on who is asking.
 */
const own = (id: number, visit: Visit) => visit.of(posts).own('grass', id, visit.user.user_id)

answer(noteApi.index, () => ({
  title: '种草笔记',
  baseConfig: { is_show_tabbar: 0 },
  tabs: [
    { id: 1, name: '餐桌' },
    { id: 2, name: '居家' },
    { id: 3, name: '随身好物' },
  ],
}))

answer(noteApi.list, ({ cate_id, keyword, ...page }, visit) => {
  const found = visit.of(posts).search({ kind: 'grass', categoryId: cate_id, keyword })
  return paged(
    found.map((post) => noteRow(post, visit)),
    page,
  )
})

answer(noteApi.detail, ({ id }, visit) => {
  const post = find(id, visit)
  const { user_id, nickname, avatar_url } = visit.of(posts).author(post)
  const { title, like_num, share_num, is_top, is_likes, is_follow } = noteRow(post, visit)
  // Opening a note counts as a view. The reply carries the count from before this opening: with 10
  // views stored it says 10 and leaves 11. A video note shows its cover in place of pictures.
  return {
    grassInfo: {
      title,
      main_text: post.text,
      created_at: timeText(post.at),
      views_count: post.views++,
      like_num,
      share_num,
      is_top,
    },
    blogger: { id: user_id, nickname, avatar_url },
    banner: post.video ? [post.video.cover] : post.pictures,
    goods_info: postGoods(post, visit),
    is_likes,
    is_follow,
  }
})

function noteVideo(post: Post, visit: Visit) {
  const goods = postGoods(post, visit)
  // A note without a video gives undefined here and an uploaded one has a width of 0. Both are
  // falsy, so the size is left out instead of being sent as 0.
  const { width, height, cover } = post.video ?? {}
  return {
    ...noteRow(post, visit),
    main_text: post.text,
    // Of an uploaded video nothing but its address is known.
    ...(width && { video_wide: width, video_long: height }),
    ...(goods && {
      goods_list: {
        id: goods.id,
        cover_pic: goods.cover_pic,
        name: goods.goods_name,
        price: goods.price,
      },
    }),
    front_cover: cover,
  }
}

answer(noteApi.getVideoList, ({ id }, visit) => ({
  list: visit
    .of(posts)
    .videos('grass', id)
    .map((post) => noteVideo(post, visit)),
}))

// Stars switch the member's like on and off, while shares just add up, with no regard to who
// shares. Any other type changes nothing and is still answered.
answer(noteApi.handle, ({ id, type }, visit) => {
  const post = find(id, visit)
  if (type === 'stars') toggleLike(post, visit.user.user_id)
  if (type === 'shares') post.shares += 1
  return null
})

answer(noteApi.edit, ({ id }, visit) => {
  const post = own(id, visit)
  // Sends either the two video fields or the pictures, never both, under the names that saving
  // takes them back by.
  return {
    title: post.title,
    main_text: post.text,
    cate_id: post.categoryId,
    goods_info: postGoods(post, visit),
    ...(post.video ? { video_url: post.video.url, thumb_url: post.video.cover } : { pic_url: post.pictures }),
  }
})

answer(noteApi.save, (sent, visit) => {
  const { id, title, main_text, cate_id, goods_id, pic_url = [], video_url, thumb_url = '' } = sent
  // A title of nothing but spaces is refused before anything is stored. Trimming serves this check
  // only; the title is kept as typed.
  if (!title.trim()) refuse('请填写标题')
  // video is set to undefined explicitly when none is sent. That way assigning the draft over an
  // existing note also clears its earlier video.
  const draft: Draft = {
    title,
    text: main_text,
    pictures: pic_url,
    video: video_url ? { url: video_url, cover: thumb_url, width: 0, height: 0 } : undefined,
    categoryId: cate_id,
    goodsId: goods_id,
  }
  // With an id the member's note is changed in place: fields the draft lacks, such as views and
  // shares, survive, and the remark is cleared. Without an id, or with 0, a new note is published.
  if (id) Object.assign(own(id, visit), draft, { remark: undefined })
  else visit.of(posts).publish('grass', visit.user.user_id, draft)
  visit.msg = '发布成功'
  return null
})

answer(noteApi.setTop, ({ id, is_top }, visit) => {
  own(id, visit).isTop = Boolean(is_top)
  visit.msg = is_top ? '已置顶' : '已取消置顶'
  return null
})

answer(noteApi.remove, ({ id }, visit) => {
  // Needs no lookup beforehand, as the member's id goes along with the note's.
  visit.of(posts).remove('grass', id, visit.user.user_id)
  visit.msg = '已删除'
  return null
})

answerCommentCalls(noteApi, 'grass')

answer(noteShareApi.home_share, () => null)
