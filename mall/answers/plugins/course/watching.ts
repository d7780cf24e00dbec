/*
 * Answers the pages on which a course is looked at, played, liked, shared and discussed. Whether a
 * visitor may watch is decided in one place, the store's isOpenTo, which the details, the player
 * and the sharing all ask, so they agree with each other. Visitors it turns down can still play
 * chapters marked as open, with a trial time. Likes, watch logs, shares and comments are handed to
 * the same store under the member's id.
 */
import { SellType } from '@/decorate/courses'
import { courseApi } from '@/routes/plugins/course/api'
import { answer, refuse } from '../../../engine'
import { timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { chapterRow, courseRow } from '../../../stock/courses/courseReplies'
import { courses } from '../../../stock/courses/courses'
import { catalogue } from '../../../stock/goods/goods'
import { goodsRow } from '../../../stock/goods/goodsReplies'
import { personalPages } from '../../../stock/people/personalPages'

// On trial, free, with its catalogue open, and bought.
for (const courseId of [1, 2, 5, 8]) sample('/plugins/course/details', { courseId })

sample('/plugins/course/comment/comment', { courseId: 8 })
sample('/plugins/course/comment/commentList', { courseId: 5 })

answer(courseApi.detail, ({ course_id }, visit) => {
  const book = visit.of(courses)
  const course = book.find(course_id)
  const userId = visit.guest?.user_id
  // Looks at chapters lying directly in a directory, not at those inside its sections. A course
  // without any gets no chapter_list.
  const [first] = course.directories.flatMap(({ chapters }) => chapters)
  // is_can_play and is_bought are asked separately, because a course can be open to somebody who
  // hasn't bought it, for example after sharing. is_show_dir is sent only when it applies.
  return {
    course: {
      ...courseRow(course, visit),
      likes: book.likesOf(course),
      can_download: course.isKept ? 0 : 1,
    },
    ...(first && { chapter_list: chapterRow(first, visit) }),
    goods_list: visit
      .of(catalogue)
      .search({ keyword: course.goods })
      .slice(0, 4)
      .map((goods) => goodsRow(goods, visit)),
    is_likes: book.isLiked(course, userId) ? 1 : 0,
    is_can_play: book.isOpenTo(course, visit) ? 1 : 0,
    is_bought: book.isBought(course, userId) ? 1 : 0,
    ...(course.opensOnCatalogue && { is_show_dir: 1 }),
  }
})

// A directory without a name gets id 0 and no directory_name, and its chapters are still listed.
// Section ids are built from both positions: the first section of the third directory is 2 * 10 +
// 0 + 1 = 21. They stay distinct among sections for up to ten in a directory.
answer(courseApi.chapters, ({ course_id }, visit) =>
  visit
    .of(courses)
    .find(course_id)
    .directories.map(({ name, chapters, sections }, index) => ({
      id: name ? index : 0,
      ...(name && { directory_name: name }),
      chapter_list: chapters.map((chapter) => chapterRow(chapter, visit)),
      sub_dir: sections.map((section, place) => ({
        id: index * 10 + place + 1,
        directory_name: section.name,
        chapter_list: section.chapters.map((chapter) => chapterRow(chapter, visit)),
      })),
    })),
)

answer(courseApi.play, ({ course_id, chapter_id }, visit) => {
  const book = visit.of(courses)
  const course = book.find(course_id)
  const { isOpen, isSound, trialSeconds } = book.chapter(course, chapter_id)
  const video_url = isSound ? '/static/sound/course.wav' : '/static/video/course.webm'
  // Whoever the course is open to gets the address alone, with no time limit, so this check has to
  // come first. Others get an open chapter together with its trial seconds, or 0 where none are
  // set, and are refused for the rest.
  if (book.isOpenTo(course, visit)) return { video_url }
  return isOpen ? { video_url, can_see_time: trialSeconds ?? 0 } : refuse('请购买后观看')
})

answer(courseApi.addWatchLog, ({ course_id, chapter_id, duration }, visit) => {
  const book = visit.of(courses)
  // The chapter is looked up within its course before the duration is logged under it.
  book.watch(visit.user.user_id, book.chapter(book.find(course_id), chapter_id), duration)
  return null
})
// Acknowledged without recording anything.
answer(courseApi.addDownloadLog, () => null)

answer(courseApi.thumbs, ({ course_id }, visit) => {
  const book = visit.of(courses)
  // Works as a switch, so the same call both likes and takes the like back.
  book.toggleLike(book.find(course_id), visit.user.user_id)
  return null
})

answer(courseApi.courseRelay, ({ course_id }, visit) => {
  const book = visit.of(courses)
  const course = book.find(course_id)
  // Only a course sold by sharing needs an account here; for others the sharing is not recorded
  // and a guest gets through. The reply asks isOpenTo afterwards, so it already reflects the
  // sharing just noted.
  if (course.sellType === SellType.byRelay)
    book.relay(course, visit.guest?.user_id ?? refuse('请登录后再分享，课程会为您打开'))
  return { is_can_play: book.isOpenTo(course, visit) ? 1 : 0 }
})

answer(courseApi.comments, ({ course_id, ...query }, visit) => {
  const book = visit.of(courses)
  const comments = book
    .commentsOn(book.find(course_id))
    .map(({ id, userId, isAnonymous, score, text, at }) => {
      // An author without a personal page gets an empty nickname. For an anonymous comment no user
      // object is sent at all, just the fixed name.
      const { nickname = '', avatar_url } = visit.of(personalPages).find(userId) ?? {}
      const author = isAnonymous ? { nickname: '匿名用户' } : { user: { nickname, avatar_url } }
      return { id, ...author, score, created_at: timeText(at), content: text }
    })
  return paged(comments, query)
})
answer(courseApi.addDiscuss, ({ cid, content: text, score, is_anonymous }, visit) => {
  const { user_id: userId } = visit.user
  // Fetching the course first means that the comment is filed under the id of a course that was
  // found, not under the number sent.
  const { id: courseId } = visit.of(courses).find(cid)
  visit.of(courses).comment({ courseId, userId, isAnonymous: is_anonymous === 1, score, text })
  return null
})
