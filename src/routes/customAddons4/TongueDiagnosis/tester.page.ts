import { definePeopleList } from '@/modules/people/definePeopleList'
import { openPage } from '@/platform/pages'
import { testers } from './testers'

export default definePeopleList(testers, {
  title: '选择测试人',
  tap: ({ id, name }) => openPage('./tongue-camera', { testerId: id, name }),
})
