import { courseCard } from '@/decorate/courses'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { courseApi } from './api'

/** The courses of a category or a group, or those that were searched for. */
export default withQuery(
  { cateId: 0, groupId: 0, keyword: '', name: '' },
  ({ cateId, groupId, keyword, name }) =>
    defineGoodsList({
      title: name || keyword || '课程',
      list: courseApi.allCourseInCategory,
      query: { cate_id: cateId, ...(groupId && { group_id: groupId }), ...(keyword && { keyword }) },
      card: courseCard,
      link: ({ id }) => formatAddress({ route: '/plugins/course/details', query: { courseId: id } }),
      emptyText: '暂无课程',
    }),
)
